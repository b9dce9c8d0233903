import { useSelector } from 'react-redux';
import type { RootState } from 'app/store/RootState';

/** "ETH" or "Fiat": what the user wants to read first. Without a rate there is only the coin to read. */
export const usePrimaryCurrency = (): string =>
  useSelector(({ engine, settings }: RootState) =>
    engine.backgroundState.CurrencyRateController.conversionRate ? settings.primaryCurrency : 'ETH',
  );
