import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { PressableRow } from 'app/components/UI/buttons/PressableRow';
import { Icon } from 'app/components/UI/pictures/Icon';
import { space } from 'app/theme/scale';
import { useTheme } from 'app/theme/theme';

interface AssetRowProps<Asset> {
  asset: Asset;
  onPress?: (asset: Asset) => void;
  onLongPress?: (asset: Asset) => void;
  testID?: string;
  /** Side by side, before the arrow. */
  children: ReactNode;
}

/** A token or a collectible in a list. */
export function AssetRow<Asset>({ asset, onPress, onLongPress, testID, children }: AssetRowProps<Asset>) {
  const { colors } = useTheme();
  return (
    <PressableRow
      testID={testID}
      onPress={onPress && (() => onPress(asset))}
      onLongPress={onLongPress && (() => onLongPress(asset))}
      style={[styles.row, { borderColor: `${colors.border.muted}80` }]}
    >
      {children}
      <Icon name="chevron-forward" size={20} color={colors.icon.alternative} />
    </PressableRow>
  );
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.m,
    paddingHorizontal: space.l,
    paddingVertical: space.m,
    borderBottomWidth: StyleSheet.hairlineWidth,
  },
});
