import { copyText, readText } from 'platform/clipboard';

const SECRET_LIFETIME = 60_000;

/** The clipboard, which gives up copied secrets after a minute. */
export const ClipboardHelper = {
  /** The pending clearing, one for all secrets. */
  expireTime: undefined as ReturnType<typeof setTimeout> | undefined,

  getString: (): Promise<string> => readText(),

  setString: (text: string): Promise<void> => copyText(text),

  async setStringExpire(text: string): Promise<void> {
    await this.setString(text);
    clearTimeout(this.expireTime);
    this.expireTime = setTimeout(() => void this.clear(), SECRET_LIFETIME);
  },

  /** Whatever lies there by now goes too: nobody can tell any more whether it is the secret. */
  async clear(): Promise<void> {
    this.expireTime = undefined;
    if (await this.getString()) await this.setString('');
  },
};
