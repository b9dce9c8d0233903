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
import { ServiceApi } from 'app/service/ServiceApi';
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

const TRIES = 5;

const contractOf = ({ collection }: OrderedNft) => collection ?? getContractConfig().NFT;
const lockCall = ({ nftId }: OrderedNft, orderId: string) =>
  encodeCall('collection', 'lock', [BigInt(nftId), BigInt(orderId)]);
const unlockCall = ({ nftId }: OrderedNft) => encodeCall('collection', 'unlock', [BigInt(nftId)]);

/** Waits until no lock of the NFT, for whichever order, and no unlock is under way. */
export async function finishEarlierCalls(from: string, nft: OrderedNft): Promise<void> {
  const to = contractOf(nft);
  // The order's id is the last word of the call.
  const anyLock = lockCall(nft, '0').slice(0, -64) as `0x${string}`;
  await finishEarlierTry({ from, to, data: anyLock });
  await finishEarlierTry({ from, to, data: unlockCall(nft) });
}

const ownCalls = (chain: string | undefined, contract: string) =>
  Engine.context.TransactionController.state.transactions.filter(
    ({ chainId, transaction }) => chainId === chain && transaction.to === contract.toLowerCase(),
  );

/** The newest block that is known to hold one of the calls. */
const newestBlock = (calls: TransactionRecord[]): bigint =>
  calls.reduce(
    (newest, { blockNumber = 0 }) => (BigInt(blockNumber) > newest ? BigInt(blockNumber) : newest),
    0n,
  );

/** Whether such a call was made and came to nothing, as when another phone's took its place. */
function hasFailed(calls: TransactionRecord[], data: string): boolean {
  const same = calls.filter(({ transaction }) => transaction.data === data);
  return !!same.length && same.every(({ status }) => status === 'failed' || status === 'cancelled');
}

/** Whether a later order has the NFT by now, as after a cancel that the back end has missed. */
async function isReplaced(orderId: string, { nftId, collection }: OrderedNft): Promise<boolean> {
  const { data } = await ServiceApi.getOrderLists({ page: 1, size: 50 });
  if (!data?.resultList) throw new TextError(strings('borvik.data_is_invalid_or_empty').trim());
  return data.resultList.some(
    one =>
      one.status === 1 &&
      one.nftId === nftId &&
      toLowerCaseEquals(one.collection, collection) &&
      BigInt(one.orderId) > BigInt(orderId),
  );
}

/**
 * Whether the NFT is locked for the order. Unknown of one that is used up or is another account's. `lock` and `unlock`
 * are all that is known of institutions' collections, so the chain is asked which of them it would carry out.
 */
async function lookOnce(orderId: string, owner: string, nft: OrderedNft): Promise<boolean | undefined> {
  const { node } = await marketNode();
  const to = contractOf(nft);
  // A machine that is behind our own lock would take the NFT for a free one: it has no such block, and says so.
  const head = await readBlock();
  const calls = ownCalls(node.chainId, to);
  const known = newestBlock(calls);
  const block = toHex(head > known ? head : known);
  const call = (data: string) => query<string>(node, 'call', [{ from: owner, to, data }, block]);
  const wouldTake = (data: string) =>
    call(data).then(
      () => true,
      error => {
        if (isRevert(error)) return false;
        throw error;
      },
    );
  if (await wouldTake(unlockCall(nft)))
    return nft.collection
      ? !hasFailed(calls, lockCall(nft, orderId)) && !(await isReplaced(orderId, nft))
      : BigInt(await call(encodeCall('cell', 'orders', [BigInt(nft.nftId)]))) === BigInt(orderId);
  return (await wouldTake(lockCall(nft, orderId))) ? false : undefined;
}

/** `lookOnce`, with patience for a node that is behind. */
export async function isLockedFor(orderId: string, owner: string, nft: OrderedNft) {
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
