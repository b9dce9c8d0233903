import { AppLogger } from 'app/engine/AppLogger';
import { afterInteractions } from 'app/navigation/afterInteractions';
import { Analytics, type EventParams } from './Analytics';
import { ANALYTICS_EVENTS_V2, type AnalyticsEvent } from './analyticsEvents';

/** An event parameter that can be marked as anonymous, so that it is never sent with the user's id. */
interface EventParam {
  value?: unknown;
  anonymous?: boolean;
}

const isRecord = (value: unknown): value is EventParam =>
  typeof value === 'object' && value !== null && !Array.isArray(value);

/**
 * Tells an event once the screen has come to rest.
 * A parameter `{value, anonymous: true}` travels only in a second, anonymous copy of the event.
 */
function trackEventV2(event: AnalyticsEvent, params?: EventParams) {
  afterInteractions(() => {
    try {
      if (!params) {
        Analytics.trackEvent(event);
        return;
      }
      const plain: EventParams = {};
      const full: EventParams = {};
      let anonymousDue = false;
      for (const [name, param] of Object.entries(params)) {
        full[name] = isRecord(param) ? param.value : param;
        if (isRecord(param) && param.anonymous) anonymousDue = true;
        else plain[name] = full[name];
      }
      if (Object.keys(plain).length) Analytics.trackEventWithParameters(event, plain);
      if (anonymousDue) Analytics.trackEventWithParameters(event, full, true);
    } catch (error) {
      void AppLogger.error(error, 'Error logging analytics');
    }
  });
}

/** Counts a failure worth knowing; `type` names the place. */
export function trackErrorAsAnalytics(type: string, errorMessage?: string, otherInfo?: unknown) {
  try {
    Analytics.trackEventWithParameters(
      { category: 'Error occurred' },
      { error: true, type, errorMessage, otherInfo },
    );
  } catch (error) {
    void AppLogger.error(error, 'Error logging analytics - trackErrorAsAnalytics');
  }
}

export const EventTracking = {
  ANALYTICS_EVENTS: ANALYTICS_EVENTS_V2,
  trackEvent: trackEventV2,
  trackErrorAsAnalytics,
};
