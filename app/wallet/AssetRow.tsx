import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { Icon } from 'app/components/UI/Icon';
import { PressableRow } from 'app/components/UI/PressableRow';
import { space } from 'app/components/UI/scale';
import { useTheme } from 'app/components/UI/theme';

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
