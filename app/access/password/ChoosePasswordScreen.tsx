import { useRef, useState } from 'react';
import { StyleSheet, Text, TextInput, View, type TextInputProps } from 'react-native';
import { useBusy } from 'app/components/hooks/useBusy';
import { useHeader } from 'app/components/hooks/useHeader';
import { ANALYTICS_EVENTS_V2 } from 'app/components/UI/analyticsEvents';
import { Checkbox } from 'app/components/UI/Checkbox';
import { EventTracking } from 'app/components/UI/EventTracking';
import type { HeaderNavigation } from 'app/components/UI/headerControls';
import { getOnboardingNavbarOptions } from 'app/components/UI/navbarOptions';
import { radius, space, typography } from 'app/components/UI/scale';
import { TestIds } from 'app/components/UI/TestIds';
import { fontStyles, useTheme, type ThemeColors } from 'app/components/UI/theme';
import { ThemedButton } from 'app/components/UI/ThemedButton';
import { Toggle } from 'app/components/UI/Toggle';
import { StorageKeys } from 'app/engine/StorageKeys';
import { strings } from 'app/i18n/strings';
import { alert } from 'platform/alert';
import { KeyboardScrollView } from 'platform/keyboard';
import { keyValueStore } from 'platform/storage';
import { useBiometryType } from './useBiometryType';
import { BusyView } from '../controls/BusyView';
import { ExistingWalletWarningModal } from '../ExistingWalletWarningModal';
import { createWallet, protectWallet, vaultExists } from './newWallet';
import { alertMissingPasscode } from './passcodeAlert';
import { MIN_PASSWORD_LENGTH, passwordRequirementsMet } from '../passwords';
import { PasswordStrength } from './PasswordStrength';
import { ONBOARDING, PREVIOUS_SCREEN } from './previousScreen';
import type { ScreenProps } from '../ScreenProps';
import { isWrongPassword } from '../vault';

const TOO_LONG = 34;

const header = (colors: ThemeColors, navigation: HeaderNavigation) =>
  getOnboardingNavbarOptions(undefined, undefined, colors, navigation, strings('create_wallet.title'));

/** The password of a new wallet, or of one that has none yet. */
export function ChoosePasswordScreen({ navigation, route }: ScreenProps) {
  const { colors, themeAppearance } = useTheme();
  const [password, setPassword] = useState('');
  const [confirmPassword, setConfirmPassword] = useState('');
  const [isSelected, setIsSelected] = useState(false);
  const [biometryOff, setBiometryOff] = useState(false);
  const [rememberMe, setRememberMe] = useState(false);
  const [error, setError] = useState('');
  const [warning, setWarning] = useState(false);
  const [loading, run] = useBusy();
  const biometryType = useBiometryType();
  const confirmation = useRef<TextInput>(null);
  useHeader(navigation, header);

  const matches = password !== '' && password === confirmPassword;
  const comesFromOnboarding = route.params?.[PREVIOUS_SCREEN] === ONBOARDING;

  const toggleBiometry = (on: boolean) => {
    setBiometryOff(!on);
    const key = StorageKeys.BIOMETRY_CHOICE_DISABLED;
    void (on ? keyValueStore.removeItem(key) : keyValueStore.setItem(key, StorageKeys.TRUE));
  };

  const make = () =>
    run(async () => {
      setWarning(false);
      setError('');
      const unlockBy = biometryType && !biometryOff ? 'BIOMETRICS' : rememberMe ? 'REMEMBER_ME' : undefined;
      try {
        if (comesFromOnboarding || !vaultExists()) await createWallet(password, unlockBy);
        else await protectWallet(password, unlockBy);
        navigation.replace('AccountBackupStep1');
      } catch (failure) {
        if (!alertMissingPasscode(failure))
          setError(
            isWrongPassword(failure)
              ? strings('reveal_credential.warning_incorrect_password')
              : String(failure),
          );
        EventTracking.trackEvent(ANALYTICS_EVENTS_V2.WALLET_SETUP_FAILURE, {
          wallet_setup_type: 'new',
          error_type: String(failure),
        });
      }
    });

  const submit = () => {
    if (matches && password.length >= TOO_LONG) {
      alert(strings('choose_password.password_lengthMax_error'));
      return;
    }
    if (!matches || !isSelected || loading) return;
    if (!passwordRequirementsMet(password)) {
      alert(strings('enter_password.error'), strings('choose_password.password_length_error'));
      return;
    }
    EventTracking.trackEvent(ANALYTICS_EVENTS_V2.WALLET_CREATION_ATTEMPTED);
    if (comesFromOnboarding && vaultExists()) setWarning(true);
    else void make();
  };

  if (loading) return <BusyView text={strings('kelda.wallet.create_wallet_now')} />;

  const field: TextInputProps = {
    secureTextEntry: true,
    autoCapitalize: 'none',
    autoCorrect: false,
    keyboardAppearance: themeAppearance,
    placeholderTextColor: colors.text.muted,
    selectionColor: colors.primary.default,
    style: [styles.field, { color: colors.text.default }],
  };
  const unlockText = strings(
    biometryType ? `biometrics.enable_${biometryType}` : 'choose_password.remember_me',
  );
  const small = [typography.small, { color: colors.text.default }];

  return (
    <KeyboardScrollView
      testID="choose-password-screen"
      keyboardShouldPersistTaps="handled"
      style={{ backgroundColor: colors.background.default }}
      contentContainerStyle={styles.content}
    >
      <View testID={TestIds.CREATE_PASSWORD_CONTAINER_ID} style={styles.form}>
        <Text style={[typography.body, { color: colors.text.alternative }]}>
          {strings('choose_password.subtitle')}
        </Text>
        <View style={styles.group}>
          <Text style={[typography.smallBold, { color: colors.text.default }]}>
            {strings('choose_password.password')}
          </Text>
          <View
            style={[
              styles.box,
              { borderColor: colors.border.default, backgroundColor: colors.background.alternative },
            ]}
          >
            <TextInput
              {...field}
              testID={TestIds.CREATE_PASSWORD_INPUT_BOX_ID}
              accessibilityLabel={strings('import_from_seed.new_password')}
              placeholder={strings('import_from_seed.new_password')}
              value={password}
              onChangeText={setPassword}
              autoComplete="new-password"
              returnKeyType="next"
              submitBehavior="submit"
              onSubmitEditing={() => confirmation.current?.focus()}
            />
            <View style={[styles.divider, { backgroundColor: colors.border.muted }]} />
            <TextInput
              {...field}
              ref={confirmation}
              testID={TestIds.CONFIRM_PASSWORD_INPUT_BOX_ID}
              accessibilityLabel={strings('import_from_seed.confirm_password')}
              placeholder={strings('import_from_seed.confirm_password')}
              value={confirmPassword}
              onChangeText={setConfirmPassword}
              autoComplete="new-password"
              returnKeyType="done"
              onSubmitEditing={submit}
            />
          </View>
          <PasswordStrength password={password} />
          <Text style={[typography.caption, { color: colors.text.muted }]}>
            {strings('choose_password.must_be_at_least', { number: MIN_PASSWORD_LENGTH })}
          </Text>
        </View>
        <View style={styles.row}>
          <Text style={[small, styles.fill]}>{unlockText}</Text>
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
        <Checkbox
          value={isSelected}
          onChange={setIsSelected}
          label={strings('choose_password.i_understand')}
          testID={TestIds.IOS_I_UNDERSTAND_BUTTON_ID}
          labelTestID={TestIds.ANDROID_I_UNDERSTAND_BUTTON_ID}
        />
        {error ? (
          <Text
            accessibilityLiveRegion="polite"
            style={[typography.small, { color: colors.error.alternative }]}
          >
            {error}
          </Text>
        ) : null}
      </View>
      <ThemedButton
        type="blue"
        testID={TestIds.SUBMIT_BUTTON_ID}
        disabled={!matches || !isSelected}
        onPress={submit}
      >
        {strings('choose_password.create_button')}
      </ThemedButton>
      <ExistingWalletWarningModal
        warningModalVisible={warning}
        onCancelPress={() => void make()}
        onConfirmPress={() => setWarning(false)}
        onRequestClose={() => setWarning(false)}
      />
    </KeyboardScrollView>
  );
}

const styles = StyleSheet.create({
  content: {
    flexGrow: 1,
    padding: space.xl,
    gap: space.xl,
    width: '100%',
    maxWidth: 560,
    alignSelf: 'center',
  },
  form: { flexGrow: 1, gap: space.xl },
  group: { gap: space.s },
  box: { borderWidth: 1, borderRadius: radius.m, overflow: 'hidden' },
  field: { ...fontStyles.normal, height: 52, paddingHorizontal: space.l, fontSize: 16 },
  divider: { height: 1 },
  row: { flexDirection: 'row', alignItems: 'center', gap: space.l },
  fill: { flex: 1 },
});
