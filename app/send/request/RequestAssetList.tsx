import { StyleSheet, Text, View } from 'react-native';
import { PressableRow } from 'app/components/UI/buttons/PressableRow';
import { Chevron } from 'app/components/UI/menus/Chevron';
import { AssetLogo } from 'app/components/UI/TokenLogos/AssetLogo';
import type { AssetRecord } from 'app/store/slices/transaction';
import { radius, space, typography } from 'app/theme/scale';
import { useTheme } from 'app/theme/theme';
import { symbolOf } from '../transfer/renderAmount';

interface Props {
  searchResults: readonly AssetRecord[];
  handleSelectAsset: (asset: AssetRecord) => void;
  emptyMessage?: string;
}

/** Assets that can be asked for. */
export function RequestAssetList({ searchResults, handleSelectAsset, emptyMessage }: Props) {
  const { colors } = useTheme();
  const weak = [typography.small, { color: colors.text.alternative }];
  if (!searchResults.length) return <Text style={weak}>{emptyMessage}</Text>;
  return (
    <View
      testID="add-searched-token-screen"
      style={[styles.list, { backgroundColor: colors.background.alternative }]}
    >
      {searchResults.map(asset => (
        <PressableRow key={asset.address ?? ''} onPress={() => handleSelectAsset(asset)} style={styles.row}>
          <AssetLogo asset={asset} size={36} />
          <View style={styles.texts}>
            <Text numberOfLines={1} style={[typography.bodyBold, { color: colors.text.default }]}>
              {symbolOf(asset)}
            </Text>
            {asset.name ? (
              <Text numberOfLines={1} style={weak}>
                {asset.name}
              </Text>
            ) : null}
          </View>
          <Chevron />
        </PressableRow>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  list: { borderRadius: radius.l, overflow: 'hidden' },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.m,
    minHeight: 64,
    paddingHorizontal: space.l,
  },
  texts: { flex: 1 },
});
