import { track } from 'app/analytics/track';
import { Engine } from 'app/engine/Engine';
import type { Fees } from 'app/fees/useFees';
import { gasParams, requestParams, type TransactionRequest } from './requestParams';
import type { CalledToken } from './useToken';
import { useTransactionEvents } from './useTransactionEvents';

interface Subject {
  /** The token that is sent, where one is. */
  moved?: CalledToken;
  coin: { symbol?: string };
  actionKey?: string;
  /** The sheet has loaded its data. */
  isReady: boolean;
}

/** Tells analytics that a transaction was asked for or rejected, and gives what they hear of it in between. */
export function useApprovalReports(
  request: TransactionRequest,
  fees: Fees,
  { moved, coin, actionKey, isReady }: Subject,
) {
  const { symbol } = moved ?? coin;
  const assetType = moved?.tokenId ? 'ERC721' : moved ? 'ERC20' : 'ETH';
  const params = () =>
    requestParams(request, fees, symbol, { asset_type: { value: assetType, anonymous: true } });
  const tracking = () => ({
    view: 'Approval',
    network: Engine.context.NetworkController.state.provider.type,
    activeCurrency: symbol,
    assetType,
  });
  useTransactionEvents(request.id, {
    isReady,
    onStarted() {
      track('DAPP_TRANSACTION_STARTED', params());
      track('TRANSACTIONS_CONFIRM_STARTED');
    },
    onRejected() {
      if (!fees.isEditing) track('TRANSACTIONS_CANCEL_TRANSACTION', tracking());
      track('DAPP_TRANSACTION_CANCELLED', params());
    },
  });
  return {
    gasParams: gasParams(request, fees, symbol),
    sent: () => track('DAPP_TRANSACTION_COMPLETED', params()),
    feeOpened: () => track('TRANSACTIONS_EDIT_TRANSACTION', { ...tracking(), actionKey }),
    feeClosed: () => track('TRANSACTIONS_CONFIRM_STARTED', tracking()),
  };
}
