import { decodeFunctionResult, encodeFunctionData, toHex, type Abi, type Address, type Hex } from 'viem';
import type { Chain } from '../startChain';
import type { CompiledContract } from './compile';
import compiled from './compiled.json';

type ContractName = keyof typeof compiled.contracts;

export interface Contract {
  address: Address;
  abi: Abi;
  read<Result = any>(name: string, ...args: unknown[]): Promise<Result>;
  /** Sent by the account that deployed it; `send` names another one. */
  write(name: string, ...args: unknown[]): Promise<Hex>;
  send(from: Address, name: string, ...args: unknown[]): Promise<Hex>;
}

interface DeployOptions {
  /** Puts the contract at this address instead of a new one. */
  at?: Address;
  /** Deploys, and gets a token's first supply. Any address will do; the node's first account if missing. */
  from?: Address;
}

/**
 * Puts a contract on the chain. The arguments go to its `init`, which stands in for a constructor, since code
 * that is put at a given address never runs one.
 *
 * @example const token = await deploy(chain, 'ERC20', ['Gold', 'GLD', 18, 10n ** 24n]);
 *          await token.write('transfer', receiver, 5n);
 */
export async function deploy(
  chain: Chain,
  name: ContractName,
  args: unknown[] = [],
  options: DeployOptions = {},
): Promise<Contract> {
  const { abi, bytecode } = compiled.contracts[name] as CompiledContract;
  const from = options.from ?? (await chain.rpc<Address[]>('eth_accounts'))[0];
  let address = options.at;
  if (address) await placeCode(chain, name, address);
  else address = (await transact(chain, { from, data: bytecode })).contractAddress as Address;
  const contract = contractAt(chain, name, address, from);
  if (abi.some(item => item.type === 'function' && item.name === 'init'))
    await contract.write('init', ...args);
  return contract;
}

/** Puts a contract's code at an address, and calls nothing. */
export const placeCode = (chain: Chain, name: ContractName, address: Address) =>
  chain.rpc('anvil_setCode', address, compiled.contracts[name].code);

/** A contract that already stands on the chain. */
export function contractAt(chain: Chain, name: ContractName, address: Address, from?: Address): Contract {
  const abi = compiled.contracts[name].abi as Abi;
  const send: Contract['send'] = async (sender, functionName, ...args) =>
    (
      await transact(chain, {
        from: sender,
        to: address,
        data: encodeFunctionData({ abi, functionName, args }),
      })
    ).transactionHash;
  return {
    address,
    abi,
    send,
    read: async (functionName, ...args) => {
      const data = encodeFunctionData({ abi, functionName, args });
      const result = await chain.rpc<Hex>('eth_call', { to: address, data }, 'latest');
      return decodeFunctionResult({ abi, functionName, args, data: result }) as any;
    },
    write: async (functionName, ...args) =>
      send(from ?? (await chain.rpc<Address[]>('eth_accounts'))[0], functionName, ...args),
  };
}

interface Receipt {
  status: Hex;
  transactionHash: Hex;
  contractAddress: Address | null;
}

export type Call = [from: Address, contract: Contract, name: string, ...args: unknown[]];

/** Carries out calls in their order, many times faster than one by one. The senders need no keys. */
export async function inOneBlock(chain: Chain, calls: Call[]): Promise<void> {
  const senders = new Set(calls.map(([from]) => from));
  await Promise.all([chain.hold(), ...[...senders].map(from => impersonate(chain, from))]);
  // The node fills a block by price, so each call offers a little less than the one before.
  const highest = BigInt(await chain.rpc<Hex>('eth_gasPrice')) + BigInt(calls.length);
  const nonces = new Map<Address, number>();
  for (const from of senders)
    nonces.set(from, Number(await chain.rpc('eth_getTransactionCount', from, 'latest')));
  const transactions = calls.map(([from, { address, abi }, functionName, ...args], index) => {
    const nonce = nonces.get(from)!;
    nonces.set(from, nonce + 1);
    const data = encodeFunctionData({ abi, functionName, args });
    return {
      from,
      to: address,
      data,
      nonce: toHex(nonce),
      gas: toHex(1_000_000),
      gasPrice: toHex(highest - BigInt(index)),
    };
  });
  const hashes = await chain.batch<Hex>(transactions.map(one => ['eth_sendTransaction', one]));
  await chain.release();
  const receipts = await chain.rpc<Receipt[]>('eth_getBlockReceipts', 'latest');
  const done = receipts
    .filter(({ status }) => status === '0x1')
    .map(({ transactionHash }) => transactionHash);
  const failed = hashes.findIndex(hash => !done.includes(hash));
  if (failed >= 0) throw new Error(`Call ${failed + 1}, ${calls[failed][2]}, was reverted`);
}

async function impersonate(chain: Chain, address: Address) {
  await chain.rpc('anvil_impersonateAccount', address);
  await chain.rpc('anvil_setBalance', address, '0x56bc75e2d63100000');
}

/** Sends from any address, known to the node or not, and waits for the block. */
export async function transact(
  chain: Chain,
  transaction: { from: Address; to?: Address; data?: Hex; value?: Hex },
): Promise<Receipt> {
  const known = await chain.rpc<Address[]>('eth_accounts');
  if (!known.some(address => address.toLowerCase() === transaction.from.toLowerCase()))
    await impersonate(chain, transaction.from);
  // With its own price, since a chain without a base fee refuses the node's default form.
  const gasPrice = await chain.rpc<Hex>('eth_gasPrice');
  const hash = await chain.rpc<Hex>('eth_sendTransaction', { ...transaction, gasPrice });
  for (;;) {
    const receipt = await chain.rpc<Receipt | null>('eth_getTransactionReceipt', hash);
    if (receipt?.status === '0x0') {
      await chain.rpc('eth_call', transaction, 'latest'); // throws with the reason
      throw new Error(`Transaction ${hash} was reverted`);
    }
    if (receipt) return receipt;
    await new Promise(resolve => setTimeout(resolve, 20));
  }
}
