import { useCallback, useContext, useRef, useState } from 'react';
import { sendEvent } from 'app/appEvents';
import { useHeader } from 'app/components/hooks/useHeader';
import {
  getBrowserViewNavbarOptions,
  getBrowserViewWthTitleAndRightAction,
  getPaymentRequestSuccessOptionsTitle,
} from 'app/components/UI/headers/flowNavbarOptions';
import { strings } from 'app/i18n/strings';
import { DrawerContext } from 'app/navigation/DrawerContext';
import type { ScreenNavigation, ScreenProps } from 'app/navigation/routeTypes';
import type { ThemeColors } from 'app/theme/theme';
import type { ShownPage } from './tab/BrowserTab';
import { tabKinds } from './tab/tabKinds';
import { TabbedBrowser } from './tabs/TabbedBrowser';

// The five browser screens differ only in their header and their kind of tab.

type Props = ScreenProps<'BrowserView'>;

const REFRESH_PAUSE = 10_000;

const closable = (title: () => string) => (colors: ThemeColors, navigation: ScreenNavigation) =>
  getPaymentRequestSuccessOptionsTitle(navigation, colors, title());

const browserHeader = closable(() => strings('browser.title'));
const dappHeader = closable(() => 'DappView');
const buyHeader = closable(() => 'Buy NFT');
const tradeHeader = closable(() => strings('asset_overview.swap'));

const body = ({ navigation, route }: Props) => ({ navigation, params: route.params });

export function BrowserView(props: Props) {
  useHeader(props.navigation, browserHeader);
  return <TabbedBrowser {...body(props)} kind={tabKinds.standard} testID="browser-screen" showBottomBar />;
}

/** The general browser above everything else, without its toolbar. */
export function ModalBrowserView(props: Props) {
  const { drawerRef } = useContext(DrawerContext);
  const [page, setPage] = useState<ShownPage>();
  const isDappView = props.route.params?.from === 'DappView';
  const pageHeader = useCallback(
    (colors: ThemeColors) => getBrowserViewNavbarOptions({ params: page }, drawerRef, colors),
    [page, drawerRef],
  );
  useHeader(props.navigation, isDappView ? dappHeader : pageHeader);
  return (
    <TabbedBrowser
      {...body(props)}
      kind={tabKinds.standard}
      testID="browser-screen"
      onPage={isDappView ? undefined : setPage}
    />
  );
}

export function NFTBrowserView(props: Props) {
  const lastRefresh = useRef(0);
  const header = useCallback(
    (colors: ThemeColors) =>
      getBrowserViewWthTitleAndRightAction('', colors, () => {
        if (Date.now() - lastRefresh.current <= REFRESH_PAUSE) return;
        lastRefresh.current = Date.now();
        sendEvent('message_broswer_tab', 'tab_nft_refresh');
      }),
    [],
  );
  useHeader(props.navigation, header);
  return <TabbedBrowser {...body(props)} kind={tabKinds.nftMarket} testID="nftbrowser-screen" />;
}

export function TradeBrowserView(props: Props) {
  useHeader(props.navigation, tradeHeader);
  return <TabbedBrowser {...body(props)} kind={tabKinds.trade} testID="TradeBrowser-screen" />;
}

export function BuyPopBrowserView(props: Props) {
  useHeader(props.navigation, buyHeader);
  return <TabbedBrowser {...body(props)} kind={tabKinds.buy} testID="buypopbrowser-screen" />;
}
