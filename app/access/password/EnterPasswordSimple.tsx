import { useState } from 'react';
import { Text } from 'react-native';
import { useHeader } from 'app/components/hooks/useHeader';
import { TestIds } from 'app/components/TestIds';
import { ThemedButton } from 'app/components/UI/buttons/ThemedButton';
import { titleHeader } from 'app/components/UI/headers/titleHeader';
import { TextField } from 'app/components/UI/inputs/TextField';
import { strings } from 'app/i18n/strings';
import type { ScreenProps } from 'app/navigation/routeTypes';
import { typography } from 'app/theme/scale';
import { useTheme } from 'app/theme/theme';
import { alert } from 'platform/alert';
import { FormPage } from '../controls/FormPage';
import { passwordRequirementsMet } from '../passwords';

const header = titleHeader('enter_password.title');

/** Hands the typed password to whoever asked for it, who also finds out whether it is right. */
export function EnterPasswordSimple({ navigation, route }: ScreenProps<'EnterPasswordSimple'>) {
  const { colors } = useTheme();
  const [password, setPassword] = useState('');
  useHeader(navigation, header);

  const confirm = () => {
    if (!passwordRequirementsMet(password)) {
      alert(strings('enter_password.error'), strings('choose_password.password_length_error'));
      return;
    }
    // Closes this screen first, because the callback may open another one.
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
