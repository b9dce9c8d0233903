import { EventTracking } from 'app/analytics/EventTracking';

/** Tells how the user answered a reminder of the backup. */
export const trackReminder = (answer: 'ENGAGED' | 'DISMISSED', source: 'Backup Alert' | 'Modal'): void =>
  EventTracking.trackEvent(EventTracking.ANALYTICS_EVENTS[`WALLET_SECURITY_PROTECT_${answer}`], {
    wallet_protection_required: false,
    source,
  });
