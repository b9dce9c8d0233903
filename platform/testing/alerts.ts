import { act } from '@testing-library/react-native';
import { dialogs } from '../alerts/dialogs';

/** All that waits for an answer, prompts included, oldest first. */
export const shownAlerts = dialogs.list;

/** Presses a button of the alert or prompt that was opened last. `entry` is what the user has typed. */
export async function pressAlert(text: string, entry = ''): Promise<void> {
  const shown = shownAlerts().at(-1);
  const button = shown?.buttons.find(candidate => candidate.text === text);
  if (!shown || !button) {
    const seen = shownAlerts().map(({ title, buttons }) => `"${title}" [${buttons.map(each => each.text)}]`);
    throw new Error(`No alert with the button "${text}" is open. Open: ${seen.join(', ') || 'none'}`);
  }
  dialogs.remove(shown.id);
  await act(async () => button.onPress?.(entry));
}

export function closeAlerts(): void {
  dialogs.list().forEach(({ id }) => dialogs.remove(id));
}
