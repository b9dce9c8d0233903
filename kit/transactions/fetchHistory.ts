import { isAddress, isHash } from 'viem/utils';
import { clipLabel, LONGEST_SYMBOL } from '../rpc/clipLabel';
import { fetchJson } from '../rpc/fetchJson';
import type { TransactionRecord } from './TransactionRecord';

/** One entry of a block explorer's answer. Numbers are decimal or hexadecimal texts. */
interface ExplorerEntry {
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
  tokenName?: string;
  tokenSymbol?: string;
  tokenDecimal?: string;
}

interface HistoryQuery {
  /** Address of the explorer's API, without a slash at its end. */
  url: string;
  apiKey?: string;
  address: string;
  fromBlock?: string;
  chainId: string;
  networkID: string;
}

const LIMITS = { timeout: 30_000, limit: 20_000_000 };
/**
 * Anybody can send us a transaction with huge call data. Only its start is kept, which is enough to tell what it did.
 */
const LONGEST_DATA = 4106;
const MOST_DECIMALS = 36;
const DAY = 86_400;

/** Fetches an address's transactions from the block explorer, and the token transfers that they do not already show. */
export async function fetchHistory(query: HistoryQuery): Promise<TransactionRecord[]> {
  const [transactions, transfers] = await Promise.all([ask(query, 'txlist'), ask(query, 'tokentx')]);
  const own = query.address.toLowerCase();
  const records = transactions.map(entry => toRecord(entry, query, own));
  const sent = new Set(records.filter(one => one.transaction.from === own).map(one => one.transactionHash));
  const counts = new Map<string, number>();
  for (const entry of transfers.filter(namesToken)) {
    // Anybody can transfer nothing in the account's name, to put an address into its history that looks like a friend's.
    if (!BigInt(entry.value)) continue;
    // A transfer sent by the account's own transaction is already shown by that transaction.
    if (entry.from.toLowerCase() === own && sent.has(entry.hash)) continue;
    const count = (counts.get(entry.hash) ?? 0) + 1;
    counts.set(entry.hash, count);
    records.push(toTransfer(entry, query, own, count));
  }
  return records;
}

async function ask({ url, apiKey, address, fromBlock, chainId }: HistoryQuery, action: string) {
  const parameters = new URLSearchParams({
    module: 'account',
    action,
    address,
    ...(fromBlock && { startblock: fromBlock }),
    sort: 'desc',
    chainid: chainId,
    ...(apiKey && { apikey: apiKey }),
  });
  const { result } = await fetchJson<{ result: unknown }>(`${url}/api?${parameters}`, LIMITS);
  if (!Array.isArray(result)) throw new Error(`The explorer refused: ${String(result).slice(0, 200)}`);
  return result.filter(isEntry);
}

const isNumber = (text: unknown) => /^(\d{1,78}|0x[0-9a-f]{1,64})$/i.test(String(text));

const namesToken = ({ contractAddress, tokenDecimal }: ExplorerEntry) =>
  isAddress(String(contractAddress), { strict: false }) &&
  (!tokenDecimal || (isNumber(tokenDecimal) && Number(tokenDecimal) <= MOST_DECIMALS));

function isEntry(entry: Partial<ExplorerEntry> | null): entry is ExplorerEntry {
  return (
    !!entry &&
    isHash(String(entry.hash)) &&
    isAddress(String(entry.from), { strict: false }) &&
    (!entry.to || isAddress(String(entry.to), { strict: false })) &&
    [entry.blockNumber, entry.timeStamp, entry.value].every(isNumber) &&
    // A time in the far future would stay at the top of the history for ever.
    Number(entry.timeStamp) <= Date.now() / 1000 + 366 * DAY
  );
}

const hex = (text: string) => (isNumber(text) ? `0x${BigInt(text).toString(16)}` : undefined);

function toRecord(
  entry: ExplorerEntry,
  { chainId, networkID }: HistoryQuery,
  own: string,
): TransactionRecord {
  const to = entry.to?.toLowerCase();
  const data = String(entry.input).slice(0, LONGEST_DATA);
  const succeeded = !entry.isError || entry.isError === '0';
  return {
    id: `${chainId}-${entry.hash}`,
    status: succeeded ? 'confirmed' : 'failed',
    time: Number(entry.timeStamp) * 1000,
    networkID,
    chainId,
    blockNumber: BigInt(entry.blockNumber).toString(),
    transactionHash: entry.hash,
    transaction: {
      from: entry.from.toLowerCase(),
      ...(to && { to }),
      value: hex(entry.value),
      ...(/^0x[0-9a-f]+$/i.test(data) && { data }),
      gas: hex(entry.gas),
      gasPrice: hex(entry.gasPrice),
      gasUsed: hex(entry.gasUsed),
      nonce: hex(entry.nonce),
    },
    // A transaction that used exactly 21,000 gas ran no contract code.
    ...((to === own || hex(entry.gasUsed) === '0x5208') && { toSmartContract: false }),
    ...(!succeeded && { error: { message: 'Transaction failed' } }),
  };
}

function toTransfer(
  entry: ExplorerEntry,
  query: HistoryQuery,
  own: string,
  count: number,
): TransactionRecord {
  const record = toRecord(entry, query, own);
  const { data: _, ...transaction } = record.transaction;
  return {
    ...record,
    id: `${record.id}-${entry.contractAddress.toLowerCase()}-${count}`,
    transaction,
    isTransfer: true,
    transferInformation: {
      contractAddress: entry.contractAddress.toLowerCase(),
      decimals: Number(entry.tokenDecimal ?? 0),
      symbol: clipLabel(String(entry.tokenSymbol ?? ''), LONGEST_SYMBOL),
    },
  };
}
