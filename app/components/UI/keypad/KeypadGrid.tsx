/*
 * Supplies the parts of a keypad: a grid, rows, text keys and a delete key. The two kinds of key
 * share `KeyFace`, which adds the button role and the dimming while pressed, and they differ in
 * what they put inside it.
 */
import type { ReactNode } from 'react';
import {
  Pressable,
  StyleSheet,
  Text,
  View,
  type PressableProps,
  type StyleProp,
  type TextStyle,
  type ViewProps,
  type ViewStyle,
} from 'react-native';
import { strings } from 'app/i18n/strings';
import { radius, space, touchTarget } from 'app/theme/scale';
import { fontStyles, useTheme } from 'app/theme/theme';
import { Icon } from '../pictures/Icon';

/**
 * `style` is narrowed to a plain value because `KeyFace` needs the function form for itself, to
 * learn whether the key is pressed.
 */
type KeyProps = Omit<PressableProps, 'style' | 'children'> & { style?: StyleProp<ViewStyle> };

/**
 * The role can be overridden by the caller's props. The pressed style comes last, so its opacity
 * wins over one in the caller's style.
 */
const KeyFace = ({ style, ...props }: KeyProps & { children: ReactNode }) => (
  <Pressable
    accessibilityRole="button"
    {...props}
    style={({ pressed }) => [styles.key, style, pressed && styles.pressed]}
  />
);

/** Rows of keys that share the width evenly. */
export const KeypadGrid = ({ style, ...props }: ViewProps) => (
  <View {...props} style={[styles.grid, style]} />
);

KeypadGrid.Row = function Row(props: ViewProps) {
  return <View {...props} style={styles.row} />;
};

// `key` is the rest of the props, not React's own key, which never reaches a component.
KeypadGrid.Button = function Button({
  textStyle,
  children,
  ...key
}: KeyProps & { textStyle?: StyleProp<TextStyle>; children?: ReactNode }) {
  const { colors } = useTheme();
  return (
    <KeyFace {...key}>
      <Text selectable={false} style={[styles.label, { color: colors.text.default }, textStyle]}>
        {children}
      </Text>
    </KeyFace>
  );
};

// The icon has no text to read out, hence the label. A null `icon` brings the default arrow too.
KeypadGrid.DeleteButton = function DeleteButton({ icon, ...key }: KeyProps & { icon?: ReactNode }) {
  return (
    <KeyFace accessibilityLabel={strings('address_book.delete')} {...key}>
      {icon ?? <Icon name="md-arrow-back" size={25} />}
    </KeyFace>
  );
};

/**
 * `flex: 1` on a key gives those of one row equal widths, so three keys take a third each.
 */
const styles = StyleSheet.create({
  grid: { paddingHorizontal: space.xl },
  row: { flexDirection: 'row' },
  key: {
    flex: 1,
    minHeight: touchTarget + space.xs,
    borderRadius: radius.m,
    alignItems: 'center',
    justifyContent: 'center',
  },
  pressed: { opacity: 0.4 },
  label: { ...fontStyles.normal, fontSize: 30, textAlign: 'center' },
});
