import { strings } from 'app/i18n/strings';
import { alert } from 'platform/alert';
import { installUpdate } from 'platform/installer';
import { hasPermission, requestPermission } from 'platform/permissions';

const USER_AGENT =
  'Mozilla/5.0 (iPhone; CPU iPhone OS 13_2_3 like Mac OS X) AppleWebKit/605.1.15 (KHTML, like Gecko) Version/13.0.3 Mobile/15E148 Safari/604.1';

const warn = (message: string) => alert(strings('kelda.update.warning'), message);

function fileName(now: Date): string {
  const pieces = [now.getFullYear(), now.getMonth() + 1, now.getDate(), now.getHours()];
  return `tavrin-${pieces.map(piece => String(piece).padStart(2, '0')).join('-')}.apk`;
}

/** Returns false if the permission was missing. It is then requested, and the user has to tap again. */
export async function mayDownload(): Promise<boolean> {
  try {
    if (await hasPermission('writeStorage')) return true;
    if (!(await requestPermission('writeStorage'))) warn(strings('kelda.update.permission_storage'));
  } catch {
    // The next tap asks again.
  }
  return false;
}

/** Fetches the new version and hands it to the installer; tells the user when that fails. */
export async function downloadUpdate(url: string): Promise<void> {
  try {
    await installUpdate({
      url,
      fileName: fileName(new Date()),
      description: 'downloading tavrin...',
      headers: { 'User-Agent': USER_AGENT },
    });
  } catch (error) {
    warn(strings('kelda.update.error_message') + (error as Error).message);
  }
}
