import { strings } from 'app/i18n/strings';
import { WalletLockedError, WrongPasswordError } from 'kit/keyrings/vaultErrors';
import { ContractError } from 'kit/rpc/ContractReader';
import { isUserRejection, NodeUnreachableError, RpcError } from 'kit/rpc/errors';

/** An error whose message is written for the user. */
export class TextError extends Error {}

const CAUSES: [RegExp, string][] = [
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
  if (failure instanceof WrongPasswordError) return strings('login.invalid_password');
  if (failure instanceof WalletLockedError) return strings('transaction.wallet_locked');
  if (isUserRejection(failure)) return strings('notifications.wc_signed_rejected_title');
  const text = failure instanceof Error ? failure.message : String(failure);
  const [, cause] = CAUSES.find(([pattern]) => pattern.test(text)) ?? [];
  if (cause) return strings(cause);
  const refusal = failure instanceof ContractError ? failure.cause : failure;
  if (!(refusal instanceof RpcError)) return strings('transaction.unexpected');
  const reason = refusal.message.replace(/^execution reverted:\s*/, '').slice(0, 200);
  return strings('transaction.refused', { reason });
}
