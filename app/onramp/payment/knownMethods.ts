import type { IconName } from 'app/components/UI/pictures/iconNames';

interface KnownMethod {
  icon: IconName;
  logos: string[];
  /** The key of a text that stands under the list while the method is selected. */
  note?: string;
}

const card: KnownMethod = { icon: 'credit-card', logos: ['VISA', 'Mastercard'] };
const bank = (logo: string): KnownMethod => ({ icon: 'bank', logos: [logo] });

const known = new Map<string | null | undefined, KnownMethod>([
  [
    '/payments/apple-pay',
    { ...card, icon: 'apple', note: 'fiat_on_ramp_aggregator.payment_method.apple_cash_not_supported' },
  ],
  ['/payments/debit-credit-card', { ...card, note: 'fiat_on_ramp_aggregator.payment_method.card_fees' }],
  ['/payments/bank-account', bank('ACH')],
  ['/payments/ach-bank-transfer', bank('ACH')],
  ['/payments/sepa-bank-transfer', bank('SEPA')],
  ['/payments/gbp-bank-transfer', bank('GBP')],
  ['/payments/upi', bank('UPI')],
]);

/** How a payment method is shown. One that the app does not know looks like a card. */
export const knownMethod = (id?: string | null): KnownMethod => known.get(id) ?? card;

export const getPaymentMethodIcon = (id?: string | null): IconName => knownMethod(id).icon;
