import { useRemote } from 'app/service/remote/useRemote';
import { ServiceApi } from 'app/service/ServiceApi';

/** The profile and the posts of the account that is signed in, read afresh. */
export const useOwnPage = () =>
  useRemote(['ownPage'], async () => {
    const { data } = await ServiceApi.getUserInfo([]);
    return data?.posts && data;
  });
