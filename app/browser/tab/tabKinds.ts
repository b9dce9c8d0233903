import { AppDefaults } from 'app/engine/AppDefaults';
import { strings } from 'app/i18n/strings';
import { DappUrlHelper } from 'app/service/DappUrlHelper';
import { chainIdSelector } from 'app/store/slices/engine';
import { store } from 'app/store/store';

/** How the four kinds of tab differ. */
export interface TabKind {
  /** Names the tab in reports of a failure. */
  view: string;
  /** Where a new tab begins, and where the way home leads. */
  startUrl(): string;
  /** Whether pages of the start address's origin are our own, and get what only a home page gets. */
  hasHomePage: boolean;
  /** Always opens its start URL, whatever URL is requested. Links on the page can still lead anywhere. */
  isPinned?: boolean;
  /** Opens its start address again for each account and each network. */
  followsWallet?: boolean;
  /** The general browser: its tabs are saved, and its home page may steer the app. */
  isStandard?: boolean;
}

const chainId = () => chainIdSelector(store.getState());

function nftMarketUrl(): string {
  const lang = strings('nft.language');
  return `${DappUrlHelper.getNFTUrlByLang(lang, chainId())}&lang=${lang}&t=${Date.now()}`;
}

function swapUrl(): string {
  const byChain: Record<string, string> = { 1: AppDefaults.ETH_SWAP, 137: AppDefaults.POLYGON_SWAP };
  return byChain[chainId()] ?? AppDefaults.BSC_SWAP;
}

export const tabKinds = {
  standard: {
    view: 'BrowserTab',
    startUrl: () => AppDefaults.HOMEPAGE_URL,
    hasHomePage: true,
    isStandard: true,
  },
  nftMarket: {
    view: 'NFTBrowserTab',
    startUrl: nftMarketUrl,
    hasHomePage: true,
    isPinned: true,
    followsWallet: true,
  },
  trade: { view: 'TradeBrowserTab', startUrl: swapUrl, hasHomePage: false, isPinned: true },
  buy: { view: 'BrowserTab', startUrl: () => AppDefaults.BUYNFT_URL, hasHomePage: true },
} satisfies Record<string, TabKind>;
