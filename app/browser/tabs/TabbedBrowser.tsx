/*
 * Puts the pages of a tab list and the tab switcher on one screen. useTabs supplies the list and
 * says which tabs are loaded; each of those gets a BrowserTab, which stays mounted while hidden
 * and so keeps its page. Whether the switcher shows is derived from the request it was opened
 * under and from the list being empty. Opening it first saves a picture of the current page for
 * its card.
 */
import { useEffect, useRef, useState } from 'react';
import { View } from 'react-native';
import type { ScreenNavigation } from 'app/navigation/routeTypes';
import { baseStyles, useTheme } from 'app/theme/theme';
import { onBackButton } from 'platform/backButton';
import { pagePicture } from 'platform/pagePicture';
import { BrowserTab, type ShownPage } from '../tab/BrowserTab';
import type { TabKind } from '../tab/tabKinds';
import { TabSwitcher } from './TabSwitcher';
import { useTabs, type TabRequest } from './useTabs';

export interface BrowserParams extends TabRequest {
  /** Opens with the tab switcher. */
  showTabs?: boolean;
  from?: string;
}

interface Props {
  kind: TabKind;
  navigation: ScreenNavigation;
  params?: BrowserParams;
  showBottomBar?: boolean;
  onPage?(page: ShownPage): void;
  testID: string;
}

/** The body of every browser screen: its tabs, and the switcher over them. */
export function TabbedBrowser({ kind, navigation, params = {}, testID, ...forTabs }: Props) {
  const { colors } = useTheme();
  const list = useTabs(kind, params);
  const { activeTab } = list;
  const pages = useRef<View>(null);

  // A page that another screen asks for is shown at once, also when the switcher was left open.
  const request = params.timestamp ?? 0;
  // Holds the timestamp of the request under which the switcher was opened, not a boolean. Opened
  // at request 0, it disappears by itself once a request with timestamp 1700 arrives, because 0 no
  // longer equals 1700.
  const [switcherAt, setSwitcherAt] = useState(params.showTabs ? request : undefined);
  const showsTabs = switcherAt === request || list.isEmpty;
  const closeTabsView = () => setSwitcherAt(undefined);

  // The picture has to come first, since showing the switcher sets the pages to display none.
  // Without a new picture the tab keeps its former one. If another request arrives during the
  // wait, the older value stored here no longer matches and the switcher stays closed.
  async function showTabs(id: number) {
    const image = await pagePicture(pages);
    if (image) list.updateTab(id, { image });
    setSwitcherAt(request);
  }
  function newTab() {
    list.newTab();
    closeTabsView();
  }

  // With an empty list there is no page to return to, so no handler is registered and the back
  // button keeps its usual effect.
  const canReturn = showsTabs && !list.isEmpty;
  useEffect(() => {
    if (!canReturn) return;
    return onBackButton(() => {
      if (navigation.isFocused()) setSwitcherAt(undefined);
      return navigation.isFocused();
    });
  }, [canReturn, navigation]);

  return (
    <View testID={testID} style={{ flex: 1, backgroundColor: colors.background.default }}>
      <View ref={pages} collapsable={false} style={showsTabs ? { display: 'none' } : baseStyles.flexGrow}>
        {list.loadedTabs.map(({ id, url }) => (
          <BrowserTab
            {...forTabs}
            key={`tab_${id}`}
            kind={kind}
            navigation={navigation}
            initialUrl={url || kind.startUrl()}
            isChosen={id === activeTab}
            isShown={id === activeTab && !showsTabs}
            updateTabInfo={address => list.updateTab(id, { url: address })}
            showTabs={() => void showTabs(id)}
            newTab={newTab}
          />
        ))}
      </View>
      {showsTabs ? (
        <TabSwitcher
          tabs={list.tabs}
          activeTab={activeTab}
          switchToTab={id => {
            list.switchToTab(id);
            closeTabsView();
          }}
          newTab={newTab}
          closeTab={list.closeTab}
          closeTabsView={closeTabsView}
          closeAllTabs={list.closeAllTabs}
        />
      ) : null}
    </View>
  );
}
