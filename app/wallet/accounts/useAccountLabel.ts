import { useSelector } from 'react-redux';
import { useEnsName } from 'app/components/hooks/useEnsName';
import { isDefaultAccountName } from 'app/engine/ens';
import type { RootState } from 'app/store/RootState';

/** What an own account is called: a label of the user's, else its ENS name, else the label that the wallet gave. */
export function useAccountLabel(address: string): string | undefined {
  const label = useSelector(
    ({ engine }: RootState) => engine.backgroundState.PreferencesController.identities[address]?.name,
  );
  return useEnsName(isDefaultAccountName(label) ? address : undefined) ?? label;
}
