import { showToast } from 'app/components/UI/sheets/Toast';
import { AppLogger } from 'app/engine/AppLogger';
import { strings } from 'app/i18n/strings';

/** Waits for the back end's answer to something that the user wrote, and tells them whether it was taken. */
export async function tellOutcome(request: Promise<{ success?: boolean }>): Promise<boolean> {
  const isTaken = await request.then(
    reply => reply.success === true,
    error => {
      void AppLogger.error(error);
      return false;
    },
  );
  if (isTaken) showToast(strings('notes.success').trim(), { duration: 2000 });
  else showToast(strings('shequ.failed'), { type: 'error', duration: 2000 });
  return isTaken;
}
