/*
 * Draws a one-line button with a title, an edit label and the nonce at the right end. It keeps no
 * state: the nonce comes in as a prop and a press only calls back. Undefined alone means "not
 * known yet", so a nonce of 0 is shown and can be edited.
 */
import { Pressable, StyleSheet, Text } from 'react-native';
import { strings } from 'app/i18n/strings';
import { radius, space, typography } from 'app/theme/scale';
import { useTheme } from 'app/theme/theme';
import { Placeholder } from './Placeholder';

/** Shows the transaction's nonce. Once it is known, a tap edits it. */
export function CustomNonce({ nonce, onNonceEdit }: { nonce?: number; onNonceEdit: () => void }) {
  const { colors } = useTheme();
  // The edit label reuses this list and adds its own colour after it, since later styles win.
  const bold = [typography.smallBold, { color: colors.text.default }];
  return (
    <Pressable
      accessibilityRole="button"
      testID="custom-nonce"
      disabled={nonce === undefined}
      onPress={onNonceEdit}
      style={[
        styles.row,
        { borderColor: colors.border.muted, backgroundColor: colors.background.alternative },
      ]}
    >
      <Text style={bold}>{strings('transaction.custom_nonce')}</Text>
      <Text style={[bold, styles.fill, { color: colors.primary.default }]}>
        {strings('transaction.edit')}
      </Text>
      {nonce === undefined ? <Placeholder width={24} /> : <Text style={bold}>{nonce}</Text>}
    </Pressable>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: space.s, padding: space.l, borderWidth: 1, borderRadius: radius.m },
  fill: { flex: 1 },
});
