import { vaultExists } from 'app/access/vault';
import { ClipboardHelper } from 'app/components/ClipboardHelper';
import { guardScreenshots } from 'app/components/guardScreenshots';
import { showToast } from 'app/components/UI/sheets/Toast';
import { AppLogger } from 'app/engine/AppLogger';
import { Engine } from 'app/engine/Engine';
import { explainFailure } from 'app/engine/explainFailure';
import { strings } from 'app/i18n/strings';
import { alert, prompt } from 'platform/alert';
import { appState, onAppState } from 'platform/appState';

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
  ClipboardHelper.setStringExpire(secret).then(
    () => showToast(strings('borvik.Copy'), { duration: 2000 }),
    AppLogger.error,
  );

/** Shows the secret with screenshots blocked, and hides it when the app leaves the foreground. */
async function show(title: string, secret: string): Promise<void> {
  const guard = guardScreenshots();
  await guard.ready;
  if (appState() === 'background') return guard.release();
  const shown = new AbortController();
  const stopListening = onAppState(state => state === 'background' && end());
  function end() {
    stopListening();
    shown.abort();
    guard.release();
  }
  const onPress = () => {
    end();
    void copy(secret);
  };
  // There must be a way out that leaves the clipboard alone.
  const options = { cancelable: true, onDismiss: end, signal: shown.signal };
  alert(title, secret, [{ text: strings('borvik.copyclip'), onPress }], options);
}

/** Shows the selected account's key or the recovery phrase to whoever knows the wallet's password. */
export async function exportSecret(kind: keyof typeof secrets): Promise<void> {
  const { title, absent, read } = secrets[kind];
  const { selectedAddress } = Engine.context.PreferencesController.state;
  if (kind === 'phrase' ? !vaultExists() : !selectedAddress)
    return void showToast(strings(absent), { type: 'error' });
  const password = await prompt(strings('borvik.hint'), strings('borvik.inputpwd'), {
    secure: true,
    placeholder: strings('borvik.inputwpwd'),
    ok: strings('navigation.ok'),
    cancel: strings('navigation.cancel'),
  });
  if (password === null) return;
  try {
    await show(strings(title).trim(), await read(password, selectedAddress));
  } catch (error) {
    showToast(strings('notes.export_failed') + explainFailure(error), { type: 'error' });
  }
}
