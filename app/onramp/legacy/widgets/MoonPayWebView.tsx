/*
 * Sets up the shared WidgetScreen for MoonPay: the props after the route params win over params of
 * the same name, and `complete` fetches details once the order is stored.
 */
import { AppDefaults } from 'app/engine/AppDefaults';
import type { ScreenProps } from 'app/navigation/routeTypes';
import { handleMoonPayRedirect, processMoonPayOrder } from '../providers/moonPay';
import { WidgetScreen } from './WidgetScreen';

export const MoonPayWebView = ({ navigation, route }: ScreenProps<'MoonPayFlow'>) => (
  <WidgetScreen
    {...route.params}
    navigation={navigation}
    provider="MOONPAY"
    redirect={AppDefaults.FIAT_ORDERS.MOONPAY_REDIRECT_URL}
    readOrder={handleMoonPayRedirect}
    complete={processMoonPayOrder}
  />
);
