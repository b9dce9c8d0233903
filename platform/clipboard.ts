import * as Clipboard from 'expo-clipboard';

export async function copyText(text: string): Promise<void> {
  await Clipboard.setStringAsync(text);
}

/** The clipboard's text, or an empty one where there is none or reading it is not allowed. */
export const readText = (): Promise<string> => Clipboard.getStringAsync();
