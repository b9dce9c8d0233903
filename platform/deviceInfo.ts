import * as Application from 'expo-application';
import * as Device from 'expo-device';

export const deviceInfo = {
  /** The short name that texts and reports use. */
  platform: 'android' as 'android' | 'browser',
  appName: Application.applicationName ?? '',
  appVersion: Application.nativeApplicationVersion ?? '',
  buildNumber: Application.nativeBuildVersion ?? '',
  /** Android's level of its programming interface; 0 in the browser. */
  apiLevel: Device.platformApiLevel ?? 0,
};

export const appVersion = (): string => deviceInfo.appVersion;
