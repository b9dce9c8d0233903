import { ClipboardHelper } from 'app/access/ClipboardHelper';
import { showToast } from 'app/components/UI/Toast';
import { AppLogger } from 'app/engine/AppLogger';
import { Engine } from 'app/engine/Engine';
import { strings } from 'app/i18n/strings';
import { alert, prompt } from 'platform/alert';

const secrets = {
  privateKey: {
    title: 'borvik.private_key',
    absent: 'notes.no_private_key',
    read: (password: string, address: string) =>
      Engine.context.KeyringController.exportAccount(password, address),
  },
  phrase: {
    title: 'borvik.mnemonic',
    absent: 'notes.no_phrase',
    read: (password: string) => Engine.context.KeyringController.exportSeedPhrase(password),
  },
};

const copy = (secret: string) =>
  ClipboardHelper.setString(secret).then(
    () => showToast(strings('borvik.Copy'), { duration: 2000 }),
    AppLogger.error,
  );

/** Shows the selected account's key or the recovery phrase to whoever knows the wallet's password. */
export async function exportSecret(kind: keyof typeof secrets): Promise<void> {
  const { title, absent, read } = secrets[kind];
  const { selectedAddress } = Engine.context.PreferencesController.state;
  if (!selectedAddress) return showToast(strings(absent), { type: 'error' });
  const password = await prompt(strings('borvik.hint'), strings('borvik.inputpwd'), {
    secure: true,
    placeholder: strings('borvik.inputwpwd'),
    ok: strings('navigation.ok'),
    cancel: strings('navigation.cancel'),
  });
  if (password === null) return;
  try {
    const secret = await read(password, selectedAddress);
    const button = { text: strings('borvik.copyclip'), onPress: () => copy(secret) };
    // There must be a way out that leaves the clipboard alone.
    alert(strings(title).trim(), secret, [button], { cancelable: true });
  } catch (error) {
    showToast(strings('notes.export_failed') + (error as Error).message, { type: 'error' });
  }
}
