import { StackActions } from '@react-navigation/native';
import type { ScreenNavigation } from 'app/navigation/routeTypes';
import { resetTransaction, type TransactionState } from 'app/store/slices/transaction';
import { store } from 'app/store/store';

/** The flow that composes a payment, and the one that pays a link. */
const flows = ['SendFlowView', 'SendView'];

/**
 * Returns a function that closes this send flow once its draft is sent. By then the user may have gone back a step,
 * opened another screen above it, or started another payment, which must stay open. The flow whose scanner has read the
 * payment lies right below, without a draft, and closes too.
 */
export function prepareToLeave(navigation: ScreenNavigation, sent: TransactionState): () => void {
  const parent = navigation.getParent()!;
  const { key: target, routes, index } = parent.getState();
  const source = routes[index].key;
  const isAboveAnother = flows.includes(routes[index - 1]?.name);
  return () => {
    const isOpen = parent.getState().routes.some(({ key }) => key === source);
    if (!isOpen || store.getState().transaction.transactionTo !== sent.transactionTo) return;
    parent.dispatch({ ...StackActions.pop(isAboveAnother ? 2 : 1), source, target });
    store.dispatch(resetTransaction());
  };
}
