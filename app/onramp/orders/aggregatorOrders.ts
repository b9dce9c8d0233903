/*
 * Turns records of the aggregator service into the app's own orders. An order starts with little
 * more than its id; a refresh then fetches the service's record, maps it and lets orderProcessor
 * merge it into the known order. The whole record stays in `data`, from which aggregatorData reads
 * it back.
 */
import { FIAT_ORDER_PROVIDERS, FIAT_ORDER_STATES } from 'app/store/onRampConstants';
import type { FiatOrder } from 'app/store/slices/fiatOrders';
import { order as orderRecord, type OrderRecord } from '../client/records';
import { OrderStatusEnum, SDK } from '../client/SDK';
import { orderProcessor, orderState, type OrderFields } from './orderProcessor';

/**
 * A status that is not listed here counts as pending in orderState, so its order goes on being
 * polled.
 */
const FINAL = {
  [OrderStatusEnum.Completed]: FIAT_ORDER_STATES.COMPLETED,
  [OrderStatusEnum.Failed]: FIAT_ORDER_STATES.FAILED,
  [OrderStatusEnum.Cancelled]: FIAT_ORDER_STATES.CANCELLED,
};

/**
 * An unknown amount or fee is null, but cryptoAmount and cryptoFee fall back to 0. cryptoFee holds
 * the fiat total too, and the exchange rate sent to analytics relies on that.
 */
export const aggregatorOrderToFiatOrder = (order: OrderRecord): OrderFields => ({
  id: order.id,
  provider: FIAT_ORDER_PROVIDERS.AGGREGATOR,
  createdAt: order.createdAt,
  amount: order.fiatAmount ?? null,
  fee: order.totalFeesFiat ?? null,
  cryptoAmount: order.cryptoAmount ?? 0,
  cryptoFee: order.totalFeesFiat ?? 0,
  currency: order.fiatCurrency?.symbol ?? '',
  currencySymbol: order.fiatCurrency?.denomSymbol ?? '',
  cryptocurrency: order.cryptoCurrency?.symbol ?? '',
  network: order.cryptoCurrency?.network?.chainId,
  state: orderState(FINAL, order.status),
  account: order.walletAddress,
  txHash: order.txHash ?? null,
  data: order,
});

/** An order of which only the id is known so far. */
export const aggregatorInitialFiatOrder = (
  start: Pick<FiatOrder, 'id' | 'account' | 'network'>,
): FiatOrder => ({
  ...start,
  state: FIAT_ORDER_STATES.PENDING,
  provider: FIAT_ORDER_PROVIDERS.AGGREGATOR,
  createdAt: Date.now(),
  amount: null,
  fee: null,
  currency: '',
  cryptoAmount: null,
  cryptocurrency: '',
  data: null,
});

export const processAggregatorOrder = orderProcessor('AggregatorProcessor', async ({ id, account }) => {
  const order = await SDK.orders().getOrder(id, account);
  // Thrown inside the loader, so orderProcessor logs it and gives the order back unchanged.
  if (!order) throw new Error('Payment Request Failed: empty order response');
  return aggregatorOrderToFiatOrder(order);
});

/** The service's own record in a stored order, once there is one. */
export const aggregatorData = ({ data }: FiatOrder): OrderRecord | undefined => orderRecord(data);
