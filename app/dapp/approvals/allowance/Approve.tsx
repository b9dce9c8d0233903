import { useMemo, useState } from 'react';
import { track, type EventName } from 'app/analytics/track';
import { ClipboardHelper } from 'app/components/ClipboardHelper';
import { showToast } from 'app/components/UI/sheets/Toast';
import { SheetLink } from 'app/components/UI/text/SheetLink';
import { renderShortAddress, toChecksumAddress } from 'app/engine/addresses';
import { AppLogger } from 'app/engine/AppLogger';
import { Engine } from 'app/engine/Engine';
import { fromTokenMinimalUnit } from 'app/engine/numbers';
import { UNLIMITED } from 'app/engine/transactionData';
import { FeeSummary } from 'app/fees/FeeSummary';
import { GasEditor } from 'app/fees/GasEditor';
import { strings } from 'app/i18n/strings';
import { parseRequester } from '../../parseRequester';
import { ApprovalFrame } from '../parts/ApprovalFrame';
import { ReviewEditSlider } from '../parts/ReviewEditSlider';
import type { ApprovalSheetProps } from '../queue/ApprovalRequest';
import { showPeerNotice } from '../showPeerNotice';
import { readPlainApproval } from '../transaction/readPlainApproval';
import { renderCall } from '../transaction/renderCall';
import { gasParams, requestParams } from '../transaction/requestParams';
import { TransactionNotice } from '../transaction/TransactionNotice';
import { useRequestedTransaction } from '../transaction/useRequestedTransaction';
import { useToken } from '../transaction/useToken';
import { useTransactionEvents } from '../transaction/useTransactionEvents';
import { ApproveDetailsCard } from './ApproveDetailsCard';
import { ApproveReview } from './ApproveReview';
import { ContractNicknameEditor } from './ContractNicknameEditor';
import { withLimit, type SpendLimitChoice } from './spendLimit';
import { SpendLimitEditor } from './SpendLimitEditor';

const PROPOSED: SpendLimitChoice = { spendLimitUnlimitedSelected: true, spendLimitCustomValue: '' };

/** The sheet in which the user lets somebody spend a token, up to a limit that they may change. */
export function Approve(sheet: ApprovalSheetProps<'TOKEN_APPROVE'>) {
  const { request, reject, isBusy } = sheet;
  const { transaction } = request.data;
  const { kind, host, isLink } = parseRequester(request.origin);
  const asked = useMemo(() => readPlainApproval(transaction)!, [transaction]);
  const [data, setData] = useState(transaction.data);
  // Read back from the data, so that the sheet can show no other limit than the one that is signed.
  const approval = readPlainApproval({ ...transaction, data })!;
  const contractAddress = toChecksumAddress(asked.token);
  const token = useToken(asked, 'ERC20 Token');
  const [choice, setChoice] = useState(PROPOSED);
  const [page, setPage] = useState<'review' | 'limit' | 'details' | 'nickname'>('review');
  const review = () => setPage('review');
  const { fees, doubts, canConfirm, send } = useRequestedTransaction(sheet, {
    view: 'Approve',
    data,
    isShown: !!token,
  });

  const report = (name: EventName) =>
    track(
      name,
      requestParams(request, fees, token?.symbol, {
        number_tokens_requested: {
          value: token && fromTokenMinimalUnit(asked.amount, token.decimals),
          anonymous: true,
        },
        unlimited_permission_requested: asked.amount === UNLIMITED,
        referral_type: isLink ? kind : 'dapp',
      }),
    );
  useTransactionEvents(request.id, {
    isReady: !!token,
    onStarted: () => report('APPROVAL_STARTED'),
    onRejected: () => report('APPROVAL_CANCELLED'),
  });
  const onSent = () => {
    report('APPROVAL_COMPLETED');
    showPeerNotice(request.origin, strings('notifications.wc_sent_tx_title'));
  };

  const editPermission = () => {
    setPage('limit');
    const { TokensController, AccountTrackerController, NetworkController } = Engine.context;
    track('DAPP_APPROVE_SCREEN_EDIT_PERMISSION', {
      view: request.origin,
      numberOfTokens: TokensController.state.tokens.length,
      numberOfAccounts: Object.keys(AccountTrackerController.state.accounts).length,
      network: NetworkController.state.provider.type,
    });
  };
  const setLimit = (limit: bigint) => {
    setData(limit === asked.amount ? transaction.data : withLimit(asked, limit));
    if (choice.spendLimitUnlimitedSelected) setChoice(PROPOSED);
    review();
    report('APPROVAL_PERMISSION_UPDATED');
  };
  const editFee = () => {
    fees.edit();
    track('TRANSACTIONS_EDIT_TRANSACTION');
    track('SEND_FLOW_ADJUSTS_TRANSACTION_FEE');
  };
  const viewDetails = () => {
    setPage('details');
    track('DAPP_APPROVE_SCREEN_VIEW_DETAILS');
  };
  const copyContractAddress = () => {
    ClipboardHelper.setString(contractAddress).then(() => {
      showToast(strings('transactions.address_copied_to_clipboard'), { type: 'success', duration: 1500 });
      report('CONTRACT_ADDRESS_COPIED');
    }, AppLogger.error);
  };

  return (
    <ReviewEditSlider page={fees.isEditing ? 'edit' : page}>
      {fees.isEditing ? (
        <GasEditor fees={fees} view="Approve" analyticsParams={gasParams(request, fees, token?.symbol)} />
      ) : page === 'nickname' ? (
        <ContractNicknameEditor {...{ contractAddress, copyContractAddress }} onClose={review} />
      ) : page === 'limit' && token ? (
        <SpendLimitEditor
          host={host || renderShortAddress(asked.party)}
          token={token}
          originalApproveAmount={asked.amount}
          minimumSpendLimit={1n}
          choice={choice}
          onChange={setChoice}
          onSetApprovalAmount={setLimit}
          toggleEditPermission={review}
        />
      ) : page === 'details' ? (
        <ApproveDetailsCard
          {...{ host, contractAddress, data, copyContractAddress }}
          allowance={token ? renderCall(approval, token) : ''}
          toggleViewDetails={review}
        />
      ) : (
        <ApprovalFrame
          testID="approve-modal-test-id"
          cancelText={strings('transaction.reject')}
          confirmText={strings('transactions.approve')}
          cancelTestID="transaction-reject-button"
          confirmTestID="transaction-confirm-button"
          onCancelPress={reject}
          onConfirmPress={() => send(onSent)}
          confirmed={isBusy}
          confirmDisabled={!canConfirm}
          notice={<TransactionNotice {...doubts} reject={reject} />}
        >
          <ApproveReview
            {...{ request, approval, token, copyContractAddress }}
            toggleEditPermission={editPermission}
            onUpdateContractNickname={() => setPage('nickname')}
          />
          <FeeSummary fees={fees} noMargin hideTotal onEdit={editFee} />
          <SheetLink
            testID="view-details-button"
            text={strings('spend_limit_edition.view_details')}
            onPress={viewDetails}
          />
        </ApprovalFrame>
      )}
    </ReviewEditSlider>
  );
}
