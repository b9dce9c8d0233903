import type { Screens } from 'app/shell/navigation/Screens';

export const serviceScreens = {
  SingleEmailBoarding: () => import('./SingleEmailBoarding').then(m => m.SingleEmailBoarding),
} satisfies Screens;
