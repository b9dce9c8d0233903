import { Analytics, type EventParams } from 'app/analytics/Analytics';
import { ANALYTICS_EVENTS_V2 } from 'app/analytics/analyticsEvents';
import { afterInteractions } from 'app/navigation/afterInteractions';

export type OnRampEvent = Extract<keyof typeof ANALYTICS_EVENTS_V2, `ONRAMP_${string}`>;

/** These events are tracked for the user, but their amounts and regions are sent anonymously. */
const FUNNEL: OnRampEvent[] = [
  'ONRAMP_REGION_SELECTED',
  'ONRAMP_PAYMENT_METHOD_SELECTED',
  'ONRAMP_QUOTES_REQUESTED',
  'ONRAMP_QUOTES_RECEIVED',
  'ONRAMP_PROVIDER_SELECTED',
  'ONRAMP_PURCHASE_COMPLETED',
  'ONRAMP_PURCHASE_FAILED',
  'ONRAMP_PROVIDER_DETAILS_VIEWED',
  'ONRAMP_QUOTE_ERROR',
];

export function trackOnRampEvent(name: OnRampEvent, params: EventParams = {}): void {
  const event = ANALYTICS_EVENTS_V2[name];
  const isFunnel = FUNNEL.includes(name);
  afterInteractions(() => {
    if (isFunnel) Analytics.trackEventWithParameters(event, {});
    Analytics.trackEventWithParameters(event, params, isFunnel);
  });
}

/** How the purchase screens tell analytics. */
export const useOnRampAnalytics = () => trackOnRampEvent;
