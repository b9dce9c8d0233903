import { sendEvent } from 'app/appEvents';
import { AppLogger } from 'app/engine/AppLogger';
import { Engine } from 'app/engine/Engine';
import { afterInteractions } from 'app/navigation/afterInteractions';
import { setAllowChangeNetwork } from 'app/store/slices/kelda';
import { store } from 'app/store/store';
import { discoverCollectibles } from '../collectibles/discoverCollectibles';
import { currentHolder } from '../currentHolder';
import { addDefaultTokens, requestNewTokenList } from '../tokens/defaultTokens';

/** Asks about each token and each collectible. That is the most by far, so it waits until the screen has come in. */
async function lookAtEach(): Promise<unknown> {
  await new Promise<void>(resolve => afterInteractions(resolve));
  const { CollectiblesController, TokenBalancesController } = Engine.context;
  return Promise.all([
    TokenBalancesController.poll(),
    CollectiblesController.checkAndUpdateAllCollectiblesOwnershipStatus(),
  ]);
}

/** Looks at the chain for what the account has gained or lost. */
export function lookForAssets(): Promise<unknown> {
  const { context } = Engine;
  return Promise.all([
    context.TokenDetectionController.detectTokens(),
    context.CollectibleDetectionController.detectCollectibles(),
    context.AccountTrackerController.refresh(),
    lookAtEach(),
  ]).catch(error => AppLogger.log('Error while looking for assets', error));
}

/** Brings holdings and prices up to date. The network stays the same meanwhile. */
export async function refreshWallet(): Promise<void> {
  const { CurrencyRateController, TokenRatesController } = Engine.context;
  store.dispatch(setAllowChangeNetwork(false));
  try {
    await Promise.all([lookForAssets(), CurrencyRateController.start(), TokenRatesController.poll()]);
  } finally {
    store.dispatch(setAllowChangeNetwork(true));
  }
  const holder = currentHolder();
  void discoverCollectibles(holder);
  // The list, or the chain that confirms it, may have been out of reach when the screen opened.
  requestNewTokenList(holder.chainId)
    .then(list => addDefaultTokens(list, holder))
    .catch(AppLogger.error);
  sendEvent('refresh_from_pull', 'connect');
}
