import type { ScreenNavigation } from 'app/navigation/routeTypes';
import type { CommentRecord, PostRecord } from 'app/service/records/community';

// Pages are stacked, so that the way back leads through every post and author that was visited. A screen that has
// just been left takes no second tap.

export function openPost(navigation: ScreenNavigation, item: PostRecord): void {
  if (navigation.isFocused()) navigation.push('ArticleDetail', { item });
}

export function openAuthor(navigation: ScreenNavigation, { authorId }: PostRecord | CommentRecord): void {
  if (navigation.isFocused() && authorId !== undefined)
    navigation.push('PersonDetail', { item: { authorId } });
}

/** The product that a post presents, if it does. */
export const productOf = ({ withGoodId, productId }: PostRecord) =>
  withGoodId && withGoodId !== '0' ? productId : undefined;
