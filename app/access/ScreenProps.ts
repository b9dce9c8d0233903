import type { StackNavigationProp } from '@react-navigation/stack';

type Params = Record<string, any>;

/** What the navigators hand to a screen. */
export interface ScreenProps<RouteParams = Params> {
  navigation: StackNavigationProp<Params>;
  route: { name: string; params?: RouteParams };
}
