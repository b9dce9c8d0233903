import { getContractConfig } from 'app/service/ChainConfig';
import { readContract } from 'app/service/chain/readContract';
import { nothingIfRefused } from 'kit/rpc/ContractReader';

/** The NFT of an order. */
export interface OrderedNft {
  nftId: string;
  /** An institution's collection; absent for the marketplace's own. */
  collection?: string;
}

const FREE = 0n;
const RESERVED = 1n;

/**
 * Whether the NFT is free, and else the order that it is reserved for, as the chain has it. Neither is known of a
 * collection that does not answer these questions. Rejects when the node does not answer.
 */
export async function readLock({
  nftId,
  collection,
}: OrderedNft): Promise<{ isFree: boolean; orderId?: string }> {
  const contract = collection ?? getContractConfig().NFT;
  const [detail, order] = await Promise.all([
    readContract('collection', contract, 'getDetailByTokenId', [BigInt(nftId)]).catch(nothingIfRefused),
    readContract('collection', contract, 'orders', [BigInt(nftId)]).catch(nothingIfRefused),
  ]);
  const status = detail?.[1];
  return { isFree: status === FREE, orderId: status === RESERVED && order ? String(order) : undefined };
}

/** Comes before the reserving or freeing of an order's NFT. */
export const ORDER_PASSWORD_HINT = 'please input you wallet password ';
