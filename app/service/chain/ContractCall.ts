import type { ContractFunctionArgs, ContractFunctionName, ContractFunctionReturnType, Hex } from 'viem';
import { encodeFunctionData } from 'viem/utils';
import { marketplaceAbis } from '../marketplaceAbis';

type Abis = ReturnType<typeof marketplaceAbis>;
type Any = 'view' | 'nonpayable';

export type ContractKind = keyof Abis;
export type FunctionOf<Kind extends ContractKind> = ContractFunctionName<Abis[Kind], Any>;
export type ArgumentsOf<Kind extends ContractKind, Name extends FunctionOf<Kind>> = ContractFunctionArgs<
  Abis[Kind],
  Any,
  Name
>;
export type ResultOf<Kind extends ContractKind, Name extends FunctionOf<Kind>> = ContractFunctionReturnType<
  Abis[Kind],
  Any,
  Name
>;

/** A stage, a token id or an order id, in whichever form a record has it. */
export type Whole = bigint | number | string;

export const encodeCall = (kind: ContractKind, functionName: string, args: unknown): Hex =>
  encodeFunctionData({
    abi: marketplaceAbis()[kind] as readonly unknown[],
    functionName,
    args: args as unknown[],
  });
