import { ANALYTICS_EVENTS_V2 } from './analyticsEvents';
import { EventTracking } from './EventTracking';

/** Sends the user's consent choice, whether they agreed or not. */
export const trackMetricsChoice = (
  agreed: boolean,
  { afterOnboarding }: { afterOnboarding: boolean },
): void =>
  EventTracking.trackEvent(ANALYTICS_EVENTS_V2.ANALYTICS_PREFERENCE_SELECTED, {
    analytics_option_selected: agreed ? 'Metrics Opt In' : 'Metrics Opt Out',
    updated_after_onboarding: afterOnboarding,
  });
