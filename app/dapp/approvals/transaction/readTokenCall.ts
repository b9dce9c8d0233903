import { APPROVE_FUNCTION_SIGNATURE, TRANSFER_FUNCTION_SIGNATURE } from 'app/engine/transactionData';
import type { TransactionParams } from 'kit/transactions/TransactionRecord';
import { toBigInt } from 'kit/units/toBigInt';

const signatures = { transfer: TRANSFER_FUNCTION_SIGNATURE, approve: APPROVE_FUNCTION_SIGNATURE };

export interface TokenCall {
  /** The token's contract. */
  token: string;
  /** The recipient of a transfer, or the spender of an approval. */
  party: string;
  /** In minimal units. */
  amount: bigint;
  /** What follows the arguments, without "0x". Some sites add a mark of their own there, which tokens ignore. */
  rest: string;
}

/**
 * The token call that a transaction is. Nothing for data that is cut short, or for a call that sends coins along:
 * shown as a token call, it would hide them.
 */
export function readTokenCall(
  method: keyof typeof signatures,
  { to, value, data = '' }: Pick<TransactionParams, 'to' | 'value' | 'data'>,
): TokenCall | undefined {
  // Older contracts ignore the 12 padding bytes before an address, so non-zero padding must not disguise the call.
  const call = /^(0x[0-9a-f]{8})[0-9a-f]{24}([0-9a-f]{40})([0-9a-f]{64})/.exec(
    data.slice(0, 138).toLowerCase(),
  );
  if (!to || toBigInt(value) > 0n || call?.[1] !== signatures[method]) return undefined;
  return { token: to, party: `0x${call[2]}`, amount: BigInt(`0x${call[3]}`), rest: data.slice(138) };
}
