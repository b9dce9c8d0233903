import { CommonActions, createNavigationContainerRef, type ParamListBase } from '@react-navigation/native';
import { isWebAddress } from 'app/engine/browserInput';
import { entrance } from './entrance';
import type { Navigation, ParamsOf } from './routeTypes';

/** The one navigation container, for services that live outside of any screen. */
export const navigationRef = createNavigationContainerRef<ParamListBase>();

export const navigate: Navigation['navigate'] = (name: string, params?: object) => {
  if (navigationRef.isReady()) navigationRef.dispatch(CommonActions.navigate(name, params));
};

/** Resets the navigation to one route, so that only one main screen exists and there is nothing to go back to. */
export function resetTo<Name extends 'Login' | 'HomeNav' | 'OnboardingRootNav'>(
  name: Name,
  params?: ParamsOf<Name>,
): void {
  if (navigationRef.isReady())
    navigationRef.dispatch(CommonActions.reset({ index: 0, routes: [entrance(name, params)] }));
}

/** Opens a web page in a plain view above the present screen. Anything but a web address opens nothing. */
export function openWebPage(url: string, title?: string): void {
  if (isWebAddress(url)) navigate('Webview', { screen: 'SimpleWebview', params: { url, title } });
}
