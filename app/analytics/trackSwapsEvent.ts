import { afterInteractions } from 'app/navigation/afterInteractions';
import { Analytics, type EventParams } from './Analytics';
import type { AnalyticsEvent } from './analyticsEvents';

/** What somebody trades is not tied to them: the event goes out bare, and once more anonymously with its details. */
export function trackSwapsEvent(event: AnalyticsEvent, params: EventParams): void {
  afterInteractions(() => {
    Analytics.trackEventWithParameters(event, {});
    Analytics.trackEventWithParameters(event, params, true);
  });
}
