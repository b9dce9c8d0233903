import { AppDefaults } from 'app/engine/AppDefaults';
import type { ScreenProps } from 'app/navigation/routeTypes';
import { handleMoonPayRedirect, processMoonPayOrder } from '../providers/moonPay';
import { WidgetScreen } from './WidgetScreen';

/** MoonPay's redirect names only the order, so the rest is asked for before it is stored. */
function readOrder(url: string, chainId: string, account: string) {
  const partial = handleMoonPayRedirect(url, chainId, account);
  return partial && processMoonPayOrder(partial);
}

export const MoonPayWebView = ({ navigation, route }: ScreenProps<'MoonPayFlow'>) => (
  <WidgetScreen
    {...route.params}
    navigation={navigation}
    provider="MOONPAY"
    redirect={AppDefaults.FIAT_ORDERS.MOONPAY_REDIRECT_URL}
    readOrder={readOrder}
  />
);
