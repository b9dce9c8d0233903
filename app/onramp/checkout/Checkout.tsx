import { useState } from 'react';
import { Spinner } from 'app/components/UI/status/Spinner';
import { strings } from 'app/i18n/strings';
import type { ScreenProps } from 'app/navigation/routeTypes';
import type { FiatCallback } from 'app/store/slices/fiatOrders';
import { sleep } from 'kit/controllers/sleep';
import { callbackBaseUrl } from '../client/SDK';
import { closeFlow } from '../flow/closeFlow';
import { useFiatOnRampSDK } from '../flow/FiatOnRampSDKProvider';
import { FlowStateView } from '../flow/FlowStateView';
import { useFlowHeader } from '../flow/useFlowHeader';
import { claimOrder, keepCallback } from '../orders/claimOrder';
import { finishPurchase } from '../orders/finishPurchase';
import { messageOf } from '../parts/messageOf';
import { ProviderWebView } from './ProviderWebView';

/** A service often knows of a new order only some seconds after the payment. */
const [TRIES, PAUSE] = [5, 2000];

const isCallback = (address: string) => address.startsWith(callbackBaseUrl);
const hasQuery = (address: string) => /^[^#]*\?&*[^&#]/.test(address);

/** The last step: paying on the provider's own page. */
export function Checkout({ navigation, route }: ScreenProps<'Checkout'>) {
  const { provider, buyURL } = route.params;
  const { selectedAddress, selectedChainId } = useFiatOnRampSDK();
  // The provider sells to whom the page was opened for, whoever is selected when the buyer comes back.
  const [buyer] = useState({ account: selectedAddress, network: selectedChainId });
  const [error, setError] = useState<string>();
  /** How the buyer came back from the provider's page. It may represent a payment, so the page is not shown again. */
  const [callback, setCallback] = useState<FiatCallback>();
  useFlowHeader(
    navigation,
    { title: provider.name },
    { location: 'Provider Webview', provider_onramp: provider.name },
  );

  function keep(url: string) {
    const kept = { ...buyer, providerId: provider.id, url };
    keepCallback(kept);
    setCallback(kept);
    return kept;
  }

  async function takeOrder(kept: FiatCallback) {
    try {
      let order = await claimOrder(kept);
      for (let tries = 1; !order && tries < TRIES; tries++) {
        await sleep(PAUSE);
        order = await claimOrder(kept);
      }
      if (!order) throw new Error(`Order ID could not be retrieved. Callback was ${kept.url}`);
      finishPurchase(navigation, order);
    } catch (failure) {
      setError(messageOf(failure));
    }
  }

  function failToLoad(url: string, reason: string) {
    // The callback URL alone identifies the order, so the purchase is kept even if that page fails to load.
    if (isCallback(url) && hasQuery(url)) keep(url);
    if (url === buyURL || isCallback(url)) setError(reason);
  }

  function retry() {
    setError(undefined);
    if (callback) void takeOrder(callback);
  }

  const paidAlready = callback && strings('fiat_on_ramp_aggregator.paid_already');
  return (
    <FlowStateView error={error && [error, paidAlready].filter(Boolean).join('\n\n')} onRetry={retry}>
      {callback ? (
        <Spinner size="large" style={{ flex: 1 }} />
      ) : (
        <ProviderWebView
          url={buyURL}
          isReturn={isCallback}
          onReturn={address => (hasQuery(address) ? void takeOrder(keep(address)) : closeFlow(navigation))}
          onError={({ url }) => failToLoad(url, strings('kelda.wallet.server_unreachable'))}
          onHttpError={({ url, statusCode: code }) =>
            failToLoad(url, strings('fiat_on_ramp_aggregator.webview_received_error', { code }))
          }
        />
      )}
    </FlowStateView>
  );
}
