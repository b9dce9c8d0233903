import { StyleSheet, Text } from 'react-native';
import { RemoteImage } from 'app/components/UI/TokenLogos/RemoteImage';
import { strings } from 'app/i18n/strings';
import { CollectiblePicture } from 'app/images/CollectiblePicture';
import { openOrSayLater } from 'app/navigation/openOrSayLater';
import type { ScreenNavigation } from 'app/navigation/routeTypes';
import { typography } from 'app/theme/scale';
import { useTheme } from 'app/theme/theme';
import { AssetRow } from '../AssetRow';
import type { ContractGroup } from './contractGroups';

const AVATAR = 64;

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
      onPress={() => openOrSayLater(navigation, 'MyNFTList', { nftItem: item })}
    >
      <RemoteImage
        fadeIn
        source={{ uri: item.avatar || undefined }}
        fallback={<CollectiblePicture width={AVATAR} height={AVATAR} />}
        style={styles.avatar}
      />
      <Text numberOfLines={1} style={[styles.name, { color: colors.text.default }]}>
        {item.name || strings('collectible.untitled_collection')}
      </Text>
      <Text style={[typography.smallBold, { color: colors.text.muted }]}>{item.items.length}</Text>
    </AssetRow>
  );
}

const styles = StyleSheet.create({
  avatar: { width: AVATAR, height: AVATAR, borderRadius: AVATAR / 2 },
  name: { ...typography.bodyBold, flex: 1 },
});
