import type { ReactNode } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { TestIds } from 'app/components/TestIds';
import { ThemedButton } from 'app/components/UI/buttons/ThemedButton';
import { Checkbox } from 'app/components/UI/inputs/Checkbox';
import { space, typography } from 'app/theme/scale';
import { useTheme } from 'app/theme/theme';
import { FormError } from '../controls/FormError';
import { FormPage } from '../controls/FormPage';
import type { NewPasswordForm } from './useNewPassword';

interface NewPasswordPageProps {
  testID?: string;
  form: NewPasswordForm;
  subtitle: string;
  /** What the user has to tick. */
  acknowledgement: string;
  button: string;
  error: string;
  onSubmit: () => void;
  /** The fields. */
  children: ReactNode;
}

/** What choosing a password and changing it have in common. */
export function NewPasswordPage({ testID, form, error, onSubmit, children, ...texts }: NewPasswordPageProps) {
  const { colors } = useTheme();
  return (
    <FormPage
      testID={testID}
      bodyTestID="choose-password-screen"
      footer={
        <ThemedButton
          type="blue"
          testID={TestIds.SUBMIT_BUTTON_ID}
          disabled={!form.isComplete}
          onPress={onSubmit}
        >
          {texts.button}
        </ThemedButton>
      }
    >
      <View testID={TestIds.CREATE_PASSWORD_CONTAINER_ID} style={styles.form}>
        <Text style={[typography.body, { color: colors.text.alternative }]}>{texts.subtitle}</Text>
        {children}
        <Checkbox
          value={form.isSelected}
          onChange={form.setIsSelected}
          label={texts.acknowledgement}
          testID={TestIds.IOS_I_UNDERSTAND_BUTTON_ID}
          labelTestID={TestIds.ANDROID_I_UNDERSTAND_BUTTON_ID}
        />
        <FormError text={error} />
      </View>
    </FormPage>
  );
}

const styles = StyleSheet.create({ form: { gap: space.xl } });
