import { useRemote } from 'app/service/remote/useRemote';
import { ServiceApi } from 'app/service/ServiceApi';

/** Who has registered with the code of the signed-in account. */
export const useInvitedUsers = () =>
  useRemote(['invited users'], async () => (await ServiceApi.getUserInvitation()).data);
