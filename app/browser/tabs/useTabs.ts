import { useIsFocused } from '@react-navigation/native';
import { useEffect, useReducer, useState } from 'react';
import { useDispatch, useSelector } from 'react-redux';
import type { RootState } from 'app/store/RootState';
import * as actions from 'app/store/slices/browser';
import type { TabKind } from '../tab/tabKinds';

/** Each page needs tens of megabytes, and a phone ends an app that takes too many. */
const LIVE_PAGES = 5;

export interface TabRequest {
  newTabUrl?: string;
  /** The same address with a new time opens a further tab. */
  timestamp?: number;
}

/**
 * The tabs of one browser screen. Those of the general browser are the store's. A screen of another kind keeps a
 * list of its own, which ends with it: its tabs always begin at their start address.
 */
export function useTabs(kind: TabKind, { newTabUrl, timestamp }: TabRequest) {
  const saved = useSelector(({ browser }: RootState) => browser);
  const dispatchSaved = useDispatch();
  const [own, dispatchOwn] = useReducer(actions.browserReducer, actions.emptyBrowser);
  const { tabs, activeTab } = kind.isStandard ? saved : own;
  const dispatch: typeof dispatchOwn = kind.isStandard ? dispatchSaved : dispatchOwn;

  const switchToTab = (id: number) => dispatch(actions.setActiveTab(id));
  function newTab(url?: string) {
    const creation = actions.createNewTab((kind.isStandard && url) || kind.startUrl());
    dispatch(creation);
    switchToTab(creation.id);
  }
  function closeTab(id: number) {
    const index = tabs.findIndex(tab => tab.id === id);
    const neighbour = tabs[index + 1] ?? tabs[index - 1];
    if (id === activeTab && neighbour) switchToTab(neighbour.id);
    dispatch(actions.closeTab(id));
  }

  const [isReady, setReady] = useState(false);
  useEffect(() => {
    if (newTabUrl && timestamp) newTab(newTabUrl);
    else if (!isReady && !tabs.length) newTab();
    else if (!isReady && !tabs.some(tab => tab.id === activeTab)) switchToTab(tabs[0].id);
    setReady(true);
    // eslint-disable-next-line react-hooks/exhaustive-deps -- each request opens one tab, whatever else changes
  }, [newTabUrl, timestamp]);

  // The tabs last shown keep their pages, the others load when they are shown. A covered screen does not follow what
  // another one shows.
  const isFocused = useIsFocused();
  const [shown, setShown] = useState<number[]>([]);
  if (isReady && (isFocused || !shown.length) && activeTab !== null && shown[0] !== activeTab) {
    const others = tabs.map(tab => tab.id).filter(id => id !== activeTab);
    setShown([activeTab, ...shown.filter(id => others.includes(id))].slice(0, LIVE_PAGES));
  }

  return {
    tabs,
    activeTab: shown[0] as number | undefined,
    loadedTabs: tabs.filter(tab => shown.includes(tab.id)),
    isEmpty: isReady && !tabs.length,
    newTab,
    switchToTab,
    closeTab,
    closeAllTabs: () => dispatch(actions.closeAllTabs()),
    updateTab: (id: number, data: Partial<actions.BrowserTab>) => dispatch(actions.updateTab(id, data)),
  };
}
