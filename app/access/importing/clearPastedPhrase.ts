import { ClipboardHelper } from 'app/components/ClipboardHelper';
import { deviceInfo } from 'platform/deviceInfo';
import { isValidMnemonic, parseSeedPhrase } from '../phrases';

const ANDROID_9 = 28;

/** A phrase that was pasted does not stay on the clipboard. */
export async function clearPastedPhrase(entry: string): Promise<void> {
  const phrase = parseSeedPhrase(entry);
  // Android shows a notice whenever the clipboard is read, so it is read only for a complete phrase.
  if (deviceInfo.apiLevel < ANDROID_9 || !isValidMnemonic(phrase)) return;
  if (parseSeedPhrase(await ClipboardHelper.getString()) === phrase) await ClipboardHelper.setString('');
}
