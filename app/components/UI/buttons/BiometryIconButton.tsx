/*
 * Draws a pressable biometry icon, looked up by the sensor's name, or nothing when hidden.
 */
import { Pressable } from 'react-native';
import { strings } from 'app/i18n/strings';
import { useTheme } from 'app/theme/theme';
import { Icon } from '../pictures/Icon';
import type { IconName } from '../pictures/iconNames';

interface BiometryIconButtonProps {
  onPress?: () => void;
  hidden?: boolean;
  /** The sensor that the keychain reports. */
  type?: string | null;
}

/**
 * A sensor missing here, or none at all, gets the finger icon at size 28 instead of 24, so a new
 * entry changes both icon and size.
 */
const icons: Record<string, IconName | undefined> = { Face: 'face-recognition', Iris: 'iris' };

export function BiometryIconButton({ onPress, hidden, type }: BiometryIconButtonProps) {
  const { colors } = useTheme();
  // Comes after the hook, which has to run on each render.
  if (hidden) return null;
  return (
    <Pressable
      accessibilityRole="button"
      accessibilityLabel={strings('biometrics.enable_biometrics')}
      hitSlop={10}
      onPress={onPress}
      style={({ pressed }) => ({ opacity: pressed ? 0.5 : 1 })}
    >
      <Icon
        name={icons[type ?? ''] ?? 'ios-finger-print'}
        size={icons[type ?? ''] ? 24 : 28}
        color={colors.text.default}
      />
    </Pressable>
  );
}
