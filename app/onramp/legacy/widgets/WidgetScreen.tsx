import { useCallback } from 'react';
import { useSelector } from 'react-redux';
import { useHeader } from 'app/components/hooks/useHeader';
import { getTransakWebviewNavbar } from 'app/components/UI/headers/flowNavbarOptions';
import type { ScreenNavigation } from 'app/navigation/routeTypes';
import { NETWORK_ALLOWED_TOKENS } from 'app/store/onRampConstants';
import { chainIdSelector, selectedAddressSelector, type FiatOrder } from 'app/store/slices/fiatOrders';
import type { ThemeColors } from 'app/theme/theme';
import { ProviderWebView } from '../../checkout/ProviderWebView';
import { closeFlow } from '../../flow/closeFlow';
import { finishPurchase } from '../../orders/finishPurchase';
import { OnRampScreenFrame } from '../../parts/OnRampScreenFrame';
import { trackExited, type LegacyProvider } from '../legacyEvents';

interface WidgetScreenProps {
  navigation: ScreenNavigation;
  url?: string;
  title?: string;
  provider: LegacyProvider;
  /** An address that holds this text ends the purchase. */
  redirect: string;
  /** Never fails. Gives nothing when the buyer came back without an order. */
  readOrder: (url: string, chainId: string, account: string) => FiatOrder | undefined | Promise<FiatOrder>;
}

/** The checkout page of a directly integrated provider. */
export function WidgetScreen({ navigation, url, title, provider, redirect, readOrder }: WidgetScreenProps) {
  const chainId = useSelector(chainIdSelector);
  const account = useSelector(selectedAddressSelector);
  const header = useCallback(
    (colors: ThemeColors) =>
      getTransakWebviewNavbar(navigation, { params: { title } }, () => trackExited(provider), colors),
    [navigation, title, provider],
  );
  useHeader(navigation, header);

  async function takeOrder(address: string) {
    const order = await readOrder(address, chainId, account);
    if (!order) return closeFlow(navigation);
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
