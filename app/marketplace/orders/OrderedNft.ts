import type { Hex } from 'viem';
import { renderAccountName } from 'app/engine/addresses';
import { Engine } from 'app/engine/Engine';
import { TextError } from 'app/engine/explainFailure';
import { toLowerCaseEquals } from 'app/engine/general';
import { strings } from 'app/i18n/strings';
import { callAfterOwn, wouldCarryOut } from 'app/service/chain/callAfterOwn';
import { encodeCall } from 'app/service/chain/ContractCall';
import { readContract } from 'app/service/chain/readContract';
import { finishEarlierTry } from 'app/service/chain/sendAndWait';
import { getContractConfig } from 'app/service/ChainConfig';
import type { ServiceOrder } from 'app/service/records/orders';
import type { FactoryNft } from 'app/store/slices/cell';
import { nothingIfRefused } from 'kit/rpc/ContractReader';
import { readOrders } from './readOrders';

/** The NFT of an order. */
export interface OrderedNft {
  nftId: string;
  /** An institution's collection; absent for the marketplace's own. */
  collection?: string;
}

/** As the user's list has it. Only an NFT from an institution's collection has an `address` there. */
export const asOrdered = ({ nftId, address }: FactoryNft): OrderedNft => ({ nftId, collection: address });

const [RESERVED, CANCELLED] = [1, 2];

const contractOf = ({ collection }: OrderedNft) => collection ?? getContractConfig().NFT;
const lockCall = ({ nftId }: OrderedNft, orderId = '0') =>
  encodeCall('collection', 'lock', [BigInt(nftId), BigInt(orderId)]);
const unlockCall = ({ nftId }: OrderedNft) => encodeCall('collection', 'unlock', [BigInt(nftId)]);
/** What the locks of an NFT have in common: the order's id is the last word of the call. */
const anyLock = (nft: OrderedNft) => lockCall(nft).slice(0, -64) as Hex;

/** Waits until no lock of the NFT, for whichever order, and no unlock is under way. */
export async function finishEarlierCalls(from: string, nft: OrderedNft): Promise<void> {
  const to = contractOf(nft);
  await finishEarlierTry({ from, to, data: anyLock(nft) });
  await finishEarlierTry({ from, to, data: unlockCall(nft) });
}

const isFor = ({ nftId, collection }: OrderedNft, order: ServiceOrder): boolean =>
  order.nftId === nftId &&
  (collection ? toLowerCaseEquals(order.collection, collection) : order.type !== '2');

/** The ids of the orders that name an NFT and have a valid code. */
export const readValidIds = async (nft: OrderedNft): Promise<string[]> =>
  (await readOrders())
    .filter(order => order.status === RESERVED && isFor(nft, order))
    .map(({ orderId }) => orderId);

/**
 * The order that an institution's NFT is locked for. No contract tells it. Of the visits that the back end knows and the
 * locks that this phone has made, it can only be the newest.
 */
async function findHolder(nft: OrderedNft): Promise<bigint | undefined> {
  const valid = await readValidIds(nft);
  const locks = Engine.context.TransactionController.state.transactions.filter(
    ({ status, transaction: { to, data } }) =>
      status === 'confirmed' && toLowerCaseEquals(to, nft.collection) && data?.startsWith(anyLock(nft)),
  );
  return [
    ...valid.map(BigInt),
    ...locks.map(({ transaction }) => BigInt(`0x${transaction.data!.slice(-64)}`)),
  ].reduce<bigint | undefined>((newest, id) => (newest && newest > id ? newest : id), undefined);
}

/** Whether the NFT could be sold at any moment. Only the marketplace's own can be on offer, from whichever phone. */
export async function isOnOffer(owner: string, { nftId, collection }: OrderedNft): Promise<boolean> {
  const { ask, NFT } = getContractConfig();
  const data = encodeCall('ask', 'cancelAsk', [NFT, BigInt(nftId)]);
  return !collection && wouldCarryOut({ from: owner, to: ask, data });
}

/**
 * Whether the NFT is locked for the order; without one, whether it is locked at all. Unknown of one that is used up or is
 * another account's. `lock` and `unlock` are all that is known of institutions' collections, so the chain is asked which of
 * them it would carry out.
 */
export async function isLockedFor(
  orderId: string | undefined,
  owner: string,
  nft: OrderedNft,
): Promise<boolean | undefined> {
  const call = { from: owner, to: contractOf(nft) };
  if (!(await wouldCarryOut({ ...call, data: unlockCall(nft) })))
    return (await wouldCarryOut({ ...call, data: lockCall(nft) })) ? false : undefined;
  if (!orderId) return true;
  const data = encodeCall('cell', 'orders', [BigInt(nft.nftId)]);
  const holder = nft.collection ? await findHolder(nft) : BigInt(await callAfterOwn({ ...call, data }));
  return holder === BigInt(orderId);
}

/** Those of the held NFTs that are reserved without a visit. Only their owner can free them. */
export async function findWithoutVisit(
  owner: string,
  held: FactoryNft[],
  orders: ServiceOrder[],
): Promise<FactoryNft[]> {
  const visits = orders.filter(({ status }) => status && status !== CANCELLED);
  const left = held.filter(
    nft => nft.status === RESERVED && !visits.some(visit => isFor(asOrdered(nft), visit)),
  );
  // The list may still have what was cancelled since.
  const isLeft = await Promise.all(left.map(nft => isLockedFor(undefined, owner, asOrdered(nft))));
  return left.filter((_, index) => isLeft[index]);
}

/** An e-mail account may have orders that were made with several accounts of the wallet. */
export async function checkHolder(address: string, nft: OrderedNft): Promise<void> {
  const holder = await readContract('cell', contractOf(nft), 'ownerOf', [BigInt(nft.nftId)]).catch(
    nothingIfRefused,
  );
  if (!holder || holder.toLowerCase() === address.toLowerCase()) return;
  const { identities } = Engine.context.PreferencesController.state;
  throw new TextError(strings('borvik.other_account', { account: renderAccountName(holder, identities) }));
}
