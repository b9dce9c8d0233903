import type { Navigation } from 'app/navigation/routeTypes';

/** Opens an address in a new tab of the browser, above the marketplace's pages. */
export const openInBrowser = (navigation: Navigation, newTabUrl: string) =>
  navigation.navigate('BorvikStack', {
    screen: 'BrowserView',
    params: { newTabUrl, from: 'DappView', timestamp: Date.now() },
  });
