import { Engine } from 'app/engine/Engine';
import { renderFiat, renderFromWei } from 'app/engine/numbers';
import { getTicker } from 'app/engine/transactionData';
import type { RootState } from 'app/store/RootState';
import { tickerSelector } from 'app/store/slices/engine';
import { holdingOf, UNKNOWN_FIGURE } from './holdingOf';

/**
 * What the selected account's coins and tokens are worth together, as text in the user's currency. Without a rate it
 * is the coins alone, and while a balance that counts is unknown there is no figure.
 */
export function accountWorthSelector(state: RootState): string {
  const { CurrencyRateController, TokenBalancesController, TokenRatesController, TokensController } =
    state.engine.backgroundState;
  const coins = holdingOf(state, { isETH: true }).held;
  if (coins === undefined) return UNKNOWN_FIGURE;
  if (!CurrencyRateController.conversionRate)
    return `${renderFromWei(coins)} ${getTicker(tickerSelector(state))}`;
  const isIncomplete = TokensController.tokens.some(
    ({ address }) =>
      TokenRatesController.contractExchangeRates[address] &&
      !(address in TokenBalancesController.contractBalances),
  );
  if (isIncomplete) return UNKNOWN_FIGURE;
  return renderFiat(Engine.getTotalFiatAccountBalance(), CurrencyRateController.currentCurrency);
}
