import { showToast } from 'app/components/UI/sheets/Toast';
import { hasAndroidStoragePermission } from 'app/service/hasAndroidStoragePermission';
import { saveToLibrary } from 'platform/files';
import { requestPermission } from 'platform/permissions';

const REASON = {
  title: 'Storage Permission',
  message: 'App needs access to your storage to save photos.',
  later: 'Ask Me Later',
  cancel: 'Cancel',
  ok: 'OK',
};

/** Puts a poster among the user's photos, and tells how that went. Never rejects. */
export async function savePoster(url: string): Promise<void> {
  try {
    if (!(await hasAndroidStoragePermission()))
      return showToast(`Error saving image:${new Error('No permission to save image.')}`, { duration: 3000 });
    const isSaved = (await requestPermission('writeStorage', REASON)) && (await saveToLibrary(url));
    showToast(isSaved ? 'Image saved successfully' : 'Storage permission denied');
  } catch (error) {
    showToast(`Failed to download and save image:${error}`);
  }
}
