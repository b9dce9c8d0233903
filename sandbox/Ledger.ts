import {
  decodeAbiParameters,
  decodeFunctionResult,
  getAddress,
  parseAbi,
  type Address,
  type Hex,
} from 'viem';
import type { Chain } from './startChain';

interface Log {
  address: Address;
  topics: Hex[];
  data: Hex;
  transactionHash: Hex;
}

interface NodeTransaction {
  hash: Hex;
  nonce: Hex;
  from: Address;
  to: Address | null;
  value: Hex;
  gas: Hex;
  gasPrice: Hex;
  input: Hex;
}

interface Receipt {
  transactionHash: Hex;
  status: Hex;
  gasUsed: Hex;
  effectiveGasPrice: Hex;
  contractAddress: Address | null;
  logs: Log[];
}

/** A transaction as public explorers tell it: all texts. */
interface LedgerEntry {
  blockNumber: string;
  timeStamp: string;
  hash: string;
  nonce: string;
  from: string;
  to: string;
  value: string;
  gas: string;
  gasPrice: string;
  gasUsed: string;
  input: string;
  isError: string;
  contractAddress: string;
}

interface TokenEntry extends LedgerEntry {
  tokenName: string;
  tokenSymbol: string;
  tokenDecimal: string;
}

export interface Piece {
  contract: Address;
  id: bigint;
  standard: 'ERC721' | 'ERC1155';
  /** How many each owner holds, by lower-case address. */
  owners: Map<string, bigint>;
}

const TRANSFER = '0xddf252ad1be2c89b69c2b068fc378daa952ba7f163c4a11628f55a4df523b3ef';
const TRANSFER_SINGLE = '0xc3d58168c5ae7397731d063d5bbf3d657854427343f4c083240f7aacaa2d0f62';
const TRANSFER_BATCH = '0x4a39dc06d4c0dbc64b70af90fd698a233a518aa5d07e595d983b8c0526c8f7fb';
const texts = parseAbi(['function text() view returns (string)']);

const decimal = (value: Hex) => BigInt(value).toString();
const addressOf = (topic: Hex) => `0x${topic.slice(26)}`;

/** Reads a node's blocks as they come, and tells who sent what to whom. */
export class Ledger {
  private transactions: LedgerEntry[] = [];
  private transfers: TokenEntry[] = [];
  private pieces = new Map<string, Piece>();
  private tokens = new Map<string, Promise<Pick<TokenEntry, 'tokenName' | 'tokenSymbol' | 'tokenDecimal'>>>();
  private last?: { number: number; hash: Hex };
  private reading: Promise<void> = Promise.resolve();

  constructor(private readonly chain: Chain) {}

  async transactionsOf(address: string): Promise<LedgerEntry[]> {
    await this.read();
    return this.transactions.filter(entry => [entry.from, entry.to].includes(address.toLowerCase()));
  }

  async transfersOf(address: string): Promise<TokenEntry[]> {
    await this.read();
    return this.transfers.filter(entry => [entry.from, entry.to].includes(address.toLowerCase()));
  }

  async piecesOf(address: string): Promise<Piece[]> {
    await this.read();
    return [...this.pieces.values()].filter(piece => (piece.owners.get(address.toLowerCase()) ?? 0n) > 0n);
  }

  /** One reader at a time: two would count a block twice. */
  private read(): Promise<void> {
    const next = this.reading.catch(() => undefined).then(() => this.catchUp());
    this.reading = next;
    return next;
  }

  private async catchUp() {
    const latest = Number(await this.chain.rpc<Hex>('eth_blockNumber'));
    if (this.last) {
      const known = await this.chain.rpc('eth_getBlockByNumber', `0x${this.last.number.toString(16)}`, false);
      // The node went back to an earlier state: what was read since then never happened.
      if (known?.hash !== this.last.hash) this.forget();
    }
    for (let number = (this.last?.number ?? -1) + 1; number <= latest; number++) {
      const height = `0x${number.toString(16)}`;
      const [block, receipts] = await Promise.all([
        this.chain.rpc('eth_getBlockByNumber', height, true),
        this.chain.rpc<Receipt[]>('eth_getBlockReceipts', height),
      ]);
      for (const [index, transaction] of (block.transactions as NodeTransaction[]).entries())
        await this.add(block, transaction, receipts[index]);
      this.last = { number, hash: block.hash };
    }
  }

  private forget() {
    this.transactions = [];
    this.transfers = [];
    this.pieces.clear();
    this.last = undefined;
  }

  private async add(block: { number: Hex; timestamp: Hex }, transaction: NodeTransaction, receipt: Receipt) {
    const entry: LedgerEntry = {
      blockNumber: decimal(block.number),
      timeStamp: decimal(block.timestamp),
      hash: transaction.hash,
      nonce: decimal(transaction.nonce),
      from: transaction.from.toLowerCase(),
      to: transaction.to?.toLowerCase() ?? '',
      value: decimal(transaction.value),
      gas: decimal(transaction.gas),
      gasPrice: decimal(receipt.effectiveGasPrice),
      gasUsed: decimal(receipt.gasUsed),
      input: transaction.input,
      isError: receipt.status === '0x1' ? '0' : '1',
      contractAddress: receipt.contractAddress?.toLowerCase() ?? '',
    };
    this.transactions.push(entry);
    for (const log of receipt.logs) await this.addLog(entry, log);
  }

  private async addLog(entry: LedgerEntry, { address, topics, data }: Log) {
    if (topics[0] === TRANSFER && topics.length === 3) {
      this.transfers.push({
        ...entry,
        from: addressOf(topics[1]),
        to: addressOf(topics[2]),
        value: decimal(data),
        contractAddress: address.toLowerCase(),
        ...(await this.tokenOf(address)),
      });
    }
    if (topics[0] === TRANSFER && topics.length === 4)
      this.move(address, BigInt(topics[3]), 'ERC721', addressOf(topics[1]), addressOf(topics[2]), 1n);
    if (topics[0] === TRANSFER_SINGLE) {
      const [id, count] = decodeAbiParameters([{ type: 'uint256' }, { type: 'uint256' }], data);
      this.move(address, id, 'ERC1155', addressOf(topics[2]), addressOf(topics[3]), count);
    }
    if (topics[0] === TRANSFER_BATCH) {
      const [ids, counts] = decodeAbiParameters([{ type: 'uint256[]' }, { type: 'uint256[]' }], data);
      for (const [index, id] of ids.entries())
        this.move(address, id, 'ERC1155', addressOf(topics[2]), addressOf(topics[3]), counts[index]);
    }
  }

  private move(
    contract: Address,
    id: bigint,
    standard: Piece['standard'],
    from: string,
    to: string,
    count: bigint,
  ) {
    const key = `${contract.toLowerCase()}-${id}`;
    const piece = this.pieces.get(key) ?? { contract: getAddress(contract), id, standard, owners: new Map() };
    this.pieces.set(key, piece);
    piece.owners.set(from, (piece.owners.get(from) ?? 0n) - count);
    piece.owners.set(to, (piece.owners.get(to) ?? 0n) + count);
  }

  private tokenOf(address: Address) {
    const read = async (selector: Hex) => {
      const data = await this.chain
        .rpc<Hex>('eth_call', { to: address, data: selector }, 'latest')
        .catch(() => '0x' as const);
      return data;
    };
    const text = async (selector: Hex) => {
      try {
        return decodeFunctionResult({ abi: texts, data: await read(selector) });
      } catch {
        return '';
      }
    };
    const load = async () => {
      const decimals = await read('0x313ce567');
      return {
        tokenName: await text('0x06fdde03'),
        tokenSymbol: await text('0x95d89b41'),
        tokenDecimal: decimals === '0x' ? '0' : decimal(decimals),
      };
    };
    const known = this.tokens.get(address) ?? load();
    this.tokens.set(address, known);
    return known;
  }
}
