import { StyleSheet, Text, View } from 'react-native';
import { fontStyles, useTheme } from 'app/theme/theme';

/** The network's dot and name, below a header's title. Without a colour the dot is only an outline. */
export function NetworkLine({ name, color }: { name: string; color?: string }) {
  const { colors } = useTheme();
  const borderWidth = color ? StyleSheet.hairlineWidth : 1;
  return (
    <View style={styles.line}>
      <View
        style={[styles.dot, { backgroundColor: color, borderColor: colors.border.default, borderWidth }]}
      />
      <Text
        testID="navbar-title-network"
        numberOfLines={1}
        style={[styles.name, { color: colors.text.alternative }]}
      >
        {name}
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({
  line: { maxWidth: '100%', flexDirection: 'row', alignItems: 'center' },
  dot: { width: 5, height: 5, borderRadius: 2.5, marginRight: 5 },
  name: { ...fontStyles.normal, fontSize: 11, flexShrink: 1 },
});
