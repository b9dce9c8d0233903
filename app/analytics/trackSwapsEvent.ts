import { afterInteractions } from 'app/navigation/afterInteractions';
import { Analytics, type EventParams } from './Analytics';
import type { AnalyticsEvent } from './analyticsEvents';

/** Trades are not linked to the user: the event is sent without details, and again anonymously with them. */
export function trackSwapsEvent(event: AnalyticsEvent, params: EventParams): void {
  afterInteractions(() => {
    Analytics.trackEventWithParameters(event, {});
    Analytics.trackEventWithParameters(event, params, true);
  });
}
