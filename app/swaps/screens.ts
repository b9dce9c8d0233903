import type { Screens } from 'app/navigation/routeTypes';

declare module 'app/navigation/routeTypes' {
  interface RouteParams {
    SwapsAmountView: { sourceToken?: string } | undefined;
  }
}

export const swapsScreens = {} satisfies Screens;
