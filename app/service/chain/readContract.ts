import type { Address } from 'viem';
import { decodeFunctionResult } from 'viem/utils';
import { ContractError, MULTICALL } from 'kit/rpc/ContractReader';
import { marketplaceAbis } from '../marketplaceAbis';
import {
  encodeCall,
  type ArgumentsOf,
  type ContractKind,
  type FunctionOf,
  type ResultOf,
} from './ContractCall';
import { marketNode } from './marketNode';

const GET_BLOCK_NUMBER = '0x42cbb15c';

/** The newest block that the node knows. Reads that are started together with this one answer for that very block. */
export async function readBlock(): Promise<bigint> {
  const { reader } = await marketNode();
  return BigInt(await reader.call(MULTICALL, GET_BLOCK_NUMBER));
}

/**
 * Reads from one of the marketplace's contracts. Reads started together are batched into one request. A `ContractError`
 * means that the call reverted; any other error says nothing about the contract.
 *
 * @example await readContract('cell', NFT, 'pointRecords', [owner])
 */
export async function readContract<Kind extends ContractKind, Name extends FunctionOf<Kind>>(
  kind: Kind,
  address: string,
  functionName: Name,
  args: ArgumentsOf<Kind, Name>,
): Promise<ResultOf<Kind, Name>> {
  const { reader } = await marketNode();
  const data = await reader.call(address as Address, encodeCall(kind, functionName, args));
  if (data === '0x') throw new ContractError('There is no such contract');
  const abi = marketplaceAbis()[kind] as readonly unknown[];
  return decodeFunctionResult({ abi, functionName: functionName as string, data }) as ResultOf<Kind, Name>;
}
