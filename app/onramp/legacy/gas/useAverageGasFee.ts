/*
 * Estimates the fee of a plain transfer as formatted text. An effect asks the gas controller for a
 * medium price, turns it into a fee in wei, converts that at the stored rate and keeps the text in
 * local state. It runs again when the rate or either currency changes.
 */
import { useEffect, useState } from 'react';
import { useSelector } from 'react-redux';
import { AppLogger } from 'app/engine/AppLogger';
import { formatCurrency, getTransactionFee } from 'app/engine/conversions';
import { Engine } from 'app/engine/Engine';
import { getWeiGasFee } from 'app/engine/gas';
import type { RootState } from 'app/store/RootState';

async function mediumGasPrice(): Promise<string> {
  const { gasEstimateType, gasFeeEstimates } = await Engine.context.GasFeeController.fetchGasFeeEstimates({
    shouldUpdateState: false,
  });
  // Each kind of estimate keeps its price in a different place. With no estimate the throw ends in
  // the effect's `catch`, which logs it and sets no text.
  if (gasEstimateType === 'none') throw new Error('There is no estimate of the gas price');
  if (gasEstimateType === 'fee-market') return gasFeeEstimates.medium.suggestedMaxFeePerGas;
  return gasEstimateType === 'legacy' ? gasFeeEstimates.medium : gasFeeEstimates.gasPrice;
}

/** What a plain transfer costs now, in the user's currency. Nothing while the price or the rate is unknown. */
export function useAverageGasFee(): string | undefined {
  const { conversionRate, currentCurrency, nativeCurrency } = useSelector(
    ({ engine }: RootState) => engine.backgroundState.CurrencyRateController,
  );
  const [text, setText] = useState<string>();

  useEffect(() => {
    if (!conversionRate) return undefined;
    // Cleared on cleanup, so a slow answer for an earlier rate or currency cannot replace a newer
    // one, nor set state after unmounting.
    let isLatest = true;
    mediumGasPrice()
      .then(price => {
        const fee = getTransactionFee({
          value: getWeiGasFee(price),
          fromCurrency: nativeCurrency,
          toCurrency: currentCurrency,
          numberOfDecimals: 2,
          conversionRate,
        });
        if (isLatest) setText(formatCurrency(fee, currentCurrency));
      })
      .catch(AppLogger.error);
    return () => {
      isLatest = false;
    };
  }, [conversionRate, currentCurrency, nativeCurrency]);

  return text;
}
