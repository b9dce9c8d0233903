import { StackActions } from '@react-navigation/native';
import type { ScreenNavigation } from 'app/navigation/routeTypes';
import { resetTransaction, type TransactionState } from 'app/store/slices/transaction';
import { store } from 'app/store/store';

/**
 * Gives the way to end this very flow once its draft is sent. By then the user may be a step back in it, another
 * screen may lie above it, or it may have made way for another sending, which must stay.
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
