import type { Screens } from 'app/shell/navigation/Screens';

export const sendScreens = {
  SendTo: () => import('./SendTo').then(m => m.SendTo),
} satisfies Screens;
