import type { Address } from 'viem';
import { nothingIfRefused } from 'kit/rpc/ContractReader';
import { getContractConfig } from '../ChainConfig';
import { formatTokenId } from '../texts/stages';
import { readBlock, readContract } from './readContract';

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

const readDetail = (id: bigint) =>
  readContract('cell', getNftAddress(), 'getDetailByTokenId', [id]).catch(nothingIfRefused);

/** Who has a service NFT in a block after `since`. Nothing while the node does not know of one, or of the NFT. */
export async function readOwner(id: string, since = '0'): Promise<string | undefined> {
  const [block, detail] = await Promise.all([readBlock(), readDetail(BigInt(id))]);
  return block > BigInt(since) ? detail?.[0].toLowerCase() : undefined;
}

async function readEntry(owner: string, id: bigint): Promise<CellNftEntry[]> {
  const address = getNftAddress();
  const detail = await readDetail(id);
  if (detail?.[0].toLowerCase() !== owner.toLowerCase()) return [];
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
