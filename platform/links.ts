import { Linking } from 'react-native';

/** Opens an address with the app that the phone has for it. Rejects when there is none. */
export async function openUrl(url: string): Promise<void> {
  await Linking.openURL(url);
}

/** The phone's settings of this app. */
export const openAppSettings = (): Promise<void> => Linking.openSettings();

/** The link that started the app: it does not come as an event. */
export const initialUrl = (): Promise<string | null> => Linking.getInitialURL();

/** Links that come while the app runs. */
export function onUrl(listener: (url: string) => void): () => void {
  const subscription = Linking.addEventListener('url', ({ url }) => listener(url));
  return () => subscription.remove();
}
