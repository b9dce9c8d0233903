/*
 * Names the analytics events of the directly integrated providers and derives their payment
 * parameters from the provider alone.
 */
import { track } from 'app/analytics/track';
import { PAYMENT_CATEGORY, PAYMENT_RAILS } from 'app/store/onRampConstants';

export type LegacyProvider = 'WYRE_APPLE_PAY' | 'TRANSAK' | 'MOONPAY';

const isApplePay = (provider: LegacyProvider) => provider === 'WYRE_APPLE_PAY';

/**
 * Apple Pay means one rail and card payments; the other two providers offer several ways to pay,
 * so both fields say multiple.
 */
const paramsOf = (provider: LegacyProvider) => ({
  payment_rails: isApplePay(provider) ? PAYMENT_RAILS.APPLE_PAY : PAYMENT_RAILS.MULTIPLE,
  payment_category: isApplePay(provider) ? PAYMENT_CATEGORY.CARD_PAYMENT : PAYMENT_CATEGORY.MULTIPLE,
  'on-ramp_provider': provider,
});

/**
 * Sends two events: the purchase with its parameters, then the kind of payment chosen, without
 * any.
 */
export function trackStarted(provider: LegacyProvider): void {
  track('ONRAMP_PURCHASE_STARTED', paramsOf(provider));
  track(isApplePay(provider) ? 'PAYMENTS_SELECTS_APPLE_PAY' : 'PAYMENTS_SELECTS_DEBIT_OR_ACH');
}

export const trackExited = (provider: LegacyProvider) => track('ONRAMP_PURCHASE_EXITED', paramsOf(provider));

export const trackClosed = () => track('ONRAMP_CLOSED');
