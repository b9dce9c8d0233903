import { useEffect, useRef, useState } from 'react';
import { Pressable, StyleSheet, Text, View, type TextInput } from 'react-native';
import { sendEvent } from 'app/appEvents';
import { useBusy } from 'app/components/hooks/useBusy';
import { useHeader } from 'app/components/hooks/useHeader';
import { TestIds } from 'app/components/TestIds';
import { titleHeader } from 'app/components/UI/headers/titleHeader';
import { TextField } from 'app/components/UI/inputs/TextField';
import { Icon } from 'app/components/UI/pictures/Icon';
import { showToast } from 'app/components/UI/sheets/Toast';
import { BusyView } from 'app/components/UI/status/BusyView';
import { AppDefaults } from 'app/engine/AppDefaults';
import { AppLogger } from 'app/engine/AppLogger';
import { Engine } from 'app/engine/Engine';
import { explainFailure } from 'app/engine/explainFailure';
import { TransactionNotifier } from 'app/engine/TransactionNotifier';
import { strings } from 'app/i18n/strings';
import { afterInteractions } from 'app/navigation/afterInteractions';
import type { ScreenProps } from 'app/navigation/routeTypes';
import { LOGIN_EMAIL } from 'app/service/accountSession';
import { checkSignedIn } from 'app/service/checkSignedIn';
import { setLockTime } from 'app/store/slices/settings';
import { passwordSet } from 'app/store/slices/user';
import { store } from 'app/store/store';
import { space, typography } from 'app/theme/scale';
import { useTheme } from 'app/theme/theme';
import { WrongPasswordError } from 'kit/keyrings/vaultErrors';
import { alert } from 'platform/alert';
import { keyValueStore } from 'platform/storage';
import { accountHasPassword, type Answer } from '../account/accountHasPassword';
import { findPasswordFault } from '../account/findPasswordFault';
import { PasswordKeychain } from '../PasswordKeychain';
import { MIN_PASSWORD_LENGTH, passwordRequirementsMet } from '../passwords';
import { vaultExists } from '../vault';
import { changePassword, PasswordRefused } from './changePassword';
import { ConfirmPassword } from './ConfirmPassword';
import { NewPasswordPage } from './NewPasswordPage';
import { passwordEntry } from './passwordEntry';
import { PasswordStrength } from './PasswordStrength';
import { useBiometryType } from './useBiometryType';
import { useNewPassword } from './useNewPassword';

const header = titleHeader('password_reset.change_password');

async function opensVault(password: string): Promise<Answer> {
  try {
    await Engine.context.KeyringController.verifyPassword(password);
    return 'yes';
  } catch (error) {
    if (!(error instanceof WrongPasswordError)) void AppLogger.error(error, 'Failed to confirm the password');
    return 'no';
  }
}

/** Changes the password: first the present one, then the new one twice. */
export function ResetPasswordScreen({ navigation }: ScreenProps) {
  const [originalPassword, setOriginalPassword] = useState<string>();
  const [password, setPassword] = useState('');
  const [warningIncorrectPassword, setWarning] = useState('');
  const [checking, run] = useBusy();
  useHeader(navigation, header);

  const check = () =>
    run(async () => {
      if (!vaultExists() && !(await checkSignedIn())) return;
      const answer = vaultExists() ? await opensVault(password) : await accountHasPassword(password);
      if (answer === 'yes') setOriginalPassword(password);
      else if (answer === 'no') setWarning(strings('reveal_credential.warning_incorrect_password'));
      else setWarning(strings('kelda.wallet.server_unreachable'));
      setPassword('');
    });

  // The header lets the user leave while the change is under way.
  const leave = () => navigation.isFocused() && navigation.pop();

  if (checking) return <BusyView />;
  if (originalPassword !== undefined)
    return <NewPassword originalPassword={originalPassword} onDone={leave} />;
  return (
    <ConfirmPassword
      testID="account-backup-step-4-screen"
      password={password}
      onChangePassword={setPassword}
      warning={warningIncorrectPassword}
      onConfirm={check}
    />
  );
}

function tellSuccess() {
  afterInteractions(() =>
    TransactionNotifier.showSimpleNotification({
      status: 'success',
      duration: 5000,
      title: strings('reset_password.password_updated'),
      description: strings('reset_password.successfully_changed'),
    }),
  );
  sendEvent('updateUserInfoEvent');
  showToast(strings('notes.success'), { duration: 2000 });
}

function NewPassword({ originalPassword, onDone }: { originalPassword: string; onDone: () => void }) {
  const { colors } = useTheme();
  const form = useNewPassword();
  const { password, matches } = form;
  const [hidden, setHidden] = useState(true);
  const [error, setError] = useState('');
  const [loginEmail, setLoginEmail] = useState('');
  const [loading, run] = useBusy();
  const biometryType = useBiometryType();
  const confirmation = useRef<TextInput>(null);
  useEffect(() => {
    keyValueStore.getItem(LOGIN_EMAIL).then(
      email => setLoginEmail(email ?? ''),
      () => undefined,
    );
  }, []);

  const change = () =>
    run(async () => {
      setError('');
      try {
        await changePassword(originalPassword, password);
      } catch (failure) {
        if (failure instanceof PasswordRefused)
          showToast(failure.message || strings('notes.failed'), { type: 'error', duration: 2000 });
        else setError(explainFailure(failure));
        return;
      }
      // An account without a wallet has no password on this phone.
      if (vaultExists()) {
        await PasswordKeychain.keepGenericPassword(password, biometryType ? 'BIOMETRICS' : undefined);
        store.dispatch(passwordSet());
        store.dispatch(setLockTime(AppDefaults.DEFAULT_LOCK_TIMEOUT));
      }
      tellSuccess();
      onDone();
    });

  const submit = () => {
    if (!form.isComplete || loading) return;
    const fault = passwordRequirementsMet(password)
      ? findPasswordFault(password)
      : strings('choose_password.password_length_error');
    if (fault) alert(strings('enter_password.error'), fault);
    else void change();
  };

  if (loading) return <BusyView text={strings('kelda.wallet.change_password_now')} />;

  const entry = { ...passwordEntry, secureTextEntry: hidden };
  const label = [typography.smallBold, styles.fill, { color: colors.text.default }];
  return (
    <NewPasswordPage
      testID="account-backup-step-4-screen"
      form={form}
      subtitle={strings(loginEmail ? 'kelda.wallet.change_pwd_subtitle' : 'reset_password.subtitle')}
      acknowledgement={strings('reset_password.i_understand')}
      button={strings('reset_password.reset_button')}
      error={error}
      onSubmit={submit}
    >
      <View style={styles.group}>
        <View style={styles.row}>
          <Text style={label}>{strings('reset_password.password')}</Text>
          <Pressable accessibilityRole="button" hitSlop={14} onPress={() => setHidden(!hidden)}>
            <Text style={[typography.smallBold, { color: colors.primary.alternative }]}>
              {strings(hidden ? 'reset_password.show' : 'reset_password.hide')}
            </Text>
          </Pressable>
        </View>
        <TextField
          {...entry}
          testID={TestIds.CREATE_PASSWORD_INPUT_BOX_ID}
          accessibilityLabel={strings('reset_password.password')}
          value={password}
          onChangeText={form.setPassword}
          returnKeyType="next"
          submitBehavior="submit"
          onSubmitEditing={() => confirmation.current?.focus()}
        />
        <PasswordStrength password={password} texts="reset_password" />
      </View>
      <View style={styles.group}>
        <TextField
          {...entry}
          ref={confirmation}
          testID={TestIds.CONFIRM_PASSWORD_INPUT_BOX_ID}
          label={strings('reset_password.confirm_password')}
          value={form.confirmPassword}
          onChangeText={form.setConfirmPassword}
          returnKeyType="done"
          onSubmitEditing={submit}
          right={matches ? <Icon name="checkmark" size={22} color={colors.success.default} /> : null}
        />
        <Text style={[typography.caption, { color: colors.text.muted }]}>
          {strings('reset_password.must_be_at_least', { number: MIN_PASSWORD_LENGTH })}
        </Text>
      </View>
    </NewPasswordPage>
  );
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  group: { gap: space.s },
  row: { flexDirection: 'row', alignItems: 'center' },
});
