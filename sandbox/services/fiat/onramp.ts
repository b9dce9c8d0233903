/*
 * Acts as an aggregator that compares sellers of coins, and as the sellers' checkout pages too. A
 * request for quotes is priced once for each seller, and the whole request is packed into the
 * quote's id and checkout URL, so no quote is stored. Paying, on the page or by Apple Pay, unpacks
 * the request, prices it again and adds an order to the order book. Only orders are kept, in
 * memory, and the book pays the buyer on the chain when one completes.
 */
import type { Address } from 'viem';
import { drawPng, escapeText, toPng } from '../../pictures';
import { html, notFound, png, type Service } from '../../Service';
import type { World } from '../../World';
import { page } from '../page';
import { callbackPage, checkoutPage, choiceOf, returnTo } from './checkoutPages';
import { countries, defaultFiatOf, ETHEREUM_ONLY, fiats, methods, methodsOf, sellers } from './offer';
import { assetsOf, cryptoAmountOf, OrderBook, priceOf, type Order } from './OrderBook';

/** For this amount the providers' pages are missing. */
const AMOUNT_WITHOUT_PAGE = 404;
/** For this amount no provider has a quote. */
const AMOUNT_WITHOUT_QUOTES = 999;

/** The service that gathers the offers of several providers, and those providers' checkout pages. */
export function onramp(world: World): Service {
  // Built at each call, so links follow the world's URL as it is at that time.
  const url = () => `${world.url}/onramp`;
  // Chain 56 comes before chain 1, and a chain that this world does not run is left out. The ids
  // made here are what a quote names as `token`.
  const tokens = () =>
    [56, 1]
      .filter(chainId => world.chains[chainId])
      .flatMap(chainId =>
        assetsOf(world, chainId).map(asset => ({
          ...asset,
          id: `/currencies/crypto/${chainId}/${asset.symbol.toLowerCase()}`,
          logo: `${url()}/token-logos/${asset.symbol}`,
          network: { chainId: String(chainId) },
        })),
      );

  // A seller without a logo has `logos` undefined, which JSON leaves out, so the app has to cope
  // with a missing one.
  function providerOf({ id, name, hasLogo }: (typeof sellers)[number]) {
    const logo = (theme: string) => `${url()}/logos/${theme}/${encodeURIComponent(name)}`;
    const link = (title: string, path: string) => ({ name: title, url: `${world.url}/pages${id}${path}` });
    return {
      id,
      name,
      description: `${name} sells coins and tokens for cards and bank transfers.`,
      hqAddress: '1 Quay Street, Heronsport',
      logos: hasLogo ? { light: logo('light'), dark: logo('dark'), width: 130, height: 26 } : undefined,
      links: [link('Homepage', ''), link('Privacy Policy', '/privacy'), link('Support', '/support')],
    };
  }

  /** A quote is determined by its request and its seller, so its id and its page's URL contain just those. */
  function dealOf(query: URLSearchParams) {
    const seller = sellers.find(({ id }) => id === query.get('provider'));
    const method = methods.find(({ id }) => id === query.get('payment'));
    const token = tokens().find(({ id }) => id === query.get('token'));
    const currency = fiats.find(({ id }) => id === query.get('fiat'));
    const amount = Number(query.get('amount'));
    // The comparison is turned round so that NaN, from a missing or unreadable amount, is refused
    // along with zero and negative ones.
    if (!seller || !method || !token || !currency || !(amount > 0)) throw new Error('No such offer');
    const money = (value: number) => Number(value.toFixed(currency.decimals));
    // Rounded to what the currency can express: 4 percent of 100 dollars is 4.00, while yen are
    // rounded to whole ones.
    const providerFee = money((amount * seller.percent) / 100);
    // One US dollar, expressed in the currency that is paid in.
    const networkFee = money(priceOf('usd', currency.symbol));
    // Besides the parts of the offer, this holds all fields of a Purchase, so a deal can go into
    // the order book and onto the checkout page as it is. `fee` is the sum of both fees: 4 + 1 = 5
    // for 100 dollars at 4 percent.
    return {
      ...{ seller, method, token, currency, providerFee, networkFee, amount },
      wallet: query.get('wallet') as Address,
      chainId: Number(token.network.chainId),
      crypto: token.symbol,
      fiat: currency.symbol,
      fee: money(providerFee + networkFee),
    };
  }
  type Deal = ReturnType<typeof dealOf>;
  // Orders keep their whole deal, so a reply needs no second look at the request.
  const book = new OrderBook<Deal>(world);

  function quoteOf(question: URLSearchParams, seller: (typeof sellers)[number]) {
    // Copies the question, so adding one seller does not leak into the next seller's quote.
    const query = new URLSearchParams([...question, ['provider', seller.id]]);
    const deal = dealOf(query);
    const provider = providerOf(seller);
    // A seller with a percentage of 0 stands for one that never quotes. It still has an entry, so
    // the list is as long as that of the sellers. An impossible request has already thrown in
    // dealOf.
    if (!seller.percent || deal.amount === AMOUNT_WITHOUT_QUOTES) return { provider, error: true };
    // The id is the query itself in base64url, which dealOfQuote reads back. The same request to
    // the same seller therefore has the same id.
    return {
      id: Buffer.from(`${query}`).toString('base64url'),
      provider,
      amountIn: deal.amount,
      amountOut: cryptoAmountOf(deal),
      networkFee: deal.networkFee,
      providerFee: deal.providerFee,
      extraFee: 0,
      fiat: deal.currency,
      crypto: deal.token,
      paymentMethod: { isApplePay: deal.method.isApplePay },
      buyURL: `${url()}/checkout?${query}`,
    };
  }
  // Runs the same checks and sums as the quote did, so an altered id gives another deal or throws.
  const dealOfQuote = (id: string) => dealOf(new URLSearchParams(Buffer.from(id, 'base64url').toString()));

  // The id starts with the seller's path. The order book looks only at the part after the last
  // slash, so both this id and the bare one find the order.
  const orderReply = (order: Order<Deal>) => ({
    id: `${order.seller.id}/orders/${order.id}`,
    providerOrderId: order.id.slice(0, 13),
    createdAt: order.createdAt,
    status: order.status,
    fiatAmount: order.amount,
    totalFeesFiat: order.fee,
    cryptoAmount: cryptoAmountOf(order),
    fiatCurrency: order.currency,
    cryptoCurrency: order.token,
    // As many services do.
    walletAddress: order.wallet.toLowerCase(),
    txHash: order.txHash,
    paymentMethod: { id: order.method.id, name: order.method.name },
    provider: providerOf(order.seller),
  });

  return {
    routes: {
      'GET /': () => ({ name: 'onramp' }),
      'GET /countries': () => countries,
      'GET /payment-methods': ({ query }) => methodsOf(query.get('region') ?? ''),
      'GET /default-fiat': ({ query }) => defaultFiatOf(query.get('region') ?? ''),
      'GET /fiats': () => fiats,
      'GET /tokens': ({ query }) =>
        tokens().filter(({ network }) => query.get('region') !== ETHEREUM_ONLY || network.chainId === '1'),
      'GET /limits': ({ query }) => {
        // Yen amounts are a hundred times larger: from 2000 to 100000, with 5000, 10000 and 25000
        // as quick choices.
        const scale = query.get('fiat')?.endsWith('jpy') ? 100 : 1;
        return {
          minAmount: 20 * scale,
          maxAmount: 1000 * scale,
          quickAmounts: [50, 100, 250].map(n => n * scale),
        };
      },
      'GET /quotes': ({ query }) => sellers.map(seller => quoteOf(query, seller)),

      'GET /checkout': ({ query }) => {
        // The amount without a page still gets quotes, so a tester meets the missing page only
        // after choosing one.
        const deal = dealOf(query);
        return deal.amount === AMOUNT_WITHOUT_PAGE
          ? html(page('Not found', ''), 404)
          : checkoutPage(deal.seller.name, deal);
      },
      'POST /checkout': ({ query, text }) => {
        const [choice, callback] = [choiceOf(text()), query.get('callback') ?? ''];
        // Leaving adds no order, so the callback comes back without an `order` parameter.
        if (choice === 'leave') return returnTo(callback);
        // Any choice other than "leave" buys. "hold" marks the order as held, so it does not
        // complete by the passing of time.
        return returnTo(callback, { order: book.add(dealOf(query), choice === 'hold').id });
      },
      'GET /regions/fake-callback': callbackPage,

      'GET /order-id': ({ query }) =>
        book.tell(new URLSearchParams(query.get('callbackUrl')?.split('?')[1]).get('order'), order =>
          order.seller.id === query.get('provider') ? { id: orderReply(order).id } : notFound(),
        ),
      'GET /orders': ({ query }) => book.tell(query.get('id'), orderReply),
      'POST /settle': book.settleRoute,

      'POST /apple-pay/request': ({ json }) => {
        const { quote, labels } = json();
        // The quote's id is enough to price the payment again, so the client cannot send an amount
        // of its own.
        const { amount, fee, fiat: currency } = dealOfQuote(quote);
        // Two decimals for each currency, yen included. The two items add up to the total: 95.00
        // and 5.00 for 100.00.
        const line = (label: string, value: number) => ({
          label,
          amount: { currency, value: value.toFixed(2) },
        });
        return {
          methodData: [{ supportedMethods: ['apple-pay'], data: { currencyCode: currency } }],
          paymentDetails: {
            displayItems: [line(labels.amount, amount - fee), line(labels.fee, fee)],
            total: line(labels.total, amount),
          },
          paymentOptions: { requestBilling: true },
        };
      },
      'POST /apple-pay/purchase': ({ json }) => {
        const { quote, details } = json();
        // The refusal comes before the order is added, so a declined card leaves no trace in the
        // book.
        return details?.paymentData === 'declined'
          ? { success: false, error: 'The card was declined' }
          : { success: true, order: orderReply(book.add(dealOfQuote(quote))) };
      },

      'GET /token-logos/:symbol': ({ params: { symbol } }) =>
        png(drawPng({ name: symbol, width: 96, height: 96, text: symbol[0], round: true })),
      'GET /logos/:theme/:name': ({ params: { theme, name } }) =>
        png(
          toPng(`<svg xmlns="http://www.w3.org/2000/svg" width="390" height="78">
            <circle cx="24" cy="39" r="18" fill="none" stroke="#F47A26" stroke-width="10"/>
            <text x="60" y="55" font-size="44" font-weight="700" fill="${theme === 'dark' ? '#FFF' : '#002029'}">${escapeText(name)}</text>
          </svg>`),
        ),
    },
  };
}
