/*
 * Shows one collection from the route, either as a grid of its pieces or as a list of facts,
 * depending on the selected tab. The pieces come from the store if it held some of this contract
 * when the page opened, and otherwise from the route. The heading and the facts come from the
 * route's group in both cases, so they do not follow the store.
 */
import { useState } from 'react';
import { FlatList, ScrollView, StyleSheet, Text, View } from 'react-native';
import { useSelector } from 'react-redux';
import { useHeader } from 'app/components/hooks/useHeader';
import { titleHeader } from 'app/components/UI/headers/titleHeader';
import { MenuPage } from 'app/components/UI/menus/MenuPage';
import { FormattedAddressText } from 'app/components/UI/text/FormattedAddressText';
import { ThemedText } from 'app/components/UI/text/ThemedText';
import { strings } from 'app/i18n/strings';
import type { ScreenProps } from 'app/navigation/routeTypes';
import { collectiblesSelector } from 'app/store/slices/collectibles';
import { chainIdSelector } from 'app/store/slices/engine';
import { space, typography } from 'app/theme/scale';
import { baseStyles, useTheme } from 'app/theme/theme';
import { itemsOf, type ContractGroup, type GroupItem } from '../contractGroups';
import { KeyValueRow } from '../KeyValueRow';
import { NftPicture } from '../NftPicture';
import { FactsCard } from './FactsCard';
import { NftGridCard } from './NftGridCard';
import { NftTabHeader } from './NftTabHeader';

/**
 * Made once for the module, so `useHeader` gets the same value at every render.
 */
const header = titleHeader('nft.nft_collection_title');

/** The user's pieces of one collection, and what is known of it. */
export function MyNFTList({ navigation, route }: ScreenProps<'MyNFTList'>) {
  const { colors } = useTheme();
  const { nftItem } = route.params;
  // 0 is the grid and 1 the facts, in the order of the labels in `NftTabHeader`. Both start at 0.
  const [page, setPage] = useState(0);
  useHeader(navigation, header);
  // For a collection that the wallet stores, the page follows the store, so that a sent NFT disappears from it.
  const stored = itemsOf(nftItem.address, useSelector(collectiblesSelector));
  // Settled at the first render and then kept. If it followed the current length, sending the only
  // stored piece would empty `stored`, switch the page to the route's items and bring the sent
  // piece back. As it is, the list becomes empty and the text for no NFTs appears.
  const [isStored] = useState(stored.length > 0);
  const items: GroupItem[] = isStored ? stored : nftItem.items;
  // The token id is enough as a key because the grid holds a single contract's pieces. Turning to
  // the facts unmounts the grid, so it starts from the top when the user comes back.
  return (
    <MenuPage isList testID="nft-collection">
      <View style={styles.band}>
        <NftPicture uri={nftItem.avatar} size={64} />
        <View style={baseStyles.flexGrow}>
          <Text numberOfLines={1} style={[typography.heading, { color: colors.text.default }]}>
            {nftItem.name || strings('collectible.untitled_collection')}
          </Text>
          <FormattedAddressText address={nftItem.address} type="short" style={{ color: colors.text.muted }} />
        </View>
      </View>
      <NftTabHeader callback={setPage} styles={styles.tabs} />
      {page === 0 ? (
        <FlatList
          data={items}
          numColumns={2}
          keyExtractor={({ tokenId }) => tokenId}
          renderItem={({ item }) => <NftGridCard item={item} navigation={navigation} />}
          columnWrapperStyle={styles.pair}
          contentContainerStyle={styles.page}
          ListEmptyComponent={
            <ThemedText grey centered>
              {strings('wallet.no_nfts_yet')}
            </ThemedText>
          }
        />
      ) : (
        <Information collection={nftItem} />
      )}
    </MenuPage>
  );
}

function Information({ collection }: { collection: ContractGroup }) {
  // The chain is the one in the store, not a property of the collection.
  const chainId = useSelector(chainIdSelector);
  // The standard is read from the first of the route's items and stands for the whole collection;
  // with no items it is undefined. The description's card is left out when there is no text.
  return (
    <ScrollView contentContainerStyle={styles.page}>
      <FactsCard title={strings('nft.nft_details')}>
        <KeyValueRow Tkey="name" TValue={collection.name} />
        <KeyValueRow Tkey="contract" TValue={collection.address} />
        <KeyValueRow Tkey="chainId" TValue={chainId} />
        <KeyValueRow Tkey="symbol" TValue={collection.symbol} />
        <KeyValueRow Tkey="standard" TValue={collection.items[0]?.standard} />
      </FactsCard>
      {collection.description ? (
        <FactsCard title={strings('nft.description')}>
          <ThemedText grey>{collection.description}</ThemedText>
        </FactsCard>
      ) : null}
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  band: { flexDirection: 'row', alignItems: 'center', gap: space.l, padding: space.l },
  tabs: { marginHorizontal: space.l },
  page: { gap: space.l, padding: space.l },
  pair: { justifyContent: 'space-between', paddingHorizontal: space.xs },
});
