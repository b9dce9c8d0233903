import { dialogs, type AlertButton, type AlertOptions } from './dialogs';

export const systemAlert = (
  title: string,
  message: string | undefined,
  buttons: AlertButton[],
  options: AlertOptions,
): void => dialogs.add({ title, message, buttons, ...options });
