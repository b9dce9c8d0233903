import { ServiceApi } from 'app/service/ServiceApi';
import { keyValueStore } from 'platform/storage';
import { readLock, type OrderedNft } from './OrderedNft';
import { tellNftStatus, tellOrderStatus } from './tellBackEnd';

const ownerKey = (owner: string) => `reserving/${owner}/`.toLowerCase();

/** Marks an NFT from the sending of its lock until the back end knows of it, also across a restart. */
export const unfinishedKey = (owner: string, { collection = '', nftId }: OrderedNft) =>
  `${ownerKey(owner)}${collection}/${nftId}`.toLowerCase();

/** Tells the back end that the NFT is locked for the order, which makes the order count. */
export async function finishReservation(owner: string, nft: OrderedNft, orderId: string): Promise<void> {
  if (nft.collection) await tellNftStatus(orderId, nft.nftId, '1', owner);
  await tellOrderStatus(orderId, 1);
  await keyValueStore.removeItem(unfinishedKey(owner, nft));
}

/**
 * Finishes the reservations that a restart or a log-out has interrupted after the lock was sent. Until then the NFT is
 * locked for an order that no list shows, and so cannot be freed either. True when there was one.
 */
export async function finishInterruptedReservations(owner: string): Promise<boolean> {
  const start = ownerKey(owner);
  let hasFinished = false;
  for (const key of (await keyValueStore.getAllKeys()).filter(one => one.startsWith(start))) {
    const [collection, nftId] = key.slice(start.length).split('/');
    const nft = { nftId, collection: collection || undefined };
    const { orderId } = await readLock(nft);
    if (!orderId || (await ServiceApi.getOrderDetails({ orderId })).data?.status !== 0) continue;
    await finishReservation(owner, nft, orderId);
    hasFinished = true;
  }
  return hasFinished;
}
