import type { Screens } from 'app/shell/navigation/Screens';

export const walletScreens = {} satisfies Screens;
