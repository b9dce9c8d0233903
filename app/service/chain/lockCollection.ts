import { strings } from 'app/i18n/strings';
import type { Say } from 'app/components/shop/useBusySign';
import type { Whole } from './ContractCall';
import { getCollectionSigner } from './getCollectionSigner';

/** Reserves an NFT of an institution's collection for an order. */
export async function lockCollection(
  password: string,
  address: string,
  collection: string,
  tokenId: Whole,
  orderId: Whole,
  progress: Say,
): Promise<true> {
  const signer = await getCollectionSigner(password, address, collection, progress);
  progress(strings('borvik.locking_nft'));
  await signer.send('collection', collection, 'lock', [BigInt(tokenId), BigInt(orderId)]);
  return true;
}
