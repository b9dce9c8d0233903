import type { Screens } from 'app/shell/navigation/Screens';

/** For developers: a build for real use has no way to this page. */
export const componentScreens = {
  Showcase: () => import('./Showcase').then(m => m.Showcase),
} satisfies Screens;
