import { strings } from 'app/i18n/strings';
import type { ScreenProps } from 'app/navigation/routeTypes';
import { readLoginData } from 'app/service/accountSession';
import { useRemote } from 'app/service/remote/useRemote';
import { AuthorPosts } from '../posts/AuthorPosts';
import { useOwnPage } from './useOwnPage';

export function OwnPosts({ navigation }: ScreenProps) {
  const { data: isVisitor } = useRemote(['is visitor'], async () => !(await readLoginData()));
  return (
    <AuthorPosts
      testID="own-posts"
      title={strings('shequ.myarticle')}
      author={useOwnPage()}
      caption={[strings('shequ.myarticle1')]}
      obstacle={isVisitor ? strings('shequ.detail2') : undefined}
      navigation={navigation}
    />
  );
}
