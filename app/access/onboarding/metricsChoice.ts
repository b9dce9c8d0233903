import { Analytics, type EventParams } from 'app/analytics/Analytics';
import type { AnalyticsEvent } from 'app/analytics/analyticsEvents';
import { EventTracking } from 'app/analytics/EventTracking';
import { trackMetricsChoice } from 'app/analytics/trackMetricsChoice';
import { navigate } from 'app/navigation/navigation';
import type { PlainRoute } from 'app/navigation/routeTypes';
import { AGREED, DENIED, METRICS_OPT_IN, ONBOARDING_WIZARD } from 'app/StorageKeys';
import { clearOnboardingEvents } from 'app/store/slices/onboarding';
import { setOnboardingWizardStep } from 'app/store/slices/wizard';
import { store } from 'app/store/store';
import { defaultPreferences } from 'platform/storage';

/** Lets the next screen come first. */
const DELAY = 200;

/** Stores the answer, and sends or drops the events that waited for it. The answer itself is always sent. */
export function chooseMetrics(agreed: boolean, waiting: readonly unknown[][]): void {
  if (agreed) Analytics.enable();
  else Analytics.disable();
  setTimeout(() => {
    for (const [event, params] of agreed ? waiting : [])
      EventTracking.trackEvent(event as AnalyticsEvent, params as EventParams | undefined);
    trackMetricsChoice(agreed, { afterOnboarding: false });
    store.dispatch(clearOnboardingEvents());
    void defaultPreferences.setItem(METRICS_OPT_IN, agreed ? AGREED : DENIED).catch(() => undefined);
  }, DELAY);
}

/** Opens the app. Whoever has not seen the tour of the wallet gets it, starting at `tourScreen` if one is named. */
export async function leaveOnboarding(tourScreen?: PlainRoute): Promise<void> {
  const explored = await defaultPreferences.getItem(ONBOARDING_WIZARD).catch(() => null);
  if (!explored) store.dispatch(setOnboardingWizardStep(1));
  navigate('HomeNav', explored || !tourScreen ? undefined : { screen: tourScreen });
}
