import type { ReactElement } from 'react';
import { FlatList, StyleSheet, Text, View } from 'react-native';
import { useBottomRoom } from 'app/components/hooks/useBottomRoom';
import { useBusy } from 'app/components/hooks/useBusy';
import { longList } from 'app/components/UI/layout/longList';
import { RefreshOnPull } from 'app/components/UI/layout/RefreshOnPull';
import { CollectibleMedia } from 'app/components/UI/pictures/CollectibleMedia';
import { AppLogger } from 'app/engine/AppLogger';
import { Engine } from 'app/engine/Engine';
import { strings } from 'app/i18n/strings';
import { NoCollectiblesPicture } from 'app/images/NoCollectiblesPicture';
import { space, typography } from 'app/theme/scale';
import { useTheme } from 'app/theme/theme';
import type { Collectible } from 'kit/controllers/CollectiblesController';
import { AssetRow } from '../../AssetRow';
import type { ContractProps } from './CollectibleContractHeader';
import { offerCollectibleOptions } from './offerCollectibleOptions';

const detect = () =>
  Engine.context.CollectibleDetectionController.detectCollectibles().catch(error =>
    AppLogger.log('No collectibles were detected', error),
  );

/** The collectibles of one contract below `header`; a long press offers what can be done with one. */
export function CollectibleListView({
  navigation,
  collectibleContract,
  collectibles,
  header,
}: ContractProps & { header: ReactElement }) {
  const { colors } = useTheme();
  const [refreshing, refresh] = useBusy();
  const open = (collectible: Collectible) =>
    navigation.navigate('CollectiblesDetails', {
      collectible,
      contractName: collectibleContract.name,
    });

  const paddingBottom = useBottomRoom();
  return (
    <FlatList
      {...longList}
      contentContainerStyle={{ paddingBottom }}
      data={collectibles}
      keyExtractor={({ address, tokenId }) => `${address}_${tokenId}`}
      refreshControl={<RefreshOnPull refreshing={refreshing} onRefresh={() => void refresh(detect)} />}
      ListHeaderComponent={header}
      ListEmptyComponent={
        <View style={styles.empty}>
          <NoCollectiblesPicture />
          <Text style={[typography.body, { color: colors.text.muted }]}>
            {strings('wallet.no_collectibles')}
          </Text>
        </View>
      }
      renderItem={({ item }) => (
        <AssetRow testID="collectible-row" asset={item} onPress={open} onLongPress={offerCollectibleOptions}>
          <CollectibleMedia small collectible={item} />
          <View style={styles.texts}>
            <Text numberOfLines={1} style={[typography.bodyBold, { color: colors.text.default }]}>
              {item.name}
            </Text>
            <Text numberOfLines={1} style={[typography.small, { color: colors.text.muted }]}>
              {`${strings('unit.token_id')}${item.tokenId}`}
            </Text>
          </View>
        </AssetRow>
      )}
    />
  );
}

const styles = StyleSheet.create({
  empty: { alignItems: 'center', gap: space.l, padding: space.xxxl },
  texts: { flex: 1 },
});
