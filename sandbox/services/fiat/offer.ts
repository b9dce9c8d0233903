// What the aggregation service offers where.

const region = (code: string, name: string, emoji: string, more = {}) => ({
  id: `/regions/${code}`,
  name,
  emoji,
  ...more,
});

/**
 * The first two letters of a code must be the country's, also for a state, because currency and
 * payment methods are looked up by them.
 */
export const countries = [
  region('aq', 'Antarctica', '🇦🇶', { unsupported: true }),
  region('de', 'Germany', '🇩🇪'),
  region('is', 'Iceland', '🇮🇸'),
  region('jp', 'Japan', '🇯🇵'),
  region('gb', 'United Kingdom', '🇬🇧'),
  region('us', 'United States', '🇺🇸', {
    states: [
      region('us-ca', 'California', '🇺🇸'),
      region('us-ny', 'New York', '🇺🇸', { unsupported: true }),
      region('us-tx', 'Texas', '🇺🇸'),
    ],
  }),
];

/** Sells only on Ethereum, so that there is a region with nothing for the app's own chain. */
export const ETHEREUM_ONLY = '/regions/is';

/**
 * `decimals` is also what fees are rounded to, so a fee in yen is a whole number.
 */
const fiat = (symbol: string, name: string, denomSymbol: string, decimals = 2) => ({
  id: `/currencies/fiat/${symbol.toLowerCase()}`,
  symbol,
  name,
  denomSymbol,
  decimals,
});
export const fiats = [
  fiat('USD', 'US Dollar', '$'),
  fiat('EUR', 'Euro', '€'),
  fiat('GBP', 'Pound Sterling', '£'),
  fiat('JPY', 'Japanese Yen', '¥', 0),
];

/**
 * Drops the prefix and keeps two letters, so `/regions/us-ca` gives `us` and a state gets what its
 * country gets.
 */
const countryOf = (regionId: string) => regionId.replace('/regions/', '').slice(0, 2);

export function defaultFiatOf(regionId: string) {
  // Countries that are not listed, and an empty region, fall back to the dollar. Each symbol named
  // here must be in `fiats`, since the lookup below counts on finding it.
  const symbol = { de: 'EUR', is: 'EUR', gb: 'GBP', jp: 'JPY' }[countryOf(regionId)] ?? 'USD';
  return fiats.find(currency => currency.symbol === symbol)!;
}

/**
 * `only` is the country that a method is limited to; left out, the method is offered everywhere.
 * Its id is what quotes carry as `payment`.
 */
const method = (path: string, name: string, delay: number[], tier: number, only?: string) => ({
  id: `/payments/${path}`,
  name,
  delay,
  amountTier: [tier, 3],
  isApplePay: path === 'apple-pay',
  only,
});
export const methods = [
  method('apple-pay', 'Apple Pay', [0, 0], 1),
  method('debit-credit-card', 'Debit or Credit', [5, 10], 1),
  method('ach-bank-transfer', 'Bank Transfer', [1440, 4320], 3, 'us'),
  method('sepa-bank-transfer', 'SEPA Bank Transfer', [0, 2880], 3, 'de'),
  method('gbp-bank-transfer', 'Bank Transfer', [60, 120], 2, 'gb'),
];

/**
 * Germany gets Apple Pay, cards and SEPA. An empty region gets just the two methods without a
 * country.
 */
export const methodsOf = (regionId: string) =>
  methods.filter(({ only }) => !only || only === countryOf(regionId));

/** In no order of price. The last one never has a quote. */
export const sellers = [
  { id: '/providers/harbour', name: 'Harbour Pay', percent: 4, hasLogo: true },
  { id: '/providers/reed', name: 'Reed Exchange', percent: 2, hasLogo: true },
  { id: '/providers/tide', name: 'Tide', percent: 5.5, hasLogo: false },
  { id: '/providers/fog', name: 'Fog Money', percent: 0, hasLogo: false },
];
