import { Pressable, type StyleProp, type ViewStyle } from 'react-native';
import { touchTarget } from 'app/theme/scale';
import { Icon } from '../pictures/Icon';
import type { IconName } from '../pictures/iconNames';

export interface IconButtonProps {
  name: IconName;
  /** What a screen reader says. */
  label: string;
  onPress?: () => void;
  size?: number;
  color?: string;
  disabled?: boolean;
  style?: StyleProp<ViewStyle>;
  testID?: string;
}

export function IconButton({ name, label, onPress, size, color, disabled, style, testID }: IconButtonProps) {
  return (
    <Pressable
      testID={testID}
      accessibilityRole="button"
      accessibilityLabel={label}
      accessibilityState={{ disabled }}
      disabled={disabled}
      onPress={onPress}
      android_ripple={{ borderless: true, radius: 24 }}
      style={({ pressed }) => [
        {
          minWidth: touchTarget,
          minHeight: touchTarget,
          borderRadius: touchTarget / 2,
          alignItems: 'center',
          justifyContent: 'center',
        },
        { opacity: disabled ? 0.3 : pressed ? 0.5 : 1 },
        style,
      ]}
    >
      <Icon name={name} size={size} color={color} />
    </Pressable>
  );
}
