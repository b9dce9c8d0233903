import type { Screens } from 'app/navigation/routeTypes';

export const dappScreens = {} satisfies Screens;
