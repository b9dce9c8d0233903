import { StyleSheet, Text } from 'react-native';
import { radius, space } from 'app/theme/scale';
import { fontStyles, useTheme } from 'app/theme/theme';

/** The name of a card scheme, a provider or a network, as a small badge. */
export function Wordmark({ children }: { children: string }) {
  const { colors } = useTheme();
  return (
    <Text
      numberOfLines={1}
      style={[styles.mark, { color: colors.text.alternative, borderColor: colors.border.muted }]}
    >
      {children}
    </Text>
  );
}

const styles = StyleSheet.create({
  mark: {
    ...fontStyles.bold,
    flexShrink: 0,
    fontSize: 10,
    lineHeight: 16,
    paddingHorizontal: space.xs,
    borderWidth: 1,
    borderRadius: radius.s / 2,
  },
});
