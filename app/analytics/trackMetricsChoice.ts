import { track } from './track';

/** Sends the user's consent choice, whether they agreed or not. */
export const trackMetricsChoice = (
  agreed: boolean,
  { afterOnboarding }: { afterOnboarding: boolean },
): void =>
  track('ANALYTICS_PREFERENCE_SELECTED', {
    analytics_option_selected: agreed ? 'Metrics Opt In' : 'Metrics Opt Out',
    updated_after_onboarding: afterOnboarding,
  });
