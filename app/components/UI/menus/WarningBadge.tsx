import type { ReactNode } from 'react';
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { radius, space } from 'app/theme/scale';
import { useTheme } from 'app/theme/theme';
import { Icon } from '../pictures/Icon';

interface WarningBadgeProps {
  /** A warning triangle in place of the check. */
  isWarning?: boolean;
  /** At the end of a line in place of a box of its own. */
  isNotification?: boolean;
  /** For the form at the end of a line only. */
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
}

/** Says whether something is in order. */
export function WarningBadge({ isWarning, isNotification, style, children }: WarningBadgeProps) {
  const { colors } = useTheme();
  const backgroundColor = isWarning ? colors.error.muted : colors.success.muted;
  return (
    <View style={[styles.badge, isNotification ? [styles.inline, style] : [styles.box, { backgroundColor }]]}>
      <Icon
        name={isWarning ? 'warning' : 'check-circle'}
        size={16}
        color={isWarning ? colors.error.default : colors.success.default}
      />
      {children}
    </View>
  );
}

const styles = StyleSheet.create({
  badge: { flexDirection: 'row', alignItems: 'center' },
  inline: { flexGrow: 1, justifyContent: 'flex-end', gap: space.xs },
  box: { width: '100%', gap: space.s, padding: space.m, borderRadius: radius.m },
});
