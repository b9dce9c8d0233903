import { useEffect, useState } from 'react';
import { useSelector } from 'react-redux';
import { Engine } from 'app/engine/Engine';
import { isQRHardwareAccount } from 'app/engine/keyrings';
import { strings } from 'app/i18n/strings';
import { StorageKeys } from 'app/StorageKeys';
import type { RootState } from 'app/store/RootState';
import { WrongPasswordError } from 'kit/keyrings/vaultErrors';
import { keyValueStore } from 'platform/storage';
import { PasswordKeychain } from '../PasswordKeychain';
import { getSeedPhrase } from '../vault';

/** Gets the recovery phrase or the selected account's key out of the vault, or says why it cannot. */
export function useCredential(isPrivateKey: boolean) {
  const selectedAddress = useSelector(
    (state: RootState) => state.engine.backgroundState.PreferencesController?.selectedAddress ?? '',
  );
  const passwordSet = useSelector((state: RootState) => state.user.passwordSet);
  const [credential, setCredential] = useState('');
  const [warning, setWarning] = useState('');

  const explain = (error: unknown) => {
    if (isPrivateKey && isQRHardwareAccount(selectedAddress))
      setWarning(strings('reveal_credential.hardware_error'));
    else if (error instanceof WrongPasswordError)
      setWarning(strings('reveal_credential.warning_incorrect_password'));
    else setWarning(strings('reveal_credential.unknown_error'));
  };

  /** A password that is known already is tried at once; what it opens stays hidden until the button was held. */
  useEffect(() => {
    const tryKnownPassword = async () => {
      if (!passwordSet) return getSeedPhrase();
      const biometry = await PasswordKeychain.getSupportedBiometryType();
      if (!biometry || (await keyValueStore.getItem(StorageKeys.BIOMETRY_CHOICE)) !== 'biometrics') return;
      const entry = await PasswordKeychain.getGenericPassword();
      if (entry) await getSeedPhrase(entry.password);
    };
    tryKnownPassword().catch(explain);
    // Once, when the screen opens.
    // eslint-disable-next-line react-hooks/exhaustive-deps
  }, []);

  const reveal = async (password: string) => {
    setWarning('');
    try {
      setCredential(
        isPrivateKey
          ? await Engine.context.KeyringController.exportAccount(password, selectedAddress)
          : await getSeedPhrase(password),
      );
    } catch (error) {
      explain(error);
    }
  };
  return { credential, warning, reveal };
}
