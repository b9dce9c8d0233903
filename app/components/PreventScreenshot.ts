import { allowScreenshots, forbidScreenshots } from 'platform/screenGuard';

/** Keeps secrets out of screenshots and out of the list of recent apps. */
export const PreventScreenshot = {
  forbid: (): Promise<boolean> => forbidScreenshots(),
  allow: (): Promise<boolean> => allowScreenshots(),
};
