import { WarningNotice } from 'app/components/UI/status/WarningNotice';
import { isGrant, type TokenCall } from 'app/engine/transactionData';
import { strings } from 'app/i18n/strings';
import { AddressFact } from './AddressFact';
import { Fact } from './Fact';
import { FactBox } from './FactBox';
import { renderCall } from '../transaction/renderCall';
import { useToken } from '../transaction/useToken';

interface GivenAwayProps {
  warning: string;
  calls: TokenCall[];
}

/** What a request gives away, or lets others take, where its own words do not tell. */
export function GivenAway({ warning, calls }: GivenAwayProps) {
  if (!calls.length) return null;
  return (
    <>
      <WarningNotice warningMessage={warning} />
      {calls.map((call, index) => (
        <CallFacts key={index} call={call} />
      ))}
    </>
  );
}

function CallFacts({ call }: { call: TokenCall }) {
  const token = useToken(call, 'ERC20');
  const label = isGrant(call) ? 'spend_limit_edition.spender' : 'transactions.to';
  return (
    <FactBox>
      <Fact
        testID="given-amount"
        label={strings('transaction.asset')}
        value={token ? renderCall(call, token) : '…'}
      />
      <AddressFact testID="given-party" label={strings(label)} address={call.party} />
      <AddressFact label={strings('nickname.contract')} address={call.token} />
    </FactBox>
  );
}
