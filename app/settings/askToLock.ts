import { lockAndLeave } from 'app/access/lockAndLeave';
import { AppLogger } from 'app/engine/AppLogger';
import { strings } from 'app/i18n/strings';
import { confirm } from 'platform/alert';

/** Locks the wallet if the user agrees. True once it is locked. */
export async function askToLock(): Promise<boolean> {
  const answers = { ok: strings('drawer.lock_ok'), cancel: strings('drawer.lock_cancel') };
  if (!(await confirm(strings('drawer.lock_title'), undefined, answers))) return false;
  try {
    await lockAndLeave();
    return true;
  } catch (error) {
    void AppLogger.error(error, 'The wallet could not be locked');
    return false;
  }
}
