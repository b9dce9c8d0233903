import { WarningNotice } from 'app/components/UI/status/WarningNotice';
import { strings } from 'app/i18n/strings';
import { renderAmount } from 'app/send/transfer/renderAmount';
import type { AssetRecord } from 'app/store/slices/transaction';
import { toBigInt } from 'kit/units/toBigInt';
import { AddressFact } from '../parts/AddressFact';
import { Fact } from '../parts/Fact';
import { FactBox } from '../parts/FactBox';
import { RequestOriginHeader } from '../parts/RequestOriginHeader';
import { SigningAccountCard } from '../parts/SigningAccountCard';
import type { ShownToken } from 'app/send/transfer/lookUpToken';
import type { TokenCall } from './readTokenCall';
import type { TransactionRequest } from './requestParams';
import { TransactionSummaryCard } from './TransactionSummaryCard';

interface Props {
  request: TransactionRequest;
  actionKey: string;
  coin: AssetRecord;
  transfer?: TokenCall;
  /** An approval comes here only when it sends coins along. */
  approval?: TokenCall;
  /** The token of `transfer` or `approval`, once it has been looked up. */
  token?: ShownToken;
}

/** Who asks, what moves, from which account and to whom. */
export function TransactionReviewView({ request, actionKey, coin, transfer, approval, token }: Props) {
  const { from, to, value } = request.data.transaction;
  const recipient = transfer?.party ?? to;
  const toLabel = strings('transactions.to');
  return (
    <>
      <RequestOriginHeader
        currentPageInformation={{ ...request.page, origin: request.origin, spenderAddress: recipient }}
      />
      {approval && token ? (
        <WarningNotice
          warningMessage={`${strings('transaction.approve_warning')} ${renderAmount(approval.amount, token)}`}
        />
      ) : null}
      <TransactionSummaryCard
        actionKey={actionKey}
        asset={transfer ? token : coin}
        amount={transfer?.amount ?? toBigInt(value)}
      />
      {token?.isUnreadable ? <WarningNotice warningMessage={strings('approval.unknown_decimals')} /> : null}
      <SigningAccountCard address={from} />
      <FactBox>
        {recipient ? (
          <AddressFact testID="transaction-recipient" label={toLabel} address={recipient} />
        ) : (
          <Fact label={toLabel} value={strings('transactions.to_contract')} />
        )}
        {/* Any contract can bear a well-known symbol. */}
        {transfer ? <AddressFact label={strings('nickname.contract')} address={transfer.token} /> : null}
        {approval ? (
          <AddressFact label={strings('spend_limit_edition.spender')} address={approval.party} />
        ) : null}
      </FactBox>
    </>
  );
}
