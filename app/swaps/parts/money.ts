import { safeToChecksumAddress } from 'app/engine/addresses';
import {
  balanceToFiat,
  fromTokenMinimalUnit,
  renderFromTokenMinimalUnit,
  renderFromWei,
  weiToFiat,
} from 'app/engine/numbers';
import { isSwapsNativeAsset, type SwapsTokenInfo } from 'app/engine/swaps';
import { getTicker } from 'app/engine/transactionData';
import { useFeeContext } from 'app/fees/useFeeContext';
import { toDecimal } from 'kit/units/Decimal';
import { toBigInt } from 'kit/units/toBigInt';

/** Quotes count fees and worth in whole coins, and may be finer than a wei. */
export const coinsToWei = (coins = '0'): bigint => toBigInt(toDecimal(coins).shiftedBy(18));

export const renderTokens = (units: string | bigint, { decimals, symbol }: SwapsTokenInfo): string =>
  `${renderFromTokenMinimalUnit(units, decimals)} ${symbol}`;

/** A worth that follows an amount, or nothing where there is no rate. */
export const inBrackets = (fiat?: string): string => (fiat ? `(~${fiat})` : '');

/** How amounts are shown on the current network. Texts in the user's currency are missing without a rate. */
export function useMoney() {
  const { conversionRate, currentCurrency, contractExchangeRates, ticker } = useFeeContext({});
  return {
    conversionRate,
    ticker: getTicker(ticker),
    coins: (coins?: string) => `${renderFromWei(coinsToWei(coins))} ${getTicker(ticker)}`,
    fiat: (coins?: string) => weiToFiat(coinsToWei(coins), conversionRate, currentCurrency)?.toUpperCase(),
    worth(units: bigint, token: SwapsTokenInfo) {
      const rate = isSwapsNativeAsset(token)
        ? 1
        : contractExchangeRates?.[safeToChecksumAddress(token.address)!];
      const amount = fromTokenMinimalUnit(units, token.decimals);
      return conversionRate
        ? balanceToFiat(amount, conversionRate, rate, currentCurrency)?.toUpperCase()
        : undefined;
    },
  };
}

export type Money = ReturnType<typeof useMoney>;
