/*
 * Shows the order whose id came in the route params, with a button for another purchase. The order
 * itself is looked up in the store, so the params carry no copy that could go stale. The view
 * event depends on the id alone, while the card redraws with each change of the order.
 */
import { useEffect, useEffectEvent, useMemo } from 'react';
import { useSelector } from 'react-redux';
import { useHeader } from 'app/components/hooks/useHeader';
import { ThemedButton } from 'app/components/UI/buttons/ThemedButton';
import { getFiatOnRampAggNavbar } from 'app/components/UI/headers/flowNavbarOptions';
import { strings } from 'app/i18n/strings';
import type { ScreenNavigation, ScreenProps } from 'app/navigation/routeTypes';
import { makeOrderIdSelector } from 'app/store/slices/fiatOrders';
import type { ThemeColors } from 'app/theme/theme';
import { useOnRampAnalytics } from '../flow/onRampAnalytics';
import { aggregatorData } from '../orders/aggregatorOrders';
import { AccountLabelPill } from '../parts/AccountPill';
import { OnRampScreenFrame } from '../parts/OnRampScreenFrame';
import { OrderDetailCard } from './OrderDetailCard';

const header = (colors: ThemeColors, navigation: ScreenNavigation) =>
  getFiatOnRampAggNavbar(
    navigation,
    { title: strings('fiat_on_ramp_aggregator.order_details.details_main'), showBack: false },
    colors,
  );

/** One order of the aggregator. It follows the store, so a pending order settles before the user's eyes. */
export function OrderDetails({ navigation, route }: ScreenProps<'OrderDetails'>) {
  const { orderId } = route.params;
  // The memo keeps one selector for as long as the id stays the same. Without it each render would
  // build a new selector and lose whatever the previous one had cached.
  const order = useSelector(useMemo(() => makeOrderIdSelector(orderId), [orderId]));
  const track = useOnRampAnalytics();
  useHeader<ScreenNavigation>(navigation, header);

  // An effect event reads the order of the latest render without making it a dependency. An order
  // that goes from pending to completed while the page is open therefore does not count as a
  // second view.
  const trackView = useEffectEvent(() => {
    if (!order) return;
    track('ONRAMP_PURCHASE_DETAILS_VIEWED', {
      purchase_status: order.state,
      provider_onramp: aggregatorData(order)?.provider?.name,
      currency_destination: order.cryptocurrency,
      currency_source: order.currency,
      chain_id_destination: order.network,
    });
  });
  useEffect(() => trackView(), [orderId]);

  // Going back first takes this page off the stack, so leaving the new purchase does not lead back
  // to the old order.
  function buyAgain() {
    navigation.goBack();
    navigation.navigate('FiatOnRampAggregator');
  }

  // An id with no order in the store gets an empty frame. This return has to stay below the hooks,
  // which must run in the same order on every render.
  if (!order) return <OnRampScreenFrame />;
  return (
    <OnRampScreenFrame>
      <OnRampScreenFrame.Body testID="order-page">
        <AccountLabelPill />
        <OrderDetailCard order={order} />
      </OnRampScreenFrame.Body>
      <OnRampScreenFrame.Footer>
        <ThemedButton type="confirm" onPress={buyAgain}>
          {strings('fiat_on_ramp_aggregator.order_details.another_purchase')}
        </ThemedButton>
      </OnRampScreenFrame.Footer>
    </OnRampScreenFrame>
  );
}
