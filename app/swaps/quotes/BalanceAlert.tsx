import { track } from 'app/analytics/track';
import { AlertBanner } from 'app/components/UI/status/AlertBanner';
import { Bold, Sentence } from 'app/components/UI/text/Sentence';
import { renderFromWei } from 'app/engine/numbers';
import type { SwapsTokenInfo } from 'app/engine/swaps';
import { strings } from 'app/i18n/strings';
import { navigate } from 'app/navigation/navigation';
import { Link } from '../parts/Link';
import { renderTokens, useMoney } from '../parts/money';
import type { MissingFunds } from '../trade/missingFunds';

function buyMore() {
  navigate('FiatOnRampAggregator');
  track('RECEIVE_OPTIONS_PAYMENT_REQUEST');
}

export function BalanceAlert({
  missing,
  sourceToken,
}: {
  missing: MissingFunds;
  sourceToken: SwapsTokenInfo;
}) {
  const { ticker } = useMoney();
  const { amount, isCoin, isForGas } = missing;
  return (
    <AlertBanner testID="balance-alert" accessibilityRole="alert">
      <Sentence reset>
        {strings('swaps.you_need')}
        <Bold>{isCoin ? `${renderFromWei(amount)} ${ticker}` : renderTokens(amount, sourceToken)}</Bold>
        {strings(isForGas ? 'swaps.more_gas_to_complete' : 'swaps.more_to_complete')}
        {isCoin && (
          <Link underline onPress={buyMore}>
            {strings('swaps.buy_more', { ticker })}
          </Link>
        )}
      </Sentence>
    </AlertBanner>
  );
}
