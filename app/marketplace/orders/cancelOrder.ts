import type { Say } from 'app/components/shop/useBusySign';
import { TextError } from 'app/engine/explainFailure';
import { strings } from 'app/i18n/strings';
import { getSDK } from 'app/service/chain/ContractSdk';
import { unlockCollection } from 'app/service/chain/unlockCollection';
import { carryOut } from './bookings';
import { checkHolder, finishEarlierCalls, isLockedFor } from './OrderedNft';

export interface Cancelled {
  /** Absent for an NFT that no visit names: it is freed whatever it is locked for. */
  orderId?: string;
  nftId: string;
  type?: string;
  collection?: string;
}

/** Frees the NFT of an order and marks the order cancelled. After a failure, a second call does what is left. */
export async function cancelOrder(
  { orderId, nftId, type, collection: named }: Cancelled,
  password: string,
  address: string,
  say: Say,
): Promise<void> {
  say(strings('borvik.Load'));
  const sdk = await getSDK(password, address);
  if (type === '2' && !named) throw new TextError(strings('borvik.unknown_collection'));
  const collection = type === '2' ? named : undefined;
  const nft = { nftId, collection };
  await checkHolder(address, nft);

  await carryOut(address, nft, { orderId, status: 0 }, async () => {
    await finishEarlierCalls(address, nft);
    // It was freed earlier, and may have been reserved anew: that reservation stays.
    if ((await isLockedFor(orderId, address, nft)) === false) return;
    if (collection) await unlockCollection(password, address, collection, nftId, say);
    else await sdk.getCellContract().unLock(nftId);
    say(strings('borvik.Load'));
  });
}
