import type { ReactElement } from 'react';
import { Pressable, StyleSheet, Text, View } from 'react-native';
import { space, typography } from 'app/theme/scale';
import { useTheme } from 'app/theme/theme';
import { Icon } from '../pictures/Icon';

const glyphs = {
  send: { name: 'arrow-top-right', size: 20 },
  receive: { name: 'keyboard-tab', size: 20, style: { transform: [{ rotate: '90deg' }] } },
  add: { name: 'ios-add', size: 22 },
  information: { name: 'md-information', size: 22 },
  swap: { name: 'repeat', size: 20 },
  buy: { name: 'credit-card', size: 20 },
} as const;

interface CircleActionButtonProps {
  icon: keyof typeof glyphs | ReactElement;
  label?: string;
  onPress?: () => void;
  disabled?: boolean;
  /** Looks disabled, yet answers a press. */
  faded?: boolean;
  testID?: string;
}

/** One of the actions under a balance: a round sign with its caption. */
export function CircleActionButton({
  icon,
  label = '',
  onPress,
  disabled,
  faded,
  testID,
}: CircleActionButtonProps) {
  const { colors } = useTheme();
  const glyph = typeof icon === 'string' ? glyphs[icon] : undefined;
  return (
    <Pressable
      testID={testID}
      accessibilityRole="button"
      accessibilityLabel={label}
      disabled={disabled}
      onPress={onPress}
      style={({ pressed }) => [styles.button, { opacity: disabled || faded ? 0.5 : pressed ? 0.7 : 1 }]}
    >
      <View style={[styles.circle, { backgroundColor: colors.primary.default }]}>
        {glyph ? <Icon {...glyph} color={colors.primary.inverse} /> : typeof icon === 'string' ? null : icon}
      </View>
      <Text numberOfLines={1} style={[typography.smallBold, { color: colors.primary.default }]}>
        {label.length > 10 ? `${label.slice(0, 7)}...` : label}
      </Text>
    </Pressable>
  );
}

const styles = StyleSheet.create({
  button: { flexBasis: 104, flexShrink: 1, alignItems: 'center', gap: space.s },
  circle: { width: 36, height: 36, borderRadius: 18, alignItems: 'center', justifyContent: 'center' },
});
