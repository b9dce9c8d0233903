/*
 * Draws a bordered row with an optional icon, a text and an optional cross, coloured by its type.
 * The same content goes into a plain view or, when `onPress` is given, into a pressable one.
 */
import type { ReactNode } from 'react';
import {
  Pressable,
  StyleSheet,
  View,
  type AccessibilityProps,
  type StyleProp,
  type TextStyle,
  type ViewStyle,
} from 'react-native';
import { strings } from 'app/i18n/strings';
import { useTheme, type ThemeColors } from 'app/theme/theme';
import { Icon } from '../pictures/Icon';
import { ThemedText } from '../text/ThemedText';

export enum AlertType {
  Info = 'Info',
  Warning = 'Warning',
  Error = 'Error',
}

/**
 * `satisfies` makes the compiler demand a tone for each alert type and check that it is a key of
 * the theme, while `as const` keeps the exact names for the lookup.
 */
const tones = { Info: 'primary', Warning: 'warning', Error: 'error' } as const satisfies Record<
  AlertType,
  keyof ThemeColors
>;

interface AlertBannerProps extends AccessibilityProps {
  type?: AlertType;
  /**
   * Has no effect on children given as a function; they receive the ordinary text style and set
   * their own size.
   */
  small?: boolean;
  /** Drawn at the head of the row. */
  renderIcon?: () => ReactNode;
  style?: StyleProp<ViewStyle>;
  onPress?: () => void;
  /**
   * Its presence is what adds the cross.
   */
  onDismiss?: () => void;
  /** A function draws the content itself, from the text style of the type. */
  children?: ReactNode | ((textStyle: StyleProp<TextStyle>) => ReactNode);
  testID?: string;
}

/** A coloured notice inside a page or a sheet. */
export function AlertBanner({
  type = AlertType.Info,
  small,
  renderIcon,
  style,
  onPress,
  onDismiss,
  children,
  ...rest
}: AlertBannerProps) {
  const { colors } = useTheme();
  // A type from outside the enum falls back to the info tone. `Object.hasOwn` also keeps inherited
  // names such as "toString" from passing as a type.
  const tone = colors[Object.hasOwn(tones, type) ? tones[type] : tones.Info];
  const textStyle = [styles.text, { color: colors.text.default }];
  // The caller's style comes last and so wins over the banner's own.
  const look = [styles.banner, { backgroundColor: tone.muted, borderColor: tone.default }, style];
  // Called once and tested by its result, so a function that gives null leaves no gap at the head
  // of the row.
  const icon = renderIcon?.();

  const content = (
    <>
      {icon ? <View style={styles.icon}>{icon}</View> : null}
      {typeof children === 'function' ? (
        children(textStyle)
      ) : (
        <ThemedText small={small} style={[textStyle, small && styles.small, !!icon && styles.besideIcon]}>
          {children}
        </ThemedText>
      )}
      {onDismiss ? (
        <Pressable
          accessibilityRole="button"
          accessibilityLabel={strings('navigation.close')}
          hitSlop={20}
          onPress={onDismiss}
          style={({ pressed }) => [styles.cross, pressed && styles.pressed]}
        >
          <Icon name="ios-close" size={30} color={colors.text.default} />
        </Pressable>
      ) : null}
    </>
  );
  if (!onPress)
    return (
      <View {...rest} style={look}>
        {content}
      </View>
    );
  // The order of props matters: `rest` may replace the button role, but not the press handler or
  // the style that follow it.
  return (
    <Pressable
      accessibilityRole="button"
      {...rest}
      onPress={onPress}
      style={({ pressed }) => [look, pressed && styles.pressed]}
    >
      {content}
    </Pressable>
  );
}

/**
 * `flex: 1` with `minWidth: 0` makes a long text wrap in the space left by the icon and the cross.
 * The negative margin keeps the large cross from adding its full height to the row.
 */
const styles = StyleSheet.create({
  banner: {
    flexDirection: 'row',
    borderWidth: 1,
    borderRadius: 8,
    paddingHorizontal: 12,
    paddingVertical: 8,
  },
  pressed: { opacity: 0.6 },
  icon: { alignItems: 'center', marginRight: 8 },
  text: { flex: 1, minWidth: 0, fontSize: 14, lineHeight: 17 },
  small: { fontSize: 12 },
  besideIcon: { marginRight: 12 },
  cross: { alignSelf: 'flex-start', marginVertical: -4 },
});
