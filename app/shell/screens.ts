import type { Screens } from './navigation/Screens';

export const shellScreens = {
  Main: () => import('./main/Main').then(m => m.Main),
  HomeTabs: () => import('./HomeTabs').then(m => m.HomeTabs),
  KeldaStack: () => import('./KeldaStack').then(m => m.KeldaStack),
  ReviewModal: () => import('./reminders/ReviewModal').then(m => m.ReviewModal),
} satisfies Screens;
