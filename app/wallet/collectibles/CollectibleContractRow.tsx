/*
 * Draws one contract's group as a row with picture, name and count, and hands the whole group to
 * the 'MyNFTList' screen on press. An avatar of false ends in the default picture of NftPicture,
 * and a missing or empty name in the text for untitled collections.
 */
import { StyleSheet, Text } from 'react-native';
import { strings } from 'app/i18n/strings';
import type { ScreenNavigation } from 'app/navigation/routeTypes';
import { typography } from 'app/theme/scale';
import { useTheme } from 'app/theme/theme';
import { AssetRow } from '../AssetRow';
import type { ContractGroup } from './contractGroups';
import { NftPicture } from './NftPicture';

interface CollectibleContractRowProps {
  item: ContractGroup;
  navigation: ScreenNavigation;
}

/** One collection, and how many of it the account has. */
export function CollectibleContractRow({ item, navigation }: CollectibleContractRowProps) {
  const { colors } = useTheme();
  return (
    <AssetRow
      testID="collectible-contract"
      asset={item}
      onPress={() => navigation.navigate('MyNFTList', { nftItem: item })}
    >
      <NftPicture uri={item.avatar} size={64} />
      <Text numberOfLines={1} style={[styles.name, { color: colors.text.default }]}>
        {item.name || strings('collectible.untitled_collection')}
      </Text>
      <Text style={[typography.smallBold, { color: colors.text.muted }]}>{item.items.length}</Text>
    </AssetRow>
  );
}

/**
 * The name takes the free width and is cut to one line, so a long one does not push the count off
 * the row.
 */
const styles = StyleSheet.create({
  name: { ...typography.bodyBold, flex: 1 },
});
