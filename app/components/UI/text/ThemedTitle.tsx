import { fontStyles, useTheme } from 'app/theme/theme';
import { ThemedText, type ThemedTextProps } from './ThemedText';

export function ThemedTitle({ centered, hero, style, ...props }: ThemedTextProps & { hero?: boolean }) {
  const { colors } = useTheme();
  return (
    <ThemedText
      accessibilityRole="header"
      {...props}
      style={[
        { ...fontStyles.bold, fontSize: 18, marginVertical: 3, color: colors.text.default },
        centered && { textAlign: 'center' },
        hero && { fontSize: 22 },
        style,
      ]}
    />
  );
}
