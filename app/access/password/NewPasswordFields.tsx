import { useRef, type Ref } from 'react';
import { StyleSheet, View, type TextInput } from 'react-native';
import { TestIds } from 'app/components/TestIds';
import { TextField } from 'app/components/UI/inputs/TextField';
import { strings } from 'app/i18n/strings';
import { space } from 'app/theme/scale';
import { passwordEntry } from './passwordEntry';
import { PasswordStrength } from './PasswordStrength';

interface NewPasswordFieldsProps {
  /** The first of the two fields. */
  ref?: Ref<TextInput>;
  label: string;
  placeholder: string;
  hint?: string;
  password: string;
  confirmation: string;
  onChangePassword: (password: string) => void;
  onChangeConfirmation: (confirmation: string) => void;
  onSubmit: () => void;
}

/** A new password twice, and how strong it is. */
export function NewPasswordFields({
  ref,
  label,
  placeholder,
  hint,
  password,
  ...form
}: NewPasswordFieldsProps) {
  const second = useRef<TextInput>(null);
  return (
    <View style={styles.group}>
      <TextField
        {...passwordEntry}
        ref={ref}
        testID={TestIds.CREATE_PASSWORD_INPUT_BOX_ID}
        label={label}
        placeholder={placeholder}
        value={password}
        onChangeText={form.onChangePassword}
        returnKeyType="next"
        submitBehavior="submit"
        onSubmitEditing={() => second.current?.focus()}
      />
      <TextField
        {...passwordEntry}
        ref={second}
        testID={TestIds.CONFIRM_PASSWORD_INPUT_BOX_ID}
        accessibilityLabel={strings('import_from_seed.confirm_password')}
        placeholder={strings('import_from_seed.confirm_password')}
        hint={hint}
        value={form.confirmation}
        onChangeText={form.onChangeConfirmation}
        returnKeyType="done"
        onSubmitEditing={form.onSubmit}
      />
      <PasswordStrength password={password} />
    </View>
  );
}

const styles = StyleSheet.create({ group: { gap: space.s } });
