/*
 * Lists the open tabs as cards in a scroll view, or shows a short text when there are none, above
 * a bar with close all, new tab and done. It keeps no list of its own: tabs and the active id come
 * from the parent, and each press goes back through a callback. The layout of the scroll view
 * triggers a jump to the active card, which relies on all cards having one height and one gap.
 */
import { useRef } from 'react';
import { ScrollView, StyleSheet, Text, useWindowDimensions, View } from 'react-native';
import { track } from 'app/analytics/track';
import { IconButton } from 'app/components/UI/buttons/IconButton';
import { TextButton } from 'app/components/UI/headers/headerControls';
import { strings } from 'app/i18n/strings';
import type { BrowserTab } from 'app/store/slices/browser';
import { space, typography } from 'app/theme/scale';
import { useTheme } from 'app/theme/theme';
import { BottomBar } from '../toolbar/BottomBar';
import { TabPreviewCard } from './TabPreviewCard';

interface Props {
  tabs: BrowserTab[];
  activeTab?: number;
  switchToTab(id: number): void;
  newTab(): void;
  closeTab(id: number): void;
  closeTabsView(): void;
  closeAllTabs(): void;
}

/** One card for each tab. */
export function TabSwitcher({ tabs, activeTab, ...act }: Props) {
  const { colors } = useTheme();
  // A fifth of the window, so a window 800 high gives cards of 160. The hook renders again when
  // the window's size changes.
  const cardHeight = useWindowDimensions().height / 5;
  const scroll = useRef<ScrollView>(null);
  // Each card takes its height plus one gap, so the card at index 3 with a height of 160 is
  // reached at 3 * (160 + space.l). The list's top padding is not added, which leaves that padding
  // visible above the card. It runs from onLayout because the scroll view has no size to scroll in
  // before that.
  const showActiveCard = () => {
    const index = tabs.findIndex(tab => tab.id === activeTab);
    scroll.current?.scrollTo({ y: index * (cardHeight + space.l), animated: false });
  };
  // The count comes from the tabs of this render, so it leaves out the tab just made: with three
  // open, it reports 3.
  const addTab = () => {
    act.newTab();
    track('BROWSER_NEW_TAB', { option_chosen: 'Browser Bottom Bar Menu', number_of_tabs: tabs.length });
  };

  // With no tabs, both text buttons are disabled and the plus button is the one control left in
  // the bar, since there is no page to go back to.
  return (
    <View testID="tab-switcher" style={[styles.fill, { backgroundColor: colors.background.alternative }]}>
      {tabs.length ? (
        <ScrollView ref={scroll} onLayout={showActiveCard} contentContainerStyle={styles.cards}>
          {tabs.map(tab => (
            <TabPreviewCard
              key={tab.id}
              tab={tab}
              height={cardHeight}
              isActiveTab={tab.id === activeTab}
              onSwitch={() => act.switchToTab(tab.id)}
              onClose={() => act.closeTab(tab.id)}
            />
          ))}
        </ScrollView>
      ) : (
        <View style={styles.empty}>
          <Text style={[typography.heading, styles.centred, { color: colors.text.default }]}>
            {strings('browser.no_tabs_title')}
          </Text>
          <Text style={[typography.small, styles.centred, { color: colors.text.alternative }]}>
            {strings('browser.no_tabs_desc')}
          </Text>
        </View>
      )}
      <BottomBar>
        <View style={[styles.side, styles.left]}>
          <TextButton
            text={strings('browser.tabs_close_all')}
            disabled={!tabs.length}
            onPress={act.closeAllTabs}
          />
        </View>
        <IconButton
          name="plus"
          label={strings('browser.new_tab')}
          color={colors.primary.inverse}
          style={{ backgroundColor: colors.primary.default }}
          onPress={addTab}
        />
        <View style={[styles.side, styles.right]}>
          <TextButton
            text={strings('browser.tabs_done')}
            disabled={!tabs.length}
            onPress={act.closeTabsView}
          />
        </View>
      </BottomBar>
    </View>
  );
}

/**
 * The gap between cards is also part of the offset in showActiveCard, so the two have to change
 * together.
 */
const styles = StyleSheet.create({
  fill: { flex: 1 },
  cards: { gap: space.l, padding: space.l },
  empty: { flex: 1, justifyContent: 'center', gap: space.s, padding: space.xl },
  centred: { textAlign: 'center' },
  side: { flex: 1, paddingHorizontal: space.s },
  left: { alignItems: 'flex-start' },
  right: { alignItems: 'flex-end' },
});
