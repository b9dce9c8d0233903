import { useLayoutEffect } from 'react';
import { useLocale } from 'app/i18n/useLocale';
import { useTheme, type ThemeColors } from 'app/theme/theme';
import type { HeaderNavigation, HeaderOptions } from '../UI/headers/headerControls';

/**
 * Sets the screen's header, and again when the theme or the language changes. Without a navigation, another screen
 * has the header.
 * Write `makeOptions` outside of the component, so that it stays the same.
 */
export function useHeader<Navigation extends HeaderNavigation>(
  navigation: (Navigation & { setOptions(options: HeaderOptions): void }) | undefined,
  makeOptions: (colors: ThemeColors, navigation: Navigation) => HeaderOptions,
): void {
  const { colors } = useTheme();
  const locale = useLocale();
  useLayoutEffect(() => {
    navigation?.setOptions(makeOptions(colors, navigation));
  }, [navigation, makeOptions, colors, locale]);
}
