import { useState } from 'react';
import { Text } from 'react-native';
import { useHeader } from 'app/components/hooks/useHeader';
import type { HeaderNavigation } from 'app/components/UI/headerControls';
import { getNavigationOptionsTitle } from 'app/components/UI/navbarOptions';
import { typography } from 'app/components/UI/scale';
import { TestIds } from 'app/components/UI/TestIds';
import { TextField } from 'app/components/UI/TextField';
import { useTheme, type ThemeColors } from 'app/components/UI/theme';
import { ThemedButton } from 'app/components/UI/ThemedButton';
import { strings } from 'app/i18n/strings';
import { alert } from 'platform/alert';
import { FormPage } from '../controls/FormPage';
import { passwordRequirementsMet } from '../passwords';
import type { ScreenProps } from '../ScreenProps';

const header = (colors: ThemeColors, navigation: HeaderNavigation) =>
  getNavigationOptionsTitle(strings('enter_password.title'), navigation, false, colors);

/** Hands the typed password to whoever asked for it, who also finds out whether it is right. */
export function EnterPasswordSimple({
  navigation,
  route,
}: ScreenProps<{ onPasswordSet: (password: string) => void }>) {
  const { colors } = useTheme();
  const [password, setPassword] = useState('');
  useHeader(navigation, header);

  const confirm = () => {
    if (!passwordRequirementsMet(password)) {
      alert(strings('enter_password.error'), strings('choose_password.password_length_error'));
      return;
    }
    // Gone first: the caller may open another screen.
    navigation.pop();
    route.params?.onPasswordSet(password);
  };

  return (
    <FormPage
      testID="enter-password-screen"
      footer={
        <ThemedButton type="blue" testID={TestIds.SUBMIT_BUTTON_ID} onPress={confirm}>
          {strings('enter_password.confirm_button')}
        </ThemedButton>
      }
    >
      <Text style={[typography.body, { color: colors.text.alternative }]}>
        {strings('enter_password.desc')}
      </Text>
      <TextField
        accessibilityLabel={strings('enter_password.password')}
        placeholder={strings('enter_password.password')}
        secure
        autoFocus
        autoComplete="current-password"
        value={password}
        onChangeText={setPassword}
        returnKeyType="done"
        onSubmitEditing={confirm}
      />
    </FormPage>
  );
}
