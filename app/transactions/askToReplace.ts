import { strings } from 'app/i18n/strings';
import { confirm } from 'platform/alert';

/** Whether the user gives up a transaction that still waits, for the one that they are sending. */
export const askToReplace = (): Promise<boolean> =>
  confirm(strings('transaction.replace_waiting_title'), strings('transaction.replace_waiting'), {
    ok: strings('navigation.ok'),
    cancel: strings('navigation.cancel'),
  });
