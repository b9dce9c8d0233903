import type { ReactNode } from 'react';
import { WarningNotice } from 'app/components/UI/status/WarningNotice';
import { ThemedText } from 'app/components/UI/text/ThemedText';
import { toLowerCaseEquals } from 'app/engine/general';
import { isGrant, type TokenCall } from 'app/engine/transactionData';
import { strings } from 'app/i18n/strings';
import type { AssetRecord } from 'app/store/slices/transaction';
import { toBigInt } from 'kit/units/toBigInt';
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
  call?: TokenCall;
  /** The token of the call, once it has been looked up. */
  token?: CalledToken;
  /** Stands directly below the summary. */
  children: ReactNode;
}

/** Who asks, what moves, from which account and to whom. */
export function TransactionReviewView({ request, actionKey, coin, call, token, children }: Props) {
  const { from, to, value } = request.data.transaction;
  const coins = toBigInt(value);
  const grants = !!call && isGrant(call);
  const recipient = grants ? undefined : (call?.party ?? to);
  const moved = call && token && renderCall(call, token);
  const item = token?.tokenId ? `${moved} ${token.name}` : moved;
  return (
    <>
      <RequestOriginHeader
        currentPageInformation={{
          ...request.page,
          origin: request.origin,
          spenderAddress: call?.party ?? to,
        }}
      />
      <TransactionSummaryCard
        actionKey={actionKey}
        asset={call && !coins ? token : coin}
        amount={call && !coins ? call.amount : coins}
        figure={!coins && (grants || token?.tokenId) ? moved : undefined}
      />
      {call && token ? <CallNotice {...{ call, token, item }} /> : null}
      {children}
      <SigningAccountCard address={from} />
      <FactBox>
        {/* The coins stand above in the place of what else moves. */}
        {call && coins ? (
          <Fact testID="transaction-item" label={strings('transaction.asset')} value={item} />
        ) : null}
        {call?.owner && !toLowerCaseEquals(call.owner, from) ? (
          <AddressFact label={strings('transactions.from')} address={call.owner} />
        ) : null}
        {grants ? (
          <AddressFact
            testID="approve-spender"
            label={strings('spend_limit_edition.spender')}
            address={call.party}
          />
        ) : recipient ? (
          <AddressFact
            testID="transaction-recipient"
            label={strings('transactions.to')}
            address={recipient}
          />
        ) : (
          <Fact label={strings('transactions.to')} value={strings('transactions.to_contract')} />
        )}
        {/* Any contract can bear a well-known symbol. */}
        {call ? <AddressFact label={strings('nickname.contract')} address={call.token} /> : null}
      </FactBox>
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
