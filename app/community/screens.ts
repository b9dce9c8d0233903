/*
 * Maps the route names of the community area to their screens. Each entry is a function that
 * imports its module when called and picks the component out of it, so listing a screen here does
 * not load it. The two routes that need to know what to show also declare their parameters.
 */
import type { Screens } from 'app/navigation/routeTypes';
import type { PostRecord } from 'app/service/records/community';

/**
 * Merges into the RouteParams of the navigation, so that the pushes in postLinks are checked: a
 * post page needs the whole record, an author's page only the id.
 */
declare module 'app/navigation/routeTypes' {
  interface RouteParams {
    ArticleDetail: { item: PostRecord };
    PersonDetail: { item: { authorId: string | number } };
  }
}

/**
 * The keys are the names that other code navigates to, such as searchArticle in the feed or
 * updatePwd in the account settings, so a renamed key must change there too. With satisfies, the
 * entries are checked against Screens while the exact keys stay known to the compiler.
 */
export const communityScreens = {
  KeldaShequ: () => import('./posts/Feed').then(m => m.Feed),
  KeldaCreate: () => import('./editor/PostEditor').then(m => m.PostEditor),
  ArticleDetail: () => import('./post/PostPage').then(m => m.PostPage),
  PersonDetail: () => import('./posts/AuthorPage').then(m => m.AuthorPage),
  searchArticle: () => import('./search/PostSearch').then(m => m.PostSearch),
  MyArticle: () => import('./profile/OwnPosts').then(m => m.OwnPosts),
  EditInfo: () => import('./profile/EditInfo').then(m => m.EditInfo),
  setting: () => import('./profile/AccountSettings').then(m => m.AccountSettings),
  updatePwd: () => import('./profile/UpdatePassword').then(m => m.UpdatePassword),
  ProfileEdit: () => import('./profile/ProfileEdit').then(m => m.ProfileEdit),
  KeldaMe: () => import('./me/KeldaMe').then(m => m.KeldaMe),
  KeldaConnect: () => import('./account/SignatureSignIn').then(m => m.SignatureSignIn),
  myInvite: () => import('./invitations/MyInvitations').then(m => m.MyInvitations),
  Agent: () => import('./invitations/AgentProgramme').then(m => m.AgentProgramme),
  Details: () => import('./invitations/RebateRecords').then(m => m.RebateRecords),
  KeldaSettings: () => import('./me/KeldaSettings').then(m => m.KeldaSettings),
  myCode: () => import('./account/ReceiveCard').then(m => m.ReceiveCard),
} satisfies Screens;
