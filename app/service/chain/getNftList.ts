import type { Address } from 'viem';
import { nothingIfRefused } from 'kit/rpc/ContractReader';
import { getContractConfig } from '../ChainConfig';
import { saleKeys } from '../holdings/saleKeys';
import { formatTokenId } from '../texts/stages';
import { readContract } from './readContract';

export interface CellNftEntry {
  /** Decimal text. */
  nftId: string;
  nftIdText: string;
  stage: number;
  /** 0 free, 1 reserved, 2 used. */
  status: number;
  owner: string;
  /** The collection. */
  address: string;
}

/** A limit, so that an absurd count from the node cannot exhaust the memory. */
const MOST_NFTS = 5000;

export const getNftAddress = (): string => getContractConfig().NFT;

async function readEntry(owner: string, id: bigint): Promise<CellNftEntry[]> {
  const address = getNftAddress();
  const detail = await readContract('cell', address, 'getDetailByTokenId', [id]).catch(nothingIfRefused);
  if (detail?.[0].toLowerCase() !== owner.toLowerCase()) {
    await saleKeys.forget(owner, id);
    return [];
  }
  const [holder, status, stage] = detail;
  const nftIdText = formatTokenId(stage, id);
  return [
    { nftId: String(id), nftIdText, stage: Number(stage), status: Number(status), owner: holder, address },
  ];
}

/** The service NFTs of an owner in three requests, or null when they cannot be read. */
export async function getNftList(owner: string): Promise<CellNftEntry[] | null> {
  try {
    const cell = getNftAddress();
    const count = await readContract('cell', cell, 'balanceOf', [owner as Address]);
    const ids = await Promise.all(
      Array.from({ length: Math.min(Number(count), MOST_NFTS) }, (_, index) =>
        readContract('cell', cell, 'tokenOfOwnerByIndex', [owner as Address, BigInt(index)]),
      ),
    );
    return (await Promise.all(ids.map(id => readEntry(owner, id)))).flat();
  } catch {
    return null;
  }
}
