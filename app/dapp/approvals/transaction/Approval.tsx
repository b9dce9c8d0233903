import { useMemo, useState } from 'react';
import { WarningNotice } from 'app/components/UI/status/WarningNotice';
import { SheetLink } from 'app/components/UI/text/SheetLink';
import { toLowerCaseEquals } from 'app/engine/general';
import { isGrant, readOutflow, renderPieces } from 'app/engine/transactionData';
import { FeeSummary } from 'app/fees/FeeSummary';
import { feeTexts } from 'app/fees/feeTexts';
import { GasEditor } from 'app/fees/GasEditor';
import { CustomNonce } from 'app/fees/summary/CustomNonce';
import { CustomNonceModal } from 'app/fees/summary/CustomNonceModal';
import { strings } from 'app/i18n/strings';
import { useTokenBalance } from 'app/send/useTokenBalance';
import { parseRequester } from '../../parseRequester';
import { ApprovalFrame } from '../parts/ApprovalFrame';
import { GivenAway } from '../parts/GivenAway';
import { ReviewEditSlider } from '../parts/ReviewEditSlider';
import type { ApprovalSheetProps } from '../queue/ApprovalRequest';
import { showPeerNotice } from '../showPeerNotice';
import { isFarAboveMarket, suggestedFee } from './suggestedFee';
import { TransactionDataView } from './TransactionDataView';
import { TransactionNotice } from './TransactionNotice';
import { TransactionReviewView } from './TransactionReviewView';
import { useActionKey } from './useActionKey';
import { useApprovalReports } from './useApprovalReports';
import { useNonce } from './useNonce';
import { useRequestedTransaction } from './useRequestedTransaction';
import { useToken, useTokens } from './useToken';

/** The beginning of a long host would push the fee that its site suggests out of sight. The header has all of it. */
const endOf = (host: string) => (host.length > 32 ? `…${host.slice(-30)}` : host);

/** The sheet of a transaction that somebody asks for: a payment, a token transfer, a call or a deployment. */
export function Approval(sheet: ApprovalSheetProps<'TRANSACTION'>) {
  const { request, reject, isBusy } = sheet;
  const { origin, data: record } = request;
  const { transaction } = record;
  const outflow = useMemo(() => readOutflow(transaction), [transaction]);
  const { call, others } = outflow;
  const token = useToken(call);
  const otherTokens = useTokens(others);
  const moved = call && !isGrant(call) ? token : undefined;
  const isOwn = !call?.owner || toLowerCaseEquals(call.owner, transaction.from);
  const held = useTokenBalance(isOwn && moved ? moved : {}, transaction.from, call?.amount);
  const isShort = !!call && held.balance !== undefined && held.balance < call.amount;
  const actionKey = useActionKey(record);
  const numbering = useNonce(transaction.from);
  const [open, setOpen] = useState<'data' | 'nonce'>();
  const close = () => setOpen(undefined);

  const isShown = (!call || !!token) && !!otherTokens && !held.isLoading;
  const { coin, fees, doubts, canConfirm, send } = useRequestedTransaction(sheet, {
    view: 'Approval',
    token: moved,
    nonce: numbering.ownNonce,
    isShown,
    problem: isShort ? { message: strings('transaction.insufficient'), over: false } : undefined,
    start: ({ gasEstimateType }) => {
      const numbers = suggestedFee(record, gasEstimateType)?.numbers;
      return numbers ? { numbers } : { option: 'medium' };
    },
  });
  const [isOwnFee, setOwnFee] = useState(false);
  const suggested = isOwnFee ? undefined : suggestedFee(record, fees.market.gasEstimateType);
  const host = endOf(parseRequester(origin).host);

  const isTooHigh = !!suggested && isFarAboveMarket(suggested, fees.market);
  const feeFigures = fees.fee && feeTexts(fees.fee);
  const withNFT = (total?: string) => total && call && `${moved?.name}  (${renderPieces(call)}) + ${total}`;

  const reports = useApprovalReports(request, fees, { moved, coin, actionKey, isReady: !call || !!token });
  const onSent = () => {
    reports.sent();
    showPeerNotice(origin, strings('notifications.wc_sent_tx_title'));
  };
  const edit = () => {
    fees.edit();
    reports.feeOpened();
  };

  if (fees.isEditing) {
    const warning = suggested?.isOutdated
      ? 'transaction.dapp_suggested_gas'
      : 'transaction.dapp_suggested_eip1559_gas';
    return (
      <ReviewEditSlider page="edit">
        <GasEditor
          fees={fees}
          view="Transaction"
          analyticsParams={reports.gasParams}
          dappSuggestedGas={!!suggested}
          warning={suggested && strings(warning, { origin: host })}
          onCancel={reports.feeClosed}
          onSave={() => {
            setOwnFee(true);
            reports.feeClosed();
          }}
        />
      </ReviewEditSlider>
    );
  }
  if (open === 'data')
    return (
      <ReviewEditSlider page="data">
        <TransactionDataView actionKey={actionKey} data={transaction.data} toggleDataView={close} />
      </ReviewEditSlider>
    );
  return (
    <ReviewEditSlider page="review">
      <ApprovalFrame
        testID="transaction-review"
        cancelText={strings('transaction.reject')}
        cancelTestID="transaction-reject-button"
        confirmTestID="transaction-confirm-button"
        onCancelPress={reject}
        onConfirmPress={() => send(onSent)}
        confirmed={isBusy}
        confirmDisabled={!canConfirm}
        notice={
          <>
            <TransactionNotice {...doubts} reject={reject} />
            {isTooHigh ? (
              <WarningNotice
                warningMessage={strings('transaction.high_gas_price', {
                  currentGasPrice: feeFigures?.gasFeeMaxNative ?? feeFigures?.gasFeeNative,
                })}
              />
            ) : null}
          </>
        }
      >
        <TransactionReviewView {...{ request, actionKey, coin, outflow, token }}>
          <GivenAway warning={strings('approval.several_calls')} calls={others} tokens={otherTokens} />
        </TransactionReviewView>
        <FeeSummary
          fees={fees}
          noMargin
          hideTotal={!isShown}
          {...(moved?.tokenId && {
            totalNative: withNFT(feeFigures?.totalNative),
            totalMaxNative: withNFT(feeFigures?.totalMaxNative),
          })}
          onEdit={edit}
          origin={suggested && host}
          originWarning={suggested?.isOutdated}
        />
        {fees.option === 'low' ? (
          <WarningNotice warningMessage={strings('edit_gas_fee_eip1559.low_fee_warning')} />
        ) : null}
        {numbering.isOn ? <CustomNonce nonce={numbering.nonce} onNonceEdit={() => setOpen('nonce')} /> : null}
        <SheetLink
          testID="view-data-button"
          text={strings('transaction.view_data')}
          onPress={() => setOpen('data')}
        />
      </ApprovalFrame>
      <CustomNonceModal
        isVisible={open === 'nonce'}
        proposedNonce={numbering.proposedNonce}
        nonceValue={numbering.nonce}
        save={numbering.setNonce}
        close={close}
      />
    </ReviewEditSlider>
  );
}
