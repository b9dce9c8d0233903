import { Pressable, StyleSheet, Text, View } from 'react-native';
import { AccountIdenticon } from 'app/components/UI/pictures/AccountIdenticon';
import { Icon } from 'app/components/UI/pictures/Icon';
import { renderFromWei } from 'app/engine/numbers';
import { getTicker } from 'app/engine/transactionData';
import { radius, space, typography } from 'app/theme/scale';
import { useTheme } from 'app/theme/theme';
import type { AccountListEntry } from './accountEntriesSelector';
import { AccountTag } from './AccountTag';
import { UNKNOWN_FIGURE } from './holdingOf';
import { useAccountLabel } from './useAccountLabel';

/** Fixed, so that the list can open at any row without measuring. */
export const ACCOUNT_ROW_HEIGHT = 80;

interface AccountListRowProps {
  item: AccountListEntry;
  ticker?: string;
  isSelected: boolean;
  /** Why this account cannot be chosen. */
  balanceError?: string | null;
  onPress: () => void;
  onLongPress: () => void;
}

export function AccountListRow({
  item,
  ticker,
  isSelected,
  balanceError,
  onPress,
  onLongPress,
}: AccountListRowProps) {
  const { colors } = useTheme();
  const label = useAccountLabel(item.address);
  return (
    <Pressable
      testID={`account-${item.address}`}
      accessibilityRole="radio"
      aria-checked={isSelected}
      disabled={!!balanceError}
      onPress={onPress}
      onLongPress={onLongPress}
      style={({ pressed }) => [
        styles.row,
        (isSelected || pressed) && { backgroundColor: colors.background.alternative },
        !!balanceError && styles.disabled,
      ]}
    >
      <AccountIdenticon address={item.address} diameter={38} noFadeIn />
      <View style={styles.texts}>
        <Text numberOfLines={1} style={[typography.bodyBold, { color: colors.text.default }]}>
          {label}
        </Text>
        <Text numberOfLines={1} style={[typography.small, { color: colors.text.alternative }]}>
          {`${item.balance ? renderFromWei(item.balance) : UNKNOWN_FIGURE} ${getTicker(ticker)}`}
        </Text>
        {balanceError ? (
          <Text numberOfLines={1} style={[typography.caption, { color: colors.error.default }]}>
            {balanceError}
          </Text>
        ) : null}
      </View>
      <AccountTag {...item} />
      {isSelected ? <Icon name="check-circle" color={colors.primary.default} /> : null}
    </Pressable>
  );
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.m,
    height: ACCOUNT_ROW_HEIGHT,
    marginHorizontal: space.m,
    paddingHorizontal: space.m,
    borderRadius: radius.l,
    userSelect: 'none',
  },
  disabled: { opacity: 0.5 },
  texts: { flex: 1, minWidth: 0 },
});
