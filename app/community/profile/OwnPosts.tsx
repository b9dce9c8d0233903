/*
 * Shows the signed-in account's own posts by giving AuthorPosts the data of useOwnPage, with a
 * Hurdle as the obstacle for a visitor.
 */
import { strings } from 'app/i18n/strings';
import { Hurdle } from 'app/marketplace/joining/Hurdle';
import type { ScreenProps } from 'app/navigation/routeTypes';
import { useIsVisitor } from 'app/service/useIsVisitor';
import { AuthorPosts } from '../posts/AuthorPosts';
import { useOwnPage } from './useOwnPage';

export function OwnPosts({ navigation }: ScreenProps) {
  const isVisitor = useIsVisitor();
  return (
    <AuthorPosts
      testID="own-posts"
      title={strings('shequ.myarticle')}
      author={useOwnPage()}
      caption={[strings('shequ.myarticle1')]}
      obstacle={isVisitor ? <Hurdle /> : undefined}
      navigation={navigation}
    />
  );
}
