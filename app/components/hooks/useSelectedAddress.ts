import { useSelector } from 'react-redux';
import type { RootState } from 'app/store/RootState';

/** The account for which the marketplace reads and signs; nothing while the wallet has none. */
export const useSelectedAddress = (): string | undefined =>
  useSelector(
    ({ engine }: RootState) => engine.backgroundState.PreferencesController?.selectedAddress || undefined,
  );
