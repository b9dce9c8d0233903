/*
 * Reports hardware wallet failures to analytics under one event name.
 */
import type { EventParams } from 'app/analytics/Analytics';
import { track } from 'app/analytics/track';

export const trackHardwareError = (params: EventParams): void => track('HARDWARE_WALLET_ERROR', params);
