import Constants from 'expo-constants';
import type { deviceInfo as phone } from './deviceInfo';

export const deviceInfo: typeof phone = {
  platform: 'browser',
  appName: Constants.expoConfig?.name ?? '',
  appVersion: Constants.expoConfig?.version ?? '',
  buildNumber: String(Constants.expoConfig?.extra?.buildNumber ?? ''),
  apiLevel: 0,
};

export const appVersion = (): string => deviceInfo.appVersion;
