import type { Provider } from '../rpc/Provider';
import { readQuantity } from './normalizeTransaction';
import type { TransactionParams } from './TransactionRecord';

/** A fee may be this many times the usual one before its user is asked about it. */
export const UNUSUAL_FEE = 3n;
/** What a plain transfer needs. */
export const PLAIN_GAS = '0x5208';

/** What a unit of gas will cost. Whatever the base fee is thought to be, nobody pays more than the maximum. */
export function likelyGasPrice(baseFee: bigint, tip: bigint, most: bigint): bigint {
  const likely = baseFee + tip;
  return likely < most ? likely : most;
}

export interface GasEstimate {
  /** Hexadecimal texts. */
  gas: string;
  /** Missing when the node did not tell it. */
  gasPrice?: string;
}

export async function hasCode(node: Provider, address: string): Promise<boolean> {
  const code = await node.request<string>({ method: 'eth_getCode', params: [address, 'latest'] });
  return /^0x0*[1-9a-f]/i.test(code);
}

/** Contract calls get a 25 % margin on top of the estimate; the margin stops at 90 % of the block gas limit. */
export async function estimateGas(
  node: Provider,
  transaction: Partial<TransactionParams>,
  toSmartContract?: boolean,
  at?: bigint,
): Promise<GasEstimate> {
  const { from, to, value, data } = transaction;
  const gasPrice = askGasPrice(node).catch(() => undefined);
  const isPlain = !data && !(to && (toSmartContract ?? (await hasCode(node, to))));
  if (isPlain) return { gas: PLAIN_GAS, gasPrice: await gasPrice };
  const [estimate, block] = await Promise.all([
    node.request<string>({
      method: 'eth_estimateGas',
      params: [{ from, to, value, data }, ...(at ? [`0x${at.toString(16)}`] : [])],
    }),
    node.request({ method: 'eth_getBlockByNumber', params: ['latest', false] }),
  ]);
  const needed = BigInt(estimate);
  const limit = (BigInt(block.gasLimit) * 9n) / 10n;
  const generous = (needed * 5n) / 4n;
  const gas = needed > limit ? needed : generous > limit ? limit : generous;
  return { gas: `0x${gas.toString(16)}`, gasPrice: await gasPrice };
}

export async function askGasPrice(node: Provider): Promise<string> {
  const price = readQuantity('gasPrice', await node.request({ method: 'eth_gasPrice' }));
  if (!price) throw new Error('The node gave no gas price');
  return price;
}

/** What three of four have paid less than, since some blocks hold many transactions that are free for their makers. */
export function usualPriceIn(block: { transactions?: { gasPrice?: string }[] } | null): bigint {
  const prices = (block?.transactions ?? []).map(({ gasPrice }) => BigInt(gasPrice ?? 0));
  prices.sort((one, other) => (one < other ? -1 : 1));
  return prices[(prices.length * 3) >> 2] ?? 0n;
}

/** Converts the fees to legacy or EIP-1559 fields, whichever the chain supports. */
export async function fitFees(node: Provider, transaction: TransactionParams): Promise<TransactionParams> {
  const { gasPrice, maxFeePerGas, maxPriorityFeePerGas, ...rest } = transaction;
  if (!maxFeePerGas) return { ...rest, gasPrice: gasPrice ?? (await askGasPrice(node)) };
  const block = await node.request({ method: 'eth_getBlockByNumber', params: ['latest', false] });
  if ((block?.baseFeePerGas ?? undefined) === undefined)
    return { ...rest, gasPrice: gasPrice ?? maxFeePerGas };
  const tip = maxPriorityFeePerGas ?? (await node.request<string>({ method: 'eth_maxPriorityFeePerGas' }));
  const isTooHigh = BigInt(tip) > BigInt(maxFeePerGas);
  return { ...rest, maxFeePerGas, maxPriorityFeePerGas: isTooHigh ? maxFeePerGas : tip };
}
