import { bindActionCreators } from 'redux';
import { dappScreens } from 'app/dapp/screens';
import { AppDefaults } from 'app/engine/AppDefaults';
import { AppLogger } from 'app/engine/AppLogger';
import { Engine } from 'app/engine/Engine';
import { TransactionNotifier } from 'app/engine/TransactionNotifier';
import type { Navigation } from 'app/navigation/routeTypes';
import {
  hideCurrentNotification,
  removeNotificationById,
  showSimpleNotification,
  showTransactionNotification,
} from 'app/store/slices/notification';
import {
  setRelvoAvailabilityBlocked,
  setRelvoAvailabilityNotBlocked,
} from 'app/store/slices/relvoAvailability';
import { store } from 'app/store/store';
import { askToReplace } from 'app/transactions/askToReplace';
import { onConnectivity } from 'platform/connectivity';
import { deriveKeyEarly } from './deriveKeyEarly';
import { startTransactionChecks } from './startTransactionChecks';

/** Some countries are not served by the hosted nodes; the offline page says so. */
async function checkNodeAvailability(navigation: Navigation): Promise<void> {
  const { NetworkController } = Engine.context;
  try {
    if (NetworkController.state.provider.type !== 'rpc')
      await NetworkController.provider.request({ method: 'eth_blockNumber', params: [] });
    store.dispatch(setRelvoAvailabilityNotBlocked());
  } catch (error) {
    if ((error as Error).message !== AppDefaults.ERRORS.RELVO_BLOCKED_MESSAGE) return;
    store.dispatch(setRelvoAvailabilityBlocked());
    navigation.navigate('OfflineModeView');
  }
}

/** The offline page opens once for each loss of the connection. */
function watchConnection(navigation: Navigation): () => void {
  let online = true;
  return onConnectivity(isConnected => {
    const isLost = online && !isConnected;
    online = isConnected;
    // A browser can fetch the page only while it is still online, so it is loaded at the first report.
    dappScreens.OfflineMode().then(() => isLost && navigation.navigate('OfflineModeView'), AppLogger.log);
  });
}

/** Starts the background work of the signed-in app. Returns a function that stops it. */
export function startBackgroundWork(navigation: Navigation): () => void {
  const actions = bindActionCreators(
    { showTransactionNotification, hideCurrentNotification, showSimpleNotification, removeNotificationById },
    store.dispatch,
  );
  TransactionNotifier.init({ navigation, ...actions });
  Engine.context.TransactionController.configure({ mayMakeWay: askToReplace });
  void checkNodeAvailability(navigation);
  const stops = [startTransactionChecks(), watchConnection(navigation), deriveKeyEarly()];
  return () => stops.forEach(stop => stop());
}
