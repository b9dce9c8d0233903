import { showToast } from 'app/components/UI/sheets/Toast';
import { AppLogger } from 'app/engine/AppLogger';
import { explainFailure } from 'app/engine/explainFailure';
import { strings } from 'app/i18n/strings';
import { hasAndroidStoragePermission } from 'app/service/hasAndroidStoragePermission';
import { saveToLibrary } from 'platform/files';
import { requestPermission } from 'platform/permissions';

const reason = () => ({
  title: strings('lang0801.storage_title'),
  message: strings('lang0801.storage_reason'),
  later: strings('lang0801.ask_later'),
  cancel: strings('navigation.cancel'),
  ok: strings('navigation.ok'),
});

/** Puts a poster among the user's photos, and tells how that went. Never rejects. */
export async function savePoster(url: string): Promise<void> {
  try {
    if (!(await hasAndroidStoragePermission()))
      return void showToast(strings('lang0801.photos_denied'), { duration: 3000 });
    const isSaved = (await requestPermission('writeStorage', reason())) && (await saveToLibrary(url));
    showToast(strings(isSaved ? 'lang0801.image_saved' : 'lang0801.storage_denied'));
  } catch (error) {
    void AppLogger.error(error);
    showToast(strings('lang0801.image_not_saved') + explainFailure(error));
  }
}
