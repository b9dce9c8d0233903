/*
 * Shows the community posts page by page in a PostGrid, below a box that leads to the search.
 * usePaged holds the posts and tells whether the first or a further page is loading or has failed,
 * and the footer follows from that. A pull and the update_article event both run reload, which
 * starts the paging again and returns the list to its top. While a reload runs, the page shows its
 * busy text and the end of the list requests nothing.
 */
import { useRef, useState } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { useAppEvent } from 'app/appEvents';
import { LoadFailure } from 'app/components/shop/LoadFailure';
import { MarketPage } from 'app/components/shop/MarketPage';
import { ShopText } from 'app/components/shop/ShopText';
import { RefreshOnPull } from 'app/components/UI/layout/RefreshOnPull';
import { Icon } from 'app/components/UI/pictures/Icon';
import { showToast } from 'app/components/UI/sheets/Toast';
import { Spinner } from 'app/components/UI/status/Spinner';
import { strings } from 'app/i18n/strings';
import type { ScreenProps } from 'app/navigation/routeTypes';
import { usePaged } from 'app/service/remote/usePaged';
import { ServiceApi } from 'app/service/ServiceApi';
import { useMarketColors } from 'app/theme/marketColors';
import { radius, space, touchTarget } from 'app/theme/scale';
import { sleep } from 'kit/controllers/sleep';
import { PostGrid, type PostList } from './PostGrid';

/** Lets the list spring back before its posts are replaced. */
const AFTER_PULL = 500;

/**
 * Pages hold 30 posts each; usePaged supplies the page number and collects what this returns.
 */
const loadPage = async (currentPage: number) =>
  (await ServiceApi.getArticles({ currentPage, pageSize: 30 })).data;

/** The community tab: everybody's posts, the newest first. */
export function Feed({ navigation }: ScreenProps) {
  const { items, isLoading, isLoadingMore, hasFailed, loadMore, restart } = usePaged(['feed'], loadPage);
  const list = useRef<PostList>(null);
  // A count and not a flag, because a pull and an event can overlap: with two reloads running it
  // is 2, and the first to finish leaves 1, so the page stays busy until the second is done.
  const [reloads, setReloads] = useState(0);

  // The count rises before the wait, so the busy text covers the delay too. The list scrolls up
  // only after the restart, without animation.
  async function reload(delay = 0) {
    setReloads(count => count + 1);
    await sleep(delay);
    await restart();
    list.current?.scrollToOffset({ offset: 0, animated: false });
    setReloads(count => count - 1);
  }
  useAppEvent('update_article', reload);

  async function more() {
    // An end reached during a reload belongs to the list that is being replaced. An empty list is
    // at its end from the start, and a feed covered by another screen should not page on unseen.
    if (reloads || !items.length || !navigation.isFocused()) return;
    if ((await loadMore()) === 'busy') showToast(strings('shequ.load'), { duration: 2000 });
  }

  return (
    <MarketPage
      testID="feed"
      title={strings('shequ.title1')}
      back={false}
      scroll={false}
      busy={(isLoading || reloads > 0) && strings('notes.waiting')}
    >
      <SearchBox onPress={() => navigation.navigate('searchArticle')} />
      <PostGrid
        ref={list}
        posts={items}
        navigation={navigation}
        leadsToProduct
        onEndReached={() => void more()}
        refreshControl={<RefreshOnPull refreshing={false} onRefresh={() => void reload(AFTER_PULL)} />}
        footer={
          hasFailed ? (
            <LoadFailure retry={restart} />
          ) : isLoading ? undefined : (
            <End isLoading={isLoadingMore} />
          )
        }
      />
    </MarketPage>
  );
}

function SearchBox({ onPress }: { onPress(): void }) {
  const { card, line, quiet } = useMarketColors();
  return (
    <Pressable
      role="button"
      onPress={onPress}
      style={[styles.search, { backgroundColor: card, borderColor: line }]}
    >
      <ShopText ink="quiet">{`${strings('shequ.search')} ...`}</ShopText>
      <Icon name="search" size={20} color={quiet} />
    </Pressable>
  );
}

/** Keeps the same height in both states, because a change of the list's length would request the next page again. */
const End = ({ isLoading }: { isLoading: boolean }) => (
  <View style={styles.end}>
    {isLoading ? (
      <Spinner />
    ) : (
      <ShopText kind="caption" ink="quiet">
        {strings('borvik.endbottom')}
      </ShopText>
    )}
  </View>
);

const styles = StyleSheet.create({
  search: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    minHeight: touchTarget,
    marginHorizontal: space.l,
    marginVertical: space.m,
    paddingHorizontal: space.l,
    borderRadius: radius.pill,
    borderWidth: 1,
  },
  end: { height: touchTarget, alignItems: 'center', justifyContent: 'center' },
});
