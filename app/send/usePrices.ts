import { safeToChecksumAddress } from 'app/engine/addresses';
import { useFeeContext } from 'app/fees/useFeeContext';
import type { AssetRecord } from 'app/store/slices/transaction';
import type { Price } from './amount/amountEntry';

/** Returns a function that gives an asset's price, if one is known. */
export function usePrices(): (asset: AssetRecord) => Price | undefined {
  const { conversionRate, contractExchangeRates, currentCurrency } = useFeeContext({});
  return asset => {
    const exchangeRate = asset.isETH
      ? 1
      : contractExchangeRates?.[safeToChecksumAddress(asset.address) ?? ''];
    return conversionRate && exchangeRate
      ? { conversionRate, exchangeRate, currency: currentCurrency }
      : undefined;
  };
}
