import { useEffect } from 'react';
import { DeviceEventEmitter } from 'react-native';
import { useDispatch, useSelector } from 'react-redux';
import { ServiceApi } from 'app/service/ServiceApi';
import type { RootState } from 'app/store/RootState';
import { updateUserInfo, type UserInfo } from 'app/store/slices/cell';

/** The user's profile in the community: the last known one, until the back end tells a newer one. */
export function useProfile(): UserInfo | undefined {
  const dispatch = useDispatch();
  useEffect(() => {
    // A slow answer must not bring the profile back after a log-out.
    let mounted = true;
    const load = async () => {
      const reply = await ServiceApi.getUserInfo([]).catch(() => undefined);
      // The posts stay out of the store, which is saved and read at every start.
      const { posts: _posts, ...profile } = reply?.data ?? {};
      if (mounted && Object.keys(profile).length) dispatch(updateUserInfo(profile));
    };
    void load();
    const listener = DeviceEventEmitter.addListener('updateUserInfoEvent', load);
    return () => {
      mounted = false;
      listener.remove();
    };
  }, [dispatch]);
  return useSelector(({ cell }: RootState) => cell.userInfo);
}
