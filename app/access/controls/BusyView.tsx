import { StyleSheet, Text, View } from 'react-native';
import { space, typography } from 'app/components/UI/scale';
import { Spinner } from 'app/components/UI/Spinner';
import { useTheme } from 'app/components/UI/theme';

/** In place of a form whose work is being done. */
export function BusyView({ text }: { text?: string }) {
  const { colors } = useTheme();
  return (
    <View style={[styles.view, { backgroundColor: colors.background.default }]}>
      <Spinner size="small" />
      {text ? (
        <Text accessibilityLiveRegion="polite" style={[typography.small, { color: colors.text.alternative }]}>
          {text}
        </Text>
      ) : null}
    </View>
  );
}

const styles = StyleSheet.create({
  view: { flex: 1, minHeight: 300, alignItems: 'center', justifyContent: 'center', gap: space.l },
});
