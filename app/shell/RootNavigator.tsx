import { DefaultTheme, NavigationContainer } from '@react-navigation/native';
import { useEffect, useMemo, useState } from 'react';
import { useDispatch, useSelector } from 'react-redux';
import { Analytics } from 'app/components/UI/Analytics';
import { useTheme } from 'app/components/UI/theme';
import { DeeplinkRouter } from 'app/dapp/DeeplinkRouter';
import { findRouteNameFromNavigatorState } from 'app/engine/general';
import { ReviewPrompter } from 'app/engine/ReviewPrompter';
import { StorageKeys } from 'app/engine/StorageKeys';
import type { RootState } from 'app/store/RootState';
import { setCurrentRoute } from 'app/store/slices/navigation';
import { checkedAuth } from 'app/store/slices/user';
import { routingInstrumentation } from 'platform/crashReporter';
import { subscribeDeferredLinks } from 'platform/deferredLinks';
import { onUrl } from 'platform/links';
import { keyValueStore } from 'platform/storage';
import { navigate, navigationRef } from './navigation/navigation';
import { navigatorComponent } from './navigation/Navigator';
import { SplashCover } from './SplashCover';
import { launchChores } from './start/launchChores';
import { takeLink } from './start/takeLink';
import { UpdateCheck } from './UpdateCheck';

const RootStack = navigatorComponent('Root');

/** Where the app begins: at the log-in when a wallet exists, else at onboarding. */
function useFirstRoute(): string | undefined {
  const dispatch = useDispatch();
  const [route, setRoute] = useState<string>();
  useEffect(() => {
    void keyValueStore.getItem(StorageKeys.EXISTING_USER).then(existing => {
      setRoute(existing ? 'Login' : 'OnboardingRootNav');
      if (!existing) dispatch(checkedAuth('onboarding'));
    });
  }, [dispatch]);
  return route;
}

export function RootNavigator() {
  const { colors } = useTheme();
  const dispatch = useDispatch();
  const firstRoute = useFirstRoute();
  const [ready, setReady] = useState(false);
  const frequentRpcList = useSelector(
    (state: RootState) => state.engine.backgroundState.PreferencesController?.frequentRpcList,
  );
  const theme = useMemo(
    () => ({ ...DefaultTheme, colors: { ...DefaultTheme.colors, background: colors.background.default } }),
    [colors],
  );

  useEffect(() => {
    void launchChores();
    void Analytics.init();
    return onUrl(uri => takeLink({ uri }));
  }, []);

  useEffect(() => {
    if (ready)
      DeeplinkRouter.init({ navigation: { navigate }, frequentRpcList: frequentRpcList ?? [], dispatch });
  }, [ready, frequentRpcList, dispatch]);

  useEffect(() => {
    if (!ready) return;
    ReviewPrompter.navigationRef = { current: { navigate } };
    routingInstrumentation.registerNavigationContainer(navigationRef);
    return subscribeDeferredLinks(takeLink);
  }, [ready]);

  if (!firstRoute) return null;
  return (
    <>
      <NavigationContainer
        ref={navigationRef}
        theme={theme}
        documentTitle={{ enabled: false }}
        onReady={() => setReady(true)}
        onStateChange={state =>
          state && dispatch(setCurrentRoute(findRouteNameFromNavigatorState(state.routes as never) ?? ''))
        }
      >
        <RootStack initial={firstRoute} />
      </NavigationContainer>
      <UpdateCheck />
      <SplashCover />
    </>
  );
}
