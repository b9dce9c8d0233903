import type { DrawerReference } from 'app/components/UI/headers/headerControls';
import type { Screens } from 'app/navigation/routeTypes';
import type { FiatCurrency, QuoteRecord } from './client/records';

type ProviderPage = { url?: string; title?: string } | undefined;

declare module 'app/navigation/routeTypes' {
  interface RouteParams {
    GetQuotes: { amount: number; fiatCurrency?: FiatCurrency };
    Checkout: Pick<QuoteRecord, 'provider' | 'buyURL'>;
    OrderDetails: { orderId: string };
    /** The side drawer that led there, and opens again on the way back. */
    TransactionsView: { drawerRef: DrawerReference } | undefined;
    TransakFlow: ProviderPage;
    MoonPayFlow: ProviderPage;
    GasEducationCarousel: { navigateTo?: () => void } | undefined;
  }
}

export const onrampScreens = {
  ActivityView: () => import('./activity/ActivityView').then(m => m.ActivityView),
  ActivityModalView: () => import('./activity/ActivityView').then(m => m.ActivityModalView),
  OrderDetails: () => import('./details/OrderDetails').then(m => m.OrderDetails),

  GetStarted: () => import('./flow/GetStarted').then(m => m.GetStarted),
  Region: () => import('./region/Region').then(m => m.Region),
  PaymentMethod: () => import('./payment/PaymentMethod').then(m => m.PaymentMethod),
  AmountToBuy: () => import('./amount/AmountToBuy').then(m => m.AmountToBuy),
  GetQuotes: () => import('./quotes/GetQuotes').then(m => m.GetQuotes),
  Checkout: () => import('./checkout/Checkout').then(m => m.Checkout),

  PaymentMethodSelector: () =>
    import('./legacy/selector/PaymentMethodSelector').then(m => m.PaymentMethodSelector),
  PaymentMethodApplePay: () =>
    import('./legacy/applePay/PaymentMethodApplePay').then(m => m.PaymentMethodApplePay),
  TransakFlow: () => import('./legacy/widgets/TransakWebView').then(m => m.TransakWebView),
  MoonPayFlow: () => import('./legacy/widgets/MoonPayWebView').then(m => m.MoonPayWebView),
  GasEducationCarousel: () => import('./legacy/gas/GasEducationCarousel').then(m => m.GasEducationCarousel),
} satisfies Screens;
