/*
 * Sets up the shared WidgetScreen for Transak without a `complete` step, so the order read from
 * the return address goes straight to finishPurchase.
 */
import { AppDefaults } from 'app/engine/AppDefaults';
import type { ScreenProps } from 'app/navigation/routeTypes';
import { handleTransakRedirect } from '../providers/transak';
import { WidgetScreen } from './WidgetScreen';

export const TransakWebView = ({ navigation, route }: ScreenProps<'TransakFlow'>) => (
  <WidgetScreen
    {...route.params}
    navigation={navigation}
    provider="TRANSAK"
    redirect={AppDefaults.FIAT_ORDERS.TRANSAK_REDIRECT_URL}
    readOrder={handleTransakRedirect}
  />
);
