import { ownsAddress } from 'app/access/vault';
import { safeToChecksumAddress } from 'app/engine/addresses';
import { AppLogger } from 'app/engine/AppLogger';
import { toLowerCaseEquals } from 'app/engine/general';
import { FIAT_ORDER_STATES } from 'app/store/onRampConstants';
import type { FiatOrder } from 'app/store/slices/fiatOrders';

/** What a provider tells of an order. Account and chain may be missing. */
export type OrderFields = Omit<FiatOrder, 'account' | 'network'> & Partial<FiatOrder>;

/** Enough to find an order again, and nothing about the buyer. */
export const forLog = ({ id, provider, network, state }: FiatOrder) => ({ id, provider, network, state });

/** Reads a provider's status by its table of final ones. Any other status is pending. */
export const orderState = (final: Record<string, keyof typeof FIAT_ORDER_STATES>, status = '') =>
  Object.hasOwn(final, status) ? final[status] : FIAT_ORDER_STATES.PENDING;

/**
 * Merges the provider's fields into the known order. An order is found by its chain and the exact text of its account:
 * under another chain, a stranger's address or another letter case, the buyer would never see it again.
 */
export function layOver(known: Pick<FiatOrder, 'account' | 'network'>, fields: OrderFields): FiatOrder {
  const isOther = !toLowerCaseEquals(fields.account, known.account) && ownsAddress(fields.account);
  return {
    ...known,
    ...fields,
    account: (isOther && safeToChecksumAddress(fields.account)) || known.account,
    network: known.network,
  };
}

/** Makes a provider's refresh of one order, which logs whatever goes wrong and then gives the order as it was. */
export const orderProcessor =
  (name: string, load: (order: FiatOrder) => Promise<OrderFields>) =>
  async (order: FiatOrder): Promise<FiatOrder> => {
    try {
      const fields = await load(order);
      if (fields.id !== order.id) throw new Error('The provider answered with another order');
      return layOver(order, { ...fields, createdAt: fields.createdAt ?? order.createdAt });
    } catch (error) {
      const message = `FiatOrders::${name} error while processing order`;
      void AppLogger.error(error, { message, order: forLog(order) });
      return order;
    }
  };
