/*
 * Lays out its children in a row of fixed height above whatever room the bottom of the screen
 * needs.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { useBottomRoom } from 'app/components/hooks/useBottomRoom';
import { useTheme } from 'app/theme/theme';

export const BOTTOM_BAR_HEIGHT = 52;

/** The row of controls under the page, and under the tab switcher. */
export function BottomBar({ children }: { children: ReactNode }) {
  const { colors } = useTheme();
  // Added to the height as well as the padding, so the controls keep their space: with 20 of room,
  // the bar is 72 high.
  const paddingBottom = useBottomRoom();
  return (
    <View
      style={{
        flexDirection: 'row',
        alignItems: 'center',
        height: BOTTOM_BAR_HEIGHT + paddingBottom,
        paddingBottom,
        backgroundColor: colors.background.default,
        borderTopWidth: StyleSheet.hairlineWidth,
        borderTopColor: colors.border.muted,
      }}
    >
      {children}
    </View>
  );
}
