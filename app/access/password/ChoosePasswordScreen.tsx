import { useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { track } from 'app/analytics/track';
import { useBusy } from 'app/components/hooks/useBusy';
import { useHeader } from 'app/components/hooks/useHeader';
import type { HeaderNavigation } from 'app/components/UI/headers/headerControls';
import { getOnboardingNavbarOptions } from 'app/components/UI/headers/navbarOptions';
import { Toggle } from 'app/components/UI/inputs/Toggle';
import { BusyView } from 'app/components/UI/status/BusyView';
import { explainFailure } from 'app/engine/explainFailure';
import { strings } from 'app/i18n/strings';
import type { ScreenProps } from 'app/navigation/routeTypes';
import { StorageKeys } from 'app/StorageKeys';
import { space, typography } from 'app/theme/scale';
import { useTheme, type ThemeColors } from 'app/theme/theme';
import { WrongPasswordError } from 'kit/keyrings/vaultErrors';
import { alert } from 'platform/alert';
import { keyValueStore } from 'platform/storage';
import { MIN_PASSWORD_LENGTH, passwordRequirementsMet } from '../passwords';
import { useReplaceWarning } from '../useReplaceWarning';
import { vaultExists } from '../vault';
import { NewPasswordFields } from './NewPasswordFields';
import { NewPasswordPage } from './NewPasswordPage';
import { createWallet, protectWallet } from './newWallet';
import { alertMissingPasscode } from './passcodeAlert';
import { ONBOARDING, PREVIOUS_SCREEN } from './previousScreen';
import { useBiometryType } from './useBiometryType';
import { useNewPassword } from './useNewPassword';

const TOO_LONG = 34;

const header = (colors: ThemeColors, navigation: HeaderNavigation) =>
  getOnboardingNavbarOptions(colors, navigation, strings('create_wallet.title'));

/** The password of a new wallet, or of one that has none yet. */
export function ChoosePasswordScreen({ navigation, route }: ScreenProps<'ChoosePassword'>) {
  const { colors } = useTheme();
  const form = useNewPassword();
  const { password, matches } = form;
  const [biometryOff, setBiometryOff] = useState(false);
  const [rememberMe, setRememberMe] = useState(false);
  const [error, setError] = useState('');
  const [loading, run] = useBusy();
  const biometryType = useBiometryType();
  const warning = useReplaceWarning();
  useHeader(navigation, header);

  const comesFromOnboarding = route.params?.[PREVIOUS_SCREEN] === ONBOARDING;

  const toggleBiometry = (on: boolean) => {
    setBiometryOff(!on);
    const key = StorageKeys.BIOMETRY_CHOICE_DISABLED;
    void (on ? keyValueStore.removeItem(key) : keyValueStore.setItem(key, StorageKeys.TRUE));
  };

  const make = async () => {
    setError('');
    const unlockBy = biometryType && !biometryOff ? 'BIOMETRICS' : rememberMe ? 'REMEMBER_ME' : undefined;
    try {
      if (comesFromOnboarding || !vaultExists()) await createWallet(password, unlockBy);
      else await protectWallet(password, unlockBy);
      navigation.replace('AccountBackupStep1');
    } catch (failure) {
      if (!alertMissingPasscode(failure))
        setError(
          failure instanceof WrongPasswordError
            ? strings('reveal_credential.warning_incorrect_password')
            : explainFailure(failure),
        );
      track('WALLET_SETUP_FAILURE', { wallet_setup_type: 'new', error_type: String(failure) });
    }
  };

  const submit = async () => {
    if (matches && password.length >= TOO_LONG)
      return alert(strings('choose_password.password_lengthMax_error'));
    if (!form.isComplete || loading) return;
    if (!passwordRequirementsMet(password))
      return alert(strings('enter_password.error'), strings('choose_password.password_length_error'));
    track('WALLET_CREATION_ATTEMPTED');
    if (!comesFromOnboarding || !vaultExists() || (await warning.ask())) await run(make);
  };

  if (loading) return <BusyView text={strings('kelda.wallet.create_wallet_now')} />;

  const unlockText = strings(
    biometryType ? `biometrics.enable_${biometryType}` : 'choose_password.remember_me',
  );
  return (
    <NewPasswordPage
      form={form}
      subtitle={strings('choose_password.subtitle')}
      acknowledgement={strings('choose_password.i_understand')}
      button={strings('choose_password.create_button')}
      error={error}
      onSubmit={submit}
    >
      <NewPasswordFields
        label={strings('choose_password.password')}
        placeholder={strings('import_from_seed.new_password')}
        hint={strings('choose_password.must_be_at_least', { number: MIN_PASSWORD_LENGTH })}
        password={password}
        confirmation={form.confirmPassword}
        onChangePassword={form.setPassword}
        onChangeConfirmation={form.setConfirmPassword}
        onSubmit={submit}
      />
      <View style={styles.row}>
        <Text style={[typography.small, styles.fill, { color: colors.text.default }]}>{unlockText}</Text>
        {biometryType ? (
          <Toggle value={!biometryOff} onChange={toggleBiometry} label={unlockText} />
        ) : (
          <Toggle
            value={rememberMe}
            onChange={setRememberMe}
            label={unlockText}
            testID="remember-me-toggle"
          />
        )}
      </View>
      {warning.modal}
    </NewPasswordPage>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: space.l },
  fill: { flex: 1 },
});
