/*
 * Turns a plain table of countries into a lookup by two-letter code, adding each flag as the
 * label: "A" is 0x41, so 0x1f1a5 + 0x41 gives 0x1f1e6, the first regional indicator. The hook
 * reads the currency out of that lookup and passes it to the keypad's hook.
 */
import { useKeypadCurrency } from 'app/components/UI/keypad/currencies';

/** A flag is the two letters of its country's code, written as regional indicators. */
const flagOf = (code: string) =>
  String.fromCodePoint(...[...code].map(letter => 0x1f1a5 + letter.charCodeAt(0)));

/**
 * Each row is code, currency, name, in that order. The code becomes the key, so a second row with
 * the same code would replace the first.
 */
const rows = [
  ['AU', 'AUD', 'Australia'],
  ['AT', 'EUR', 'Austria'],
  ['BE', 'EUR', 'Belgium'],
  ['BR', 'BRL', 'Brazil'],
  ['CA', 'CAD', 'Canada'],
  ['CY', 'EUR', 'Cyprus'],
  ['CZ', 'CZK', 'Czech Republic'],
  ['DK', 'DKK', 'Denmark'],
  ['EE', 'EUR', 'Estonia'],
  ['FI', 'EUR', 'Finland'],
  ['FR', 'EUR', 'France'],
  ['DE', 'EUR', 'Germany'],
  ['GR', 'EUR', 'Greece'],
  ['HK', 'HKD', 'Hong Kong'],
  ['IS', 'ISK', 'Iceland'],
  ['IE', 'EUR', 'Ireland'],
  ['IT', 'EUR', 'Italy'],
  ['JP', 'JPY', 'Japan'],
  ['LV', 'EUR', 'Latvia'],
  ['LT', 'EUR', 'Lithuania'],
  ['LU', 'EUR', 'Luxembourg'],
  ['NL', 'EUR', 'Netherlands'],
  ['NZ', 'NZD', 'New Zealand'],
  ['NO', 'NOK', 'Norway'],
  ['PL', 'PLN', 'Poland'],
  ['PT', 'EUR', 'Portugal'],
  ['SG', 'SGD', 'Singapore'],
  ['SK', 'EUR', 'Slovakia'],
  ['SI', 'EUR', 'Slovenia'],
  ['ES', 'EUR', 'Spain'],
  ['SE', 'SEK', 'Sweden'],
  ['CH', 'CHF', 'Switzerland'],
  ['GB', 'GBP', 'United Kingdom'],
  ['US', 'USD', 'United States'],
];

/** Where Wyre takes cards, by the two-letter code. */
export const SUPPORTED_COUNTRIES = Object.fromEntries(
  rows.map(([code, currency, name]) => [code, { code, currency, name, label: flagOf(code) }]),
);

/** The country's currency, and how its amounts are typed. */
export function useCountryCurrency(countryCode: string) {
  // Undefined for a code that is not in the table; the keypad's hook is still called then, as
  // hooks must run on every render.
  const currency: string | undefined = SUPPORTED_COUNTRIES[countryCode]?.currency;
  // `currency` comes last, so it wins over a field of that name from the keypad.
  return { ...useKeypadCurrency(currency), currency };
}
