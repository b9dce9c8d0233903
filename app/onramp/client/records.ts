/*
 * Describes the form of the service's replies, and derives the record types from the same shapes
 * so that check and type cannot drift apart. A shape gives the value it read, or undefined for one
 * that does not fit. Fields not marked `required` may therefore be missing, and code that uses
 * them has to allow for that.
 */
import {
  chainAddress,
  digits,
  flag,
  label,
  list,
  number,
  record,
  required,
  text,
  webAddress,
  type Read,
  type Shape,
} from 'kit/shape/shapes';

const key = required(text(200));
const name = text(100);
const emoji = text(16);

/**
 * Both ends count: `within(0, 10)` takes 0 and 10, while 11 or something that is no number gives
 * undefined.
 */
const within =
  (least: number, most: number): Shape<number> =>
  value => {
    const read = number(value);
    return read !== undefined && read >= least && read <= most ? read : undefined;
  };
const amount = within(0, 1e21);
/**
 * Has to pass `digits` as well as the range, so 18 is read and 37 is not.
 */
const decimals: Shape<number> = value => (digits(value) ? within(0, 36)(value) : undefined);

/**
 * Gives a tuple only when exactly two numbers were read: [5, 10] stays, [5] becomes undefined.
 */
const pair =
  (element: Shape<number>): Shape<[number, number]> =>
  value => {
    const both = list(element, 2)(value);
    return both?.length === 2 ? [both[0], both[1]] : undefined;
  };

/**
 * Shared by a country and its states. A state is read without `states`, so the nesting ends there.
 */
const place = { id: key, name: required(name), emoji, unsupported: flag };
/** A country, or a state of one. */
export const region = record({ ...place, states: list(record(place)) });
export type RegionRecord = Read<typeof region>;

export const paymentMethod = record({
  id: key,
  name: required(name),
  /** The least and the most minutes that a purchase takes. */
  delay: pair(amount),
  /** The tier of its amount limit, and how many tiers there are. */
  amountTier: pair(within(0, 10)),
  isApplePay: flag,
});
export type PaymentMethodRecord = Read<typeof paymentMethod>;

export const fiatCurrency = record({
  id: key,
  symbol: required(text(12)),
  name,
  denomSymbol: text(8),
  decimals,
});
export type FiatCurrency = Read<typeof fiatCurrency>;

export const cryptoCurrency = record({
  id: key,
  address: chainAddress,
  symbol: required(text(20)),
  name,
  logo: webAddress,
  decimals,
  network: record({ chainId: digits }),
});
export type CryptoCurrency = Read<typeof cryptoCurrency>;

export const limits = record({
  minAmount: required(amount),
  maxAmount: required(amount),
  quickAmounts: list(amount, 12),
});
export type Limits = Read<typeof limits>;

/**
 * Kept without the id, since a quote's provider must have one and an order's may lack it.
 */
const providerFields = {
  name: required(name),
  description: text(2000),
  hqAddress: text(),
  logos: record({ light: webAddress, dark: webAddress, width: within(1, 400), height: within(1, 200) }),
  links: list(record({ name: required(name), url: required(webAddress) }), 20),
};
const provider = record({ id: key, ...providerFields });
export type ProviderRecord = Read<typeof provider>;

/**
 * Only the provider is required, so that one without an offer still passes. `id` may be missing
 * too, and `pay` refuses such a quote.
 */
export const quote = record({
  id: text(2000),
  provider: required(provider),
  /** Set for a provider that has no offer. */
  error: flag,
  amountIn: amount,
  amountOut: amount,
  networkFee: amount,
  providerFee: amount,
  extraFee: amount,
  fiat: fiatCurrency,
  crypto: cryptoCurrency,
  paymentMethod: record({ isApplePay: flag }),
  buyURL: webAddress,
});
export type QuoteRecord = Read<typeof quote>;

/**
 * `status` is free text, so it can hold a word that `OrderStatusEnum` does not list.
 */
export const order = record({
  id: key,
  providerOrderId: label(200),
  createdAt: within(0, 8e15),
  status: text(40),
  fiatAmount: amount,
  totalFeesFiat: amount,
  cryptoAmount: amount,
  fiatCurrency,
  cryptoCurrency,
  walletAddress: chainAddress,
  // Takes 0x and 64 hex digits in either case, 66 characters in all; anything else is read as no
  // hash.
  txHash: value => (typeof value === 'string' && /^0x[0-9a-f]{64}$/i.test(value) ? value : undefined),
  paymentMethod: record({ id: text(200), name }),
  provider: record({ id: text(200), ...providerFields }),
});
export type OrderRecord = Read<typeof order>;
