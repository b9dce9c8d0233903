import { strings } from 'app/i18n/strings';
import { KEYSTONE_TX_CANCELED } from 'kit/keyrings/QRExchange';
import { NodeUnreachableError } from 'kit/rpc/errors';

/** The error text for the user: translated for common causes, or else the contract's own revert reason. */
export function failureText(failure: unknown): string {
  if (failure instanceof NodeUnreachableError) return strings('borvik.node_unreachable');
  const text = failure instanceof Error ? failure.message : String(failure);
  if (text.startsWith(KEYSTONE_TX_CANCELED)) return strings('notifications.wc_signed_rejected_title');
  if (text === 'Invalid password') return strings('login.invalid_password');
  if (text === 'The wallet is locked') return strings('borvik.wallet_locked');
  if (/transfer amount exceeds balance/i.test(text)) return strings('borvik.lmrnotenough');
  // The allowance always covers the price that was shown, so running short of it means that the price went up.
  if (/insufficient allowance|amount exceeds allowance/i.test(text)) return strings('borvik.price_changed');
  if (/insufficient funds|exceeds allowance: \d|gas required exceeds/i.test(text))
    return strings('borvik.atten8');
  return text.replace(/^execution reverted:\s*/, '').slice(0, 200);
}
