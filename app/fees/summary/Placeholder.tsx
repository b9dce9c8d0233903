import { View } from 'react-native';
import { useTheme } from 'app/theme/theme';

/** A bar in the place of a value that is not known yet. */
export function Placeholder({ width }: { width: number }) {
  const { colors } = useTheme();
  return (
    <View
      style={{
        width,
        height: 10,
        borderRadius: 4,
        marginVertical: 5,
        opacity: 0.5,
        backgroundColor: colors.border.muted,
      }}
    />
  );
}
