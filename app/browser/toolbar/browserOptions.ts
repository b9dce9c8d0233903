/*
 * Builds the menu entries for one tab at the moment of the call. The store is read directly and
 * not through a hook, so the list is a snapshot: a bookmark added later changes it only on the
 * next call. Entries about the page itself stand between the two general ones, and each handler
 * starts its action before it reports to analytics.
 */
import { track } from 'app/analytics/track';
import type { IconName } from 'app/components/UI/pictures/iconNames';
import { AppLogger } from 'app/engine/AppLogger';
import { strings } from 'app/i18n/strings';
import type { Navigation } from 'app/navigation/routeTypes';
import { addBookmark } from 'app/store/slices/bookmarks';
import { toggleNetworkModal } from 'app/store/slices/modals';
import { store } from 'app/store/store';
import { openUrl } from 'platform/links';
import { shareText } from 'platform/share';
import type { TabSession, TabState } from '../tab/TabSession';

export interface ToolbarTab {
  state: TabState;
  session: TabSession;
  navigation: Navigation;
  newTab(): void;
}

export interface BrowserOption {
  label: string;
  icon: IconName;
  onPress(): void;
}

function siteOptions({
  state: { url, displayUrl, title },
  session,
  navigation,
}: ToolbarTab): BrowserOption[] {
  // Joins the list only if no bookmark has exactly this `displayUrl`; an address that differs by a
  // final slash counts as a different page.
  const favorite: BrowserOption = {
    label: strings('browser.add_to_favorites'),
    icon: 'star',
    onPress() {
      // The screen receives a callback, so the store changes only when that callback is run with a
      // bookmark.
      navigation.navigate('AddBookmarkView', {
        screen: 'AddBookmark',
        params: { title, url: displayUrl, onAddBookmark: bookmark => store.dispatch(addBookmark(bookmark)) },
      });
      track('BROWSER_ADD_FAVORITES', { dapp_name: title, dapp_url: url });
      track('DAPP_ADD_TO_FAVORITE');
    },
  };
  return [
    {
      label: strings('browser.reload'),
      icon: 'refresh',
      onPress() {
        session.reloadPage();
        track('BROWSER_RELOAD');
      },
    },
    ...(store.getState().bookmarks.some(bookmark => bookmark.url === displayUrl) ? [] : [favorite]),
    {
      label: strings('browser.share'),
      icon: 'share',
      onPress() {
        // Nothing waits for the share: the event is sent even if it fails later, and a rejection
        // ends in the log.
        shareText({ url }).catch(error => AppLogger.log('Error while trying to share address', error));
        track('BROWSER_SHARE_SITE');
      },
    },
    {
      label: strings('browser.open_in_browser'),
      icon: 'external-link',
      onPress() {
        openUrl(url).catch(error => AppLogger.log(`Error while trying to open external link: ${url}`, error));
        track('DAPP_OPEN_IN_BROWSER');
      },
    },
  ];
}

/** The entries of the options menu for the page that a tab shows. */
export function browserOptions(tab: ToolbarTab): BrowserOption[] {
  // A tab with an empty address, a blocked page or the home page gets just the two general
  // entries.
  const isSite = tab.state.url && !tab.state.blockedPageUrl && !tab.session.isHomepage();
  return [
    {
      label: strings('browser.new_tab'),
      icon: 'plus',
      onPress() {
        tab.newTab();
        track('BROWSER_NEW_TAB', { option_chosen: 'Browser Options' });
      },
    },
    ...(isSite ? siteOptions(tab) : []),
    {
      label: strings('browser.switch_network'),
      icon: 'earth',
      onPress() {
        // Read before the modal opens, so the event names the network that the user starts from.
        const { network } = store.getState().engine.backgroundState.NetworkController;
        store.dispatch(toggleNetworkModal());
        track('BROWSER_SWITCH_NETWORK', { from_chain_id: network });
      },
    },
  ];
}
