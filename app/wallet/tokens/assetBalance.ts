import { holdingOf, UNKNOWN_FIGURE } from 'app/accounts/holdingOf';
import { safeToChecksumAddress } from 'app/engine/addresses';
import {
  balanceToFiat,
  hexToBN,
  renderFromTokenMinimalUnit,
  renderFromWei,
  weiToFiat,
} from 'app/engine/numbers';
import { strings } from 'app/i18n/strings';
import type { RootState } from 'app/store/RootState';
import type { AssetRecord } from 'app/store/slices/transaction';

export interface AssetBalance {
  /** Missing while the chain has not told it. */
  balance?: string;
  /** Also undefined without an exchange rate. */
  balanceFiat?: string;
  /** The last balance request failed. */
  balanceError: boolean;
  /** `balance` and `balanceFiat` in the user's preferred order. After a failure, the second line shows the error. */
  mainLine: string;
  secondLine?: string;
}

function amounts({ engine: { backgroundState: controllers } }: RootState, asset: AssetRecord, held: string) {
  const { conversionRate, currentCurrency } = controllers.CurrencyRateController;
  if (asset.isETH) return [renderFromWei(held), weiToFiat(hexToBN(held), conversionRate, currentCurrency)];
  const address = safeToChecksumAddress(asset.address) ?? '';
  const balance = renderFromTokenMinimalUnit(held, asset.decimals ?? 0);
  // A token's price is told in coins: it is worth something only while the coin's is known too.
  const rate = conversionRate ? controllers.TokenRatesController.contractExchangeRates[address] : undefined;
  return [balance, balanceToFiat(balance, conversionRate, rate, currentCurrency)];
}

/** What the selected account holds of the coin or of a token. Select it with `shallowEqual`. */
export function assetBalance(state: RootState, asset: AssetRecord): AssetBalance {
  const { held, balanceError } = holdingOf(state, asset);
  const [balance, balanceFiat] = held === undefined ? [] : amounts(state, asset, held);
  const amount = `${balance ?? UNKNOWN_FIGURE} ${asset.symbol ?? ''}`;
  const figures = { balance, balanceFiat, balanceError };
  if (balanceError) return { ...figures, mainLine: amount, secondLine: strings('wallet.unable_to_load') };
  const [mainLine, secondLine] =
    balanceFiat && state.settings.primaryCurrency !== 'ETH' ? [balanceFiat, amount] : [amount, balanceFiat];
  return { ...figures, mainLine, secondLine };
}
