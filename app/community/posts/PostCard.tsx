/*
 * Draws one post as a card of fixed size: cover and title on top, author and a link below. The two
 * handlers are settled once per render, and everything pressable uses one of them. If the grid
 * asks for products and the post presents one, both handlers open that product; otherwise they
 * open the post and its author through postLinks. The size comes from useCardSize, whose parts add
 * up to the card's height.
 */
import { memo } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { Card } from 'app/components/shop/Card';
import { ShopText } from 'app/components/shop/ShopText';
import { Icon } from 'app/components/UI/pictures/Icon';
import { strings } from 'app/i18n/strings';
import type { ScreenNavigation } from 'app/navigation/routeTypes';
import type { PostRecord } from 'app/service/records/community';
import { useMarketColors } from 'app/theme/marketColors';
import { space } from 'app/theme/scale';
import { Avatar } from './Avatar';
import { PostCover } from './PostCover';
import { openAuthor, openPost, productOf } from './postLinks';
import { AUTHOR_ROW, LARGEST_FONT_SCALE, type CardSize } from './useCardSize';

interface PostCardProps {
  post: PostRecord;
  size: CardSize;
  navigation: ScreenNavigation;
  /** A post about a product leads to that product, wherever it is pressed. */
  leadsToProduct?: boolean;
}

/**
 * The author row keeps its height of AUTHOR_ROW at every font setting, so its texts stay on one
 * line and stop growing at the factor that useCardSize also uses for the title.
 */
const oneLine = { kind: 'caption', numberOfLines: 1, maxFontSizeMultiplier: LARGEST_FONT_SCALE } as const;

/**
 * The memo spares known cards a new render when a page is added. It works because useCardSize
 * returns the same size object until the window or font scale changes; a size built afresh in each
 * render would defeat it.
 */
export const PostCard = memo(function PostCard({ post, size, navigation, leadsToProduct }: PostCardProps) {
  const { quiet } = useMarketColors();
  // Undefined has two causes, a grid that does not lead to products and a post without one. With
  // withGoodId '0', productOf returns undefined, so the card opens the post even in the feed.
  const productId = leadsToProduct ? productOf(post) : undefined;
  const toProduct =
    productId === undefined
      ? undefined
      : () => navigation.navigate('MechanismDetail', { item: { productId } });
  const toPost = toProduct ?? (() => openPost(navigation, post));
  // With a product, a press on the author goes there too, so the author's page cannot be reached
  // from such a card.
  const toAuthor = toProduct ?? (() => openAuthor(navigation, post));

  return (
    <Card testID="post-card" style={[styles.card, { width: size.width, height: size.height }]}>
      <Pressable role="button" onPress={toPost} style={({ pressed }) => pressed && styles.pressed}>
        <PostCover uri={post.images?.[0]} height={size.cover} />
        <ShopText
          numberOfLines={2}
          maxFontSizeMultiplier={LARGEST_FONT_SCALE}
          style={[styles.title, { height: size.title }]}
        >
          {post.title}
        </ShopText>
      </Pressable>
      <View style={styles.row}>
        <Pressable testID="post-author" role="button" onPress={toAuthor} style={styles.author}>
          <Avatar source={post.authorImg} size={20} />
          <ShopText {...oneLine} ink="quiet" style={styles.name}>
            {post.authorName}
          </ShopText>
        </Pressable>
        <Pressable
          role="button"
          aria-label={toProduct ? undefined : strings('shequ.comments')}
          onPress={toPost}
          style={styles.link}
        >
          {toProduct ? (
            <ShopText {...oneLine} ink="accent" style={styles.product}>
              {strings('shequ.product')}
            </ShopText>
          ) : (
            <Icon name="message-circle" size={18} color={quiet} />
          )}
        </Pressable>
      </View>
    </Card>
  );
});

/**
 * Shared by title, author and link, so that their outer edges line up; the cover alone runs to the
 * border of the card.
 */
const EDGE = 10;

const styles = StyleSheet.create({
  card: { padding: 0, gap: 0, overflow: 'hidden' },
  pressed: { opacity: 0.8 },
  title: { paddingTop: space.s, paddingHorizontal: EDGE },
  row: { flexDirection: 'row', height: AUTHOR_ROW },
  author: { flex: 1, flexDirection: 'row', alignItems: 'center', gap: 6, paddingLeft: EDGE },
  name: { flex: 1 },
  link: { justifyContent: 'center', paddingLeft: space.s, paddingRight: EDGE },
  product: { fontWeight: '600' },
});
