import { useEffect, useState } from 'react';
import { useSelector } from 'react-redux';
import { doENSReverseLookup } from 'app/engine/ens';
import type { RootState } from 'app/store/RootState';

/** The name that the current network's name service has for an address; never that of an earlier one. */
export function useEnsName(address: string | undefined): string | undefined {
  const network = useSelector(({ engine }: RootState) => engine.backgroundState.NetworkController.network);
  const [found, setFound] = useState<{ address: string; network: string; name?: string }>();
  useEffect(() => {
    if (!address) return undefined;
    let isHere = true;
    void doENSReverseLookup(address, network).then(
      name => isHere && name && setFound({ address, network, name }),
    );
    return () => {
      isHere = false;
    };
  }, [address, network]);
  return found?.address === address && found?.network === network ? found.name : undefined;
}
