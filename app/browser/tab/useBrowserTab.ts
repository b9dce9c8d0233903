/*
 * Ties one TabSession to the life of a React component. The session is built once and its state is
 * read as an external store, so a change it announces renders the component again. Effects then
 * open the start address and connect the session to the wallet, the phishing controller, app
 * events, the tour and the back button, each undoing its connection on cleanup. Callbacks that
 * outlive a render read the options through a ref.
 */
import { useEffect, useLayoutEffect, useRef, useState, useSyncExternalStore } from 'react';
import { useSelector } from 'react-redux';
import { track } from 'app/analytics/track';
import { onAppEvent } from 'app/appEvents';
import { Engine } from 'app/engine/Engine';
import { DrawerStateHub } from 'app/navigation/DrawerStateHub';
import type { ScreenNavigation } from 'app/navigation/routeTypes';
import type { RootState } from 'app/store/RootState';
import { chainIdSelector, selectedAddressSelector } from 'app/store/slices/engine';
import { TOUR_SEARCH_STEP } from 'app/store/slices/wizard';
import { onBackButton } from 'platform/backButton';
import type { TabKind } from './tabKinds';
import { TabSession, type TabState } from './TabSession';

export interface BrowserTabOptions {
  kind: TabKind;
  initialUrl: string;
  /** Chosen, and not under the tab switcher. Its screen may still be covered. */
  isShown: boolean;
  navigation: ScreenNavigation;
  updateTabInfo(displayUrl: string): void;
}

/** Runs a tab of any kind for as long as its component lives. */
export function useBrowserTab(options: BrowserTabOptions): [TabState, TabSession] {
  const { kind, navigation, isShown } = options;
  const newest = useRef(options);
  // Has no dependency list, so it runs after each commit and before the passive effects below,
  // which therefore read the options of the same render.
  useLayoutEffect(() => {
    newest.current = options;
  });
  const [session] = useState(
    () =>
      new TabSession(kind, {
        navigation,
        // Evaluated when the session asks, not when it is built, so it reflects the present focus
        // and visibility.
        isActive: () => newest.current.isShown && navigation.isFocused(),
        updateTabInfo: url => newest.current.updateTabInfo(url),
      }),
  );
  const state = useSyncExternalStore(session.subscribe, () => session.state);

  // Joins account and chain into one string, so that a change of either reruns the effect below.
  // Other kinds get a constant empty string.
  const wallet = useSelector((root: RootState) =>
    kind.followsWallet ? `${selectedAddressSelector(root)} ${chainIdSelector(root)}` : '',
  );
  // Runs again only for a kind that follows the wallet.
  useEffect(() => {
    // Read through the ref and left out of the dependencies: the parent's initialUrl follows the
    // address saved by updateTabInfo, and depending on it would open the page again after each
    // navigation.
    void session.openUrl(newest.current.initialUrl);
    // Also runs before a wallet change opens the address again, so the same session has to work
    // after close.
    return () => session.close();
  }, [session, wallet]);

  useEffect(() => Engine.context.PhishingController.subscribe(session.testPage), [session]);

  useEffect(() => {
    if (!kind.followsWallet) return;
    return onAppEvent('message_broswer_tab', event => {
      if (event?.from !== 'tab_nft_refresh') return;
      session.reloadPage();
      track('BROWSER_RELOAD');
    });
  }, [kind, session]);

  const isTourAtSearch = useSelector(({ wizard }: RootState) => wizard.step === TOUR_SEARCH_STEP);
  useEffect(() => {
    if (!isTourAtSearch || !isShown || !kind.isStandard) return;
    session.prepareForTour();
    return navigation.addListener('focus', () => session.prepareForTour());
  }, [isTourAtSearch, isShown, kind, navigation, session]);

  useEffect(() => {
    if (!isShown) return;
    const stops = [
      DrawerStateHub.on('open', session.deselectPageText),
      // On the first page the press is left to the navigator, so that it leads out of the browser.
      onBackButton(() => {
        const { blockedPageUrl, canGoBack } = session.state;
        // Returning false passes the press on. With a blocked page and canGoBack false, the press
        // is still handled here, through goBackToSafety.
        if (!navigation.isFocused() || !(blockedPageUrl || canGoBack)) return false;
        if (blockedPageUrl) session.goBackToSafety();
        else session.goBack();
        return true;
      }),
    ];
    return () => stops.forEach(stop => stop());
  }, [isShown, navigation, session]);

  return [state, session];
}
