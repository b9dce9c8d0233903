/*
 * Searches posts by a typed keyword and shows those of the chosen category in a PostGrid. The
 * service receives only the keyword; the category is applied afterwards to what it returns. The
 * search runs when the magnifier is pressed, not while typing, and its filtered results replace
 * the earlier ones. A failure and an empty result are each told by a toast.
 */
import { useRef, useState } from 'react';
import { Keyboard, StyleSheet, View } from 'react-native';
import { MarketPage } from 'app/components/shop/MarketPage';
import { useBusySign } from 'app/components/shop/useBusySign';
import { IconButton } from 'app/components/UI/buttons/IconButton';
import { TextField } from 'app/components/UI/inputs/TextField';
import { showToast } from 'app/components/UI/sheets/Toast';
import { strings } from 'app/i18n/strings';
import type { ScreenProps } from 'app/navigation/routeTypes';
import type { PostRecord } from 'app/service/records/community';
import { ServiceApi } from 'app/service/ServiceApi';
import { space } from 'app/theme/scale';
import { PostGrid, type PostList } from '../posts/PostGrid';
import { CategoryChoice, type Category } from './CategoryChoice';

/** Undefined if the search fails. That includes a keyword with half an emoji, which cannot be URL-encoded. */
async function findPosts(keyword: string): Promise<PostRecord[] | undefined> {
  try {
    // The await must stay inside the try: a promise returned directly would reject in the caller,
    // past this catch.
    return (await ServiceApi.searchArticle(keyword)).data;
  } catch {
    return undefined;
  }
}

/** Finds posts by a keyword, either those of institutions or all others. */
export function PostSearch({ navigation }: ScreenProps) {
  const [keyword, setKeyword] = useState('');
  // Read only when a search runs. Choosing another category leaves the shown results as they are
  // until the next search.
  const [category, setCategory] = useState<Category>('product');
  const [results, setResults] = useState<PostRecord[]>([]);
  const list = useRef<PostList>(null);
  const [busy, run] = useBusySign();

  const search = () =>
    run(async say => {
      // An empty keyword ends here, before the keyboard closes or the busy text appears.
      if (!keyword) return;
      Keyboard.dismiss();
      say(strings('notes.waiting'));
      const found = await findPosts(keyword);
      // Only undefined or null data counts as a failure; an empty array is truthy and goes on to
      // the filter.
      if (!found) return showToast(strings('borvik.loadfail'));
      // The double negation makes a missing isInstitution false, so such a post counts as
      // 'product'. Each post therefore belongs to exactly one of the two categories.
      const wanted = found.filter(post => !!post.isInstitution === (category === 'institution'));
      if (!wanted.length) showToast(strings('shequ.none'), { duration: 2000 });
      // A keyword that finds nothing in either category leaves the last results.
      if (!found.length) return;
      // May be empty: if three posts are found and none is of the chosen category, the toast
      // appears and the grid is cleared.
      setResults(wanted);
      // The new results would otherwise appear at the position to which the old ones had been
      // scrolled.
      list.current?.scrollToOffset({ offset: 0, animated: false });
    });

  return (
    <MarketPage testID="post-search" title={strings('shequ.search')} scroll={false} busy={busy}>
      <View style={styles.row}>
        <CategoryChoice chosen={category} onChoose={setCategory} />
        <TextField
          autoFocus
          placeholder={strings('shequ.search')}
          autoCapitalize="none"
          value={keyword}
          onChangeText={setKeyword}
          containerStyle={styles.field}
          right={
            <IconButton
              testID="search-button"
              name="search"
              size={20}
              label={strings('shequ.search')}
              onPress={() => void search()}
              style={styles.magnifier}
            />
          }
        />
      </View>
      <PostGrid ref={list} posts={results} navigation={navigation} />
    </MarketPage>
  );
}

/**
 * The negative margin lets the magnifier reach further to the right, by space.m.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: space.s, paddingHorizontal: space.l, paddingVertical: space.m },
  field: { flex: 1 },
  magnifier: { marginRight: -space.m },
});
