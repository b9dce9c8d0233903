import { strings } from 'app/i18n/strings';
import { UnfinishedError } from 'app/service/chain/sendAndWait';
import { ServiceApi } from 'app/service/ServiceApi';
import { sleep } from 'kit/controllers/sleep';

/** The pauses before the second and the third try. */
const PAUSES = [1000, 2000];

async function insist(orderId: string, tell: () => Promise<boolean>): Promise<void> {
  for (const pause of PAUSES) {
    if (await tell()) return;
    await sleep(pause);
  }
  if (!(await tell())) throw new UnfinishedError(strings('borvik.order_not_reported', { orderId }));
}

/** Marks an order reserved (1) or cancelled (0) after the chain has done so. Rejects with the order's id. */
export const tellOrderStatus = (orderId: string, status: 0 | 1) =>
  insist(orderId, async () => {
    const reply = await ServiceApi.updateOfficialOrder({ orderId, status });
    if (reply.status === 0) return true;
    // This reply has no fixed format and may be lost, so the order is fetched to check that the update arrived.
    return (await ServiceApi.getOrderDetails({ orderId })).data?.status === status;
  });

/** The same for the NFT of an institution's collection, whose state the back end keeps too. */
export const tellNftStatus = (orderId: string, id: string, status: '0' | '1', selectedAddress: string) =>
  insist(orderId, async () => {
    const reply = await ServiceApi.updateFactoryNftStatus({ id, status, selectedAddress });
    return !(reply instanceof Error) && reply.success !== false && (!reply.status || reply.status === 200);
  });
