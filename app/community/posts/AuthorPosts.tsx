import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Card } from 'app/components/shop/Card';
import { LoadFailure } from 'app/components/shop/LoadFailure';
import { MarketPage } from 'app/components/shop/MarketPage';
import { ShopText } from 'app/components/shop/ShopText';
import { strings } from 'app/i18n/strings';
import { NothingYetPicture } from 'app/images/NothingYetPicture';
import type { ScreenNavigation } from 'app/navigation/routeTypes';
import type { UserPage } from 'app/service/records/community';
import type { Remote } from 'app/service/remote/useRemote';
import { space } from 'app/theme/scale';
import { Avatar } from './Avatar';
import { PiecedLine } from './PiecedLine';
import { PostGrid } from './PostGrid';

interface AuthorPostsProps {
  title: string;
  author: Remote<UserPage>;
  /** The pieces of the line above the posts. */
  caption: string[];
  /** What comes first, where there is no page and trying again would not help. */
  obstacle?: ReactNode;
  navigation: ScreenNavigation;
  testID: string;
}

/** Somebody's profile above their posts. */
export function AuthorPosts({
  author: { data, isLoading, refresh },
  caption,
  obstacle,
  navigation,
  ...page
}: AuthorPostsProps) {
  const header = (
    <View style={styles.header}>
      {data?.posts ? (
        <>
          <Card style={styles.profile}>
            <Avatar source={data.image} size={45} />
            <View style={styles.texts}>
              <ShopText role="heading" kind="bodyBold" numberOfLines={1}>
                {data.userName}
              </ShopText>
              {data.introduce ? (
                <ShopText ink="quiet" numberOfLines={2}>
                  {data.introduce}
                </ShopText>
              ) : null}
            </View>
          </Card>
          <PiecedLine centered pieces={['* ', ...caption, ' *']} />
          {data.posts.length ? null : <Nothing />}
        </>
      ) : isLoading ? null : (
        (obstacle ?? <LoadFailure retry={refresh} />)
      )}
    </View>
  );

  return (
    <MarketPage {...page} scroll={false} busy={isLoading && strings('notes.waiting')}>
      <PostGrid posts={data?.posts ?? []} navigation={navigation} header={header} />
    </MarketPage>
  );
}

const Nothing = () => (
  <View style={styles.nothing}>
    <NothingYetPicture />
  </View>
);

const styles = StyleSheet.create({
  header: { paddingVertical: space.l, gap: space.l },
  profile: { flexDirection: 'row', alignItems: 'center' },
  texts: { flex: 1 },
  nothing: { alignItems: 'center', paddingTop: space.xxxl },
});
