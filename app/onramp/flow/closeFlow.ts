import { StackActions } from '@react-navigation/native';
import type { ScreenNavigation } from 'app/navigation/routeTypes';

/**
 * Closes the purchase screens and no others. A purchase ends when a service answers, and by then the user may have
 * left the flow, or another screen may lie above it.
 */
export function closeFlow(navigation: ScreenNavigation): void {
  const parent = navigation.getParent();
  const state = parent?.getState();
  const flow = state?.routes.find(({ name }) => name === 'FiatOnRampAggregator' || name === 'FiatOnRamp');
  if (flow) parent?.dispatch({ ...StackActions.pop(), source: flow.key, target: state?.key });
}
