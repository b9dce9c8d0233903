import { useSelector } from 'react-redux';
import { track } from 'app/analytics/track';
import { AlertBanner, AlertType } from 'app/components/UI/status/AlertBanner';
import { ThemedText } from 'app/components/UI/text/ThemedText';
import { AppDefaults } from 'app/engine/AppDefaults';
import { isTestNet } from 'app/engine/networks';
import { strings } from 'app/i18n/strings';
import { RouteConstants } from 'app/navigation/RouteConstants';
import type { Navigation } from 'app/navigation/routeTypes';
import type { RootState } from 'app/store/RootState';
import type { Shortfall } from '../transfer/validateAmount';

interface Props extends Shortfall {
  navigation: Pick<Navigation, 'navigate'>;
  /** Called before the tap leads away. */
  onLeave?: () => void;
}

/** Says why the transaction cannot be sent. A tap leads to where more money is to be had. */
export function ShortfallNotice({ message, over, hasNoRemedy, navigation, onLeave }: Props) {
  const isTest = useSelector(({ engine }: RootState) =>
    isTestNet(engine.backgroundState.NetworkController.network),
  );
  const getMore = () => {
    onLeave?.();
    if (isTest) {
      navigation.navigate(RouteConstants.BROWSER_VIEW, {
        newTabUrl: AppDefaults.URLS.VX_FAUCET,
        timestamp: Date.now(),
      });
    } else {
      navigation.navigate(RouteConstants.FIAT_ON_RAMP_AGGREGATOR.ID);
      track('RECEIVE_OPTIONS_PAYMENT_REQUEST');
    }
  };
  return (
    <AlertBanner
      type={AlertType.Error}
      testID="confirm-error"
      accessibilityLiveRegion="polite"
      onPress={hasNoRemedy ? undefined : getMore}
    >
      {message}
      {over ? (
        <>
          {' '}
          <ThemedText bold underline>
            {strings(isTest ? 'transaction.go_to_faucet' : 'transaction.buy_more')}
          </ThemedText>
        </>
      ) : null}
    </AlertBanner>
  );
}
