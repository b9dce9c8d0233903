import { strings } from 'app/i18n/strings';
import type { ScreenProps } from 'app/navigation/routeTypes';
import { AuthorPosts } from '../posts/AuthorPosts';
import { useOwnPage } from './useOwnPage';

export const OwnPosts = ({ navigation }: ScreenProps) => (
  <AuthorPosts
    testID="own-posts"
    title={strings('shequ.myarticle')}
    author={useOwnPage()}
    caption={[strings('shequ.myarticle1')]}
    navigation={navigation}
  />
);
