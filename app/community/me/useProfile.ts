import { useEffect } from 'react';
import { useDispatch, useSelector } from 'react-redux';
import { useAppEvent } from 'app/appEvents';
import { useRemote } from 'app/service/remote/useRemote';
import { ServiceApi } from 'app/service/ServiceApi';
import type { RootState } from 'app/store/RootState';
import { updateUserInfo, type UserInfo } from 'app/store/slices/cell';

async function loadProfile(): Promise<UserInfo | undefined> {
  // The posts stay out of the store, which is saved and read at every start.
  const { posts: _posts, ...profile } = (await ServiceApi.getUserInfo([])).data ?? {};
  return Object.keys(profile).length ? profile : undefined;
}

/** The user's profile in the community: the last known one, until the back end tells a newer one. */
export function useProfile(): UserInfo | undefined {
  const dispatch = useDispatch();
  const { data, refresh } = useRemote(['profile'], loadProfile);
  useAppEvent('updateUserInfoEvent', refresh);
  useEffect(() => {
    if (data) dispatch(updateUserInfo(data));
  }, [data, dispatch]);
  return useSelector(({ cell }: RootState) => cell.userInfo);
}
