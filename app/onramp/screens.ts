import type { Screens } from 'app/shell/navigation/Screens';

export const onrampScreens = {
  ActivityView: () => import('./activity/ActivityView').then(m => m.ActivityView),
  ActivityModalView: () => import('./activity/ActivityView').then(m => m.ActivityModalView),
} satisfies Screens;
