import { NavigationContext } from '@react-navigation/native';
import { useContext, useLayoutEffect, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { useMarketColors } from 'app/theme/marketColors';
import { space } from 'app/theme/scale';
import { KeyboardScrollView } from 'platform/keyboard';
import { useBottomRoom } from '../hooks/useBottomRoom';
import { BusySign } from './BusySign';
import { PageTitleBar } from './PageTitleBar';

export interface MarketPageProps {
  title: string;
  /** Off for a tab. */
  back?: boolean;
  /** Controls at the right end of the title bar. */
  trailing?: ReactNode;
  /** The text of the progress overlay, while work is running. The back button stays usable. */
  busy?: string | false;
  /** Set to false for a page with its own scrolling list. That list must end with the padding from `useBottomRoom`. */
  scroll?: boolean;
  /** Stays at the lower edge. */
  footer?: ReactNode;
  testID?: string;
  children?: ReactNode;
}

/** The frame of a marketplace page: its own title bar in place of the navigator's, a column of blocks, the busy sign. */
export function MarketPage({
  back = true,
  busy,
  scroll = true,
  footer,
  testID,
  children,
  ...bar
}: MarketPageProps) {
  const navigation = useContext(NavigationContext);
  const colors = useMarketColors();
  const bottom = useBottomRoom();
  useLayoutEffect(() => navigation?.setOptions({ headerShown: false }), [navigation]);

  return (
    <View testID={testID} style={[styles.fill, { backgroundColor: colors.page }]}>
      <PageTitleBar {...bar} showBackBtn={back} navigation={navigation} />
      <View style={styles.fill}>
        {scroll ? (
          <KeyboardScrollView
            keyboardShouldPersistTaps="handled"
            contentContainerStyle={[styles.column, { paddingBottom: space.xl + (footer ? 0 : bottom) }]}
          >
            {children}
          </KeyboardScrollView>
        ) : (
          children
        )}
        {footer ? (
          <View
            style={[
              styles.footer,
              { backgroundColor: colors.card, borderColor: colors.line, paddingBottom: space.m + bottom },
            ]}
          >
            {footer}
          </View>
        ) : null}
        {busy ? <BusySign text={busy} /> : null}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  column: { padding: space.l, gap: space.l },
  footer: { paddingHorizontal: space.l, paddingTop: space.m, borderTopWidth: 1 },
});
