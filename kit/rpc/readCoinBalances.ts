import type { Address } from 'viem';
import { encodeFunctionData, numberToHex, parseAbi } from 'viem/utils';
import { aggregate, MULTICALL } from './ContractReader';
import type { Provider } from './Provider';

const abi = parseAbi(['function getEthBalance(address account) view returns (uint256)']);

const nodesWithoutMulticall = new WeakSet<Provider>();

/** A balance has at most 32 bytes. */
const readBalance = (answer: unknown) =>
  typeof answer === 'string' && /^0x[0-9a-f]{1,64}$/i.test(answer) ? numberToHex(BigInt(answer)) : undefined;

/**
 * The coins of each address as hexadecimal wei, in one request where the chain has a multicall. A balance that cannot
 * be had is undefined.
 */
export async function readCoinBalances(
  node: Provider,
  addresses: readonly string[],
): Promise<(string | undefined)[]> {
  if (addresses.length > 1 && !nodesWithoutMulticall.has(node)) {
    const calls = addresses.map(address => ({
      target: MULTICALL,
      callData: encodeFunctionData({ abi, args: [address as Address] }),
    }));
    try {
      const results = await aggregate(node, calls);
      if (results?.every(one => one.success)) return results.map(one => readBalance(one.returnData));
      nodesWithoutMulticall.add(node);
    } catch {
      return addresses.map(() => undefined);
    }
  }
  return Promise.all(
    addresses.map(address =>
      node
        .request({ method: 'eth_getBalance', params: [address, 'latest'] })
        .then(readBalance, () => undefined),
    ),
  );
}
