import { AppDefaults } from 'app/engine/AppDefaults';
import { Engine } from 'app/engine/Engine';
import {
  getNetworkTypeById,
  NETWORK_ERROR_MISSING_NETWORK_ID,
  NETWORK_ERROR_UNKNOWN_NETWORK_ID,
} from 'app/engine/networks';
import { switchNetwork } from 'app/engine/switchNetwork';
import { generateApproveData } from 'app/engine/transactionData';
import { strings } from 'app/i18n/strings';
import { afterInteractions } from 'app/navigation/afterInteractions';
import type { LinkOptions } from 'app/navigation/openLink';
import { canOpen } from 'app/navigation/openOrSayLater';
import type { Navigation, ParamsOf } from 'app/navigation/routeTypes';
import { showAlert } from 'app/store/slices/alert';
import type { BuiltInNetwork } from 'kit/controllers/NetworksChainId';
import type { FrequentRpc } from 'kit/controllers/PreferencesController';
import { parseEip681, type PaymentLink } from 'kit/links/parseEip681';
import { WalletDevice } from 'kit/transactions/WalletDevice';
import { alert } from 'platform/alert';

export const PROTOCOLS = {
  HTTP: 'http',
  HTTPS: 'https',
  WC: 'wc',
  ETHEREUM: 'ethereum',
  DAPP: 'dapp',
  VEXEL: 'vexel',
} as const;

export const ACTIONS = {
  DAPP: 'dapp',
  SEND: 'send',
  APPROVE: 'approve',
  PAYMENT: 'payment',
  FOCUS: 'focus',
  EMPTY: '',
  WC: 'wc',
} as const;

/** What an action of the app's own link host stands for. */
export const PREFIXES: Record<string, string> = {
  [ACTIONS.DAPP]: 'https://',
  [ACTIONS.SEND]: 'ethereum:',
  [ACTIONS.APPROVE]: 'ethereum:',
  [ACTIONS.FOCUS]: '',
  [ACTIONS.EMPTY]: '',
};

export const ETH_ACTIONS = { TRANSFER: 'transfer', APPROVE: 'approve' } as const;

interface Setup {
  navigation: Navigation;
  frequentRpcList: FrequentRpc[];
  dispatch(action: ReturnType<typeof showAlert>): void;
}

let setup: Setup | undefined;
let pendingDeeplink: string | null = null;

const notSupported = () => alert(strings('deeplink.not_supported'));

function openInBrowser(url: string, browserCallBack?: LinkOptions['browserCallBack']): void {
  afterInteractions(() => {
    if (browserCallBack) browserCallBack(url);
    else if (canOpen('BrowserTabHome'))
      setup?.navigation.navigate('BrowserTabHome', {
        screen: 'BrowserView',
        params: { newTabUrl: url, timestamp: Date.now() },
      });
    else notSupported();
  });
}

/** Makes the link's chain current, if the wallet knows it, and tells the user. */
function switchToChain(chainId?: string): void {
  const { NetworkController } = Engine.context;
  if (!chainId || chainId === String(NetworkController.state.provider.chainId)) return;
  const saved = setup?.frequentRpcList.find(network => String(network.chainId) === chainId);
  const type = saved ? undefined : getNetworkTypeById(chainId);
  switchNetwork(saved ?? (type as BuiltInNetwork));
  setup?.dispatch(
    showAlert({
      isVisible: true,
      autodismiss: 5000,
      content: 'clipboard-alert',
      data: { msg: strings('send.warn_network_change') + (saved ? (saved.nickname ?? '') : type) },
    }),
  );
}

/** What a payment link asks for; nothing while the app has no screen for it. */
type Work = (() => unknown) | undefined;

function approval({ target_address, parameters }: PaymentLink, origin: string): Work {
  const { PreferencesController, TransactionController } = Engine.context;
  if (!parameters?.uint256) throw new Error('The parameter uint256 should be a number');
  const transaction = {
    to: target_address,
    from: PreferencesController.state.selectedAddress,
    value: '0x0',
    data: generateApproveData({
      spender: parameters.address,
      value: BigInt(parameters.uint256).toString(16),
    }),
  };
  // A request that no screen shows would wait for ever.
  if (!TransactionController.hub.listenerCount('unapprovedTransaction')) return undefined;
  return () => TransactionController.addTransaction(transaction, origin, WalletDevice.VX_MOBILE);
}

type SendRoute = 'SendFlowView' | 'SendView';

const opening = (route: SendRoute, params: ParamsOf<SendRoute>): Work =>
  canOpen(route, params) ? () => setup?.navigation.navigate(route, params) : undefined;

function sending(link: PaymentLink, source: string): Work {
  const txMeta = { ...link, source };
  const toRecipient = () => opening('SendFlowView', { screen: 'SendTo', params: { txMeta } });
  const whole = (action: string) =>
    opening('SendView', { screen: 'Send', params: { txMeta: { ...txMeta, action } } });
  // The address of a token transfer is the token's own: it must never stand as the recipient.
  if (link.function_name === ETH_ACTIONS.TRANSFER) return whole('send-token');
  return (link.parameters?.value ? whole('send-eth') : undefined) ?? toRecipient();
}

function tellFailure(error: Error, chainId?: string): void {
  const { message } = error;
  if (message === NETWORK_ERROR_MISSING_NETWORK_ID)
    alert(strings('send.network_not_found_title'), strings('send.network_missing_id'));
  else if (message.startsWith(NETWORK_ERROR_UNKNOWN_NETWORK_ID))
    alert(
      strings('send.network_not_found_title'),
      strings('send.network_not_found_description', { chain_id: chainId }),
    );
  else alert(strings('deeplink.invalid'), message);
}

async function openPayment(source: string, origin: string): Promise<void> {
  let link: PaymentLink | undefined;
  try {
    link = parseEip681(source);
    const work = link.function_name === ETH_ACTIONS.APPROVE ? approval(link, origin) : sending(link, source);
    if (!work) return notSupported();
    switchToChain(link.chain_id);
    await work();
  } catch (error) {
    tellFailure(error as Error, link?.chain_id);
  }
}

/** A link of the app's own host stands for another link. */
function parseUniversalLink(url: URL, options: LinkOptions): boolean | undefined {
  const base = `https://${AppDefaults.VX_UNIVERSAL_LINK_HOST}`;
  const action = url.pathname.split('/')[1] ?? '';
  const rest = url.href.slice(base.length + 1);
  if (action === ACTIONS.WC) {
    if (!url.searchParams.get('uri')) return undefined;
    notSupported();
    return true;
  }
  if (Object.hasOwn(PREFIXES, action) && PREFIXES[action]) {
    if (!rest.startsWith(`${action}/`)) return undefined;
    return DeeplinkRouter.parse(PREFIXES[action] + rest.slice(action.length + 1), {
      browserCallBack: options.browserCallBack,
    });
  }
  if (!rest || url.href === AppDefaults.VX_DEEP_ITMS_APP_LINK) return undefined;
  openInBrowser(`https://${rest}`, options.browserCallBack);
  return true;
}

function readUrl(link: string): URL | undefined {
  try {
    return new URL(link.replace('dapp/https://', 'dapp/').replace('dapp/http://', 'dapp/'));
  } catch {
    return undefined;
  }
}

/** The one place where a link from outside becomes an action. */
export const DeeplinkRouter = {
  init(next: Setup): void {
    setup = next;
    pendingDeeplink = null;
  },

  /** Keeps a link until the wallet is unlocked; a newer one takes its place. */
  setDeeplink(link: string): void {
    pendingDeeplink = link;
  },

  getPendingDeeplink: () => pendingDeeplink,

  expireDeeplink(): void {
    pendingDeeplink = null;
  },

  /** True when the link was taken, false for a scheme that the app does not know, nothing for a dropped link. */
  parse(link: string, options: LinkOptions = {}): boolean | undefined {
    const url = readUrl(link);
    const protocol = url?.protocol.slice(0, -1);
    if (!url || !Object.values<string | undefined>(PROTOCOLS).includes(protocol)) return false;
    options.onHandled?.();
    switch (protocol) {
      case PROTOCOLS.ETHEREUM:
        void openPayment(link, options.origin || AppDefaults.DEEPLINKS.ORIGIN_DEEPLINK);
        return true;
      case PROTOCOLS.DAPP:
        openInBrowser(url.href.replace(/^dapp:/, 'https:'), options.browserCallBack);
        return true;
      case PROTOCOLS.WC:
      case PROTOCOLS.VEXEL:
        notSupported();
        return true;
      default:
        if (url.hostname === AppDefaults.VX_UNIVERSAL_LINK_HOST) return parseUniversalLink(url, options);
        openInBrowser(url.href, options.browserCallBack);
        return true;
    }
  },
};
