/*
 * Shows the stored label at once and swaps in the reverse-lookup name when it arrives, kept
 * together with the address and network it was asked for.
 */
import { useEffect, useState } from 'react';
import { useSelector } from 'react-redux';
import { doENSReverseLookup } from 'app/engine/ens';
import type { RootState } from 'app/store/RootState';

/** The name of an own account: that of the name service if it has one, else its label. */
export function useAccountName(address: string): string | undefined {
  const network = useSelector(({ engine }: RootState) => engine.backgroundState.NetworkController.network);
  const label = useSelector(
    ({ engine }: RootState) => engine.backgroundState.PreferencesController.identities[address]?.name,
  );
  const [found, setFound] = useState<{ address: string; network: string; name?: string }>();
  useEffect(() => {
    let isHere = true;
    void doENSReverseLookup(address, network).then(name => isHere && setFound({ address, network, name }));
    return () => {
      isHere = false;
    };
  }, [address, network]);
  // Right after a change of address or network, `found` still holds the earlier answer; the
  // comparison skips it, and the label shows meanwhile.
  return (found?.address === address && found.network === network && found.name) || label;
}
