import { afterInteractions } from 'app/navigation/afterInteractions';
import { Analytics, type EventParams } from './Analytics';
import { ANALYTICS_EVENT_OPTS, ANALYTICS_EVENTS_V2 } from './analyticsEvents';
import { EventTracking } from './EventTracking';

const EVENTS = { ...ANALYTICS_EVENTS_V2, ...ANALYTICS_EVENT_OPTS };

/** A key of either table of events. */
export type EventName = keyof typeof EVENTS;

/** Tells what the user did, if they agreed to that. A parameter `{value, anonymous: true}` is never linked to them. */
export const track = (name: EventName, params?: EventParams): void =>
  EventTracking.trackEvent(EVENTS[name], params);

/** For trades and purchases: linked to the user without any details, and again anonymously with them. */
export function trackAnonymously(name: EventName, params: EventParams): void {
  afterInteractions(() => {
    Analytics.trackEventWithParameters(EVENTS[name], {});
    Analytics.trackEventWithParameters(EVENTS[name], params, true);
  });
}

/** Marks every parameter so that it travels only in an event that names no user. */
export const anonymous = (params: EventParams): EventParams =>
  Object.fromEntries(Object.entries(params).map(([name, value]) => [name, { value, anonymous: true }]));
