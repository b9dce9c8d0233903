import { ANALYTICS_EVENT_OPTS } from 'app/analytics/analyticsEvents';
import { EventTracking } from 'app/analytics/EventTracking';
import { trackLater } from 'app/components/UI/headers/headerControls';
import { Engine } from 'app/engine/Engine';
import type { Fees } from 'app/fees/useFees';
import { gasParams, requestParams, type TransactionRequest } from './requestParams';
import type { CalledToken } from './useToken';
import { useTransactionEvents } from './useTransactionEvents';

const { DAPP_TRANSACTION_STARTED, DAPP_TRANSACTION_COMPLETED, DAPP_TRANSACTION_CANCELLED } =
  EventTracking.ANALYTICS_EVENTS;
const { TRANSACTIONS_CONFIRM_STARTED, TRANSACTIONS_EDIT_TRANSACTION, TRANSACTIONS_CANCEL_TRANSACTION } =
  ANALYTICS_EVENT_OPTS;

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
      EventTracking.trackEvent(DAPP_TRANSACTION_STARTED, params());
      trackLater(TRANSACTIONS_CONFIRM_STARTED);
    },
    onRejected() {
      if (!fees.isEditing) trackLater(TRANSACTIONS_CANCEL_TRANSACTION, tracking);
      EventTracking.trackEvent(DAPP_TRANSACTION_CANCELLED, params());
    },
  });
  return {
    gasParams: gasParams(request, fees, symbol),
    sent: () => EventTracking.trackEvent(DAPP_TRANSACTION_COMPLETED, params()),
    feeOpened: () => trackLater(TRANSACTIONS_EDIT_TRANSACTION, () => ({ ...tracking(), actionKey })),
    feeClosed: () => trackLater(TRANSACTIONS_CONFIRM_STARTED, tracking),
  };
}
