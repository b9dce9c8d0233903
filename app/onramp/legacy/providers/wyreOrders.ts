/*
 * Turns Wyre's orders into the app's own. The processor fetches the order first, as only the order
 * tells the transfer's id, and then lays the transfer's figures over the fields made from it.
 */
import { AppLogger } from 'app/engine/AppLogger';
import { FIAT_ORDER_PROVIDERS } from 'app/store/onRampConstants';
import { forLog, orderProcessor, orderState, type OrderFields } from '../../orders/orderProcessor';
import { getOrder, getTransfer, type WyreOrder } from './wyreApi';

const FINAL = { COMPLETE: 'COMPLETED', FAILED: 'FAILED' } as const;

/** Fees, crypto amount and hash come only with the order's transfer. */
export const wyreOrderToFiatOrder = (order: WyreOrder): OrderFields => ({
  id: order.id,
  provider: FIAT_ORDER_PROVIDERS.WYRE_APPLE_PAY,
  createdAt: order.createdAt,
  amount: order.sourceAmount,
  fee: null,
  cryptoAmount: null,
  cryptoFee: null,
  txHash: null,
  currency: order.sourceCurrency,
  cryptocurrency: order.destCurrency,
  state: orderState(FINAL, order.status),
  account: order.dest?.replace(/^ethereum:/, ''),
  data: { order },
});

export const processWyreApplePayOrder = orderProcessor('WyreApplePayProcessor', async stored => {
  // The stored network chooses the host, so an order is looked up on the chain where it was made.
  const chainId = String(stored.network);
  const order = await getOrder(chainId, stored.id);
  const fields = wyreOrderToFiatOrder(order);
  // Until a transfer exists, the order alone is the result, with its fees and hash still null.
  if (!order.transferId) return fields;
  try {
    const transfer = await getTransfer(chainId, order.transferId);
    // The crypto fee is the entry for the bought currency: with fees of { ETH: 0.002, USD: 5 } and
    // ETH bought, it is 0.002.
    return {
      ...fields,
      fee: transfer.fee,
      cryptoAmount: transfer.destAmount,
      cryptoFee: transfer.fees?.[transfer.destCurrency] ?? null,
      txHash: transfer.blockchainNetworkTx,
      data: { order, transfer },
    };
  } catch (error) {
    // A failed transfer request is only logged. The order's new state still counts, whereas a
    // failure of `getOrder` above is left to `orderProcessor`.
    const message = 'FiatOrders::WyreApplePayProcessor error while processing transfer';
    void AppLogger.error(error, { message, order: forLog(stored) });
    return fields;
  }
});
