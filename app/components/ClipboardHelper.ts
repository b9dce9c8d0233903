import { backgroundTimeout } from 'platform/backgroundTimer';
import { copySecret, copyText, readText } from 'platform/clipboard';

const SECRET_LIFETIME = 60_000;

/** The clipboard. Copied secrets are cleared from it after a minute. */
export const ClipboardHelper = {
  /** Stops the pending clearing, of which there is one for all secrets. */
  expireTime: undefined as (() => void) | undefined,

  getString: (): Promise<string> => readText(),

  setString: (text: string): Promise<void> => copyText(text),

  /** The user mostly pastes into another app, so the clearing must not wait for their return. */
  async setStringExpire(text: string): Promise<void> {
    await copySecret(text);
    this.expireTime?.();
    this.expireTime = backgroundTimeout(() => void this.clear(), SECRET_LIFETIME);
  },

  /** Clears whatever is on the clipboard, because an app in the background cannot read it to check for the secret. */
  async clear(): Promise<void> {
    this.expireTime = undefined;
    await this.setString('');
  },
};
