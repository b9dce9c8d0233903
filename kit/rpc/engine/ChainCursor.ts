import { Lock } from '../../controllers/Lock';
import { toHex } from '../../units/toHex';
import { invalidParams } from '../errors';
import type { Provider } from '../Provider';
import { query } from '../query';
import { isRecord } from './Middleware';

interface Block {
  hash: string;
  transactions: string[];
  [field: string]: unknown;
}

/** Reads what is of interest in the blocks `from` to `to`, both included. */
export type ReadRange = (node: Provider, from: bigint, to: bigint) => Promise<unknown[]>;

/** A filter that has fallen far behind gets only this many of the newest blocks, because each costs a request. */
const MOST_BLOCKS = 128n;

const nodeOf = (provider: Provider) => provider.pin?.() ?? provider;
const headOf = async (node: Provider) => BigInt(await query<string>(node, 'blockNumber'));

/**
 * Tracks a position in the chain, so that each block's results are returned once. After a chain switch it restarts at
 * the head.
 */
export class ChainCursor {
  #lock = new Lock();

  private constructor(
    private readonly provider: Provider,
    private readonly read: ReadRange,
    private place: { chainId?: string; block: bigint },
  ) {}

  static async atHead(provider: Provider, read: ReadRange): Promise<ChainCursor> {
    const node = nodeOf(provider);
    return new ChainCursor(provider, read, { chainId: node.chainId, block: await headOf(node) });
  }

  /** What has come since the last call. A call that fails loses nothing: the next one asks again. */
  advance(): Promise<unknown[]> {
    return this.#lock.run(async () => {
      const node = nodeOf(this.provider);
      const head = await headOf(node);
      const isSameChain = node.chainId === this.place.chainId;
      if (isSameChain && head <= this.place.block) return [];
      const news = isSameChain ? await this.read(node, this.place.block + 1n, head) : [];
      this.place = { chainId: node.chainId, block: head };
      return node.chainId === this.provider.chainId ? news : [];
    });
  }
}

export const readBlocks =
  (take: (block: Block) => unknown[]): ReadRange =>
  async (node, from, to) => {
    const numbers: bigint[] = [];
    for (let number = to; number >= from && number > to - MOST_BLOCKS; number--) numbers.unshift(number);
    const blocks = await Promise.all(
      numbers.map(number => query<Block | null>(node, 'getBlockByNumber', [toHex(number), false])),
    );
    return blocks.flatMap(block => {
      if (!block) throw new Error('The node does not have its newest block yet');
      return take(block);
    });
  };

/** The logs that fit a filter's address and topics, within its own first and last block. */
export function readLogs(filter: unknown): ReadRange {
  if (!isRecord(filter)) throw invalidParams('A log filter must be an object.');
  const { address, topics } = filter;
  const [first, last] = [filter.fromBlock, filter.toBlock].map(readBound);
  return async (node, from, to) => {
    const start = first !== undefined && first > from ? first : from;
    const end = last !== undefined && last < to ? last : to;
    if (start > end) return [];
    const logs = await query<unknown>(node, 'getLogs', [
      { address, topics, fromBlock: toHex(start), toBlock: toHex(end) },
    ]);
    if (!Array.isArray(logs)) throw new Error('The node gave no list of logs');
    return logs;
  };
}

/** Names such as "latest" set no bound. */
const readBound = (block: unknown) =>
  typeof block === 'string' && /^0x[0-9a-f]{1,16}$/i.test(block) ? BigInt(block) : undefined;
