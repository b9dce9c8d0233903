import { allowScreenCaptureAsync, preventScreenCaptureAsync } from 'expo-screen-capture';

/** One key for the whole app: the phone counts them, and each needs its own release. */
const key = 'lumacor';

/** No screenshots, and no picture among the recent apps. */
export async function forbidScreenshots(): Promise<boolean> {
  await preventScreenCaptureAsync(key);
  return true;
}

export async function allowScreenshots(): Promise<boolean> {
  await allowScreenCaptureAsync(key);
  return true;
}
