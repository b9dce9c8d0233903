/*
 * Collects contract calls in a queue and sends them to the node as `eth_call` requests, many
 * packed into one where possible. The first call to enter an empty queue schedules the sending,
 * which takes the whole queue, fixes one node for it and splits it into chunks. A chunk goes
 * through the multicall contract, or call by call when it holds a single call or the node is known
 * to lack that contract. Each caller's promise is settled separately, so one reverted call does
 * not fail its neighbours.
 */
import type { Address, Hex } from 'viem';
import { decodeFunctionResult, encodeFunctionData, parseAbi } from 'viem/utils';
import { sleep } from '../controllers/sleep';
import { isRevert, NodeUnreachableError } from './errors';
import type { Provider } from './Provider';

/** Multicall3 is deployed at this address on nearly every chain. */
export const MULTICALL: Address = '0xcA11bde05977b3631167028862bE2a173976CA11';

const multicallAbi = parseAbi([
  'struct Call { address target; bool allowFailure; bytes callData; }',
  'struct Result { bool success; bytes returnData; }',
  'function aggregate3(Call[] calls) view returns (Result[])',
]);
/** Few enough that putting them together and reading the answer holds no touch up. */
const CALLS_PER_REQUEST = 50;

/** The call reverted, or there is no contract at the address. */
export class ContractError extends Error {
  override name = 'ContractError';
}

/** For `.catch`: turns a `ContractError` into undefined and rethrows every other error. */
export function nothingIfRefused(error: unknown): undefined {
  if (!(error instanceof ContractError)) throw error;
}

interface Call {
  target: Address;
  callData: Hex;
  resolve(answer: Hex): void;
  reject(error: unknown): void;
}

/**
 * Makes read-only contract calls. Calls made at the same time are batched into one multicall where the chain has one.
 */
export class ContractReader {
  #waiting: Call[] = [];
  /**
   * Kept per node object, so what was learned about one chain's node is not applied to another's.
   */
  #nodesWithoutMulticall = new WeakSet<Provider>();

  constructor(private readonly provider: () => Provider) {}

  call(target: Address, callData: Hex): Promise<Hex> {
    return new Promise((resolve, reject) => {
      this.#waiting.push({ target, callData, resolve, reject });
      // A microtask runs after the current synchronous code, so calls made in the same stretch
      // join this batch. Only the first schedules it.
      if (this.#waiting.length === 1) void Promise.resolve().then(() => this.#sendAll());
    });
  }

  async #sendAll(): Promise<void> {
    const calls = this.#waiting;
    // Emptied before anything is awaited, so that a call made from now on starts a batch of its
    // own.
    this.#waiting = [];
    try {
      const provider = this.provider();
      // Pinned once, so that later chunks still reach the same chain if the network is switched
      // during a pause.
      const node = provider.pin?.() ?? provider;
      for (let start = 0; start < calls.length; start += CALLS_PER_REQUEST) {
        // Gives way to other work between chunks: 120 calls go out as 50, 50 and 20. The chunks
        // are not awaited, so their requests can overlap.
        if (start) await sleep(0);
        void this.#sendTogether(node, calls.slice(start, start + CALLS_PER_REQUEST));
      }
    } catch (error) {
      for (const { reject } of calls) reject(error);
    }
  }

  async #sendTogether(node: Provider, calls: Call[]): Promise<void> {
    if (calls.length === 1 || this.#nodesWithoutMulticall.has(node)) return sendOneByOne(node, calls);
    try {
      const results = await aggregate(node, calls);
      if (!results) {
        this.#nodesWithoutMulticall.add(node);
        return sendOneByOne(node, calls);
      }
      calls.forEach(({ resolve, reject }, index) => {
        const { success, returnData } = results[index];
        if (success) resolve(returnData);
        else reject(new ContractError('The contract refused the call'));
      });
    } catch (error) {
      // An unreachable node fails the whole chunk without marking the node as lacking a multicall,
      // so the next batch tries it again.
      for (const { reject } of calls) reject(error);
    }
  }
}

/** Undefined where no multicall answers. */
export async function aggregate(node: Provider, calls: Pick<Call, 'target' | 'callData'>[]) {
  const multicall = { abi: multicallAbi, functionName: 'aggregate3' } as const;
  const args = [calls.map(({ target, callData }) => ({ target, callData, allowFailure: true }))] as const;
  try {
    const data = await ethCall(node, MULTICALL, encodeFunctionData({ ...multicall, args }));
    // An address without code answers `0x`, which cannot be decoded. The empty list then differs
    // in length from the calls, and the result is undefined.
    const results = data === '0x' ? [] : decodeFunctionResult({ ...multicall, data });
    return results.length === calls.length ? results : undefined;
  } catch (error) {
    if (error instanceof ContractError) return undefined;
    throw error;
  }
}

function sendOneByOne(node: Provider, calls: Call[]): void {
  for (const { target, callData, resolve, reject } of calls)
    ethCall(node, target, callData).then(resolve, reject);
}

async function ethCall(node: Provider, to: Address, data: Hex): Promise<Hex> {
  const answer = await node.request({ method: 'eth_call', params: [{ to, data }, 'latest'] }).catch(error => {
    throw isRevert(error) ? new ContractError(error.message, { cause: error }) : error;
  });
  // Accepts only whole bytes in hexadecimal; `0x` alone passes as an empty answer.
  if (typeof answer !== 'string' || answer.length % 2 || !/^0x[0-9a-f]*$/i.test(answer))
    throw new NodeUnreachableError('The node gave an answer that cannot be read');
  return answer as Hex;
}
