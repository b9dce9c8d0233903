import { Text } from 'react-native';
import { useTheme } from 'app/theme/theme';

/** A flag emoji. Some systems draw its two letters in its place, so it has the colour of text. */
export function Flag({ emoji, size = 24 }: { emoji?: string; size?: number }) {
  const { colors } = useTheme();
  return <Text style={{ fontSize: size, color: colors.text.default }}>{emoji}</Text>;
}
