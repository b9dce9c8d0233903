/*
 * Fills its space with a centred spinner and, if there is one, a text that screen readers announce
 * politely when it changes.
 */
import { StyleSheet, Text, View } from 'react-native';
import { space, typography } from 'app/theme/scale';
import { useTheme } from 'app/theme/theme';
import { Spinner } from './Spinner';

/** In place of a form whose work is being done. */
export function BusyView({ text }: { text?: string }) {
  const { colors } = useTheme();
  return (
    <View style={[styles.view, { backgroundColor: colors.background.default }]}>
      <Spinner size="small" />
      {text ? (
        <Text
          accessibilityLiveRegion="polite"
          style={[typography.small, styles.text, { color: colors.text.alternative }]}
        >
          {text}
        </Text>
      ) : null}
    </View>
  );
}

/**
 * `minHeight` keeps the spinner from being squeezed where the parent gives no height to fill.
 */
const styles = StyleSheet.create({
  view: { flex: 1, minHeight: 300, alignItems: 'center', justifyContent: 'center', gap: space.l },
  text: { paddingHorizontal: space.xl, textAlign: 'center' },
});
