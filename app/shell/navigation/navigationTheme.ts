import type { Theme } from '@react-navigation/native';
import { fontStyles, type ThemeValue } from 'app/theme/theme';

const { normal, bold } = fontStyles;

/** What the navigators draw with where a screen says nothing: also a header that is still loading fits the theme. */
export const navigationTheme = ({ colors, themeAppearance }: ThemeValue): Theme => ({
  dark: themeAppearance === 'dark',
  colors: {
    primary: colors.primary.default,
    background: colors.background.default,
    card: colors.background.default,
    text: colors.text.default,
    border: colors.border.muted,
    notification: colors.error.default,
  },
  fonts: { regular: normal, medium: normal, bold, heavy: bold },
});
