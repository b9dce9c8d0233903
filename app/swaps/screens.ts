import type { QuotesParams } from 'app/engine/swaps';
import type { Screens } from 'app/navigation/routeTypes';

declare module 'app/navigation/routeTypes' {
  interface RouteParams {
    SwapsAmountView: { sourceToken?: string } | undefined;
    SwapsQuotesView: QuotesParams;
  }
}

export const swapsScreens = {
  SwapsAmountView: () => import('./swapsViews').then(m => m.SwapsAmountView),
  SwapsQuotesView: () => import('./swapsViews').then(m => m.SwapsQuotesView),
} satisfies Screens;
