import * as SplashScreen from 'expo-splash-screen';

/** Called by the entry, before anything is drawn. */
export async function keepSplash(): Promise<void> {
  await SplashScreen.preventAutoHideAsync().catch(() => {});
}

export async function hideSplash(): Promise<void> {
  await SplashScreen.hideAsync().catch(() => {});
}
