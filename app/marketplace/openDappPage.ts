import { settings } from 'app/buildSettings';
import type { Navigation } from 'app/navigation/routeTypes';
import { openInBrowser } from './openInBrowser';

/** Opens a page of the marketplace's dapp site in a new tab of the browser. */
export const openDappPage = (navigation: Navigation, path: string) =>
  openInBrowser(navigation, settings.dappSiteUrl + path);
