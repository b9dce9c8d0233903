import { Pressable, type PressableProps, type StyleProp, type ViewStyle } from 'react-native';
import { useTheme } from 'app/theme/theme';

/** A row of a list that lights up under the finger. */
export function PressableRow({
  style,
  ...pressable
}: Omit<PressableProps, 'style'> & { style?: StyleProp<ViewStyle> }) {
  const { colors } = useTheme();
  return (
    <Pressable
      accessibilityRole="button"
      {...pressable}
      style={({ pressed }) => [style, pressed && { backgroundColor: `${colors.text.default}0D` }]}
    />
  );
}
