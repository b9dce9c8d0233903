import { strings } from 'app/i18n/strings';
import { ContractOps } from 'app/service/chain/ContractOps';
import { getSDK } from 'app/service/chain/ContractSdk';
import type { Say } from 'app/service/page/useBusySign';
import type { ServiceOrder } from 'app/service/records/orders';
import { readLock } from './OrderedNft';
import { tellNftStatus, tellOrderStatus } from './tellBackEnd';

/** Frees the NFT of an order and marks the order cancelled. After a failure, a second call does what is left. */
export async function cancelOrder(
  { orderId, nftId, type, collection: named }: ServiceOrder & { nftId: string },
  password: string,
  address: string,
  say: Say,
): Promise<void> {
  say('Loading...');
  const sdk = await getSDK(password, address);
  if (type === '2' && !named) throw new Error(strings('borvik.unknown_collection'));
  const collection = type === '2' ? named : undefined;

  const lock = await readLock({ nftId, collection });
  // The NFT was freed earlier and has been reserved anew: that reservation stays.
  const servesAnother = !!lock.orderId && lock.orderId !== orderId;
  if (!lock.isFree && !servesAnother) {
    if (collection) await ContractOps.unlockCollection(password, address, collection, nftId, say);
    else await sdk.getCellContract().unLock(nftId);
  }

  say('Loading...');
  // The order is cancelled last, because it then leaves the list together with its retry button.
  if (collection && !servesAnother) await tellNftStatus(orderId, nftId, '0', address);
  await tellOrderStatus(orderId, 0);
}
