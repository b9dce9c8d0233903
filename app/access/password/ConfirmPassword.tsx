import { StyleSheet, Text, View } from 'react-native';
import { TestIds } from 'app/components/TestIds';
import { ThemedButton } from 'app/components/UI/buttons/ThemedButton';
import { TextField } from 'app/components/UI/inputs/TextField';
import { strings } from 'app/i18n/strings';
import { space, typography } from 'app/theme/scale';
import { useTheme } from 'app/theme/theme';
import { FormPage } from '../controls/FormPage';

interface ConfirmPasswordProps {
  password: string;
  onChangePassword: (password: string) => void;
  warning?: string;
  onConfirm: () => void;
  testID?: string;
}

/** Asks for the wallet's password before anything secret is shown or changed. */
export function ConfirmPassword({
  password,
  onChangePassword,
  warning,
  onConfirm,
  testID,
}: ConfirmPasswordProps) {
  const { colors } = useTheme();
  return (
    <FormPage
      testID={testID}
      footer={
        <ThemedButton type="confirm" testID={TestIds.SUBMIT_BUTTON_ID} onPress={onConfirm}>
          {strings('manual_backup_step_1.confirm')}
        </ThemedButton>
      }
    >
      <View style={styles.body}>
        <Text accessibilityRole="header" style={[typography.title, { color: colors.text.default }]}>
          {strings('manual_backup_step_1.confirm_password')}
        </Text>
        <Text style={[typography.body, { color: colors.text.alternative }]}>
          {strings('manual_backup_step_1.before_continiuing')}
        </Text>
        <TextField
          testID={TestIds.CONFIRM_CHANGE_PASSWORD_INPUT_BOX_ID}
          accessibilityLabel={strings('enter_password.password')}
          placeholder="Password"
          secure
          autoFocus
          autoComplete="current-password"
          value={password}
          onChangeText={onChangePassword}
          error={warning}
          returnKeyType="done"
          onSubmitEditing={onConfirm}
          containerStyle={styles.field}
        />
      </View>
    </FormPage>
  );
}

const styles = StyleSheet.create({
  body: { gap: space.s },
  field: { marginTop: space.l },
});
