import { strings } from 'app/i18n/strings';
import { prompt } from 'platform/alert';

/** A prompt with one input field. Null if the user cancels. */
export const askInMarket = (message: string, placeholder: string): Promise<string | null> =>
  prompt(strings('borvik.hint'), message, {
    ok: strings('navigation.ok'),
    cancel: strings('navigation.cancel'),
    placeholder,
  });

interface Purpose {
  /** What the signature is for. */
  name: string;
  /** What is paid. */
  cost?: string;
  /** The button that signs nothing, where "Cancel" could be taken for the purpose. */
  refusal?: string;
}

/** Comes before every write to the chain. The password is not checked here: making the signer does that. */
export const askWalletPassword = ({ name, cost, refusal = strings('navigation.cancel') }: Purpose) =>
  prompt(
    strings(cost ? 'borvik.confirm_payment' : 'borvik.hint'),
    [name, cost, strings('borvik.inputpwd')].filter(Boolean).join('\n'),
    {
      ok: strings('navigation.ok'),
      cancel: refusal,
      placeholder: strings('borvik.inputwpwd'),
      secure: true,
    },
  );
