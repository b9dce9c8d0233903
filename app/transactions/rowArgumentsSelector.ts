import { createSelector, createStructuredSelector } from 'reselect';
import type { RootState } from 'app/store/RootState';
import { collectibleContractsSelector } from 'app/store/slices/collectibles';
import { chainIdSelector, selectedAddressSelector } from 'app/store/slices/engine';
import { swapsControllerTokens } from 'app/store/slices/swaps';

const controllers = (state: RootState) => state.engine.backgroundState;

const tokensByAddressSelector = createSelector(
  [(state: RootState) => controllers(state).TokensController.tokens],
  tokens => Object.fromEntries(tokens.map(token => [token.address, token])),
);

/** All that `buildTransactionRowData` takes beside the transaction. */
export const rowArgumentsSelector = createStructuredSelector({
  selectedAddress: selectedAddressSelector,
  chainId: chainIdSelector,
  ticker: (state: RootState) => controllers(state).NetworkController.provider.ticker,
  swapsTransactions: (state: RootState) => controllers(state).TransactionController.swapsTransactions,
  swapsTokens: swapsControllerTokens,
  conversionRate: (state: RootState) => controllers(state).CurrencyRateController.conversionRate,
  currentCurrency: (state: RootState) => controllers(state).CurrencyRateController.currentCurrency,
  contractExchangeRates: (state: RootState) => controllers(state).TokenRatesController.contractExchangeRates,
  collectibleContracts: collectibleContractsSelector,
  tokens: tokensByAddressSelector,
  primaryCurrency: (state: RootState) => state.settings.primaryCurrency,
});
