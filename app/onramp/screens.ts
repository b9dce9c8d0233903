import type { Screens } from 'app/navigation/routeTypes';

declare module 'app/navigation/routeTypes' {
  interface RouteParams {
    OrderDetails: { orderId: string };
  }
}

export const onrampScreens = {
  ActivityView: () => import('./activity/ActivityView').then(m => m.ActivityView),
  ActivityModalView: () => import('./activity/ActivityView').then(m => m.ActivityModalView),
} satisfies Screens;
