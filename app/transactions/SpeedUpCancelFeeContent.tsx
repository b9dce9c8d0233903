import { StyleSheet, Text, View } from 'react-native';
import { strings } from 'app/i18n/strings';
import { radius, space, typography } from 'app/theme/scale';
import { useTheme } from 'app/theme/theme';

interface SpeedUpCancelFeeContentProps {
  titleText: string;
  gasTitleText: string;
  feeText: string;
  descriptionText: string;
  /** The account cannot pay for it. */
  confirmDisabled?: boolean;
}

/** What a speed-up or a cancel costs, and that nobody can promise it works. */
export function SpeedUpCancelFeeContent({
  titleText,
  gasTitleText,
  feeText,
  descriptionText,
  confirmDisabled = false,
}: SpeedUpCancelFeeContentProps) {
  const { colors } = useTheme();
  const ink = { color: colors.text.default };
  return (
    <View style={styles.column}>
      <Text accessibilityRole="header" style={[typography.title, styles.text, ink]}>
        {titleText}
      </Text>
      <Text style={[typography.smallBold, styles.text, ink]}>{gasTitleText}</Text>
      <View style={[styles.fee, { backgroundColor: colors.background.alternative }]}>
        <Text style={[typography.heading, styles.text, ink]}>{feeText}</Text>
      </View>
      <Text style={[typography.small, styles.text, { color: colors.text.alternative }]}>
        {descriptionText}
      </Text>
      {confirmDisabled ? (
        <Text
          accessibilityRole="alert"
          style={[typography.smallBold, styles.text, { color: colors.error.default }]}
        >
          {strings('transaction.insufficient')}
        </Text>
      ) : null}
    </View>
  );
}

const styles = StyleSheet.create({
  column: { flex: 1, alignItems: 'center', gap: space.m, padding: space.xl },
  text: { textAlign: 'center' },
  fee: { borderRadius: radius.m, paddingHorizontal: space.xl, paddingVertical: space.m },
});
