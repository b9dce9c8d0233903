import { isAddress, isHex } from 'viem/utils';
import type { TransactionParams } from './TransactionRecord';

type Quantity = string | number | bigint | null | undefined;

/** A transaction as callers hold it: amounts may still be big integers. */
export type TransactionInput = {
  [Field in keyof TransactionParams]?: TransactionParams[Field] | Quantity;
};

const MAX = 2n ** 256n - 1n;
const QUANTITIES = [
  'value',
  'gas',
  'gasPrice',
  'maxFeePerGas',
  'maxPriorityFeePerGas',
  'nonce',
  'estimatedBaseFee',
  'gasUsed',
] as const;

/**
 * Checks a transaction and brings it into its one form: lower-case addresses, hexadecimal amounts, nothing else.
 * Texts without `0x` are refused, since nobody can tell whether they are decimal.
 */
export function normalizeTransaction(input: TransactionInput): TransactionParams {
  const transaction: TransactionParams = { from: readAddress('from', input.from) };
  if (input.to && input.to !== '0x') transaction.to = readAddress('to', input.to);
  if (input.data && input.data !== '0x') {
    if (!isHex(input.data) || input.data.length % 2)
      throw new Error('The "data" of a transaction must be hexadecimal');
    transaction.data = input.data;
  }
  if (!transaction.to && !transaction.data) throw new Error('A transaction needs a recipient');
  for (const field of QUANTITIES) {
    const value = readQuantity(field, input[field]);
    if (value !== undefined) transaction[field] = value;
  }
  transaction.value ??= '0x0';
  if (Array.isArray(input.accessList)) transaction.accessList = input.accessList;
  return transaction;
}

export function readAddress(field: string, value: unknown): string {
  if (typeof value !== 'string' || !isAddress(value, { strict: false }))
    throw new Error(`The "${field}" of a transaction must be an address`);
  return value.toLowerCase();
}

export function readQuantity(field: string, value: unknown): string | undefined {
  if (value === undefined || value === null || value === '') return undefined;
  const isReadable =
    typeof value === 'bigint' ||
    (typeof value === 'number' && Number.isSafeInteger(value)) ||
    (typeof value === 'string' && /^0x[0-9a-f]*$/i.test(value));
  const amount = isReadable ? BigInt(value === '0x' ? 0 : (value as string)) : -1n;
  if (amount < 0n || amount > MAX)
    throw new Error(`The "${field}" of a transaction must be a hexadecimal amount`);
  return `0x${amount.toString(16)}`;
}
