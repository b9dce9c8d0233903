import type { Screens } from 'app/shell/navigation/Screens';

export const serviceScreens = {
  SingleEmailBoarding: () => import('./SingleEmailBoarding').then(m => m.SingleEmailBoarding),
  myCode: () => import('./ReceiveCard').then(m => m.ReceiveCard),
} satisfies Screens;
