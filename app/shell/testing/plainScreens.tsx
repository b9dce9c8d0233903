import { Text } from 'react-native';
import { accessScreens } from 'app/access/screens';
import { shellScreens } from '../screens';
import { screenNames } from './screenNames';

/** The `navigation` of each plain screen, by its route. */
export const navigationOf: Record<string, any> = {};

function PlainScreen({ navigation, route }: { navigation: object; route: { name: string } }) {
  navigationOf[route.name] = navigation;
  return <Text>{route.name}</Text>;
}

/** In place of `allScreens`: the shell and the lock screen as they are, all others as their bare names. */
export const screens = {
  ...Object.fromEntries(screenNames.map(name => [name, async () => PlainScreen])),
  ...shellScreens,
  LockScreen: accessScreens.LockScreen,
};
