import { allowScreenCaptureAsync, preventScreenCaptureAsync } from 'expo-screen-capture';

/** One key for the whole app, because capture stays blocked until every key that was used has been released. */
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
