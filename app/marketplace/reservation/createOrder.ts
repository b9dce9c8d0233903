import { TextError } from 'app/engine/explainFailure';
import { strings } from 'app/i18n/strings';
import type { OrderForm } from 'app/service/records/orders';
import { isAccepted } from 'app/service/replies';
import { ServiceApi } from 'app/service/ServiceApi';
import type { ProductNft } from 'app/store/slices/cell';

/** Its message is the whole text for the user. */
export class OrderRefused extends TextError {}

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
