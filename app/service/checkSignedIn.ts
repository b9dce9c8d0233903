import { showToast } from 'app/components/UI/sheets/Toast';
import { strings } from 'app/i18n/strings';
import { readLoginData } from './accountSession';

/** Whether somebody is signed in to the e-mail account. If not, it asks the user to log in. */
export async function checkSignedIn(): Promise<boolean> {
  const isSignedIn = !!(await readLoginData().catch(() => undefined));
  if (!isSignedIn) showToast(strings('shequ.detail2'), { duration: 2000 });
  return isSignedIn;
}
