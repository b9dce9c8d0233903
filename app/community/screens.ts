import type { Screens } from 'app/shell/navigation/Screens';

export const communityScreens = {
  KeldaMe: () => import('./me/KeldaMe').then(m => m.KeldaMe),
  KeldaSettings: () => import('./me/KeldaSettings').then(m => m.KeldaSettings),
} satisfies Screens;
