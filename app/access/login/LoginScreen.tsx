import { Keyboard, StyleSheet, Text, View } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';
import { TestIds } from 'app/components/TestIds';
import { BiometryIconButton } from 'app/components/UI/buttons/BiometryIconButton';
import { BusyButton } from 'app/components/UI/buttons/BusyButton';
import { TextField } from 'app/components/UI/inputs/TextField';
import { FadeOutCover } from 'app/components/UI/layout/FadeOutCover';
import { TextLink } from 'app/components/UI/text/TextLink';
import { strings } from 'app/i18n/strings';
import { useLocale } from 'app/i18n/useLocale';
import { HeronPicture } from 'app/images/HeronPicture';
import { resetTo } from 'app/navigation/navigation';
import type { ScreenProps } from 'app/navigation/routeTypes';
import { space, typography } from 'app/theme/scale';
import { useTheme } from 'app/theme/theme';
import { KeyboardScrollView } from 'platform/keyboard';
import { ViewErrorBoundary } from '../errors/ViewErrorBoundary';
import { useLogin } from './useLogin';

interface LoginProps extends Partial<ScreenProps> {
  /** Shows what the lock had covered. Without it, the app begins anew after the log-in. */
  uncover?: () => void;
}

/** Asks for the password on a phone that has a wallet or an account. */
export const LoginScreen = ({ uncover }: LoginProps) => (
  <ViewErrorBoundary view="Login">
    <Login uncover={uncover} />
  </ViewErrorBoundary>
);

/** The recovery phrase stands in for a forgotten password. */
const openImport = () => resetTo('OnboardingRootNav', { screen: 'ImportFromSeed' });
const changeAccount = () => resetTo('OnboardingRootNav', { screen: 'SingleEmailBoarding' });

function Login({ uncover }: LoginProps) {
  const { colors } = useTheme();
  useLocale();
  const { password, setPassword, error, email, loading, logIn, logInByBiometry, biometryType } =
    useLogin(uncover);

  return (
    <SafeAreaView style={[styles.fill, { backgroundColor: colors.background.default }]}>
      <KeyboardScrollView contentContainerStyle={styles.content} keyboardShouldPersistTaps="handled">
        <View style={styles.head}>
          <HeronPicture size={80} />
          <Text accessibilityRole="header" style={[typography.display, { color: colors.text.default }]}>
            {strings('login.title')}
          </Text>
          {email ? <Text style={[typography.body, { color: colors.text.alternative }]}>{email}</Text> : null}
        </View>
        <TextField
          testID={TestIds.PASSWORD_INPUT_BOX_ID}
          label={strings('login.password')}
          placeholder={strings('login.password')}
          secure
          autoComplete="current-password"
          value={password}
          onChangeText={setPassword}
          returnKeyType="done"
          onSubmitEditing={logIn}
          error={error}
          errorTestID={TestIds.LOGIN_PASSWORD_ERROR}
          right={
            <BiometryIconButton
              hidden={!biometryType}
              type={biometryType}
              onPress={() => {
                Keyboard.dismiss();
                void logInByBiometry();
              }}
            />
          }
        />
        <View testID="log-in-button">
          <BusyButton type="confirm" label={strings('login.unlock_button')} busy={loading} onPress={logIn} />
        </View>
        <TextLink onPress={openImport}>{strings('login.forgotten')}</TextLink>
        <TextLink onPress={changeAccount}>{strings('kelda.wallet.change_email_account')}</TextLink>
      </KeyboardScrollView>
      <FadeOutCover />
    </SafeAreaView>
  );
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  content: {
    flexGrow: 1,
    justifyContent: 'center',
    width: '100%',
    maxWidth: 480,
    alignSelf: 'center',
    padding: space.xl,
    gap: space.xl,
  },
  head: { alignItems: 'center', gap: space.s, marginBottom: space.l },
});
