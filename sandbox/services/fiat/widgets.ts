/*
 * Serves the checkout pages and order lookups of two providers that sell crypto for dollars. Both
 * services spread the same routes into their own: GET shows a purchase built from the query, POST
 * turns the visitor's choice into an order and sends the browser back, and settling is left to the
 * order book. Each service makes one book and shares it between those routes and its lookup route,
 * so an order made on the page can be found later by its id. What differs is how a provider reads
 * the wanted coin and how it words an order.
 */
import type { Address } from 'viem';
import type { Handler, Service } from '../../Service';
import type { World } from '../../World';
import { checkoutPage, choiceOf, returnTo } from './checkoutPages';
import { cryptoAmountOf, OrderBook, type Order, type Purchase } from './OrderBook';

/** The routes of a provider's own page. It sells the last of the offered currencies for a hundred dollars. */
function widget(
  seller: string,
  book: OrderBook,
  wanted: (query: URLSearchParams) => Pick<Purchase, 'chainId' | 'crypto'>,
  returned: (order: Order) => Record<string, string>,
): Record<string, Handler> {
  // Both the page and its form submission build the purchase from the query, and nothing is kept
  // between them, so the POST must arrive with the same query as the GET.
  const purchaseOf = (query: URLSearchParams): Purchase => ({
    ...wanted(query),
    wallet: query.get('walletAddress') as Address,
    fiat: 'USD',
    amount: 100,
    fee: 4.5,
  });
  return {
    'GET /': ({ query }) => checkoutPage(seller, purchaseOf(query)),
    'POST /': ({ query, text }) => {
      // Leaving books nothing and returns without parameters. Any other choice adds an order
      // first, and "hold" is passed on to the book as a flag.
      const choice = choiceOf(text());
      const params = choice === 'leave' ? {} : returned(book.add(purchaseOf(query), choice === 'hold'));
      // These providers' redirect URLs have no page that could report its own address.
      return returnTo(query.get('redirectURL') ?? '', params, { announces: true });
    },
    'POST /settle': book.settleRoute,
  };
}

/**
 * "eth,bnb" gives "bnb". A missing list gives an empty string, so callers can split the result or
 * change its case without a null check.
 */
const lastOf = (list: string | null) => list?.split(',').at(-1) ?? '';

export function transak(world: World): Service {
  const book = new OrderBook(world);
  // Shared by the redirect and the lookup, so both report an order alike. Only PENDING is renamed;
  // the other statuses pass through.
  const common = (order: Order) => ({
    status: order.status === 'PENDING' ? 'PROCESSING' : order.status,
    fiatCurrency: order.fiat,
    cryptoCurrency: order.crypto,
    walletAddress: order.wallet.toLowerCase(),
  });
  // The redirect carries amounts as strings because they become query parameters, while the lookup
  // keeps them as numbers. The fee in crypto comes from pricing a copy of the order whose amount
  // is the fee and whose own fee is zero.
  return {
    routes: {
      ...widget(
        'Transak',
        book,
        query => ({
          chainId: query.get('network') === 'bsc' ? 56 : 1,
          crypto: lastOf(query.get('cryptoCurrencyList')),
        }),
        order => ({
          ...common(order),
          orderId: order.id,
          fiatAmount: `${order.amount}`,
          totalFee: `${order.fee}`,
          cryptoAmount: `${cryptoAmountOf(order)}`,
        }),
      ),
      'GET /api/v2/partners/order/:id': ({ params }) =>
        book.tell(params.id, order => ({
          response: {
            ...common(order),
            id: order.id,
            createdAt: new Date(order.createdAt).toISOString(),
            fiatAmount: order.amount,
            fiatAmountInUsd: order.amount,
            totalFeeInFiat: order.fee,
            cryptoAmount: cryptoAmountOf(order),
            totalFeeInCrypto: cryptoAmountOf({ ...order, amount: order.fee, fee: 0 }),
            transactionHash: order.txHash ?? '',
          },
        })),
    },
  };
}

export function moonpay(world: World): Service {
  const book = new OrderBook(world);
  // Cancelled orders are told as "failed"; the other statuses are only lower-cased, so PENDING
  // becomes "pending".
  const statusOf = ({ status }: Order) => (status === 'CANCELLED' ? 'failed' : status.toLowerCase());
  // The lookup splits the order so that its parts add up to what was paid: for 100 with a fee of
  // 4.5, that is 95.5 for the coins, 3 + 1 + 0.5 in fees. A change to the fixed 1 and 0.5 must
  // also change the 1.5 subtracted from the fee.
  return {
    routes: {
      ...widget(
        'MoonPay',
        book,
        query => {
          // "bnb_bsc" becomes BNB on chain 56. A code without a suffix, such as "eth", leaves the
          // chain undefined and falls to chain 1.
          const [symbol, chain] = lastOf(query.get('showOnlyCurrencies')).split('_');
          return { chainId: chain === 'bsc' ? 56 : 1, crypto: symbol.toUpperCase() };
        },
        order => ({ transactionId: order.id, status: statusOf(order) }),
      ),
      'GET /v1/transactions/:id': ({ params }) =>
        book.tell(params.id, order => ({
          id: order.id,
          status: statusOf(order),
          createdAt: new Date(order.createdAt).toISOString(),
          baseCurrencyAmount: order.amount - order.fee,
          feeAmount: order.fee - 1.5,
          extraFeeAmount: 1,
          networkFeeAmount: 0.5,
          quoteCurrencyAmount: cryptoAmountOf(order),
          usdRate: 1,
          baseCurrency: { code: 'usd' },
          currency: { code: order.crypto.toLowerCase() + (order.chainId === 56 ? '_bsc' : '') },
          walletAddress: order.wallet.toLowerCase(),
        })),
    },
  };
}

/** Belongs to the swaps service, whose host signs the addresses of MoonPay's page. */
export const moonpaySigning: Record<string, Handler> = {
  'GET /moonpaySign': ({ query }) => ({ url: `${query.get('url')}&signature=local` }),
};
