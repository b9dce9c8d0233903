import type { Screens } from 'app/navigation/routeTypes';

export const communityScreens = {
  KeldaMe: () => import('./me/KeldaMe').then(m => m.KeldaMe),
  KeldaSettings: () => import('./me/KeldaSettings').then(m => m.KeldaSettings),
  myCode: () => import('./account/ReceiveCard').then(m => m.ReceiveCard),
} satisfies Screens;
