import { strings } from 'app/i18n/strings';
import { UnfinishedError } from 'app/service/chain/sendAndWait';
import type { OrderForm } from 'app/service/records/orders';
import { isAccepted } from 'app/service/replies';
import { ServiceApi } from 'app/service/ServiceApi';
import type { ProductNft } from 'app/store/slices/cell';

export class OrderRefused extends UnfinishedError {}

type Visit = Pick<OrderForm, 'medicalOrganization' | 'office' | 'type' | 'collection' | 'visitTime'>;

/** Makes an order at the back end and gives its id. The order counts only once its NFT is locked for it. */
export async function createOrder({ nftId, stage }: ProductNft, visit: Visit): Promise<string> {
  const { medicalOrganization, office, ...rest } = visit;
  const reply = await ServiceApi.createOrder({
    nftId,
    communityInvite: 0,
    healthReport: '0',
    medicalOrganization,
    office,
    period: '1',
    stage,
    ...rest,
  });
  if (isAccepted(reply) && reply.data?.orderId) return reply.data.orderId;
  const reason = reply instanceof Error ? '' : (reply.message ?? '');
  throw new OrderRefused(`${strings('borvik.orderfail')} ${reason}`.trim());
}
