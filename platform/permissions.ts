import { PermissionsAndroid, Platform, type Permission } from 'react-native';

export type PhonePermission = 'camera' | 'writeStorage' | 'readImages' | 'readVideos';

const apiLevel = Number(Platform.Version);

/** What present versions of Android still ask for; an empty list is granted by itself. */
function needed(permission: PhonePermission): Permission[] {
  const { CAMERA, WRITE_EXTERNAL_STORAGE, READ_EXTERNAL_STORAGE, READ_MEDIA_IMAGES, READ_MEDIA_VIDEO } =
    PermissionsAndroid.PERMISSIONS;
  if (permission === 'camera') return [CAMERA];
  if (permission === 'writeStorage') return apiLevel < 29 ? [WRITE_EXTERNAL_STORAGE] : [];
  if (apiLevel < 33) return [READ_EXTERNAL_STORAGE];
  return [permission === 'readImages' ? READ_MEDIA_IMAGES : READ_MEDIA_VIDEO];
}

export async function hasPermission(permission: PhonePermission): Promise<boolean> {
  const held = await Promise.all(needed(permission).map(name => PermissionsAndroid.check(name)));
  return held.every(Boolean);
}

/** Asks the user where the system asks at all. */
export async function requestPermission(permission: PhonePermission): Promise<boolean> {
  const names = needed(permission);
  if (names.length === 0) return true;
  const answers = await PermissionsAndroid.requestMultiple(names);
  return names.every(name => answers[name] === PermissionsAndroid.RESULTS.GRANTED);
}
