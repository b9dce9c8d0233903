/*
 * Turns the endpoints of the on-ramp service into typed calls. They all go through `ask`, so a
 * caller gets either a reply that passed its shape or a rejection. `SDK.regions` first checks that
 * the service answers and then builds a regions service that remembers its lists; quotes, orders
 * and Apple Pay calls are sent anew each time.
 */
import { settings } from 'app/buildSettings';
import { HttpError } from 'kit/rpc/fetchJson';
import { either, flag, list, record, required, text, type Shape } from 'kit/shape/shapes';
import { ask, withQuery } from './ask';
import * as records from './records';

export const OrderStatusEnum = {
  Pending: 'PENDING',
  Unknown: 'UNKNOWN',
  Completed: 'COMPLETED',
  Failed: 'FAILED',
  Cancelled: 'CANCELLED',
} as const;

/** Where a provider's page sends the buyer at the end. */
export const callbackBaseUrl = `${settings.onrampContentUrl}/regions/fake-callback`;

type Query = Record<string, string | number>;

const get = <Reply>(path: string, query: Query, shape: Shape<Reply>) =>
  ask(withQuery(`${settings.onrampUrl}/${path}`, query), shape);

/**
 * Lets a value through unchecked, for what is only handed on or not read at all.
 */
const anything: Shape<unknown> = value => value;

/**
 * Turns a 404 into undefined, which callers read as "not known yet" and may ask again. Other
 * failures are rethrown, so a lost connection is not mistaken for a missing order.
 */
function unlessUnknown(error: unknown): undefined {
  if (!(error instanceof HttpError && error.status === 404)) throw error;
}

/** What is offered where. Its lists are kept for as long as it lives, so that going back and forth asks nothing. */
function createRegionsService() {
  const kept = new Map<string, unknown>();
  async function getOnce<Reply>(path: string, query: Query, shape: Shape<Reply>): Promise<Reply> {
    // The path and query together tell the replies apart: region "r" and payment "p" give
    // `fiats?region=r&payment=p`.
    const key = withQuery(path, query);
    // Stored only after the reply has passed its shape, so a failed request leaves no entry and
    // the next call asks again. Two calls made before the first reply both ask.
    if (!kept.has(key)) kept.set(key, await get(path, query, shape));
    return kept.get(key) as Reply;
  }

  return {
    getCountries: () => getOnce('countries', {}, list(records.region)),
    getPaymentMethods: (region: string) =>
      getOnce('payment-methods', { region }, list(records.paymentMethod, 30)),
    getDefaultFiatCurrency: (region: string, payment: string) =>
      getOnce('default-fiat', { region, payment }, records.fiatCurrency),
    getFiatCurrencies: (region: string, payment: string) =>
      getOnce('fiats', { region, payment }, list(records.fiatCurrency)),
    getCryptoCurrencies: (region: string, payment: string, fiat: string) =>
      getOnce('tokens', { region, payment, fiat }, list(records.cryptoCurrency, 5000)),
    getLimits: (region: string, payment: string, token: string, fiat: string) =>
      getOnce('limits', { region, payment, token, fiat }, records.limits),
    // Uses `get`, not `getOnce`: offers change, so the same question must reach the service each
    // time.
    getQuotes: (
      region: string,
      payment: string,
      token: string,
      fiat: string,
      amount: number,
      wallet: string,
      callback: string,
    ) => get('quotes', { region, payment, token, fiat, amount, wallet, callback }, list(records.quote, 30)),
  };
}

export type RegionsService = ReturnType<typeof createRegionsService>;

const ordersService = {
  getOrder: (id: string, wallet: string) => get('orders', { id, wallet }, records.order).catch(unlessUnknown),
  getOrderIdFromCallback: (provider: string, callbackUrl: string) =>
    get('order-id', { provider, callbackUrl }, record({ id: required(text(200)) })).then(
      ({ id }) => id,
      unlessUnknown,
    ),
};

const sheet = record({
  methodData: required(anything),
  paymentDetails: required(anything),
  paymentOptions: anything,
});
/**
 * The reason for a refusal comes as plain text or as an object with a `message`; both are read as
 * text, or undefined when neither fits.
 */
const purchase = record({
  success: required(flag),
  order: records.order,
  error: either(text(), value => record({ message: text() })(value)?.message),
});

/** The client of the service that gathers the offers of several providers. */
export const SDK = {
  /** Rejects when the service cannot be reached. */
  async regions(): Promise<RegionsService> {
    await get('', {}, anything);
    return createRegionsService();
  },
  orders: () => ordersService,

  getApplePayRequestInfo: (quote: string, labels: Record<'amount' | 'fee' | 'total', string>) =>
    ask(`${settings.onrampUrl}/apple-pay/request`, sheet, { body: { quote, labels } }),
  purchaseWithApplePay: (quote: string, details: unknown) =>
    ask(`${settings.onrampUrl}/apple-pay/purchase`, purchase, { body: { quote, details }, timeout: 25_000 }),
};
