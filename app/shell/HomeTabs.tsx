import { createBottomTabNavigator } from '@react-navigation/bottom-tabs';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { TabBarRoom } from 'app/components/hooks/useBottomRoom';
import { useSignal } from 'app/components/hooks/useSignal';
import { strings } from 'app/i18n/strings';
import { TabPicture } from 'app/images/TabPicture';
import { SideDrawer } from 'app/settings/drawer/SideDrawer';
import { fontStyles, useTheme } from 'app/theme/theme';
import { followTable } from './navigation/followTable';
import { rowComponent } from './navigation/Navigator';
import { navigators } from './navigation/routes';
import { bannerRoom } from './reminders/bannerRoom';
import { TAB_BAR_HEIGHT } from './tabBarHeight';

const Tab = createBottomTabNavigator();

const tabs = [
  { route: 'Home', label: 'tabbar.Home' },
  { route: 'NFTMarket', label: 'tabbar.market' },
  { route: 'KeldaCreate', label: undefined },
  { route: 'KeldaShequ', label: 'tabbar.shequ' },
  { route: 'KeldaMe', label: 'tabbar.wode' },
] as const;

/** The five tabs, inside the side drawer. */
export function HomeTabs() {
  const { colors } = useTheme();
  const { bottom } = useSafeAreaInsets();
  const reminder = useSignal(bannerRoom);
  return (
    <SideDrawer>
      <TabBarRoom value={TAB_BAR_HEIGHT + bottom + reminder}>
        <Tab.Navigator
          UNSTABLE_router={followTable(navigators.Tabs)}
          screenOptions={{
            headerShown: false,
            tabBarActiveTintColor: '#0382F9',
            tabBarInactiveTintColor: '#B2B8BF',
            tabBarHideOnKeyboard: true,
            // The bar has no room for larger labels.
            tabBarAllowFontScaling: false,
            // Wider than the tab's padding allows: the longest Japanese label needs it on a narrow phone.
            tabBarLabelStyle: {
              ...fontStyles.normal,
              fontSize: 12,
              lineHeight: 16,
              marginHorizontal: -5,
              maxWidth: '120%',
            },
            tabBarStyle: {
              position: 'absolute',
              backgroundColor: colors.background.alternative,
              borderTopWidth: 0,
              elevation: 0,
              height: TAB_BAR_HEIGHT + bottom,
              paddingTop: 5,
              paddingBottom: 5 + bottom,
            },
          }}
        >
          {tabs.map(({ route, label }) => (
            <Tab.Screen
              key={route}
              name={route}
              component={rowComponent(route, navigators.Tabs.routes[route])}
              options={{
                tabBarLabel: label ? strings(label) : '',
                tabBarAccessibilityLabel: strings(label ?? 'tabbar.create'),
                tabBarIcon: ({ focused }) => <TabPicture name={route} selected={focused} />,
              }}
            />
          ))}
        </Tab.Navigator>
      </TabBarRoom>
    </SideDrawer>
  );
}
