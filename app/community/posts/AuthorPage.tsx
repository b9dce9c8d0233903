import { strings } from 'app/i18n/strings';
import type { ScreenProps } from 'app/navigation/routeTypes';
import { useRemote } from 'app/service/remote/useRemote';
import { ServiceApi } from 'app/service/ServiceApi';
import { AuthorPosts } from './AuthorPosts';

/** The page of whoever wrote a post or a comment. */
export function AuthorPage({ navigation, route }: ScreenProps<'PersonDetail'>) {
  const { authorId } = route.params.item;
  const author = useRemote(['author', authorId], async () => (await ServiceApi.getOtherInfo(authorId)).data);
  const caption = [author.data?.userName ?? '', strings('shequ.detail7')];
  return (
    <AuthorPosts testID="author-page" title="" author={author} caption={caption} navigation={navigation} />
  );
}
