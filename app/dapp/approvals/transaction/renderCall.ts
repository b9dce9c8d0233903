import { isGrant, renderPieces, type TokenCall } from 'app/engine/transactionData';
import { strings } from 'app/i18n/strings';
import { renderAmount } from 'app/send/transfer/renderAmount';
import { renderAllowance } from '../allowance/spendLimit';
import type { CalledToken } from './useToken';

/** Not so a permission that is taken back, or a transfer of nothing. While nobody knows, 0 may be the number of an NFT. */
export const isGiving = ({ method, amount }: TokenCall, token: CalledToken): boolean =>
  amount > 0n || (method !== 'setApprovalForAll' && (!!token.tokenId || token.isUnreadable));

/** What a token call moves, or lets somebody move. */
export function renderCall(call: TokenCall, token: CalledToken): string {
  if (call.method === 'setApprovalForAll') return strings('approval.all_nfts');
  if (token.tokenId) return renderPieces(call, Infinity);
  return isGrant(call) ? renderAllowance(call.amount, token) : renderAmount(call.amount, token);
}
