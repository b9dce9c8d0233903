import { TextError } from 'app/engine/explainFailure';
import { strings } from 'app/i18n/strings';
import type { ServiceOrder } from 'app/service/records/orders';
import { isRefused } from 'app/service/replies';
import { ServiceApi } from 'app/service/ServiceApi';

/** The back end no longer takes the session. */
export class SessionEndedError extends TextError {}

/**
 * All orders of the signed-in user, the newest first. An old visit is as good as a new one: without it, its NFT would seem to
 * be reserved for nothing. Rejects when the back end does not tell.
 */
export async function readOrders(): Promise<ServiceOrder[]> {
  const orders = new Map<string, ServiceOrder>();
  for (let page = 1; ; page++) {
    const reply = await ServiceApi.getOrderLists({ page, size: 50 });
    const { data } = reply;
    const found = data?.totalCount === 0 ? [] : data?.resultList;
    if (!found && isRefused(reply)) throw new SessionEndedError(strings('shequ.detail2'));
    if (!found) throw new TextError(strings('borvik.data_is_invalid_or_empty').trim());
    const known = orders.size;
    for (const order of found) orders.set(order.orderId, order);
    // Whoever knows no further pages may give the last one again.
    if (orders.size === known || orders.size >= (data?.totalCount ?? 0)) return [...orders.values()];
  }
}
