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
      if (mounted && Object.keys(reply?.data ?? {}).length) dispatch(updateUserInfo(reply!.data as UserInfo));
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
