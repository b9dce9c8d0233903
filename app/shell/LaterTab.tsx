import { StyleSheet, Text, View } from 'react-native';
import { strings } from 'app/i18n/strings';
import { typography } from 'app/theme/scale';
import { useTheme } from 'app/theme/theme';

/** A tab whose page is still to come. */
export function LaterTab() {
  const { colors } = useTheme();
  return (
    <View style={[styles.page, { backgroundColor: colors.background.default }]}>
      <Text style={[typography.body, { color: colors.text.alternative }]}>{strings('navigation.later')}</Text>
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, alignItems: 'center', justifyContent: 'center', padding: 24 },
});
