import { StyleSheet, Text } from 'react-native';
import { strings } from 'app/i18n/strings';
import { radius, space } from 'app/theme/scale';
import { fontStyles, useTheme } from 'app/theme/theme';
import type { AccountListEntry } from './accountEntriesSelector';

/** Marks an account that the recovery phrase does not bring back. */
export function AccountTag({
  isImported,
  isQRHardware,
}: Pick<AccountListEntry, 'isImported' | 'isQRHardware'>) {
  const { colors } = useTheme();
  if (!isImported && !isQRHardware) return null;
  return (
    <Text
      numberOfLines={1}
      style={[styles.tag, { color: colors.text.alternative, borderColor: colors.border.muted }]}
    >
      {strings(isImported ? 'accounts.imported' : 'transaction.hardware')}
    </Text>
  );
}

const styles = StyleSheet.create({
  tag: {
    ...fontStyles.bold,
    flexShrink: 0,
    fontSize: 10,
    lineHeight: 16,
    paddingHorizontal: space.s,
    paddingVertical: space.xxs,
    borderWidth: 1,
    borderRadius: radius.pill,
  },
});
