import { useState } from 'react';
import { Spinner } from 'app/components/UI/status/Spinner';
import { strings } from 'app/i18n/strings';
import type { ScreenProps } from 'app/navigation/routeTypes';
import { callbackBaseUrl } from '../client/SDK';
import { closeFlow } from '../flow/closeFlow';
import { useFiatOnRampSDK } from '../flow/FiatOnRampSDKProvider';
import { FlowStateView } from '../flow/FlowStateView';
import { useFlowHeader } from '../flow/useFlowHeader';
import { claimOrder, keepCallback } from '../orders/claimOrder';
import { finishPurchase } from '../orders/finishPurchase';
import { messageOf } from '../parts/messageOf';
import { ProviderWebView } from './ProviderWebView';

const isCallback = (address: string) => address.startsWith(callbackBaseUrl);
const hasQuery = (address: string) => /^[^#]*\?&*[^&#]/.test(address);

/** The last step: paying on the provider's own page. */
export function Checkout({ navigation, route }: ScreenProps<'Checkout'>) {
  const { provider, buyURL } = route.params;
  const { selectedAddress: account, selectedChainId: network } = useFiatOnRampSDK();
  const [error, setError] = useState<string>();
  /** The provider's callback URL, kept for as long as it may represent a payment. */
  const [callback, setCallback] = useState<string>();
  useFlowHeader(
    navigation,
    { title: provider.name },
    { location: 'Provider Webview', provider_onramp: provider.name },
  );

  function keep(url: string) {
    const kept = { providerId: provider.id, url, account, network };
    keepCallback(kept);
    setCallback(url);
    return kept;
  }

  async function takeOrder(address: string) {
    if (!hasQuery(address)) return closeFlow(navigation);
    try {
      const order = await claimOrder(keep(address));
      if (!order) {
        setCallback(undefined);
        throw new Error(`Order ID could not be retrieved. Callback was ${address}`);
      }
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

  /** A user who has paid is not sent to the payment page again. Only the order lookup is retried. */
  function retry() {
    setError(undefined);
    if (callback) void takeOrder(callback);
  }

  return (
    <FlowStateView error={error} onRetry={retry}>
      {callback ? (
        <Spinner size="large" style={{ flex: 1 }} />
      ) : (
        <ProviderWebView
          url={buyURL}
          isReturn={isCallback}
          onReturn={address => void takeOrder(address)}
          onError={({ url }) => failToLoad(url, strings('kelda.wallet.server_unreachable'))}
          onHttpError={({ url, statusCode: code }) =>
            failToLoad(url, strings('fiat_on_ramp_aggregator.webview_received_error', { code }))
          }
        />
      )}
    </FlowStateView>
  );
}
