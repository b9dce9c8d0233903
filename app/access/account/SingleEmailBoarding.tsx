import { useEffect, useRef } from 'react';
import { StyleSheet, Text, useWindowDimensions, View, type ScrollView } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';
import { ThemedButton } from 'app/components/UI/buttons/ThemedButton';
import { BackPicture } from 'app/components/UI/headers/headerControls';
import { TextField, type TextFieldProps } from 'app/components/UI/inputs/TextField';
import { BusyView } from 'app/components/UI/status/BusyView';
import { TextLink } from 'app/components/UI/text/TextLink';
import { Engine } from 'app/engine/Engine';
import { strings } from 'app/i18n/strings';
import { useLocale } from 'app/i18n/useLocale';
import { HeronPicture } from 'app/images/HeronPicture';
import { navigate, resetTo } from 'app/navigation/navigation';
import type { ScreenProps } from 'app/navigation/routeTypes';
import { space, touchTarget, typography } from 'app/theme/scale';
import { useTheme } from 'app/theme/theme';
import { onBackButton } from 'platform/backButton';
import { KeyboardScrollView } from 'platform/keyboard';
import { leaveOnboarding } from '../login/leaveOnboarding';
import { enter } from '../login/openWallet';
import { TermsLink } from '../onboarding/TermsLink';
import { askPassword } from '../password/askPassword';
import { useReplaceWarning } from '../useReplaceWarning';
import type { Arrival } from './emailAccount';
import { useEmailBoarding, type BoardingForm } from './useEmailBoarding';

const text = (name: string) => strings(`kelda.wallet.${name}`);

const askWalletPassword = () =>
  askPassword(text('wallet_password_differs'), strings('import_from_seed.import_button'));

function goOn(arrival: Arrival): void {
  if (arrival.at === 'backup')
    resetTo('OnboardingRootNav', { screen: 'OnboardingNav', params: { screen: 'AccountBackupStep1' } });
  else if (arrival.at === 'import') navigate('ImportFromSeed', { session: arrival.session });
  else if (Engine.context.KeyringController.isUnlocked()) void enter();
  else resetTo('HomeNav');
}

/** Registers or signs in to an account of the marketplace, which also gives a new user a wallet. */
export function SingleEmailBoarding({ navigation, route }: ScreenProps<'SingleEmailBoarding'>) {
  const { colors } = useTheme();
  const { width } = useWindowDimensions();
  useLocale();
  const warning = useReplaceWarning();
  const boarding = useEmailBoarding({ mayReplaceWallet: warning.ask, askWalletPassword }, goOn);
  const { step, form, change, errorMessage, infoMessage, loadingMsg } = boarding;

  const scroll = useRef<ScrollView>(null);
  // Scrolls up to the error message, since the button that caused it is at the bottom of the page.
  useEffect(() => void (errorMessage && scroll.current?.scrollTo({ y: 0 })), [errorMessage]);

  useEffect(() => onBackButton(() => navigation.isFocused() && leaveOnboarding(navigation)), [navigation]);

  const field = (name: keyof BoardingForm, label: string, more?: TextFieldProps) => (
    <TextField
      testID={`account-${name}`}
      label={text(label).trim()}
      value={form[name]}
      onChangeText={change(name)}
      autoCapitalize="none"
      autoCorrect={false}
      {...more}
    />
  );
  const email = (more?: TextFieldProps) =>
    field('email', 'enter_email', { inputMode: 'email', autoComplete: 'email', ...more });
  const button = (label: string, onPress: () => void) => (
    <ThemedButton type="confirm" testID="account-next" onPress={onPress}>
      {text(label).trim()}
    </ThemedButton>
  );

  return (
    <SafeAreaView style={[styles.fill, { backgroundColor: colors.background.default }]}>
      <View style={styles.bar}>
        {route.params?.screen === 'logout' && loadingMsg === undefined ? null : (
          <BackPicture
            color={colors.text.default}
            onPress={() => boarding.goBack() || leaveOnboarding(navigation)}
          />
        )}
      </View>
      {loadingMsg !== undefined ? (
        <BusyView text={loadingMsg} />
      ) : (
        <KeyboardScrollView
          ref={scroll as never}
          contentContainerStyle={styles.content}
          keyboardShouldPersistTaps="handled"
        >
          <View style={styles.head}>
            <HeronPicture size={Math.min(width / 4, 120)} />
            <Text accessibilityRole="header" style={[typography.display, { color: colors.text.default }]}>
              {text('email_login_title')}
            </Text>
            {step === 2 ? (
              <Text style={[typography.heading, { color: colors.text.alternative }]}>
                {text('email_registration')}
              </Text>
            ) : null}
          </View>
          {errorMessage ? (
            <Text
              testID="account-error"
              accessibilityRole="alert"
              style={[typography.small, styles.centre, styles.red]}
            >
              {errorMessage.trim()}
            </Text>
          ) : null}
          {infoMessage ? (
            <Text
              testID="account-info"
              accessibilityLiveRegion="polite"
              style={[typography.small, styles.centre, styles.green]}
            >
              {infoMessage}
            </Text>
          ) : null}

          {step === 1 ? (
            <>
              {email({ autoFocus: true, returnKeyType: 'next', onSubmitEditing: boarding.checkEmail })}
              {button('next_step', boarding.checkEmail)}
            </>
          ) : null}

          {step === 2 ? (
            <>
              <View>
                {field('verifyCode', 'enter_verifycode', { autoComplete: 'one-time-code' })}
                <TextLink onPress={boarding.resendCode} style={styles.resend}>
                  {text('get_verification_code')}
                </TextLink>
              </View>
              {field('invitationcode', 'enter_invitationcode', {
                placeholder: text('invitationcode_optional'),
                autoComplete: 'off',
              })}
              <Text style={[typography.caption, styles.red]}>
                {strings('borvik.use_as_default_paypassword')}
              </Text>
              {field('password', 'enter_password', { secure: true, autoComplete: 'new-password' })}
              {field('rePassword', 'reenter_password', {
                secure: true,
                autoComplete: 'new-password',
                returnKeyType: 'done',
                onSubmitEditing: boarding.register,
              })}
              <Text style={[typography.caption, styles.red]}>{text('tip_save_password')}</Text>
              {button('next_step', boarding.register)}
            </>
          ) : null}

          {step === 3 ? (
            <>
              {email({ disabled: true })}
              {field('password', 'enter_password', {
                secure: true,
                autoFocus: true,
                autoComplete: 'current-password',
                returnKeyType: 'done',
                onSubmitEditing: boarding.logIn,
              })}
              {button('email_login', boarding.logIn)}
            </>
          ) : null}
          <TermsLink navigation={navigation} />
        </KeyboardScrollView>
      )}
      {warning.modal}
    </SafeAreaView>
  );
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  bar: { height: touchTarget + space.s, justifyContent: 'center', alignItems: 'flex-start' },
  content: {
    flexGrow: 1,
    width: '100%',
    maxWidth: 480,
    alignSelf: 'center',
    paddingHorizontal: space.xl,
    paddingBottom: space.xl,
    gap: space.l,
  },
  head: { alignItems: 'center', gap: space.xs },
  centre: { textAlign: 'center' },
  red: { color: '#CD5B45' },
  green: { color: '#3CB371' },
  resend: { alignSelf: 'flex-end', marginBottom: -space.m },
});
