import { Text, type TextProps, type TextStyle } from 'react-native';
import { fontStyles, useTheme, type ThemeColors } from 'app/theme/theme';

/** A later one wins over an earlier one. */
const looks = {
  centered: () => ({ textAlign: 'center' }),
  right: () => ({ textAlign: 'right' }),
  bold: () => fontStyles.bold,
  green: c => ({ color: c.success.default }),
  blue: c => ({ color: c.primary.default }),
  grey: c => ({ color: c.text.alternative }),
  red: c => ({ color: c.error.default }),
  orange: c => ({ color: c.secondary.default }),
  black: c => ({ color: c.text.default }),
  primary: c => ({ color: c.text.default }),
  muted: c => ({ color: c.text.muted }),
  disclaimer: () => ({ fontSize: 12, fontStyle: 'italic', letterSpacing: 0.15 }),
  small: () => ({ fontSize: 12 }),
  big: () => ({ fontSize: 16 }),
  bigger: () => ({ fontSize: 18 }),
  upper: () => ({ textTransform: 'uppercase' }),
  modal: c => ({ color: c.text.default, fontSize: 16, lineHeight: 22.4 }),
  infoModal: () => ({ lineHeight: 20, marginVertical: 6 }),
  link: c => ({ color: c.primary.default }),
  strikethrough: () => ({ textDecorationLine: 'line-through' }),
  underline: () => ({ textDecorationLine: 'underline' }),
  noMargin: () => ({ marginVertical: 0 }),
} satisfies Record<string, (colors: ThemeColors) => TextStyle>;

type Flag = keyof typeof looks;
const flags = Object.keys(looks) as Flag[];

export type ThemedTextProps = TextProps & { reset?: boolean } & Partial<Record<Flag, boolean>>;

export function ThemedText({ reset, style, ...props }: ThemedTextProps) {
  const { colors } = useTheme();
  const styles: TextStyle[] = reset
    ? []
    : [{ ...fontStyles.normal, color: colors.text.default, marginVertical: 2, fontSize: 14 }];
  const rest: Record<string, unknown> = { ...props };
  for (const flag of flags) {
    if (props[flag]) styles.push(looks[flag](colors));
    delete rest[flag];
  }
  return <Text {...rest} style={[styles, style]} />;
}
