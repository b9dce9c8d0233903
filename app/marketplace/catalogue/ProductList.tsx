import { useRef } from 'react';
import { FlatList, StyleSheet, View } from 'react-native';
import { useAppEvent } from 'app/appEvents';
import { useBottomRoom } from 'app/components/hooks/useBottomRoom';
import { LoadFailure } from 'app/components/shop/LoadFailure';
import { MarketPage } from 'app/components/shop/MarketPage';
import { RefreshOnPull } from 'app/components/UI/layout/RefreshOnPull';
import { showToast } from 'app/components/UI/sheets/Toast';
import { Spinner } from 'app/components/UI/status/Spinner';
import { strings } from 'app/i18n/strings';
import type { ScreenProps } from 'app/navigation/routeTypes';
import { productText } from 'app/service/records/recordLanguage';
import { usePaged } from 'app/service/remote/usePaged';
import { ServiceApi } from 'app/service/ServiceApi';
import { space } from 'app/theme/scale';
import { productPrices } from '../productPrices';
import { Placeholder } from '../tiles/Placeholder';
import { ShopTile } from '../tiles/ShopTile';

const loadPage = async (currentPage: number) =>
  (await ServiceApi.getAllProductPage({ currentPage, pageSize: 20 })).data;

/** Every product of every institution. */
export function ProductList({ navigation }: ScreenProps) {
  const { items, isLoading, isLoadingMore, hasFailed, loadMore, restart } = usePaged(
    ['allProducts'],
    loadPage,
  );
  useAppEvent('update_article', restart);
  const bottom = useBottomRoom();
  const hasMoved = useRef(false);
  const more = () =>
    void loadMore().then(outcome => {
      // A short list reaches its end without scrolling, even while another page covers it. No toast is shown then.
      if (!hasMoved.current || !navigation.isFocused()) return;
      if (outcome === 'end') showToast(strings('shequ.none1'), { duration: 2000 });
      if (outcome === 'busy') showToast(strings('shequ.load'), { duration: 2000 });
    });
  const pull = () => {
    hasMoved.current = true;
    more();
  };

  return (
    <MarketPage
      testID="product-list"
      title={strings('shequ.package1')}
      scroll={false}
      busy={isLoading && strings('notes.waiting')}
    >
      <FlatList
        data={items}
        numColumns={2}
        keyExtractor={(_, index) => String(index)}
        columnWrapperStyle={styles.row}
        contentContainerStyle={[styles.list, { paddingBottom: space.xl + bottom }]}
        onEndReached={items.length ? more : undefined}
        onEndReachedThreshold={0.5}
        refreshControl={<RefreshOnPull refreshing={false} onRefresh={pull} />}
        onScroll={() => (hasMoved.current = true)}
        ListEmptyComponent={
          isLoading ? null : hasFailed ? (
            <LoadFailure retry={restart} />
          ) : (
            <Placeholder text={strings('shequ.none1')} />
          )
        }
        ListFooterComponent={<View style={styles.end}>{isLoadingMore ? <Spinner /> : null}</View>}
        renderItem={({ item }) => {
          const open = () => navigation.navigate('MechanismDetail', { item });
          return (
            <ShopTile
              picture={item.product.productLogo}
              logo={item.institutionEntity?.logo}
              name={productText(item.product, 'productName')}
              price={productPrices(item.product).token}
              soldOut={!item.product.inventory}
              onPress={open}
              onBuy={open}
            />
          );
        }}
      />
    </MarketPage>
  );
}

const styles = StyleSheet.create({
  list: { padding: space.l, gap: space.m },
  row: { gap: space.m },
  end: { height: space.xl },
});
