import type { Hex } from 'viem';
import { keccak256, serializeTransaction } from 'viem/utils';
import { type HashSignature, signHash } from './signHash';

/** All that a signature covers; amounts as hexadecimal texts, the chain id as decimal text. */
export interface SignableTransaction {
  chainId: string | number;
  nonce: string;
  to?: string;
  value?: string;
  data?: string;
  gas: string;
  gasPrice?: string;
  maxFeePerGas?: string;
  maxPriorityFeePerGas?: string;
  accessList?: readonly { address: string; storageKeys: readonly string[] }[];
}

const amount = (value: string | undefined) => (value ? BigInt(value) : undefined);

export function signTransaction(transaction: SignableTransaction, privateKey: string): Hex {
  const { unsigned, withSignature } = prepareTransaction(transaction);
  return withSignature(signHash(keccak256(unsigned), privateKey));
}

/**
 * Returns the bytes to hash and sign, and a function that adds the signature. The type is EIP-1559 if there is a
 * maximum fee, EIP-2930 if there is an access list, and legacy otherwise.
 */
export function prepareTransaction(transaction: SignableTransaction) {
  const { maxFeePerGas, maxPriorityFeePerGas, accessList, gasPrice } = transaction;
  const common = {
    chainId: Number(transaction.chainId),
    nonce: Number(transaction.nonce),
    to: transaction.to as Hex | undefined,
    value: amount(transaction.value),
    data: (transaction.data || undefined) as Hex | undefined,
    gas: BigInt(transaction.gas),
  };
  if (!Number.isSafeInteger(common.chainId) || common.chainId <= 0)
    throw new Error('A transaction needs the id of its chain');
  const fees = maxFeePerGas
    ? {
        type: 'eip1559',
        accessList,
        maxFeePerGas: amount(maxFeePerGas),
        maxPriorityFeePerGas: amount(maxPriorityFeePerGas ?? '0x0'),
      }
    : accessList
      ? { type: 'eip2930', accessList, gasPrice: amount(gasPrice) }
      : { type: 'legacy', gasPrice: amount(gasPrice) };
  const fields = { ...common, ...fees } as Parameters<typeof serializeTransaction>[0];
  return {
    unsigned: serializeTransaction(fields),
    isLegacy: fees.type === 'legacy',
    withSignature: (signature: HashSignature): Hex =>
      serializeTransaction(fields, { ...signature, v: signature.yParity ? 28n : 27n }),
  };
}
