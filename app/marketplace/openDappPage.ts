import { settings } from 'app/buildSettings';
import type { Navigation } from 'app/navigation/routeTypes';

/** Opens a page of the marketplace's dapp site in a new tab of the browser. */
export const openDappPage = (navigation: Navigation, path: string) =>
  navigation.navigate('BorvikStack', {
    screen: 'BrowserView',
    params: { newTabUrl: settings.dappSiteUrl + path, timestamp: Date.now() },
  });
