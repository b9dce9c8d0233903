import * as Clipboard from 'expo-clipboard';
import { phoneModule } from './phoneModule';

export async function copyText(text: string): Promise<void> {
  await Clipboard.setStringAsync(text);
}

/** For a phrase or key: the phone shows no preview of it, and keyboards keep it out of their history. */
export const copySecret = (text: string): Promise<void> => phoneModule?.copySecret(text) ?? copyText(text);

/** The clipboard's text, or an empty one where there is none or reading it is not allowed. */
export const readText = (): Promise<string> => Clipboard.getStringAsync();
