/*
 * Quotes, sells and tracks ETH bought with ordinary money, in the reply shapes its client reads. A
 * purchase through the Apple Pay route puts an order into the book, and the order and transfer
 * routes then look it up there by the same id. Rates, quotes and fees all rest on priceOf, which
 * gives the worth of one unit of its first currency in its second.
 */
import { json, type Service } from '../../Service';
import type { World } from '../../World';
import { cryptoAmountOf, OrderBook, priceOf, type Order } from './OrderBook';

const CURRENCIES = 'USD EUR GBP AUD CAD NZD SGD HKD JPY'.split(' ');
/**
 * Cancelled and failed orders look the same to the client.
 */
const STATUS = { PENDING: 'PROCESSING', COMPLETED: 'COMPLETE', FAILED: 'FAILED', CANCELLED: 'FAILED' };
/**
 * Counted in ETH; it is converted to the buyer's currency where an order's total fee is formed.
 */
const GAS = 0.001;

/** What one unit of either is worth in the other. */
const rates = (from: string, to: string) => [
  from + to,
  { [from]: priceOf(to, from), [to]: priceOf(from, to) },
];

/** Sells ETH for Apple Pay. The payment data "declined" is refused. */
export function wyre(world: World): Service {
  const book = new OrderBook(world);
  // The transfer id is the order id, given only once the order has a transaction hash, so a client
  // cannot start tracking a transfer before then.
  const orderReply = (order: Order) => ({
    id: order.id,
    status: STATUS[order.status],
    createdAt: order.createdAt,
    sourceAmount: order.amount,
    sourceCurrency: order.fiat,
    destCurrency: 'ETH',
    dest: `ethereum:${order.wallet.toLowerCase()}`,
    transferId: order.txHash && order.id,
  });
  // Five dollars, expressed in the given currency.
  const flatFee = (currency: string) => 5 * priceOf('usd', currency);

  return {
    routes: {
      'GET /v3/rates': () =>
        Object.fromEntries(CURRENCIES.flatMap(code => [rates(code, 'ETH'), rates('USD', code)])),
      'POST /v3/orders/quote/partner': request => {
        const { sourceAmount, sourceCurrency } = request.json();
        const exchangeRate = priceOf(sourceCurrency, 'ETH');
        // Fees are listed beside the quote, each in its own currency, and destAmount is not
        // reduced by them: 100 USD at 0.0005 ETH gives 0.05.
        const fees = { [sourceCurrency]: flatFee(sourceCurrency), ETH: GAS };
        return { destAmount: sourceAmount * exchangeRate, exchangeRate, fees };
      },
      'POST /v3/apple-pay/process/partner': request => {
        const { orderRequest, paymentObject } = request.json().payload;
        // Checked before the order is read, so a declined payment leaves nothing in the book.
        if (paymentObject.token.paymentData === 'declined')
          return json(
            {
              message: 'The card was declined',
              type: 'ValidationException',
              exceptionId: 'e1',
              paymentObject,
            },
            400,
          );
        const { dest, amount, sourceCurrency: fiat } = orderRequest;
        // Both parts are brought into the paying currency: at 2000 dollars for an ETH, 5 + 0.001 *
        // 2000 makes 7 USD.
        const fee = flatFee(fiat) + GAS * priceOf('ETH', fiat);
        const wallet = dest.replace('ethereum:', '');
        return orderReply(book.add({ wallet, chainId: 1, crypto: 'ETH', fiat, amount: Number(amount), fee }));
      },
      'GET /v3/orders/:id': ({ params }) => book.tell(params.id, orderReply),
      'GET /v2/transfer/:id/track': ({ params }) =>
        book.tell(params.id, order => ({
          fee: order.fee,
          destAmount: cryptoAmountOf(order),
          destCurrency: 'ETH',
          fees: { ETH: GAS },
          blockchainNetworkTx: order.txHash,
        })),
      'POST /settle': book.settleRoute,
    },
  };
}
