import { createStackNavigator, type StackNavigationOptions } from '@react-navigation/stack';
import type { ComponentType } from 'react';
import { View } from 'react-native';
import { useLoaded } from 'app/components/hooks/useLoaded';
import { beginInteraction } from 'app/navigation/afterInteractions';
import { useTheme } from 'app/theme/theme';
import { screens } from './allScreens';
import { followTable } from './followTable';
import { navigators, type NavigatorName, type NavigatorTable, type Row } from './routes';

type AnyScreen = ComponentType<{ initial?: string }>;

const built = new Map<string, AnyScreen>();

/** Made once per name, since a new component type would throw away the screens that live in it. */
const once = (key: string, make: () => AnyScreen) => {
  let component = built.get(key);
  if (!component) built.set(key, (component = make()));
  return component;
};

const Blank = () => {
  const { colors } = useTheme();
  return <View style={{ flex: 1, backgroundColor: colors.background.default }} />;
};

/** The screen of that name, loaded when it is first drawn. */
function screenComponent(name: string): AnyScreen {
  return once(
    `screen ${name}`,
    () =>
      function LoadedScreen(props: object) {
        const Screen = useLoaded(screens[name]);
        return Screen ? <Screen {...props} /> : <Blank />;
      },
  );
}

export const rowComponent = (name: string, row: Row) =>
  row.navigator ? navigatorComponent(row.navigator as NavigatorName) : screenComponent(row.screen ?? name);

const formOptions = (table: NavigatorTable): StackNavigationOptions => ({
  headerShown: table.headers,
  // Without this, a screen that is still loading would show its route name as its title.
  title: '',
  presentation: table.transparent ? 'transparentModal' : table.form === 'modal' ? 'modal' : 'card',
  animation: table.form === 'modal' ? 'slide_from_bottom' : 'slide_from_right',
  // Without `flex`, a browser scrolls the whole page in place of the lists on it.
  cardStyle: { flex: 1, ...(table.transparent && { backgroundColor: 'transparent' }) },
});

const transitions = new Map<string | undefined, () => void>();

function endTransition({ target }: { target?: string }) {
  transitions.get(target)?.();
  transitions.delete(target);
}

/** Makes work that waits for interactions to end, such as opening the keyboard, also wait for screen transitions. */
const followTransitions = {
  transitionStart(event: { target?: string }) {
    endTransition(event);
    transitions.set(event.target, beginInteraction());
  },
  transitionEnd: endTransition,
};

function buildNavigator(name: NavigatorName): AnyScreen {
  const Stack = createStackNavigator();
  const table: NavigatorTable = navigators[name];
  const rows = Object.entries(table.routes);
  return function Navigator({ initial }) {
    return (
      <Stack.Navigator
        initialRouteName={initial ?? table.initial}
        screenOptions={formOptions(table)}
        screenListeners={followTransitions}
        UNSTABLE_router={followTable(table)}
      >
        {rows.map(([route, row]) => (
          <Stack.Screen
            key={route}
            name={route}
            component={rowComponent(route, row)}
            options={row.options}
            initialParams={row.initialParams}
          />
        ))}
      </Stack.Navigator>
    );
  };
}

/** The stack of that name, made from the route table when it is first drawn. */
export const navigatorComponent = (name: NavigatorName): AnyScreen =>
  once(
    `navigator ${name}`,
    () =>
      function LazyNavigator(props: object) {
        const Built = once(`built ${name}`, () => buildNavigator(name));
        return <Built {...props} />;
      },
  );
