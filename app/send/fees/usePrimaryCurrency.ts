import { useSelector } from 'react-redux';
import type { RootState } from 'app/store/RootState';

/** "ETH" or "Fiat": what the user wants to read first. */
export const usePrimaryCurrency = (): string =>
  useSelector(({ settings }: RootState) => settings.primaryCurrency);
