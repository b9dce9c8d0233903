import type { Screens } from 'app/shell/navigation/Screens';

export const sendScreens = {
  SendTo: () => import('./recipient/SendTo').then(m => m.SendTo),
  Amount: () => import('./amount/Amount').then(m => m.Amount),
  Confirm: () => import('./confirm/Confirm').then(m => m.Confirm),
} satisfies Screens;
