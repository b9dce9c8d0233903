import { act } from '@testing-library/react-native';
import type { AlertButton } from '../alert';
import { dialogs } from '../alerts/dialogs';

export interface ShownAlert {
  title: string;
  message?: string;
  buttons: AlertButton[];
}

/** The phone's own alerts that the app has opened in this test and that nobody has answered yet. */
export const openAlerts: ShownAlert[] = [];

/** All that waits for an answer, prompts included, oldest first. */
export const shownAlerts = (): ShownAlert[] => [...openAlerts, ...dialogs.list()] as ShownAlert[];

/** Presses a button of the alert or prompt that was opened last. `entry` is what the user has typed. */
export async function pressAlert(text: string, entry = ''): Promise<void> {
  const shown = shownAlerts().at(-1);
  const button = shown?.buttons.find(candidate => candidate.text === text);
  if (!shown || !button) {
    const seen = shownAlerts().map(({ title, buttons }) => `"${title}" [${buttons.map(each => each.text)}]`);
    throw new Error(`No alert with the button "${text}" is open. Open: ${seen.join(', ') || 'none'}`);
  }
  if ('id' in shown) dialogs.remove(shown.id as number);
  else openAlerts.splice(openAlerts.indexOf(shown), 1);
  await act(async () => (button.onPress as ((entry: string) => void) | undefined)?.(entry));
}

export function closeAlerts(): void {
  openAlerts.length = 0;
  dialogs.list().forEach(({ id }) => dialogs.remove(id));
}
