import { PermissionsAndroid, Platform, type Permission } from 'react-native';
import { inSystemDialog } from './systemDialog';

export type PhonePermission = 'camera' | 'writeStorage' | 'readImages' | 'readVideos';

/** Shown before the system's own question, to users who have refused it once. */
export interface PermissionReason {
  title: string;
  message: string;
  ok: string;
  cancel?: string;
  later?: string;
}

/** What this version of Android still asks for; without a name, it is granted by itself. */
function nameOf(permission: PhonePermission): Permission | undefined {
  const names = PermissionsAndroid.PERMISSIONS;
  const apiLevel = Number(Platform.Version);
  if (permission === 'camera') return names.CAMERA;
  if (permission === 'writeStorage') return apiLevel < 29 ? names.WRITE_EXTERNAL_STORAGE : undefined;
  if (apiLevel < 33) return names.READ_EXTERNAL_STORAGE;
  return permission === 'readImages' ? names.READ_MEDIA_IMAGES : names.READ_MEDIA_VIDEO;
}

export async function hasPermission(permission: PhonePermission): Promise<boolean> {
  const name = nameOf(permission);
  return !name || PermissionsAndroid.check(name);
}

/** Asks the user, where the system asks at all. */
export async function requestPermission(
  permission: PhonePermission,
  reason?: PermissionReason,
): Promise<boolean> {
  const name = nameOf(permission);
  if (!name) return true;
  const texts = reason && {
    title: reason.title,
    message: reason.message,
    buttonPositive: reason.ok,
    buttonNegative: reason.cancel,
    buttonNeutral: reason.later,
  };
  const answer = await inSystemDialog(() => PermissionsAndroid.request(name, texts));
  return answer === PermissionsAndroid.RESULTS.GRANTED;
}
