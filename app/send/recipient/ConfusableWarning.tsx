import { StyleSheet, Text, View } from 'react-native';
import { Icon } from 'app/components/UI/pictures/Icon';
import { strings } from 'app/i18n/strings';
import { radius, space, typography } from 'app/theme/scale';
import { useTheme } from 'app/theme/theme';
import type { Confusables } from './useConfusables';

/** Says which characters of a name may not be what they seem. */
export function ConfusableWarning({ explanations, hasZeroWidth }: Confusables) {
  const { colors } = useTheme();
  const tone = hasZeroWidth ? colors.error : colors.warning;
  return (
    <View
      testID="confusable-warning"
      accessibilityLiveRegion="polite"
      style={[styles.box, { backgroundColor: tone.muted, borderColor: tone.default }]}
    >
      <Icon name="exclamation-triangle" size={18} color={tone.default} />
      <View style={styles.texts}>
        <Text style={[typography.smallBold, { color: colors.text.default }]}>
          {strings('transaction.confusable_title')}
        </Text>
        <Text style={[typography.caption, { color: colors.text.default }]}>
          {`${strings('transaction.confusable_msg')} ${explanations.join(', ')}.`}
        </Text>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  box: { flexDirection: 'row', gap: space.s, borderWidth: 1, borderRadius: radius.s, padding: space.m },
  texts: { flex: 1, gap: space.xs },
});
