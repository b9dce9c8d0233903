import { WarningNotice } from 'app/components/UI/status/WarningNotice';
import { isGrant, type TokenCall } from 'app/engine/transactionData';
import { strings } from 'app/i18n/strings';
import { AddressFact } from '../parts/AddressFact';
import { Fact } from '../parts/Fact';
import { FactBox } from '../parts/FactBox';
import { renderCall } from '../transaction/renderCall';
import { useToken } from '../transaction/useToken';

/** What a signature gives away, which its message only tells to those who can read it. */
export function PermitFacts({ permits }: { permits: TokenCall[] }) {
  if (!permits.length) return null;
  return (
    <>
      <WarningNotice warningMessage={strings('signature_request.permit_warning')} />
      {permits.map((permit, index) => (
        <Permit key={index} permit={permit} />
      ))}
    </>
  );
}

function Permit({ permit }: { permit: TokenCall }) {
  const token = useToken(permit, 'ERC20');
  const label = isGrant(permit) ? 'spend_limit_edition.spender' : 'transactions.to';
  return (
    <FactBox>
      <Fact
        testID="permit-amount"
        label={strings('transaction.asset')}
        value={token ? renderCall(permit, token) : '…'}
      />
      <AddressFact testID="permit-party" label={strings(label)} address={permit.party} />
      <AddressFact label={strings('nickname.contract')} address={permit.token} />
    </FactBox>
  );
}
