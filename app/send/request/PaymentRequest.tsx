/*
 * Keeps both steps on one screen: the asset step shows until an asset is chosen, then the amount
 * step takes its place. A pick passes through `choose`, which looks a token up before storing it,
 * and the finished request replaces this screen with the success screen. The choice is stored with
 * its chain id, so it stops counting once the network changes.
 */
import { useCallback, useState } from 'react';
import { useSelector } from 'react-redux';
import { useBusy } from 'app/components/hooks/useBusy';
import { useHeader } from 'app/components/hooks/useHeader';
import { getPaymentRequestOptionsTitle } from 'app/components/UI/headers/flowNavbarOptions';
import { showToast } from 'app/components/UI/sheets/Toast';
import { AppLogger } from 'app/engine/AppLogger';
import { Engine } from 'app/engine/Engine';
import { getTicker } from 'app/engine/transactionData';
import { strings } from 'app/i18n/strings';
import type { ScreenProps } from 'app/navigation/routeTypes';
import { chainIdSelector, tickerSelector } from 'app/store/slices/engine';
import type { AssetRecord } from 'app/store/slices/transaction';
import type { ThemeColors } from 'app/theme/theme';
import { RequestAmountStep } from './RequestAmountStep';
import { RequestAssetStep } from './RequestAssetStep';

/** Asks somebody for a payment: first which asset, then how much of it. */
export function PaymentRequest({ navigation, route }: ScreenProps<'PaymentRequest'>) {
  const chainId = useSelector(chainIdSelector);
  const symbol = getTicker(useSelector(tickerSelector));
  const coin: AssetRecord = { isETH: true, symbol, name: symbol === 'ETH' ? 'Ether' : '' };
  // Held here because the asset step unmounts while the amount step shows; the text is still there
  // on the way back.
  const [search, setSearch] = useState('');
  // A token's address means nothing on another network.
  const [chosen, setChosen] = useState({ chainId, asset: route.params?.receiveAsset });
  const asset = chosen.chainId === chainId ? chosen.asset : undefined;
  const isChosen = !!(asset?.isETH || asset?.address);
  const [, run] = useBusy();
  /** The token's contract decides how much a request asks for. */
  const choose = (picked: AssetRecord) =>
    run(async () => {
      const { address, symbol, decimals } = picked;
      const { TokensController } = Engine.context;
      // The coin has no address and skips the lookup. If the lookup rejects, `chosen` stays as it
      // was and the toast appears.
      const told = address ? await TokensController.lookUp({ address, symbol, decimals }) : undefined;
      // What the lookup returned is spread last and overrides the picked values. `chainId` is the
      // one from the time of the pick, so an answer that arrives after a network change is
      // ignored.
      setChosen({ chainId, asset: { ...picked, ...told } });
    }).catch(error => {
      void AppLogger.error(error, 'The token to ask for cannot be read');
      showToast(strings('add_asset.no_answer'), { type: 'error' });
    });

  const header = useCallback(
    (colors: ThemeColors) => {
      const params = isChosen ? { dispatch: () => setChosen({ chainId, asset: undefined }) } : undefined;
      const title = strings('payment_request.title');
      return getPaymentRequestOptionsTitle(title, navigation, { params }, colors);
    },
    [navigation, isChosen, chainId],
  );
  useHeader(navigation, header);

  return asset && isChosen ? (
    <RequestAmountStep
      asset={asset.isETH ? coin : asset}
      onRequest={request => navigation.replace('PaymentRequestSuccess', request)}
    />
  ) : (
    <RequestAssetStep coin={coin} search={search} onSearch={setSearch} onSelect={choose} />
  );
}
