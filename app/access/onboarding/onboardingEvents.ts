import type { EventParams } from 'app/analytics/Analytics';
import { ANALYTICS_EVENTS_V2 } from 'app/analytics/analyticsEvents';
import { EventTracking } from 'app/analytics/EventTracking';
import { afterInteractions } from 'app/navigation/afterInteractions';
import { METRICS_OPT_IN } from 'app/StorageKeys';
import { saveOnboardingEvent } from 'app/store/slices/onboarding';
import { store } from 'app/store/store';
import { defaultPreferences } from 'platform/storage';

const settled = () => new Promise<void>(resolve => void afterInteractions(resolve));

/** Events keep the order in which they happened. */
let earlier: Promise<unknown> = Promise.resolve();

/** Sends an analytics event, or queues it until the user has answered the question for consent. */
export function recordOnboardingEvent(
  name: keyof typeof ANALYTICS_EVENTS_V2,
  getParams?: () => Promise<EventParams>,
) {
  const event = ANALYTICS_EVENTS_V2[name];
  const record = async () => {
    await settled();
    const params = await getParams?.();
    if (await defaultPreferences.getItem(METRICS_OPT_IN)) EventTracking.trackEvent(event, params);
    else store.dispatch(saveOnboardingEvent(params ? [event, params] : [event]));
  };
  earlier = earlier.then(record, record);
  return earlier;
}
