import { Alert } from 'react-native';
import { dialogs, type AlertButton, type AlertOptions } from './dialogs';

/** The phone's own alert has room for three buttons and drops a fourth without a word: ours takes those. */
export function systemAlert(
  title: string,
  message: string | undefined,
  buttons: AlertButton[],
  options: AlertOptions,
): void {
  if (buttons.length > 3) dialogs.add({ title, message, buttons, ...options });
  else Alert.alert(title, message, buttons, options);
}
