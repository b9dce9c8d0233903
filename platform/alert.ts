import { dialogs, type AlertButton, type AlertOptions } from './alerts/dialogs';

export { AlertHost } from './alerts/AlertHost';
export type { AlertButton, AlertOptions };

/**
 * Asks or tells the user something that cannot be overlooked. Alerts wait for each other. We draw them on the phone
 * too: its own alert has room for three buttons only, and cannot be taken away when the wallet locks.
 */
export function alert(
  title: string,
  message?: string,
  buttons: AlertButton[] = [{ text: 'OK' }],
  options: AlertOptions = {},
): void {
  dialogs.add({ title, message, buttons: buttons.length ? buttons : [{ text: 'OK' }], ...options });
}

/** Takes all alerts away unanswered. */
export function dismissAlerts(): void {
  for (const { id, onTakenAway } of dialogs.list()) {
    dialogs.remove(id);
    onTakenAway?.();
  }
}

/** True for the `ok` button, false for the other one and when the alert is taken away. */
export const confirm = (
  title: string,
  message: string | undefined,
  { ok, cancel, destructive }: { ok: string; cancel: string; destructive?: boolean },
): Promise<boolean> =>
  new Promise(resolve =>
    dialogs.add({
      title,
      message,
      onTakenAway: () => resolve(false),
      buttons: [
        { text: cancel, style: 'cancel', onPress: () => resolve(false) },
        { text: ok, style: destructive ? 'destructive' : 'default', onPress: () => resolve(true) },
      ],
    }),
  );

interface PromptOptions {
  ok: string;
  cancel: string;
  /** Hides what is typed. */
  secure?: boolean;
  initial?: string;
  placeholder?: string;
}

/** The typed text, or null if the user cancels or the prompt is dismissed by the app. */
export const prompt = (
  title: string,
  message: string | undefined,
  { ok, cancel, secure, initial, placeholder }: PromptOptions,
): Promise<string | null> =>
  new Promise(resolve =>
    dialogs.add({
      title,
      message,
      entry: { secure, initial, placeholder },
      onTakenAway: () => resolve(null),
      buttons: [
        { text: cancel, style: 'cancel', onPress: () => resolve(null) },
        { text: ok, onPress: resolve },
      ],
    }),
  );
