import { ClipboardHelper } from 'app/components/ClipboardHelper';
import { deviceInfo } from 'platform/deviceInfo';
import { isValidMnemonic, parseSeedPhrase } from '../phrases';

const ANDROID_9 = 28;

/** A phrase that was pasted does not stay on the clipboard. */
export async function clearPastedPhrase(entry: string): Promise<void> {
  const phrase = parseSeedPhrase(entry);
  // The phone tells its user of each look at the clipboard, so there is none for half a phrase.
  if (deviceInfo.apiLevel < ANDROID_9 || !isValidMnemonic(phrase)) return;
  if (parseSeedPhrase(await ClipboardHelper.getString()) === phrase) await ClipboardHelper.setString('');
}
