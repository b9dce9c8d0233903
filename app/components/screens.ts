import type { Screens } from 'app/navigation/routeTypes';

/** For developers: a build for real use has neither this page nor a way to it. */
export const componentScreens = {
  Showcase: () => import('./showcase/Showcase').then(m => m.Showcase),
} satisfies Screens;
