/*
 * Maps a currency code to its separator, symbol and typing rule. The rules are built once, when
 * the table is created, and a lookup hands out the shared entry.
 */
import { keypadRule, type KeypadRule } from './keypadRule';

interface KeypadCurrency {
  decimalSeparator: string | null;
  handler: KeypadRule;
  symbol: string | null;
}

/**
 * Limits the fraction to two digits. With a null separator no fraction can begin, so the limit has
 * no effect.
 */
const money = (decimalSeparator: string | null, symbol: string | null): KeypadCurrency => ({
  decimalSeparator,
  handler: keypadRule(decimalSeparator, 2),
  symbol,
});

/** How amounts of each currency are typed. "native" is for coins and tokens. */
export const CURRENCIES: Record<string, KeypadCurrency> = {
  native: { decimalSeparator: '.', handler: keypadRule('.'), symbol: null },
  default: money(null, null),
  ARS: money(',', '$'),
  AUD: money('.', '$'),
  BRL: money('.', 'R$'),
  CAD: money('.', '$'),
  CHF: money('.', 'Fr'),
  CLP: money(null, '$'),
  CNY: money('.', '¥'),
  COP: money('.', '$'),
  CZK: money('.', 'Kč'),
  DKK: money('.', 'kr'),
  EUR: money(',', '€'),
  GBP: money('.', '£'),
  HKD: money('.', '$'),
  ILS: money('.', '₪'),
  INR: money('.', 'Rs'),
  ISK: money(null, 'kr'),
  JPY: money(null, '¥'),
  KRW: money(null, '₩'),
  MXN: money('.', '$'),
  MYR: money('.', 'RM'),
  NOK: money(',', 'kr'),
  NZD: money('.', '$'),
  PHP: money('.', '₱'),
  PLN: money(',', 'zł'),
  SEK: money(',', 'kr'),
  SGD: money('.', '$'),
  THB: money('.', '฿'),
  USD: money('.', '$'),
  VND: money(null, '₫'),
  ZAR: money('.', 'R'),
};

/** The entry of a currency code in either letter case. An unknown currency takes whole numbers. */
export function useKeypadCurrency(currency?: string): KeypadCurrency {
  // The code is tried as given first, which finds the lowercase "native", then in capitals, so
  // "usd" finds `USD`. "NATIVE" matches neither and gets `default`, as does a missing code.
  // `Object.hasOwn` keeps inherited names such as "constructor" from counting as entries.
  const key = [currency, currency?.toUpperCase()].find(code => code && Object.hasOwn(CURRENCIES, code));
  return CURRENCIES[key ?? 'default'];
}
