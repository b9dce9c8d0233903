import { strings } from 'app/i18n/strings';
import type { Say } from 'app/components/shop/useBusySign';
import type { Whole } from './ContractCall';
import { getCollectionSigner } from './getCollectionSigner';

/** Frees an NFT of an institution's collection. */
export async function unlockCollection(
  password: string,
  address: string,
  collection: string,
  tokenId: Whole,
  progress: Say,
): Promise<true> {
  const signer = await getCollectionSigner(password, address, collection, progress);
  progress(strings('borvik.unlocking_nft'));
  await signer.send('collection', collection, 'unlock', [BigInt(tokenId)]);
  return true;
}
