import { ClipboardHelper } from 'app/components/ClipboardHelper';
import { strings } from 'app/i18n/strings';
import { showClipboardAlert } from 'app/store/slices/alert';
import { store } from 'app/store/store';

/** Copies an account's address, and says so once it is there. */
export async function copyAccountToClipboard(address: string): Promise<void> {
  await ClipboardHelper.setString(address);
  const msg = strings('account_details.account_copied_to_clipboard');
  store.dispatch(showClipboardAlert({ msg }));
}
