import { Pressable, StyleSheet, Text } from 'react-native';
import { Icon } from 'app/components/UI/pictures/Icon';
import { strings } from 'app/i18n/strings';
import type { AssetRecord } from 'app/store/slices/transaction';
import { radius, space, touchTarget, typography } from 'app/theme/scale';
import { useTheme } from 'app/theme/theme';
import { symbolOf } from '../transfer/renderAmount';

interface AssetButtonProps {
  asset: AssetRecord;
  /** Another party has chosen the asset. */
  isFixed?: boolean;
  disabled: boolean;
  onPress: () => void;
}

/** Names the asset that is sent, and opens the choice of another. */
export function AssetButton({ asset, isFixed, disabled, onPress }: AssetButtonProps) {
  const { colors } = useTheme();
  return (
    <Pressable
      accessibilityRole="button"
      testID="asset-button"
      disabled={isFixed || disabled}
      onPress={onPress}
      style={[styles.pill, { backgroundColor: colors.primary.default }]}
    >
      <Text
        numberOfLines={1}
        style={[typography.smallBold, styles.shrink, { color: colors.primary.inverse }]}
      >
        {asset.tokenId ? asset.symbol || strings('wallet.collectible') : symbolOf(asset)}
      </Text>
      {isFixed ? null : <Icon name="caret-down" size={16} color={colors.primary.inverse} />}
    </Pressable>
  );
}

const styles = StyleSheet.create({
  pill: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.xs,
    maxWidth: '45%',
    minHeight: touchTarget,
    paddingHorizontal: space.l,
    borderRadius: radius.pill,
  },
  shrink: { flexShrink: 1 },
});
