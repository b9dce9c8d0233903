/*
 * Draws the root of the app: the navigation container and, above it, the onboarding lock, the
 * update check and the splash picture. Nothing is drawn until the first route is known, because
 * the stack takes it as its initial screen. From then on each change of navigation state goes
 * through one handler, which informs the lock follower, decides whether onboarding needs a lock of
 * its own and stores the name of the current route.
 */
import { NavigationContainer, type NavigationState } from '@react-navigation/native';
import { useEffect, useMemo, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useDispatch } from 'react-redux';
import { setEndPeerSessions } from 'app/access/endPeerSessions';
import { Analytics } from 'app/analytics/Analytics';
import { endAllSessions } from 'app/dapp/walletConnect/endAllSessions';
import { Engine } from 'app/engine/Engine';
import { findRouteNameFromNavigatorState } from 'app/engine/general';
import { ReviewPrompter } from 'app/engine/ReviewPrompter';
import { SplashPicture } from 'app/images/SplashPicture';
import { navigate, navigationRef } from 'app/navigation/navigation';
import { setCurrentRoute } from 'app/store/slices/navigation';
import { useTheme } from 'app/theme/theme';
import { routingInstrumentation } from 'platform/crashReporter';
import { OnboardingLock } from './main/OnboardingLock';
import { useLockWithoutScreens } from './main/useLockWithoutScreens';
import { followLock } from './navigation/followLock';
import { navigationTheme } from './navigation/navigationTheme';
import { navigatorComponent } from './navigation/Navigator';
import { restWhenUnwatched } from './start/restWhenUnwatched';
import { useFirstRoute } from './start/useFirstRoute';
import { useSplashDone } from './start/useSplashDone';
import { UpdateCheck } from './update/UpdateCheck';

const RootStack = navigatorComponent('Root');

// Handed over while the module loads, so it is in place before this component first renders.
setEndPeerSessions(() => endAllSessions());

export function RootNavigator() {
  const appTheme = useTheme();
  const dispatch = useDispatch();
  const firstRoute = useFirstRoute();
  const splashDone = useSplashDone();
  const [ready, setReady] = useState(false);
  const [isOpenInOnboarding, setOpenInOnboarding] = useState(false);
  const theme = useMemo(() => navigationTheme(appTheme), [appTheme]);

  useEffect(() => {
    void Analytics.init();
  }, []);

  useEffect(() => {
    // The container calls onReady once it is mounted, which cannot happen while the first route is
    // still unknown. Hence the wait for ready instead of a plain mount effect.
    if (!ready) return;
    ReviewPrompter.navigationRef = { current: { navigate } };
    routingInstrumentation.registerNavigationContainer(navigationRef);
  }, [ready]);

  useLockWithoutScreens();
  useEffect(restWhenUnwatched, []);

  // When an error screen replaces the navigator, the lock screen goes with it and must hide nothing any longer.
  useEffect(() => () => followLock(), []);

  const onStateChange = (state?: NavigationState) => {
    followLock(state);
    // The first root route decides, so screens nested inside onboarding still count. Both
    // conditions are read at a navigation change, so an unlock takes effect here with the next
    // navigation. A missing state gives false.
    setOpenInOnboarding(
      state?.routes[0].name === 'OnboardingRootNav' && Engine.context.KeyringController.isUnlocked(),
    );
    const route = findRouteNameFromNavigatorState(state?.routes as never);
    // If no name is found, the store keeps the last known route.
    if (route) dispatch(setCurrentRoute(route));
  };

  // Must stay below the hooks, which have to run in the same order on every render.
  if (!firstRoute) return null;
  return (
    <>
      <NavigationContainer
        ref={navigationRef}
        theme={theme}
        documentTitle={{ enabled: false }}
        onReady={() => setReady(true)}
        onStateChange={onStateChange}
      >
        <RootStack initial={firstRoute} />
      </NavigationContainer>
      {isOpenInOnboarding ? <OnboardingLock /> : null}
      <UpdateCheck mayShow={splashDone} />
      {splashDone ? null : (
        <View style={StyleSheet.absoluteFill} testID="splash-cover">
          <SplashPicture />
        </View>
      )}
    </>
  );
}
