import type { TextStyle, ViewStyle } from 'react-native';
import { fontFamilies } from './fontFamilies';

/** Distances. Screens keep `space.l` to their edges and `space.xl` between groups. */
export const space = { xxs: 2, xs: 4, s: 8, m: 12, l: 16, xl: 24, xxl: 32, xxxl: 48 } as const;

export const radius = { s: 8, m: 12, l: 16, card: 20, xl: 24, pill: 100 } as const;

/** The least size of anything that is pressed. */
export const touchTarget = 44;

const regular: TextStyle = { fontFamily: fontFamilies.regular, fontWeight: '400' };
const bold: TextStyle = { fontFamily: fontFamilies.bold, fontWeight: '600' };

/** The one scale of type. */
export const typography = {
  /** A balance, or the one number that a screen is about. */
  figure: { ...bold, fontSize: 34, lineHeight: 42, letterSpacing: -0.6, fontVariant: ['tabular-nums'] },
  display: { ...bold, fontSize: 28, lineHeight: 36, letterSpacing: -0.4 },
  title: { ...bold, fontSize: 22, lineHeight: 30, letterSpacing: -0.2 },
  heading: { ...bold, fontSize: 18, lineHeight: 26 },
  body: { ...regular, fontSize: 16, lineHeight: 24 },
  bodyBold: { ...bold, fontSize: 16, lineHeight: 24 },
  small: { ...regular, fontSize: 14, lineHeight: 20 },
  smallBold: { ...bold, fontSize: 14, lineHeight: 20 },
  caption: { ...regular, fontSize: 12, lineHeight: 16 },
  /** A whole address fits on one line of a usual phone. */
  address: { ...regular, fontSize: 11, lineHeight: 16, letterSpacing: -0.2 },
} satisfies Record<string, TextStyle>;

export type Typography = typeof typography;

/** Shadows: `card` lies on the page, `sheet` floats above it. */
export const shadow = {
  card: { boxShadow: '0 1px 2px rgba(0, 32, 41, 0.06), 0 4px 16px rgba(0, 32, 41, 0.05)' },
  sheet: { boxShadow: '0 -2px 32px rgba(0, 0, 0, 0.18)' },
  toast: { boxShadow: '0 6px 24px rgba(0, 0, 0, 0.22)' },
} satisfies Record<string, ViewStyle>;
