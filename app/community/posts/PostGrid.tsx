/*
 * Lays posts out in rows of two inside a FlatList. postRows pairs the posts and drops repeated
 * ones, useCardSize gives the one size of all cards, and from it follows the fixed row length with
 * which the list computes positions without measuring rows. The caller owns the posts, the paging
 * and the ref by which it scrolls.
 */
import { useCallback, useMemo, useState, type ReactElement, type Ref } from 'react';
import { FlatList, StyleSheet, View, type FlatListProps } from 'react-native';
import { useBottomRoom } from 'app/components/hooks/useBottomRoom';
import type { ScreenNavigation } from 'app/navigation/routeTypes';
import type { PostRecord } from 'app/service/records/community';
import { space } from 'app/theme/scale';
import { PostCard } from './PostCard';
import { postRows } from './postRows';
import { useCardSize } from './useCardSize';

type Row = PostRecord[];
export type PostList = FlatList<Row>;

interface PostGridProps extends Pick<FlatListProps<Row>, 'onEndReached' | 'refreshControl'> {
  posts: PostRecord[];
  navigation: ScreenNavigation;
  leadsToProduct?: boolean;
  header?: ReactElement;
  footer?: ReactElement;
  ref?: Ref<PostList>;
}

/**
 * useCardSize subtracts the same space.s when it divides the screen's width; a different gap here
 * would make the two cards too wide or too narrow for the row.
 */
const GAP = space.s;
/**
 * A row has at least one post, since postRows opens it with one, and a post occurs in one row
 * only, so its id is a unique key.
 */
const keyOf = ([first]: Row) => String(first.postId);

/** Posts in two columns. Only the rows near the screen exist, so a long list scrolls like a short one. */
export function PostGrid({ posts, navigation, leadsToProduct, header, footer, ...list }: PostGridProps) {
  const size = useCardSize();
  const bottom = useBottomRoom();
  // The header's height is known only after its layout, and the offset of each row starts from it.
  const [headerHeight, setHeaderHeight] = useState(0);
  const rows = useMemo(() => postRows(posts), [posts]);
  // The gap below a card counts as part of its row. With a header of 100 and a length of 300, row
  // 2 starts at 100 + 2 * 300 = 700. The rendered row must have exactly this height, or scrolling
  // would land beside the rows.
  const length = size.height + GAP;

  const renderRow = useCallback(
    ({ item }: { item: Row }) => (
      <View style={[styles.row, { height: length }]}>
        {item.map(post => (
          <PostCard
            key={post.postId}
            post={post}
            size={size}
            navigation={navigation}
            leadsToProduct={leadsToProduct}
          />
        ))}
      </View>
    ),
    [length, size, navigation, leadsToProduct],
  );

  return (
    <FlatList
      {...list}
      testID="post-grid"
      data={rows}
      keyExtractor={keyOf}
      renderItem={renderRow}
      getItemLayout={(_, index) => ({ index, length, offset: headerHeight + index * length })}
      initialNumToRender={4}
      maxToRenderPerBatch={3}
      windowSize={7}
      onEndReachedThreshold={0.5}
      keyboardShouldPersistTaps="handled"
      keyboardDismissMode="on-drag"
      contentContainerStyle={{ paddingHorizontal: space.l, paddingBottom: space.xl + bottom }}
      ListHeaderComponent={
        <View onLayout={event => setHeaderHeight(event.nativeEvent.layout.height)}>{header}</View>
      }
      ListFooterComponent={footer}
    />
  );
}

const styles = StyleSheet.create({ row: { flexDirection: 'row', gap: GAP } });
