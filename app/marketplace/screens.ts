import type { Screens } from 'app/navigation/routeTypes';

export const marketplaceScreens = {} satisfies Screens;
