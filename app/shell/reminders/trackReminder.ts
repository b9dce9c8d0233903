import { track } from 'app/analytics/track';

/** Tells how the user answered a reminder of the backup. */
export const trackReminder = (answer: 'ENGAGED' | 'DISMISSED', source: 'Backup Alert' | 'Modal'): void =>
  track(`WALLET_SECURITY_PROTECT_${answer}`, {
    wallet_protection_required: false,
    source,
  });
