import type { EventParams } from 'app/analytics/Analytics';
import { track, trackAnonymously, type EventName } from 'app/analytics/track';

export type OnRampEvent = Extract<EventName, `ONRAMP_${string}`>;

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

export const trackOnRampEvent = (name: OnRampEvent, params: EventParams = {}): void =>
  FUNNEL.includes(name) ? trackAnonymously(name, params) : track(name, params);

/** How the purchase screens tell analytics. */
export const useOnRampAnalytics = () => trackOnRampEvent;
