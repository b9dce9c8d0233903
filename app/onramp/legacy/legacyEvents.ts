import { Analytics } from 'app/analytics/Analytics';
import { ANALYTICS_EVENT_OPTS, ANALYTICS_EVENTS_V2 } from 'app/analytics/analyticsEvents';
import { EventTracking } from 'app/analytics/EventTracking';
import { afterInteractions } from 'app/navigation/afterInteractions';
import { PAYMENT_CATEGORY, PAYMENT_RAILS } from 'app/store/onRampConstants';

export type LegacyProvider = 'WYRE_APPLE_PAY' | 'TRANSAK' | 'MOONPAY';

const isApplePay = (provider: LegacyProvider) => provider === 'WYRE_APPLE_PAY';

const paramsOf = (provider: LegacyProvider) => ({
  payment_rails: isApplePay(provider) ? PAYMENT_RAILS.APPLE_PAY : PAYMENT_RAILS.MULTIPLE,
  payment_category: isApplePay(provider) ? PAYMENT_CATEGORY.CARD_PAYMENT : PAYMENT_CATEGORY.MULTIPLE,
  'on-ramp_provider': provider,
});

export function trackStarted(provider: LegacyProvider): void {
  const { PAYMENTS_SELECTS_APPLE_PAY, PAYMENTS_SELECTS_DEBIT_OR_ACH } = ANALYTICS_EVENT_OPTS;
  EventTracking.trackEvent(ANALYTICS_EVENTS_V2.ONRAMP_PURCHASE_STARTED, paramsOf(provider));
  afterInteractions(() =>
    Analytics.trackEvent(isApplePay(provider) ? PAYMENTS_SELECTS_APPLE_PAY : PAYMENTS_SELECTS_DEBIT_OR_ACH),
  );
}

export const trackExited = (provider: LegacyProvider) =>
  EventTracking.trackEvent(ANALYTICS_EVENTS_V2.ONRAMP_PURCHASE_EXITED, paramsOf(provider));

export const trackClosed = () => EventTracking.trackEvent(ANALYTICS_EVENTS_V2.ONRAMP_CLOSED);
