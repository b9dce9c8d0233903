import { AppLogger } from 'app/engine/AppLogger';
import { Engine } from 'app/engine/Engine';
import { NATIVE_ADDRESS, NETWORK_NATIVE_SYMBOL } from 'app/store/onRampConstants';
import { chainIdSelector, selectedAddressSelector } from 'app/store/slices/engine';
import { addFiatOrder, type FiatOrder } from 'app/store/slices/fiatOrders';
import { flush, store } from 'app/store/store';

export interface BoughtToken {
  address?: string;
  symbol: string;
}

/** Puts a new order among the purchases, and what it buys among the wallet's tokens. */
export function keepOrder(order: FiatOrder, token?: BoughtToken): void {
  store.dispatch(addFiatOrder(order));
  // Money has been paid, and nothing else in the wallet would tell of it: the order is saved at once.
  flush().catch(AppLogger.error);
  if (token)
    addBoughtToken(order, token).catch(error =>
      AppLogger.error(error, 'FiatOrders::keepOrder error while adding the token'),
    );
}

async function addBoughtToken({ account, network }: FiatOrder, { address, symbol }: BoughtToken) {
  const state = store.getState();
  const chainId = chainIdSelector(state);
  // The controller adds tokens to the currently selected account and chain, which may no longer be the order's.
  if (account !== selectedAddressSelector(state) || Number(network) !== Number(chainId)) return;
  if (!address || address === NATIVE_ADDRESS || symbol === NETWORK_NATIVE_SYMBOL[chainId]) return;
  await Engine.context.TokensController.addToken(address, symbol);
}
