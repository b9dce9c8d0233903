import { isGrant, type TokenCall } from 'app/engine/transactionData';
import { strings } from 'app/i18n/strings';
import { renderAmount } from 'app/send/transfer/renderAmount';
import { renderAllowance } from '../allowance/spendLimit';
import type { CalledToken } from './useToken';

/** What a token call moves, or lets somebody move. */
export function renderCall(call: TokenCall, token: CalledToken): string {
  const { method, amount, count = 1n } = call;
  if (method === 'setApprovalForAll') return strings('approval.all_nfts');
  if (!token.tokenId) return isGrant(call) ? renderAllowance(amount, token) : renderAmount(amount, token);
  const piece = `${strings('unit.token_id')}${token.tokenId}`;
  return count === 1n ? piece : `${count} × ${piece}`;
}
