import { strings } from 'app/i18n/strings';
import { KEYSTONE_TX_CANCELED } from 'kit/keyrings/QRExchange';
import { ContractError } from 'kit/rpc/ContractReader';
import { NodeUnreachableError, RpcError } from 'kit/rpc/errors';

/** An error whose message is written for the user. */
export class TextError extends Error {}

/** The error messages for a wrong password from the vault, the keyrings and the native cipher. */
const WRONG_PASSWORD = ['decrypt failed', 'invalid password', 'openssl_internal:bad_decrypt'];

/** Whether an error means that the password was wrong. */
export function isWrongPassword(error: unknown): boolean {
  const text = String(error).toLowerCase();
  return WRONG_PASSWORD.some(ending => text.endsWith(ending));
}

const CAUSES: [RegExp, string][] = [
  [/^The wallet is locked$/, 'transaction.wallet_locked'],
  [/insufficient funds|exceeds allowance: \d|gas required exceeds/i, 'transaction.insufficient'],
  [/with the same nonce|nonce too low/i, 'transaction.nonce_taken'],
];

/**
 * Why something failed, in the user's language. Only the reason that a node or a contract gives is quoted as it stands;
 * what else an error says is for the log.
 */
export function explainFailure(failure: unknown): string {
  if (failure instanceof TextError) return failure.message;
  if (failure instanceof NodeUnreachableError) return strings('wallet.network_unreachable');
  if (isWrongPassword(failure)) return strings('login.invalid_password');
  const text = failure instanceof Error ? failure.message : String(failure);
  if (text.startsWith(KEYSTONE_TX_CANCELED)) return strings('notifications.wc_signed_rejected_title');
  const [, cause] = CAUSES.find(([pattern]) => pattern.test(text)) ?? [];
  if (cause) return strings(cause);
  const refusal = failure instanceof ContractError ? failure.cause : failure;
  if (!(refusal instanceof RpcError)) return strings('transaction.unexpected');
  const reason = refusal.message.replace(/^execution reverted:\s*/, '').slice(0, 200);
  return strings('transaction.refused', { reason });
}
