import { safeToChecksumAddress } from 'app/engine/addresses';
import {
  balanceToFiat,
  hexToBN,
  renderFromTokenMinimalUnit,
  renderFromWei,
  weiToFiat,
} from 'app/engine/numbers';
import type { RootState } from 'app/store/RootState';
import type { AssetRecord } from 'app/store/slices/transaction';

export interface AssetBalance {
  balance: string;
  /** Missing without a rate. */
  balanceFiat?: string;
  /** The two in the order that the user chose. */
  mainLine: string;
  secondLine?: string;
}

function amounts({ engine: { backgroundState: controllers } }: RootState, asset: AssetRecord) {
  const { conversionRate, currentCurrency } = controllers.CurrencyRateController;
  if (asset.isETH) {
    const { selectedAddress } = controllers.PreferencesController;
    const wei = hexToBN(controllers.AccountTrackerController.accounts[selectedAddress]?.balance ?? '0x0');
    return [renderFromWei(wei), weiToFiat(wei, conversionRate, currentCurrency)] as const;
  }
  const address = safeToChecksumAddress(asset.address) ?? '';
  const held = controllers.TokenBalancesController.contractBalances[address] ?? 0;
  const balance = renderFromTokenMinimalUnit(held, asset.decimals ?? 0);
  // A token's price is told in coins: it is worth something only while the coin's is known too.
  const rate = conversionRate ? controllers.TokenRatesController.contractExchangeRates[address] : undefined;
  return [balance, balanceToFiat(balance, conversionRate, rate, currentCurrency)] as const;
}

/** What the selected account holds of the coin or of a token. Select it with `shallowEqual`. */
export function assetBalance(state: RootState, asset: AssetRecord): AssetBalance {
  const [balance, balanceFiat] = amounts(state, asset);
  const amount = `${balance} ${asset.symbol ?? ''}`;
  const [mainLine, secondLine] =
    balanceFiat && state.settings.primaryCurrency !== 'ETH' ? [balanceFiat, amount] : [amount, balanceFiat];
  return { balance, balanceFiat, mainLine, secondLine };
}
