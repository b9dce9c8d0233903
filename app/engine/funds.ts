import { AppLogger } from 'app/engine/AppLogger';
import type { EngineContext } from 'app/engine/createControllers';
import { balanceToFiatNumber, renderFromTokenMinimalUnit, weiToFiatNumber } from 'app/engine/numbers';
import { toBigInt } from 'kit/units/toBigInt';

export function getTotalFiatAccountBalance(context: EngineContext): number {
  const { selectedAddress } = context.PreferencesController.state;
  const { currentCurrency, conversionRate } = context.CurrencyRateController.state;
  const { contractBalances } = context.TokenBalancesController.state;
  const { contractExchangeRates } = context.TokenRatesController.state;
  const rate = conversionRate ?? 0;
  const decimals = currentCurrency === 'usd' ? 2 : undefined;

  const account = context.AccountTrackerController.state.accounts[selectedAddress];
  const coins = account?.balance ? weiToFiatNumber(account.balance, rate, decimals) : 0;
  return context.TokensController.state.tokens.reduce((sum, token: TokenWithBalance) => {
    const { address, balance } = token;
    const price = contractExchangeRates[address];
    if (!price) return sum;
    const held = balance ?? inTokens(contractBalances[address], token.decimals);
    return sum + balanceToFiatNumber(held, rate, price, decimals);
  }, coins);
}

interface TokenWithBalance {
  address: string;
  decimals: number;
  balance?: string | number;
}

const inTokens = (units: string | undefined, decimals: number) =>
  units === undefined ? undefined : renderFromTokenMinimalUnit(units, decimals);

/** Returns undefined if the state cannot be read. */
export function hasFunds(context?: EngineContext): boolean | undefined {
  try {
    const { CollectiblesController, TokenBalancesController, TokensController } = context!;
    const { AccountTrackerController, PreferencesController } = context!;
    const { contractBalances } = TokenBalancesController.state;
    const holdsTokens = TokensController.state.tokens.some(
      ({ address }) => toBigInt(contractBalances[address]) > 0n,
    );
    const holdsCollectibles = CollectiblesController.state.collectibles.length > 0;
    // Checks the coin balance and not its fiat value, which is 0 without an exchange rate.
    const account = AccountTrackerController.state.accounts[PreferencesController.state.selectedAddress];
    return holdsTokens || holdsCollectibles || toBigInt(account?.balance) > 0n;
  } catch (error) {
    void AppLogger.log('Error while getting user funds', error);
    return undefined;
  }
}
