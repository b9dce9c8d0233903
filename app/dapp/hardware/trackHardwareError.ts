import type { EventParams } from 'app/analytics/Analytics';
import { EventTracking } from 'app/analytics/EventTracking';

export const trackHardwareError = (params: EventParams): void =>
  EventTracking.trackEvent(EventTracking.ANALYTICS_EVENTS.HARDWARE_WALLET_ERROR, params);
