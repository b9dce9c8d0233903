import { useCallback, useEffect, useRef, useState } from 'react';
import { useDispatch, useStore } from 'react-redux';
import { trackErrorAsAnalytics } from 'app/analytics/EventTracking';
import { useBusy } from 'app/components/hooks/useBusy';
import { AppLogger } from 'app/engine/AppLogger';
import { Engine } from 'app/engine/Engine';
import { explainFailure } from 'app/engine/explainFailure';
import { strings } from 'app/i18n/strings';
import { LOGIN_EMAIL } from 'app/service/accountSession';
import { StorageKeys } from 'app/StorageKeys';
import type { RootState } from 'app/store/RootState';
import { checkedAuth, logOut } from 'app/store/slices/user';
import { NoVaultError, WrongPasswordError } from 'kit/keyrings/vaultErrors';
import { onBackButton } from 'platform/backButton';
import { keyValueStore } from 'platform/storage';
import { PasswordKeychain } from '../PasswordKeychain';
import { passwordRequirementsMet } from '../passwords';
import { hasNoWallet } from '../vault';
import { enter, enterWithoutWallet, unlock } from './openWallet';

/** What the screen says to a failed log-in. */
function explain(error: unknown): string {
  if (error instanceof WrongPasswordError) {
    trackErrorAsAnalytics('Login: Invalid Password', String(error));
    return strings('login.invalid_password');
  }
  void AppLogger.error(error, { message: 'Failed to login' });
  return error instanceof NoVaultError ? strings('login.clean_vault_error') : explainFailure(error);
}

/** The state and actions of the log-in screen. */
export function useLogin(uncover?: () => void) {
  const dispatch = useDispatch();
  const store = useStore<RootState>();
  const [password, setPassword] = useState('');
  const [error, setError] = useState('');
  const [email, setEmail] = useState('');
  const [biometryType, setBiometryType] = useState<string | null>(null);
  const [hasBiometricCredentials, setHasBiometricCredentials] = useState(false);
  const [loading, run] = useBusy();
  /** What the keychain gets after a typed log-in. */
  const keep = useRef<keyof typeof PasswordKeychain.TYPES>(undefined);

  const logIn = useCallback(
    (typed: string, fromKeychain = false) =>
      run(async () => {
        if (!passwordRequirementsMet(typed)) return setError(strings('login.invalid_password'));
        setError('');
        try {
          if (hasNoWallet()) {
            // There is nothing to unlock, so the back end checks the password.
            const { accountHasPassword } = await import('../account/accountHasPassword');
            const answer = await accountHasPassword(typed);
            if (answer === 'yes') (uncover ?? enterWithoutWallet)();
            if (answer === 'no') setError(strings('login.invalid_password'));
            if (answer === 'unknown') setError(strings('kelda.wallet.server_unreachable'));
            return;
          }
          await unlock(typed, async () => {
            if (!fromKeychain) await PasswordKeychain.keepGenericPassword(typed, keep.current);
            setPassword('');
            await (uncover ?? enter)();
          });
        } catch (failure) {
          setError(explain(failure));
        }
      }),
    [run, uncover],
  );

  const logInByBiometry = useCallback(async () => {
    try {
      const entry = await PasswordKeychain.getGenericPassword();
      setHasBiometricCredentials(false);
      if (!entry) return;
      // The password is not put into the field, where the "show password" button would reveal it.
      await logIn(entry.password, true);
    } catch (failure) {
      setHasBiometricCredentials(true);
      void AppLogger.log(failure);
    }
  }, [logIn]);

  useEffect(() => {
    const logInRemembered = async () => {
      const entry = await PasswordKeychain.getGenericPassword().catch(() => null);
      if (!entry) return;
      try {
        await unlock(entry.password, async () => (uncover ?? enter)());
      } catch (failure) {
        void AppLogger.error(failure, 'Failed to login using Remember Me');
      }
    };

    const begin = async () => {
      if (Engine.context.KeyringController.isUnlocked()) await Engine.context.KeyringController.setLocked();
      setEmail((await keyValueStore.getItem(LOGIN_EMAIL)) ?? '');
      // The lock screen has just tried the kept password. Only a finger may do so once more.
      const mayTry = !uncover && store.getState().user.initialScreen !== 'onboarding';
      setHasBiometricCredentials(!!uncover);
      const biometry = await PasswordKeychain.getSupportedBiometryType();
      const biometryPreviouslyDisabled = await keyValueStore.getItem(StorageKeys.BIOMETRY_CHOICE_DISABLED);
      if (biometry && biometryPreviouslyDisabled !== StorageKeys.TRUE) {
        keep.current = 'BIOMETRICS';
        setBiometryType('biometrics');
        if (mayTry && !biometryPreviouslyDisabled) await logInByBiometry();
      } else if (mayTry) await logInRemembered();
    };

    void begin()
      .catch(failure => AppLogger.error(failure, { message: 'Failed to prepare the login' }))
      .finally(() => dispatch(checkedAuth('login')));
    if (uncover) return undefined;
    return onBackButton(() => {
      dispatch(logOut());
      return false;
    });
  }, [dispatch, logInByBiometry, store, uncover]);

  return {
    password,
    setPassword,
    error,
    email,
    loading,
    logIn: () => logIn(password),
    logInByBiometry,
    /** Set while the phone's prompt can be asked for once more. */
    biometryType: hasBiometricCredentials ? biometryType : null,
  };
}
