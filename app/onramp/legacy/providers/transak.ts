/*
 * Connects the wallet to Transak: it builds the address of the purchase page, reads an order from
 * the address at which the buyer returns, and later refreshes that order from Transak's API.
 * Unlike MoonPay's, the returned address carries amounts and currencies, so the first order can
 * already show them. The two sources name some fields differently, so each has its own shape over
 * a common part.
 */
import { settings } from 'app/buildSettings';
import { AppDefaults } from 'app/engine/AppDefaults';
import { FIAT_ORDER_PROVIDERS, TRANSAK_NETWORK_PARAMETERS } from 'app/store/onRampConstants';
import type { FiatOrder } from 'app/store/slices/fiatOrders';
import { number, record, required, text } from 'kit/shape/shapes';
import { ask, withQuery } from '../../client/ask';
import { layOver, orderProcessor, orderState } from '../../orders/orderProcessor';
import { moment } from './moment';
import { returnQuery } from './returnQuery';

const { TRANSAK_URL, TRANSAK_API_URL_PRODUCTION, TRANSAK_REDIRECT_URL } = AppDefaults.FIAT_ORDERS;

/**
 * An expired order counts as failed, whereas a cancelled one keeps a state of its own.
 */
const FINAL = {
  COMPLETED: 'COMPLETED',
  EXPIRED: 'FAILED',
  FAILED: 'FAILED',
  CANCELLED: 'CANCELLED',
} as const;

/**
 * The fields that go by the same name in the returned address and in the API's reply.
 */
const common = {
  status: text(60),
  fiatAmount: number,
  fiatCurrency: text(12),
  cryptoCurrency: text(20),
  walletAddress: text(42),
};
const redirect = record({
  ...common,
  orderId: required(text(200)),
  totalFee: number,
  // Checked as a number but kept as the text that came: "0.0120" stays "0.0120", and "abc" becomes
  // undefined.
  cryptoAmount: value => (number(value) === undefined ? undefined : text(80)(value)),
});
/**
 * The order sits one level down, under `response`, and its id is called `id` here but `orderId` in
 * the redirect.
 */
const reply = record({
  response: record({
    ...common,
    id: required(text(200)),
    createdAt: moment,
    totalFeeInFiat: number,
    cryptoAmount: number,
    totalFeeInCrypto: number,
    fiatAmountInUsd: number,
    transactionHash: text(66),
  }),
});

export const isTransakAllowedToBuy = (chainId: string) => Object.hasOwn(TRANSAK_NETWORK_PARAMETERS, chainId);

/** The address of Transak's page for this buyer. A chain on which it does not sell counts as Ethereum. */
export function useTransakFlowURL(address: string, chainId: string): string {
  // Each chain's entry holds, in this order, Transak's name for the network, the currency chosen
  // at the start and the list on offer.
  const [network, native, offered] =
    TRANSAK_NETWORK_PARAMETERS[isTransakAllowedToBuy(chainId) ? chainId : '1'];
  return withQuery(TRANSAK_URL, {
    apiKey: settings.transakKey,
    defaultCryptoCurrency: native,
    cryptoCurrencyList: offered,
    network,
    themeColor: '037dd6',
    walletAddress: address,
    redirectURL: TRANSAK_REDIRECT_URL,
  });
}

/** The order in the address at which the buyer came back, if there is one. */
export function handleTransakRedirect(url: string, network: string, account: string): FiatOrder | undefined {
  const data = redirect(returnQuery(url, TRANSAK_REDIRECT_URL));
  // Without an order id there is nothing to ask the API about later, so no order is made, even if
  // other fields came.
  if (!data?.orderId) return undefined;
  // The wallet's own account and network form the base, and the fields from the address are laid
  // over them. `createdAt` is the time of return, as the redirect's shape has no date.
  return layOver(
    { account, network },
    {
      id: data.orderId,
      provider: FIAT_ORDER_PROVIDERS.TRANSAK,
      createdAt: Date.now(),
      amount: data.fiatAmount,
      fee: data.totalFee,
      currency: data.fiatCurrency,
      cryptoAmount: data.cryptoAmount,
      cryptocurrency: data.cryptoCurrency,
      state: orderState(FINAL, data.status),
      account: data.walletAddress,
      data,
    },
  );
}

export const processTransakOrder = orderProcessor('TransakProcessor', async ({ id }) => {
  const url = `${TRANSAK_API_URL_PRODUCTION}api/v2/partners/order/${encodeURIComponent(id)}`;
  const { response: data } = await ask(withQuery(url, { partnerAPISecret: settings.transakSecret }), reply);
  // A reply may fit the shape and still lack its `response`. Throwing here keeps an order without
  // an id from being returned.
  if (!data) throw new Error('Payment Request Failed: empty transak response');
  // An empty hash becomes null, since `||` is used rather than `??`.
  return {
    id: data.id,
    provider: FIAT_ORDER_PROVIDERS.TRANSAK,
    createdAt: data.createdAt,
    amount: data.fiatAmount,
    fee: data.totalFeeInFiat,
    cryptoAmount: data.cryptoAmount,
    cryptoFee: data.totalFeeInCrypto,
    currency: data.fiatCurrency,
    cryptocurrency: data.cryptoCurrency,
    amountInUSD: data.fiatAmountInUsd,
    state: orderState(FINAL, data.status),
    account: data.walletAddress,
    txHash: data.transactionHash || null,
    data,
  };
});
