import { useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { useHeader } from 'app/components/hooks/useHeader';
import { RoundedTextButton } from 'app/components/UI/buttons/RoundedTextButton';
import { getTransparentBackOnboardingNavbarOptions } from 'app/components/UI/headers/navbarOptions';
import { strings } from 'app/i18n/strings';
import type { ScreenProps } from 'app/navigation/routeTypes';
import { space, typography } from 'app/theme/scale';
import { useTheme } from 'app/theme/theme';
import { KeyboardScrollView } from 'platform/keyboard';
import { PlainTextField } from '../controls/PlainTextField';

/** A small sign-in form that goes on to the import of a recovery phrase. Its texts are the same in every language. */
export function EmailRegisterOnboarding({ navigation }: ScreenProps) {
  const { colors } = useTheme();
  const [account, setAccount] = useState('');
  const [password, setPassword] = useState('');
  useHeader(navigation, getTransparentBackOnboardingNavbarOptions);

  return (
    <KeyboardScrollView
      testID="onboarding-email-register-screen"
      keyboardShouldPersistTaps="handled"
      style={{ backgroundColor: colors.background.default }}
      contentContainerStyle={styles.body}
    >
      <View style={styles.band} />
      <PlainTextField
        placeholder="输入用户名/注册手机号"
        value={account}
        onChangeText={setAccount}
        autoCapitalize="none"
        style={styles.first}
      />
      <PlainTextField placeholder="输入密码" value={password} onChangeText={setPassword} secureTextEntry />
      <Text style={[typography.small, styles.forgotten]}>忘记密码？</Text>
      <RoundedTextButton
        btnText={strings('kelda.wallet.email_login')}
        backgroundColor={colors.background.default}
        style={styles.button}
        onPress={() => navigation.push('ImportFromSeed')}
      />
    </KeyboardScrollView>
  );
}

const styles = StyleSheet.create({
  body: { flexGrow: 1, width: '100%', maxWidth: 480, alignSelf: 'center', paddingHorizontal: space.xl },
  band: { height: 100 },
  first: { marginTop: 80 },
  forgotten: { color: '#4A90E2', textAlign: 'center', marginVertical: space.l },
  button: { width: '75%', maxWidth: 360, height: 45, alignSelf: 'center' },
});
