import { StyleSheet } from 'react-native';
import { ThemedButton, type ThemedButtonProps } from 'app/components/UI/buttons/ThemedButton';
import { space, touchTarget } from 'app/theme/scale';

/** The button of a setting's card. An outlined one lets the card shine through. */
export function SettingButton({ type = 'normal', ...button }: Partial<ThemedButtonProps>) {
  return (
    <ThemedButton {...button} type={type} containerStyle={[styles.button, type !== 'blue' && styles.clear]} />
  );
}

const styles = StyleSheet.create({
  button: { minHeight: touchTarget, paddingVertical: space.s },
  clear: { backgroundColor: 'transparent' },
});
