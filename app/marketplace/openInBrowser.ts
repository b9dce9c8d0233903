import type { Navigation } from 'app/navigation/routeTypes';

/** Opens an address in a new tab of the browser, which is the same one that links from outside use. */
export const openInBrowser = (navigation: Navigation, newTabUrl: string) =>
  navigation.navigate('BrowserTabHome', {
    screen: 'BrowserView',
    params: { newTabUrl, timestamp: Date.now() },
  });
