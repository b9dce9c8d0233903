import type { Screens } from 'app/navigation/routeTypes';

declare module 'app/navigation/routeTypes' {
  interface RouteParams {
    SimpleWebview: { url: string; title?: string };
    BrowserView: { newTabUrl?: string; timestamp?: number } | undefined;
    DappView: RouteParams['BrowserView'];
  }
}

export const browserScreens = {
  SimpleWebview: () => import('./SimpleWebview').then(m => m.SimpleWebview),
} satisfies Screens;
