import { backgroundTimeout } from 'platform/backgroundTimer';
import { copySecret, copyText, readText } from 'platform/clipboard';

const SECRET_LIFETIME = 60_000;

/** The clipboard, which gives up copied secrets after a minute. */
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

  /**
   * Whatever lies there by now goes too: an app in the background may write the clipboard but not read it, so
   * nobody can tell whether it is the secret.
   */
  async clear(): Promise<void> {
    this.expireTime = undefined;
    await this.setString('');
  },
};
