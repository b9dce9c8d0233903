import type { Hex } from 'viem';
import { decodeFunctionResult, encodeFunctionData, getAddress, hexToString, parseAbi } from 'viem/utils';
import { ContractError, ContractReader, nothingIfRefused } from '../rpc/ContractReader';
import type { Provider } from '../rpc/Provider';
import { Controller } from './Controller';
import type { PreferencesState } from './PreferencesController';
import type { Subscribe } from './Subscribe';
import { clipLabel, LONGEST_NAME, LONGEST_SYMBOL } from '../rpc/clipLabel';

const abi = parseAbi([
  'function name() view returns (string)',
  'function symbol() view returns (string)',
  'function decimals() view returns (uint8)',
  'function balanceOf(address) view returns (uint256)',
  'function supportsInterface(bytes4) view returns (bool)',
  'function ownerOf(uint256) view returns (address)',
  'function tokenURI(uint256) view returns (string)',
  'function uri(uint256) view returns (string)',
]);
// ERC-1155's `balanceOf` has the same name as ERC-20's but other arguments, so it needs a separate ABI.
const editionsAbi = parseAbi(['function balanceOf(address, uint256) view returns (uint256)']);

export const ERC20 = 'ERC20';
export const ERC721 = 'ERC721';
export const ERC1155 = 'ERC1155';
const INTERFACES = { [ERC721]: '0x80ac58cd', [ERC1155]: '0xd9b67a26' } as const;

interface AssetsContractOptions {
  onPreferencesStateChange?: Subscribe<PreferencesState>;
}

/**
 * Reads token and NFT contracts on the current chain. Calls made at the same time are batched into one multicall where
 * the chain has one. A call that reverts or returns undecodable data rejects.
 */
export class AssetsContractController extends Controller<object> {
  readonly name = 'AssetsContractController';
  #provider?: Provider;
  #reader = new ContractReader(() => {
    if (!this.#provider) throw new Error('No network is configured');
    return this.#provider;
  });

  constructor(_options: AssetsContractOptions = {}) {
    super({});
  }

  configure({ provider }: { provider?: Provider }): void {
    if (provider) this.#provider = provider;
  }

  /** In minimal units. */
  async getERC20BalanceOf(address: string, account: string): Promise<bigint> {
    return this.#read(address, 'balanceOf', [getAddress(account)]);
  }

  async getERC20TokenDecimals(address: string): Promise<number> {
    return this.#read(address, 'decimals', []);
  }

  async getERC721AssetName(address: string): Promise<string> {
    return this.#readText(address, 'name');
  }

  /** Serves tokens of every standard. */
  async getERC721AssetSymbol(address: string): Promise<string> {
    return this.#readText(address, 'symbol');
  }

  async getERC721TokenURI(address: string, tokenId: string): Promise<string> {
    return this.#read(address, 'tokenURI', [BigInt(tokenId)]);
  }

  async getERC721OwnerOf(address: string, tokenId: string): Promise<string> {
    return this.#read(address, 'ownerOf', [BigInt(tokenId)]);
  }

  async getERC1155BalanceOf(account: string, address: string, tokenId: string): Promise<bigint> {
    const call = { abi: editionsAbi, functionName: 'balanceOf' } as const;
    const args = [getAddress(account), BigInt(tokenId)] as const;
    const data = await this.#reader.call(getAddress(address), encodeFunctionData({ ...call, args }));
    return decode(data, () => decodeFunctionResult({ ...call, data }));
  }

  async getERC1155TokenURI(address: string, tokenId: string): Promise<string> {
    return this.#read(address, 'uri', [BigInt(tokenId)]);
  }

  /** Also returns false for contracts that do not implement ERC-165. */
  async supportsStandard(address: string, standard: keyof typeof INTERFACES): Promise<boolean> {
    const answer = this.#read<boolean>(address, 'supportsInterface', [INTERFACES[standard]]);
    return (await answer.catch(nothingIfRefused)) ?? false;
  }

  /** The account's balances of these tokens, in minimal units; tokens that it does not hold are left out. */
  async getBalancesInSingleCall(account: string, tokens: readonly string[]): Promise<Record<string, bigint>> {
    const answers = await Promise.allSettled(tokens.map(address => this.getERC20BalanceOf(address, account)));
    const failure = answers.find(
      (answer): answer is PromiseRejectedResult =>
        answer.status === 'rejected' && !(answer.reason instanceof ContractError),
    );
    if (failure) throw failure.reason;
    const balances: Record<string, bigint> = {};
    answers.forEach((answer, index) => {
      if (answer.status === 'fulfilled' && answer.value > 0n) balances[tokens[index]] = answer.value;
    });
    return balances;
  }

  async #read<Result>(
    address: string,
    functionName: (typeof abi)[number]['name'],
    args: unknown[],
  ): Promise<Result> {
    const callData = encodeFunctionData({ abi, functionName, args } as Parameters<
      typeof encodeFunctionData
    >[0]);
    const data = await this.#reader.call(getAddress(address), callData);
    return decode(data, () => decodeFunctionResult({ abi, functionName, data }) as Result);
  }

  /** Some early tokens return `bytes32` instead of `string`. */
  async #readText(address: string, functionName: 'name' | 'symbol'): Promise<string> {
    const data = await this.#reader.call(getAddress(address), encodeFunctionData({ abi, functionName }));
    const text =
      data.length === 66
        ? hexToString(data)
        : decode(data, () => decodeFunctionResult({ abi, functionName, data }));
    return clipLabel(text, functionName === 'name' ? LONGEST_NAME : LONGEST_SYMBOL);
  }
}

function decode<Result>(data: Hex, read: () => Result): Result {
  try {
    return read();
  } catch (cause) {
    const message =
      data === '0x' ? 'There is no such contract' : 'The contract gave an answer that makes no sense';
    throw new ContractError(message, { cause });
  }
}
