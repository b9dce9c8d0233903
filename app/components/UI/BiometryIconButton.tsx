/*
 * Draws a pressable biometry icon chosen by `type`. Face and iris use the lower-cased type as the
 * icon name, `Fingerprint` takes a MaterialIcons glyph, and any other value, null included, gets
 * `ios-finger-print`.
 */
import { Pressable, StyleSheet } from 'react-native';
import { strings } from 'app/i18n/strings';
import { Icon } from './Icon';
import { useTheme } from './theme';

export interface BiometryIconButtonProps {
  onPress?: () => void;
  hidden?: boolean;
  /** The sensor that the keychain reports. */
  type?: string | null;
}

export function BiometryIconButton({ onPress, hidden, type }: BiometryIconButtonProps) {
  const { colors } = useTheme();
  // Stays below `useTheme`, because a hook must run on each render, also while the button is
  // hidden.
  if (hidden) return null;
  const color = colors.text.default;
  return (
    <Pressable
      accessibilityRole="button"
      accessibilityLabel={strings('biometrics.enable_biometrics')}
      hitSlop={10}
      onPress={onPress}
      style={({ pressed }) => ({ opacity: pressed ? 0.5 : 1 })}
    >
      {type === 'Face' || type === 'Iris' ? (
        <Icon name={type.toLowerCase()} size={24} color={color} />
      ) : type === 'Fingerprint' ? (
        <Icon set="MaterialIcons" name="fingerprint" size={28} color={color} style={styles.glyph} />
      ) : (
        <Icon name="ios-finger-print" size={28} color={color} style={styles.glyph} />
      )}
    </Pressable>
  );
}

/**
 * Takes 3 points off the layout height of the larger finger glyphs.
 */
const styles = StyleSheet.create({ glyph: { marginBottom: -3 } });
