import { StackActions } from '@react-navigation/native';
import type { ScreenNavigation } from 'app/navigation/routeTypes';
import { resetTransaction, type TransactionState } from 'app/store/slices/transaction';
import { store } from 'app/store/store';

/**
 * Returns a function that closes this send flow once its draft is sent. By then the user may have gone back a step,
 * opened another screen above it, or started another payment, which must stay open.
 */
export function prepareToLeave(navigation: ScreenNavigation, sent: TransactionState): () => void {
  const parent = navigation.getParent()!;
  const { key: target, routes, index } = parent.getState();
  const source = routes[index].key;
  return () => {
    const isOpen = parent.getState().routes.some(({ key }) => key === source);
    if (!isOpen || store.getState().transaction.transactionTo !== sent.transactionTo) return;
    parent.dispatch({ ...StackActions.pop(), source, target });
    store.dispatch(resetTransaction());
  };
}
