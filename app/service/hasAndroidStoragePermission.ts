import { hasPermission, requestPermission } from 'platform/permissions';

/** Whether the app may read the user's pictures and videos. Asks for what is not granted yet. */
export async function hasAndroidStoragePermission(): Promise<boolean> {
  for (const permission of ['readImages', 'readVideos'] as const)
    if (!(await hasPermission(permission)) && !(await requestPermission(permission))) return false;
  return true;
}
