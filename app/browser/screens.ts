import type { Screens } from 'app/navigation/routeTypes';

declare module 'app/navigation/routeTypes' {
  interface RouteParams {
    SimpleWebview: { url: string; title?: string };
    BrowserView: { newTabUrl?: string; timestamp?: number } | undefined;
  }
}

export const browserScreens = {} satisfies Screens;
