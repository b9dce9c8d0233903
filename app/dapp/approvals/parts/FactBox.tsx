/*
 * Draws a thin border in the theme's muted color around its children and sets the gap between
 * them, so facts need no margins of their own.
 */
import type { ReactNode } from 'react';
import { View } from 'react-native';
import { radius, space } from 'app/theme/scale';
import { useTheme } from 'app/theme/theme';

/** The frame around facts that belong together. */
export function FactBox({ children }: { children: ReactNode }) {
  const borderColor = useTheme().colors.border.muted;
  return (
    <View style={{ gap: space.s, padding: space.m, borderWidth: 1, borderRadius: radius.m, borderColor }}>
      {children}
    </View>
  );
}
