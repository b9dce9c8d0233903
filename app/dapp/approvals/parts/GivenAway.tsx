import { WarningNotice } from 'app/components/UI/status/WarningNotice';
import { isGrant, type TokenCall } from 'app/engine/transactionData';
import { strings } from 'app/i18n/strings';
import { AddressFact } from './AddressFact';
import { Fact } from './Fact';
import { FactBox } from './FactBox';
import { isGiving, renderCall } from '../transaction/renderCall';
import type { CalledToken } from '../transaction/useToken';

interface GivenAwayProps {
  warning: string;
  calls: readonly TokenCall[];
  /** Of `useTokens`. Until it has them, nothing may be confirmed. */
  tokens?: readonly CalledToken[];
}

/** What a request gives away, or lets others take, where its own words do not tell. */
export function GivenAway({ warning, calls, tokens }: GivenAwayProps) {
  const given = calls
    .map((call, index) => ({ call, token: tokens?.[index] }))
    .filter(({ call, token }) => !token || isGiving(call, token));
  if (!given.length) return null;
  const asset = strings('transaction.asset');
  return (
    <>
      <WarningNotice warningMessage={warning} />
      {given.map(({ call, token }, index) => (
        <FactBox key={index}>
          <Fact
            testID="given-amount"
            // Whoever sees the first ones knows how many more there are.
            label={given.length > 1 ? `${asset} ${index + 1}/${given.length}` : asset}
            value={token ? renderCall(call, token) : '…'}
          />
          <AddressFact
            testID="given-party"
            label={strings(isGrant(call) ? 'spend_limit_edition.spender' : 'transactions.to')}
            address={call.party}
          />
          <AddressFact label={strings('nickname.contract')} address={call.token} />
        </FactBox>
      ))}
    </>
  );
}
