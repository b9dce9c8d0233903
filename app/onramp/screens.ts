import type { Screens } from 'app/shell/navigation/Screens';

export const onrampScreens = {
  TransactionsHome: () => import('./activity/TransactionsHome').then(m => m.TransactionsHome),
  ActivityView: () => import('./activity/ActivityView').then(m => m.ActivityView),
  ActivityModalView: () => import('./activity/ActivityView').then(m => m.ActivityModalView),
} satisfies Screens;
