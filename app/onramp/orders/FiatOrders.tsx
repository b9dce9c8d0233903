import { useSelector } from 'react-redux';
import { usePolling } from 'app/components/hooks/usePolling';
import { AppDefaults } from 'app/engine/AppDefaults';
import type { RootState } from 'app/store/RootState';
import { getPendingOrders } from 'app/store/slices/fiatOrders';

const hasPendingSelector = (state: RootState) => getPendingOrders(state).length > 0;

// Most users never buy, and never load the providers' clients.
const refresh = () => import('./refreshPendingOrders').then(m => m.refreshPendingOrders());

/** Follows the pending purchases of the selected account and chain until they settle. Draws nothing. */
export function FiatOrders() {
  const hasPending = useSelector(hasPendingSelector);
  usePolling(hasPending ? refresh : undefined, AppDefaults.FIAT_ORDERS.POLLING_FREQUENCY);
  return null;
}
