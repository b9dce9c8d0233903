import { useSelector } from 'react-redux';
import { track } from 'app/analytics/track';
import { WarningNotice } from 'app/components/UI/status/WarningNotice';
import { ThemedText } from 'app/components/UI/text/ThemedText';
import { allowedToBuy } from 'app/engine/allowedToBuy';
import { getTicker } from 'app/engine/transactionData';
import { strings } from 'app/i18n/strings';
import { RouteConstants } from 'app/navigation/RouteConstants';
import type { Navigation } from 'app/navigation/routeTypes';
import { chainIdSelector, tickerSelector } from 'app/store/slices/engine';

interface NoCoinsNoticeProps {
  /** The network's id. */
  network: string;
  navigation: Pick<Navigation, 'navigate'>;
}

/** Says that the account cannot pay any fee, and offers to buy coins where that is possible. */
export function NoCoinsNotice({ network, navigation }: NoCoinsNoticeProps) {
  const ticker = getTicker(useSelector(tickerSelector));
  const chainId = useSelector(chainIdSelector);
  const buy = () => {
    navigation.navigate(RouteConstants.FIAT_ON_RAMP_AGGREGATOR.ID);
    track('BUY_BUTTON_CLICKED', {
      button_location: 'Send Flow warning',
      button_copy: 'Buy Native Token',
      chain_id_destination: chainId,
    });
  };
  return (
    <WarningNotice
      warningMessage={
        <>
          {strings('transaction.not_enough_for_gas', { ticker })}
          {allowedToBuy(network) ? (
            <ThemedText bold underline onPress={buy}>
              {` ${strings('fiat_on_ramp.buy', { ticker })}`}
            </ThemedText>
          ) : null}
        </>
      }
    />
  );
}
