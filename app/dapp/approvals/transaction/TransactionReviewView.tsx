import type { ReactNode } from 'react';
import { WarningNotice } from 'app/components/UI/status/WarningNotice';
import { ThemedText } from 'app/components/UI/text/ThemedText';
import { toLowerCaseEquals } from 'app/engine/general';
import { isGrant, type Outflow, type TokenCall } from 'app/engine/transactionData';
import { strings } from 'app/i18n/strings';
import type { AssetRecord } from 'app/store/slices/transaction';
import { AddressFact } from '../parts/AddressFact';
import { Fact } from '../parts/Fact';
import { FactBox } from '../parts/FactBox';
import { RequestOriginHeader } from '../parts/RequestOriginHeader';
import { SigningAccountCard } from '../parts/SigningAccountCard';
import { renderCall } from './renderCall';
import type { TransactionRequest } from './requestParams';
import { TransactionSummaryCard } from './TransactionSummaryCard';
import type { CalledToken } from './useToken';

interface Props {
  request: TransactionRequest;
  actionKey: string;
  coin: AssetRecord;
  outflow: Outflow;
  /** The token of the call, once it has been looked up. */
  token?: CalledToken;
  /** Stands below what moves first of all, and its receiver. */
  children: ReactNode;
}

/** Who asks, what moves, from which account and to whom. */
export function TransactionReviewView({ request, actionKey, coin, outflow, token, children }: Props) {
  const { from } = request.data.transaction;
  const { party, amount, call } = outflow;
  const grants = !!call && isGrant(call);
  const moved = call && token && renderCall(call, token);
  const item = token?.tokenId ? `${moved} ${token.name}` : moved;
  return (
    <>
      <RequestOriginHeader
        currentPageInformation={{
          ...request.page,
          origin: request.origin,
          spenderAddress: party,
        }}
      />
      <TransactionSummaryCard
        actionKey={actionKey}
        asset={call ? token : coin}
        amount={amount}
        figure={grants || token?.tokenId ? moved : undefined}
      />
      {call && token ? <CallNotice {...{ call, token, item }} /> : null}
      <FactBox>
        {call?.owner && !toLowerCaseEquals(call.owner, from) ? (
          <AddressFact label={strings('transactions.from')} address={call.owner} />
        ) : null}
        {party ? (
          <AddressFact
            testID={grants ? 'approve-spender' : 'transaction-recipient'}
            label={strings(grants ? 'spend_limit_edition.spender' : 'transactions.to')}
            address={party}
          />
        ) : (
          <Fact label={strings('transactions.to')} value={strings('transactions.to_contract')} />
        )}
        {/* Any contract can bear a well-known symbol. */}
        {call ? <AddressFact label={strings('nickname.contract')} address={call.token} /> : null}
      </FactBox>
      {children}
      <SigningAccountCard address={from} />
    </>
  );
}

/** What the user should know of a call before they confirm it. */
function CallNotice({ call, token, item }: { call: TokenCall; token: CalledToken; item?: string }) {
  if (call.method === 'setApprovalForAll')
    return call.amount ? (
      <WarningNotice warningMessage={strings('approval.all_nfts_warning')} />
    ) : (
      <ThemedText centered grey>
        {strings('approval.all_nfts_taken_back')}
      </ThemedText>
    );
  return (
    <>
      {isGrant(call) ? (
        <WarningNotice warningMessage={`${strings('transaction.approve_warning')} ${item}`} />
      ) : null}
      {token.isUnreadable && !token.tokenId ? (
        <WarningNotice warningMessage={strings('approval.unknown_decimals')} />
      ) : null}
    </>
  );
}
