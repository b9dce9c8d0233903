import { useMemo } from 'react';
import { shallowEqual, useSelector } from 'react-redux';
import type { RootState } from 'app/store/RootState';
import type { FeeContext } from './fees';

const selectRates = ({ engine: { backgroundState: state } }: RootState) => ({
  conversionRate: state.CurrencyRateController.conversionRate,
  currentCurrency: state.CurrencyRateController.currentCurrency,
  nativeCurrency: state.CurrencyRateController.nativeCurrency,
  ticker: state.NetworkController.provider.ticker,
  contractExchangeRates: state.TokenRatesController.contractExchangeRates,
});

/** Collects the rates and currencies needed to display a fee, and the amount sent if the totals are to include it. */
export function useFeeContext({
  asset,
  transaction,
  recommended,
  estimatedGas,
  otherGas,
}: Partial<FeeContext>): FeeContext {
  const rates = useSelector(selectRates, shallowEqual);
  return useMemo(
    () => ({ ...rates, asset, transaction, recommended, estimatedGas, otherGas }),
    [rates, asset, transaction, recommended, estimatedGas, otherGas],
  );
}
