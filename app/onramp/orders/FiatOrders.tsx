import { useSelector } from 'react-redux';
import { AppDefaults } from 'app/engine/AppDefaults';
import { useRemote } from 'app/service/remote/useRemote';
import type { RootState } from 'app/store/RootState';
import { getOpenCallbacks, getPendingOrders } from 'app/store/slices/fiatOrders';

const hasPendingSelector = (state: RootState) =>
  getPendingOrders(state).length > 0 || getOpenCallbacks(state).length > 0;

// Most users never buy, and never load the providers' clients.
const refresh = () => import('./refreshPendingOrders').then(m => m.refreshPendingOrders());

/** Follows the pending purchases of the selected account and chain until they settle. Draws nothing. */
export const FiatOrders = () => (useSelector(hasPendingSelector) ? <Poller /> : null);

function Poller() {
  useRemote(['pending fiat orders'], refresh, { every: AppDefaults.FIAT_ORDERS.POLLING_FREQUENCY });
  return null;
}
