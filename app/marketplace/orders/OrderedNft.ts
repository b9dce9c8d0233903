import type { Hex } from 'viem';
import { renderAccountName } from 'app/engine/addresses';
import { Engine } from 'app/engine/Engine';
import { TextError } from 'app/engine/explainFailure';
import { toLowerCaseEquals } from 'app/engine/general';
import { strings } from 'app/i18n/strings';
import { encodeCall } from 'app/service/chain/ContractCall';
import { marketNode } from 'app/service/chain/marketNode';
import { readBlock, readContract } from 'app/service/chain/readContract';
import { finishEarlierTry } from 'app/service/chain/sendAndWait';
import { getContractConfig } from 'app/service/ChainConfig';
import type { ServiceOrder } from 'app/service/records/orders';
import { ServiceApi } from 'app/service/ServiceApi';
import type { FactoryNft } from 'app/store/slices/cell';
import { sleep } from 'kit/controllers/sleep';
import { nothingIfRefused } from 'kit/rpc/ContractReader';
import { isRevert, NodeUnreachableError, RpcError } from 'kit/rpc/errors';
import { query } from 'kit/rpc/query';
import type { TransactionRecord } from 'kit/transactions/TransactionRecord';
import { toHex } from 'kit/units/toHex';

/** The NFT of an order. */
export interface OrderedNft {
  nftId: string;
  /** An institution's collection; absent for the marketplace's own. */
  collection?: string;
}

/** As the user's list has it. Only an NFT from an institution's collection has an `address` there. */
export const asOrdered = ({ nftId, address }: FactoryNft): OrderedNft => ({ nftId, collection: address });

const TRIES = 5;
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

/** The visits that the back end lists, without those that were cancelled. Rejects when it does not tell. */
export async function readVisits(): Promise<ServiceOrder[]> {
  const { data } = await ServiceApi.getOrderLists({ page: 1, size: 50 });
  const orders = data?.totalCount === 0 ? [] : data?.resultList;
  if (!orders) throw new TextError(strings('borvik.data_is_invalid_or_empty').trim());
  return orders.filter(({ status }) => status && status !== CANCELLED);
}

export const isFor = ({ nftId, collection }: OrderedNft, order: ServiceOrder): boolean =>
  order.nftId === nftId &&
  (collection ? toLowerCaseEquals(order.collection, collection) : order.type !== '2');

/**
 * The order that an institution's NFT is locked for. No contract tells it. Of the visits that the back end knows and the
 * locks that this phone has made, it can only be the newest.
 */
async function findHolder(nft: OrderedNft, calls: TransactionRecord[]): Promise<bigint | undefined> {
  const visits = (await readVisits()).filter(order => order.status === RESERVED && isFor(nft, order));
  const locks = calls.filter(
    ({ status, transaction }) => status === 'confirmed' && transaction.data?.startsWith(anyLock(nft)),
  );
  return [
    ...visits.map(({ orderId }) => BigInt(orderId)),
    ...locks.map(({ transaction }) => BigInt(`0x${transaction.data!.slice(-64)}`)),
  ].reduce<bigint | undefined>((newest, id) => (newest && newest > id ? newest : id), undefined);
}

/** Asks the chain what it does not tell otherwise: whether it would carry a call out. */
async function wouldCarryOut(call: { from: string; to: string; data: Hex }, block = 'latest') {
  const { node } = await marketNode();
  return query(node, 'call', [call, block]).then(
    () => true,
    error => {
      if (isRevert(error)) return false;
      throw error;
    },
  );
}

/** Whether the NFT could be sold at any moment. Only the marketplace's own can be on offer, from whichever phone. */
export async function isOnOffer(owner: string, { nftId, collection }: OrderedNft): Promise<boolean> {
  const { ask, NFT } = getContractConfig();
  const data = encodeCall('ask', 'cancelAsk', [NFT, BigInt(nftId)]);
  return !collection && wouldCarryOut({ from: owner, to: ask, data });
}

/** Without an order's id, whether the NFT is locked at all. Unknown of one that is used up or is another account's. */
async function lookOnce(
  orderId: string | undefined,
  owner: string,
  nft: OrderedNft,
): Promise<boolean | undefined> {
  const { node } = await marketNode();
  const to = contractOf(nft);
  const calls = Engine.context.TransactionController.state.transactions.filter(
    ({ chainId, transaction }) => chainId === node.chainId && transaction.to === to.toLowerCase(),
  );
  // A machine that is behind our own lock would take the NFT for a free one: it has no such block, and says so.
  const blocks = [await readBlock(), ...calls.map(({ blockNumber = 0 }) => BigInt(blockNumber))];
  const block = toHex(blocks.reduce((newest, one) => (one > newest ? one : newest)));
  // `lock` and `unlock` are all that is known of institutions' collections.
  const wouldTake = (data: Hex) => wouldCarryOut({ from: owner, to, data }, block);
  if (!(await wouldTake(unlockCall(nft)))) return (await wouldTake(lockCall(nft))) ? false : undefined;
  if (!orderId) return true;
  const holder = nft.collection
    ? await findHolder(nft, calls)
    : BigInt(
        await query(node, 'call', [{ to, data: encodeCall('cell', 'orders', [BigInt(nft.nftId)]) }, block]),
      );
  return holder === BigInt(orderId);
}

/** `lookOnce`, with patience for a node that is behind. */
export async function isLockedFor(orderId: string | undefined, owner: string, nft: OrderedNft) {
  for (let tries = 1; ; tries++)
    try {
      return await lookOnce(orderId, owner, nft);
    } catch (error) {
      if (!(error instanceof RpcError)) throw error;
      if (tries === TRIES) throw new NodeUnreachableError('The node is behind', { cause: error });
      await sleep(1000);
    }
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
