import { CommonActions, createNavigationContainerRef } from '@react-navigation/native';
import { openOrSayLater } from './openOrSayLater';
import { entrance } from './entrance';
import type { RouteName } from './routes';

/** What is needed of a screen's `navigation` to open a route. */
export interface Navigation {
  navigate(name: RouteName, params?: object): void;
}

/** The one navigation container, for services that live outside of any screen. */
export const navigationRef = createNavigationContainerRef<Record<string, any>>();

export function navigate(name: RouteName, params?: object): void {
  if (navigationRef.isReady()) navigationRef.dispatch(CommonActions.navigate(name, params));
}

/** Leaves everything behind: only one main screen lives at a time, and nothing can be gone back to. */
export function resetTo(name: 'Login' | 'HomeNav' | 'OnboardingRootNav', params?: object): void {
  if (navigationRef.isReady())
    navigationRef.dispatch(CommonActions.reset({ index: 0, routes: [entrance(name, params)] }));
}

/** Opens a web page in a plain view above the present screen. */
export function openWebPage(url: string, title?: string): void {
  openOrSayLater({ navigate }, 'Webview', { screen: 'SimpleWebview', params: { url, title } });
}
