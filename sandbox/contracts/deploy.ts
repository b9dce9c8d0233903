import { decodeFunctionResult, encodeFunctionData, type Abi, type Address, type Hex } from 'viem';
import type { Chain } from '../startChain';
import type { CompiledContract } from './compile';
import compiled from './compiled.json';

export type ContractName = keyof typeof compiled.contracts;

export interface Contract {
  address: Address;
  abi: Abi;
  read<Result = any>(name: string, ...args: unknown[]): Promise<Result>;
  /** Sent by the account that deployed it; `send` names another one. */
  write(name: string, ...args: unknown[]): Promise<Hex>;
  send(from: Address, name: string, ...args: unknown[]): Promise<Hex>;
}

export interface DeployOptions {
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
  const { abi, bytecode, code } = compiled.contracts[name] as CompiledContract;
  const from = options.from ?? (await chain.rpc<Address[]>('eth_accounts'))[0];
  let address = options.at;
  if (address) await chain.rpc('anvil_setCode', address, code);
  else address = (await transact(chain, { from, data: bytecode })).contractAddress as Address;
  const contract = contractAt(chain, name, address, from);
  if (abi.some(item => item.type === 'function' && item.name === 'init'))
    await contract.write('init', ...args);
  return contract;
}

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

/** Sends from any address, known to the node or not, and waits for the block. */
async function transact(
  chain: Chain,
  transaction: { from: Address; to?: Address; data: Hex },
): Promise<Receipt> {
  const known = await chain.rpc<Address[]>('eth_accounts');
  if (!known.some(address => address.toLowerCase() === transaction.from.toLowerCase())) {
    await chain.rpc('anvil_impersonateAccount', transaction.from);
    await chain.rpc('anvil_setBalance', transaction.from, '0x56bc75e2d63100000');
  }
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
