import { memo } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { PressableRow } from 'app/components/UI/buttons/PressableRow';
import { CardSlice } from 'app/components/UI/layout/CardSlice';
import { Chevron } from 'app/components/UI/menus/Chevron';
import { AssetLogo } from 'app/components/UI/TokenLogos/AssetLogo';
import type { AssetRecord } from 'app/store/slices/transaction';
import { space, typography } from 'app/theme/scale';
import { useTheme } from 'app/theme/theme';
import { symbolOf } from '../transfer/renderAmount';

interface Props {
  asset: AssetRecord;
  /** Its place on the card, which has so many rows. */
  index: number;
  count: number;
  onSelect: (asset: AssetRecord) => void;
}

/** An asset that can be asked for. */
export const RequestAssetRow = memo(function RequestAssetRow({ asset, index, count, onSelect }: Props) {
  const { colors } = useTheme();
  return (
    <CardSlice index={index} count={count}>
      <PressableRow onPress={() => onSelect(asset)} style={styles.row}>
        <AssetLogo asset={asset} size={36} />
        <View style={styles.texts}>
          <Text numberOfLines={1} style={[typography.bodyBold, { color: colors.text.default }]}>
            {symbolOf(asset)}
          </Text>
          {asset.name ? (
            <Text numberOfLines={1} style={[typography.small, { color: colors.text.alternative }]}>
              {asset.name}
            </Text>
          ) : null}
        </View>
        <Chevron />
      </PressableRow>
    </CardSlice>
  );
});

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.m,
    minHeight: 64,
    paddingHorizontal: space.l,
  },
  texts: { flex: 1 },
});
