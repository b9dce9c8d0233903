import { strings } from 'app/i18n/strings';
import { prompt } from 'platform/alert';

/** A prompt with one input field. Null if the user cancels. */
export const askInMarket = (message: string, placeholder: string, secure = false): Promise<string | null> =>
  prompt(strings('borvik.hint'), message, {
    ok: strings('navigation.ok'),
    cancel: strings('navigation.cancel'),
    placeholder,
    secure,
  });

interface Purpose {
  /** What the signature is for. */
  name: string;
  /** What is paid. */
  cost?: string;
}

/** Comes before every write to the chain. The password is not checked here: making the signer does that. */
export const askWalletPassword = ({ name, cost }: Purpose) =>
  askInMarket(
    [name, cost, strings('borvik.inputpwd')].filter(Boolean).join('\n'),
    strings('borvik.inputwpwd'),
    true,
  );
