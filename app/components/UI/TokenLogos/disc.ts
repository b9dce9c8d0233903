import { StyleSheet, type StyleProp, type ViewStyle } from 'react-native';

/** A round place for a logo. A width in `style` wins over `size`, and the logo is drawn to fit it. */
export function disc(size: number, style?: StyleProp<ViewStyle>): { size: number; style: ViewStyle } {
  const given = StyleSheet.flatten(style) ?? {};
  const side = typeof given.width === 'number' ? given.width : size;
  return {
    size: side,
    style: { width: side, height: side, borderRadius: side / 2, overflow: 'hidden', ...given },
  };
}
