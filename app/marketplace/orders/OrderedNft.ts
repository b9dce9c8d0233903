import { renderAccountName } from 'app/engine/addresses';
import { Engine } from 'app/engine/Engine';
import { TextError } from 'app/engine/explainFailure';
import { strings } from 'app/i18n/strings';
import { getContractConfig } from 'app/service/ChainConfig';
import { encodeCall } from 'app/service/chain/ContractCall';
import { marketNode } from 'app/service/chain/marketNode';
import { readBlock, readContract } from 'app/service/chain/readContract';
import { finishEarlierTry } from 'app/service/chain/sendAndWait';
import { nothingIfRefused } from 'kit/rpc/ContractReader';
import { isRevert, NodeUnreachableError } from 'kit/rpc/errors';
import type { Provider } from 'kit/rpc/Provider';
import { query } from 'kit/rpc/query';

/** The NFT of an order. */
export interface OrderedNft {
  nftId: string;
  /** An institution's collection; absent for the marketplace's own. */
  collection?: string;
}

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

/** A node that has not come as far as our own calls to the contract would take a new lock for a free NFT. */
async function checkUpToDate({ chainId: chain }: Provider, contract: string): Promise<void> {
  const { transactions } = Engine.context.TransactionController.state;
  const blocks = transactions
    .filter(({ chainId, transaction }) => chainId === chain && transaction.to === contract.toLowerCase())
    .map(({ blockNumber }) => Number(blockNumber ?? 0));
  if (Number(await readBlock()) < Math.max(0, ...blocks))
    throw new NodeUnreachableError('The node is behind');
}

/**
 * Whether the NFT is locked for the order. Unknown of one that is used up or is another account's. `lock` and `unlock`
 * are all that is known of institutions' collections, so the chain is asked which of them it would carry out.
 */
export async function isLockedFor(
  orderId: string,
  owner: string,
  nft: OrderedNft,
): Promise<boolean | undefined> {
  const { node } = await marketNode();
  await checkUpToDate(node, contractOf(nft));
  const wouldTake = (data: string) =>
    query(node, 'call', [{ from: owner, to: contractOf(nft), data }, 'latest']).then(
      () => true,
      error => {
        if (isRevert(error)) return false;
        throw error;
      },
    );
  if (await wouldTake(unlockCall(nft)))
    return (
      !!nft.collection ||
      (await readContract('cell', contractOf(nft), 'orders', [BigInt(nft.nftId)])) === BigInt(orderId)
    );
  return (await wouldTake(lockCall(nft, orderId))) ? false : undefined;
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

/** Comes before the reserving or freeing of an order's NFT. */
export const ORDER_PASSWORD_HINT = 'please input you wallet password ';
