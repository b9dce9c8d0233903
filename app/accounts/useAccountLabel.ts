import { useSelector } from 'react-redux';
import { useEnsName } from 'app/components/hooks/useEnsName';
import { renderShortAddress } from 'app/engine/addresses';
import { isDefaultAccountName } from 'app/engine/ens';
import type { RootState } from 'app/store/RootState';

/**
 * What an own account is called: a label of the user's, else its ENS name, else the label that the wallet gave. An
 * empty label makes way for the address.
 */
export function useAccountLabel(address: string): string {
  const label = useSelector(
    ({ engine }: RootState) => engine.backgroundState.PreferencesController.identities[address]?.name,
  );
  return (
    useEnsName(isDefaultAccountName(label) ? address : undefined) ??
    (label?.trim() ? label : renderShortAddress(address))
  );
}
