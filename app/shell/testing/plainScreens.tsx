import { Text } from 'react-native';
import { accessScreens } from 'app/access/screens';
import { navigators, type NavigatorTable } from '../navigation/routes';
import type { Screens } from '../navigation/Screens';
import { shellScreens } from '../screens';

/** The `navigation` of each plain screen, by its route. */
export const navigationOf: Record<string, any> = {};

function PlainScreen({ navigation, route }: { navigation: object; route: { name: string } }) {
  navigationOf[route.name] = navigation;
  return <Text>{route.name}</Text>;
}

const MISSING = ['NFTMarket', 'GeneralSettings', 'SwapsAmountView', 'SwapsQuotesView'];

const names = Object.values<NavigatorTable>(navigators)
  .flatMap(table => Object.entries(table.routes))
  .filter(([, row]) => !row.navigator)
  .map(([name, row]) => row.screen ?? name)
  .filter(name => !MISSING.includes(name));

/** In place of `allScreens`: the shell and the lock screen as they are, all others as their bare names. */
export const screens: Screens = {
  ...Object.fromEntries(names.map(name => [name, async () => PlainScreen])),
  ...shellScreens,
  LockScreen: accessScreens.LockScreen,
};
