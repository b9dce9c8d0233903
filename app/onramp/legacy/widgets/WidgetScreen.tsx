import { useCallback, useState } from 'react';
import { useSelector } from 'react-redux';
import { useHeader } from 'app/components/hooks/useHeader';
import { getTransakWebviewNavbar } from 'app/components/UI/headers/flowNavbarOptions';
import type { ScreenNavigation } from 'app/navigation/routeTypes';
import { NETWORK_ALLOWED_TOKENS } from 'app/store/onRampConstants';
import {
  chainIdSelector,
  selectedAddressSelector,
  updateFiatOrder,
  type FiatOrder,
} from 'app/store/slices/fiatOrders';
import { store } from 'app/store/store';
import type { ThemeColors } from 'app/theme/theme';
import { ProviderWebView } from '../../checkout/ProviderWebView';
import { closeFlow } from '../../flow/closeFlow';
import { finishPurchase } from '../../orders/finishPurchase';
import { keepOrder } from '../../orders/keepOrder';
import { OnRampScreenFrame } from '../../parts/OnRampScreenFrame';
import { trackExited, type LegacyProvider } from '../legacyEvents';

interface WidgetScreenProps {
  navigation: ScreenNavigation;
  url?: string;
  title?: string;
  provider: LegacyProvider;
  /** An address that holds this text ends the purchase. */
  redirect: string;
  /** Gives nothing when the buyer came back without an order. */
  readOrder: (url: string, chainId: string, account: string) => FiatOrder | undefined;
  /** Asks for what the address does not tell. Never fails. */
  complete?: (order: FiatOrder) => Promise<FiatOrder>;
}

/** The checkout page of a directly integrated provider. */
export function WidgetScreen(props: WidgetScreenProps) {
  const { navigation, url, title, provider, redirect, readOrder, complete } = props;
  const selected = { chainId: useSelector(chainIdSelector), account: useSelector(selectedAddressSelector) };
  // The page sells to whom it was opened for, whoever is selected when the buyer comes back.
  const [{ chainId, account }] = useState(selected);
  const header = useCallback(
    (colors: ThemeColors) =>
      getTransakWebviewNavbar(navigation, { params: { title } }, () => trackExited(provider), colors),
    [navigation, title, provider],
  );
  useHeader(navigation, header);

  async function takeOrder(address: string) {
    let order = readOrder(address, chainId, account);
    if (!order) return closeFlow(navigation);
    if (complete) {
      // Nothing else tells of the payment, so the order is there before its provider is asked about it.
      keepOrder(order);
      order = await complete(order);
      store.dispatch(updateFiatOrder(order));
    }
    // Address and decimals come from our own table, never from the provider.
    const token = NETWORK_ALLOWED_TOKENS[chainId]?.find(({ symbol }) => symbol === order.cryptocurrency);
    finishPurchase(navigation, order, { token });
  }

  return (
    <OnRampScreenFrame>
      <ProviderWebView
        url={url}
        isReturn={address => address.includes(redirect)}
        onReturn={address => void takeOrder(address)}
      />
    </OnRampScreenFrame>
  );
}
