import type { Screens } from 'app/shell/navigation/Screens';

export const sendScreens = {
  SendTo: () => import('./recipient/SendTo').then(m => m.SendTo),
} satisfies Screens;
