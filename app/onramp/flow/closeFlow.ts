import { StackActions } from '@react-navigation/native';
import type { ScreenNavigation } from 'app/navigation/routeTypes';

/**
 * Closes the purchase screens that this one belongs to and no others. A purchase ends when a service answers, and by then
 * the user may have left the flow or begun another, or another screen may lie above it.
 */
export function closeFlow(navigation: ScreenNavigation): void {
  const parent = navigation.getParent();
  const state = parent?.getState();
  const own = navigation.getState().key;
  const flow = state?.routes.find(route => route.state?.key === own);
  if (flow) parent?.dispatch({ ...StackActions.pop(), source: flow.key, target: state?.key });
}
