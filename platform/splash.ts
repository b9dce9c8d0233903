import * as SplashScreen from 'expo-splash-screen';

export async function hideSplash(): Promise<void> {
  await SplashScreen.hideAsync().catch(() => {});
}
