/*
 * Speaks to Wyre's API: rates, quotations, Apple Pay orders and the transfers that follow them.
 * Each call picks its host by chain and passes the reply through a shape, so callers get only the
 * fields named here. A purchase starts with a quotation, is submitted with the payment from Apple
 * Pay, and is then followed through its order and transfer. A refused submission becomes an
 * exception of its own, so that callers can tell it from other failures.
 */
import { settings } from 'app/buildSettings';
import { AppDefaults } from 'app/engine/AppDefaults';
import { HttpError } from 'kit/rpc/fetchJson';
import { either, number, record, required, text, type Read, type Shape } from 'kit/shape/shapes';
import { isApplePayAvailable } from 'platform/paymentRequest';
import { ask } from '../../client/ask';
import { messageOf } from '../../parts/messageOf';
import { moment } from './moment';

const { WYRE_API_ENDPOINT, WYRE_API_ENDPOINT_TEST, WYRE_MERCHANT_ID, WYRE_MERCHANT_ID_TEST } =
  AppDefaults.FIAT_ORDERS;

/** Wyre sells nothing else. */
export const DESTINATION_CURRENCY = 'ETH';

/**
 * Chain "1" passes without a look at the device, so a caller that needs Apple Pay must ask for it
 * separately.
 */
export const isWyreAllowedToBuy = (chainId: string) =>
  chainId === '1' || (chainId === '42' && isApplePayAvailable());

/**
 * Any chain but "1" goes to the test host. The merchant identifier below splits the same way, and
 * the two must stay in step.
 */
const base = (chainId: string) => (chainId === '1' ? WYRE_API_ENDPOINT : WYRE_API_ENDPOINT_TEST);
export const merchantIdentifier = (chainId: string) =>
  chainId === '1' ? WYRE_MERCHANT_ID : WYRE_MERCHANT_ID_TEST;
/**
 * An empty setting counts as no account, so the requests carry undefined instead of an empty text.
 */
const partnerId = () => settings.wyreAccountId || undefined;

/** Wyre refused an order. */
export class WyreException extends Error {
  override name = 'WyreException';

  constructor(
    message: string,
    /** Such as "ValidationException". */
    readonly type?: string,
    readonly id?: string,
  ) {
    super(message);
  }
}

/** A table by currency codes, or by pairs of them. */
const byCode =
  <Value>(shape: Shape<Value>): Shape<Record<string, Value | undefined>> =>
  value =>
    record({})(value) &&
    Object.fromEntries(Object.entries(value as object).map(([code, entry]) => [code, shape(entry)]));

/**
 * `createdAt` is accepted as a number or as a date text, and either way ends up as a number.
 */
const order = record({
  id: required(text(200)),
  status: text(60),
  createdAt: either(number, moment),
  sourceAmount: number,
  sourceCurrency: text(12),
  destCurrency: text(20),
  dest: text(100),
  transferId: text(200),
});
export type WyreOrder = Read<typeof order>;

const transfer = record({
  fee: number,
  destAmount: number,
  destCurrency: required(text(20)),
  fees: byCode(number),
  blockchainNetworkTx: text(66),
});

/**
 * A quotation needs all three fields. `|| undefined` also turns a rate of 0 into a missing one, so
 * it is not accepted as a price.
 */
const quotation = record({
  destAmount: required(number),
  exchangeRate: required(value => number(value) || undefined),
  fees: required(byCode(number)),
});
export type WyreQuotation = Read<typeof quotation>;

const refusal = record({ message: text(), type: text(60), exceptionId: text(200) });

/**
 * Two tables, one within the other: first by pair, then by currency, as in rates["EURETH"]["EUR"].
 */
export const getRates = (chainId: string) =>
  ask(`${base(chainId)}v3/rates?as=PRICED`, byCode(byCode(number)));

export const getOrder = (chainId: string, id: string) =>
  ask(`${base(chainId)}v3/orders/${encodeURIComponent(id)}`, order);

export const getTransfer = (chainId: string, id: string) =>
  ask(`${base(chainId)}v2/transfer/${encodeURIComponent(id)}/track`, transfer);

export interface WyrePurchase {
  amount: string;
  currency: string;
  address: string;
}

/**
 * Shared by quotation and order, so both name the same currencies and receiver. The "ethereum:"
 * prefix is taken off again when an order is stored.
 */
const destination = ({ currency, address }: WyrePurchase) => ({
  sourceCurrency: currency,
  destCurrency: DESTINATION_CURRENCY,
  dest: `ethereum:${address}`,
});

/**
 * Here the amount is without fees, unlike in `submitOrder`: the fees come back in the quotation.
 * The country falls back to "US".
 */
export const getOrderQuotation = (
  chainId: string,
  purchase: WyrePurchase & { country?: string },
  signal?: AbortSignal,
) =>
  ask(`${base(chainId)}v3/orders/quote/partner`, quotation, {
    signal,
    body: {
      ...destination(purchase),
      sourceAmount: purchase.amount,
      amountIncludeFees: false,
      accountId: partnerId(),
      country: purchase.country ?? 'US',
      walletType: 'APPLE_PAY',
    },
  });

/** `amount` includes the fees. */
export async function submitOrder(
  chainId: string,
  purchase: WyrePurchase,
  paymentObject: object,
): Promise<WyreOrder> {
  const orderRequest = { ...destination(purchase), amount: purchase.amount, referrerAccountId: partnerId() };
  try {
    return await ask(`${base(chainId)}v3/apple-pay/process/partner`, order, {
      body: { partnerId: partnerId(), payload: { orderRequest, paymentObject } },
      timeout: 25_000,
      readsRefusal: true,
    });
  } catch (error) {
    // Failures without an HTTP answer pass through unchanged, as they don't show that Wyre refused
    // the order.
    if (!(error instanceof HttpError)) throw error;
    // Only these three are taken from the reply, which may repeat the payment.
    const { message = messageOf(error), type, exceptionId } = refusal(error.refusal) ?? {};
    // If the reply has no message, the text is taken from the HTTP error instead.
    throw new WyreException(message, type, exceptionId);
  }
}
