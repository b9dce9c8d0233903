/*
 * Connects the wallet to MoonPay in three steps: it builds the address of the purchase page, reads
 * a first order from the address at which the buyer returns, and later fills that order in from
 * MoonPay's API. The redirect address ties the first two together, as it is sent with the page's
 * query and then used to find the returned one. The order's id links the second to the third.
 */
import { settings } from 'app/buildSettings';
import { AppDefaults } from 'app/engine/AppDefaults';
import { AppLogger } from 'app/engine/AppLogger';
import { FIAT_ORDER_PROVIDERS, MOONPAY_NETWORK_PARAMETERS } from 'app/store/onRampConstants';
import type { FiatOrder } from 'app/store/slices/fiatOrders';
import { number, record, required, text, webAddress } from 'kit/shape/shapes';
import { toDecimal } from 'kit/units/Decimal';
import { ask, withQuery } from '../../client/ask';
import { orderProcessor, orderState } from '../../orders/orderProcessor';
import { moment } from './moment';
import { returnQuery } from './returnQuery';

const { MOONPAY_URL, MOONPAY_API_URL_PRODUCTION, MOONPAY_REDIRECT_URL, MOONPAY_SIGN_URL_PRODUCTION } =
  AppDefaults.FIAT_ORDERS;

/**
 * MoonPay's statuses that end an order, against the app's own. Both the redirect and the processor
 * map through this table, so they agree on the state.
 */
const FINAL = { completed: 'COMPLETED', failed: 'FAILED' } as const;

const currency = record({ code: text(40) });
/**
 * Only the id is required. Amounts may be missing, which is why the processor gives them defaults.
 */
const transaction = record({
  id: required(text(200)),
  status: text(60),
  createdAt: moment,
  baseCurrencyAmount: number,
  feeAmount: number,
  extraFeeAmount: number,
  networkFeeAmount: number,
  quoteCurrencyAmount: number,
  usdRate: number,
  baseCurrency: currency,
  currency,
  walletAddress: text(42),
});

/** "bnb_bsc" is BNB. */
const symbolOf = (code = '') => code.split('_')[0].toUpperCase();

/**
 * `Object.hasOwn` keeps inherited names such as "toString" from passing as chains.
 */
export const isMoonpayAllowedToBuy = (chainId: string) => Object.hasOwn(MOONPAY_NETWORK_PARAMETERS, chainId);

/**
 * Gives a function that asks for the signed address of MoonPay's page for this buyer, and makes do with the unsigned
 * one when signing fails. A chain on which MoonPay does not sell counts as Ethereum.
 */
export function useMoonPayFlowURL(address: string, chainId: string): () => Promise<string> {
  // `first` is the currency chosen at the start, `offered` a comma-separated list of codes.
  const [first, offered] = MOONPAY_NETWORK_PARAMETERS[isMoonpayAllowedToBuy(chainId) ? chainId : '1'];
  // Each offered code is paired with the same address: "eth,dai" becomes {"eth": address, "dai":
  // address}, written as JSON.
  const unsigned = withQuery(MOONPAY_URL, {
    apiKey: settings.moonpayKey,
    colorCode: '#037dd6',
    walletAddress: address,
    defaultCurrencyCode: first,
    showOnlyCurrencies: offered,
    walletAddresses: JSON.stringify(Object.fromEntries(offered.split(',').map(code => [code, address]))),
    redirectURL: MOONPAY_REDIRECT_URL,
  });
  // Signing is asked for only when this function is called, not on render. A reply without a
  // usable `url` also falls back to the unsigned address, so the promise does not reject when
  // signing fails.
  return () =>
    ask(withQuery(MOONPAY_SIGN_URL_PRODUCTION, { url: unsigned }), record({ url: webAddress })).then(
      ({ url }) => url ?? unsigned,
      (error: unknown) => {
        void AppLogger.error(error, 'FiatOrders::MoonPayProcessor error while getting signature');
        return unsigned;
      },
    );
}

/** The order in the address at which the buyer came back, if there is one. The address tells no amounts. */
export function handleMoonPayRedirect(url: string, network: string, account: string): FiatOrder | undefined {
  const { transactionId: id, status } = returnQuery(url, MOONPAY_REDIRECT_URL);
  if (!id) return undefined;
  // The zero, the nulls and the empty texts hold the places of values that the processor brings
  // later.
  return {
    id,
    provider: FIAT_ORDER_PROVIDERS.MOONPAY,
    createdAt: Date.now(),
    amount: 0,
    fee: null,
    currency: '',
    cryptoAmount: null,
    cryptocurrency: '',
    state: orderState(FINAL, status),
    data: null,
    network,
    account,
  };
}

export const processMoonPayOrder = orderProcessor('MoonPayProcessor', async ({ id }) => {
  const url = `${MOONPAY_API_URL_PRODUCTION}v1/transactions/${encodeURIComponent(id)}`;
  const data = await ask(withQuery(url, { apiKey: settings.moonpayKey }), transaction);
  const { baseCurrencyAmount = 0, feeAmount = 0, extraFeeAmount = 0, networkFeeAmount = 0, usdRate } = data;
  // The network fee is already part of `fee`. With 100 paid for currency and fees of 4, 1 and 0.5,
  // `fee` is 5.5, `amount` 105.5 and `cryptoFee` 0.5. `amountInUSD` is worked out from the 100
  // alone and stays undefined without a rate.
  const fee = toDecimal(feeAmount).plus(extraFeeAmount).plus(networkFeeAmount);
  return {
    id: data.id,
    provider: FIAT_ORDER_PROVIDERS.MOONPAY,
    createdAt: data.createdAt,
    amount: fee.plus(baseCurrencyAmount).toNumber(),
    fee: fee.toNumber(),
    cryptoAmount: data.quoteCurrencyAmount,
    cryptoFee: networkFeeAmount,
    currency: symbolOf(data.baseCurrency?.code),
    cryptocurrency: symbolOf(data.currency?.code),
    amountInUSD: usdRate && toDecimal(baseCurrencyAmount).times(usdRate).toNumber(),
    state: orderState(FINAL, data.status),
    account: data.walletAddress,
    txHash: null,
    data,
  };
});
