/*
 * Turns the text of a link into an action: opening a page, preparing a payment or an allowance, or
 * starting a WalletConnect session. The scheme decides the path, and a link of the app's own host
 * is either handled as a pairing or rewritten into the link it stands for and parsed again.
 * Payment links are checked before the network is switched, and the switch comes before any screen
 * or request. Navigation, saved networks and the dispatch come from a module-level setup, so init
 * has to run before links can have their full effect. Sessions and allowances finish after parse
 * has returned, and their failures are shown or logged, not thrown to the caller.
 */
import { isValidAddress } from 'app/engine/addresses';
import { AppDefaults } from 'app/engine/AppDefaults';
import { AppLogger } from 'app/engine/AppLogger';
import { Engine } from 'app/engine/Engine';
import {
  findByChain,
  getNetworkTypeById,
  NETWORK_ERROR_MISSING_NETWORK_ID,
  NETWORK_ERROR_UNKNOWN_NETWORK_ID,
} from 'app/engine/networks';
import { switchNetwork } from 'app/engine/switchNetwork';
import { generateApproveData } from 'app/engine/transactionData';
import { strings } from 'app/i18n/strings';
import { afterInteractions } from 'app/navigation/afterInteractions';
import type { LinkOptions } from 'app/navigation/openLink';
import type { Navigation } from 'app/navigation/routeTypes';
import { showClipboardAlert } from 'app/store/slices/alert';
import { alertSendFailure } from 'app/transactions/alertSendFailure';
import type { BuiltInNetwork } from 'kit/controllers/NetworksChainId';
import type { FrequentRpc } from 'kit/controllers/PreferencesController';
import { parseEip681, type PaymentLink } from 'kit/links/parseEip681';
import { WalletDevice } from 'kit/transactions/WalletDevice';
import { alert } from 'platform/alert';
import { pendingLink } from './pendingLink';
import { findPairingUri, isOfNewerVersion } from './walletConnect/findPairingUri';

/**
 * Schemes without their colon, as parse compares them. A scheme added here without a case of its
 * own in parse falls to the default branch and is opened as a web page.
 */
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

/**
 * Compared exactly, so a link that says Transfer is refused.
 */
export const ETH_ACTIONS = { TRANSFER: 'transfer', APPROVE: 'approve' } as const;

interface Setup {
  navigation: Navigation;
  frequentRpcList: FrequentRpc[];
  dispatch(action: ReturnType<typeof showClipboardAlert>): void;
}

/**
 * Undefined until the first init. Until then navigation and the notice are skipped silently, and
 * saved networks are not found.
 */
let setup: Setup | undefined;

/**
 * A callback given with the link takes the place of navigation to the browser tab.
 */
function openInBrowser(url: string, browserCallBack?: LinkOptions['browserCallBack']): void {
  // The setup is read when the work runs, not when the link is parsed, so an init in between
  // counts.
  afterInteractions(() => {
    if (browserCallBack) browserCallBack(url);
    else
      setup?.navigation.navigate('BrowserTabHome', {
        screen: 'BrowserView',
        params: { newTabUrl: url, timestamp: Date.now() },
      });
  });
}

/** Makes the link's chain current, if the wallet knows it, and tells the user. */
function switchToChain(chainId?: string): void {
  const { NetworkController } = Engine.context;
  // A link without a chain stays on the current one. The id in the link is text, so the current id
  // is made text too before the two are compared.
  if (!chainId || chainId === String(NetworkController.state.provider.chainId)) return;
  // A saved network wins over a built-in one. The built-in lookup runs only when none is saved,
  // because it throws for an id it does not know; that error passes through the caller to
  // tellFailure, before anything is switched or announced.
  const saved = setup && findByChain(chainId, setup.frequentRpcList);
  const type = saved ? undefined : getNetworkTypeById(chainId);
  switchNetwork(saved ?? (type as BuiltInNetwork));
  setup?.dispatch(
    showClipboardAlert(
      { msg: strings('send.warn_network_change') + (saved ? (saved.nickname ?? '') : type) },
      5000,
    ),
  );
}

/**
 * Handles a token approval link. It is validated before the network is switched, and `ApprovalHost` then asks the user.
 */
async function approve({ target_address, chain_id, parameters }: PaymentLink, origin: string): Promise<void> {
  const { PreferencesController, TransactionController } = Engine.context;
  const { address: spender, uint256 } = parameters ?? {};
  if (!uint256) throw new Error('The parameter uint256 should be a number');
  if (!isValidAddress(spender) || !isValidAddress(target_address))
    throw new Error('The token and the spender should be addresses');
  // During onboarding nobody would show the request, and it would wait for ever.
  if (!TransactionController.hub.listenerCount('unapprovedTransaction'))
    return alert(strings('deeplink.not_supported'));
  // Nothing before this line changes the network. An amount that BigInt cannot read must have been
  // refused by now, because the conversion below comes after the switch.
  switchToChain(chain_id);
  // The call goes to the token contract and moves no coins; the spender appears only inside the
  // data. BigInt keeps every digit of the amount: 2^256 - 2 becomes 63 times f and then e.
  const transaction = {
    to: target_address,
    from: PreferencesController.state.selectedAddress,
    value: '0x0',
    data: generateApproveData({ spender, value: BigInt(uint256).toString(16) }),
  };
  // The link is sound, so a failure from here on is the node's.
  await TransactionController.addTransaction(transaction, origin, WalletDevice.VX_MOBILE).catch(error =>
    alertSendFailure(error, 'Deeplink'),
  );
}

/**
 * Runs synchronously, so what it throws lands in the catch of openPayment.
 */
function send(link: PaymentLink, source: string): void {
  const { function_name: call } = link;
  // Such a link names a contract. Coins that reach it without the call may be lost.
  if (call && call !== ETH_ACTIONS.TRANSFER) throw new Error(`The function ${call} is not supported`);
  // An unknown chain throws here, so no sending screen opens for the wrong network.
  switchToChain(link.chain_id);
  const txMeta = { ...link, source };
  // A transfer call is a token sending, whatever else the link holds. Otherwise an amount makes it
  // send-eth; the amount 0 still counts. With neither, as in a bare address@56, there is no action
  // and the user starts at SendTo.
  const action = call ? 'send-token' : link.parameters?.value && 'send-eth';
  if (action)
    setup?.navigation.navigate('SendView', { screen: 'Send', params: { txMeta: { ...txMeta, action } } });
  else setup?.navigation.navigate('SendFlowView', { screen: 'SendTo', params: { txMeta } });
}

/**
 * Tells errors apart by their message. The unknown-network text is matched by its beginning, so
 * whatever follows it does not matter.
 */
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
  // Declared outside the try so that the catch can name the chain. It stays undefined when the
  // parsing itself fails.
  let link: PaymentLink | undefined;
  try {
    link = parseEip681(source);
    // Without the await, a rejection of approve would slip past this catch and the user would see
    // nothing.
    if (link.function_name === ETH_ACTIONS.APPROVE) await approve(link, origin);
    else send(link, source);
  } catch (error) {
    tellFailure(error as Error, link?.chain_id);
  }
}

function connectPeer(
  uri: string,
  redirectUrl: string | null,
  autosign: string | false,
  origin?: string,
): void {
  // The manager is loaded on demand and nobody waits for it, so a true from parse means that the
  // link was taken, not that a session exists.
  import('./walletConnect/WalletConnectManager')
    .then(async ({ WalletConnectManager, ALREADY_CONNECTED }) => {
      try {
        await WalletConnectManager.newSession(uri, redirectUrl ?? undefined, autosign, origin);
      } catch (error) {
        // Only an existing connection is told to the user. Other errors are thrown on to the outer
        // catch, which also logs a failed import.
        if ((error as Error).message !== ALREADY_CONNECTED) throw error;
        alert(strings('walletconnect_sessions.already_connected'));
      }
    })
    .catch(error => AppLogger.error(error, 'Deeplink: Error parsing deeplink'));
}

function parsePeerLink(link: string, { searchParams }: URL, origin?: string): true | undefined {
  const uri = findPairingUri(link);
  // Neither a usable pairing nor a newer version: the link is dropped without a word.
  if (!uri && !isOfNewerVersion(link)) return undefined;
  if (!uri) alert(strings('walletconnect_sessions.newer_version'));
  else connectPeer(uri, searchParams.get('redirect'), searchParams.get('autosign') ?? false, origin);
  return true;
}

/** A link of the app's own host stands for another link. */
function parseUniversalLink(link: string, url: URL, options: LinkOptions): boolean | undefined {
  const action = url.pathname.split('/')[1] ?? '';
  // Query and fragment are kept, since a payment link carries its amount there. For
  // /send/0x12@56?value=1 the action is send and the rest is send/0x12@56?value=1.
  const rest = url.pathname.slice(1) + url.search + url.hash;
  if (action === ACTIONS.WC) {
    if (!url.searchParams.get('uri')) return undefined;
    const uri = findPairingUri(link);
    // The autosign of such a link is not read; false is passed whatever the link asks for.
    if (uri) connectPeer(uri, url.searchParams.get('redirectUrl'), false, options.origin);
    else alert(strings(isOfNewerVersion(link) ? 'walletconnect_sessions.newer_version' : 'deeplink.invalid'));
    return true;
  }
  // Own keys only: a path such as /constructor/a would else find an inherited property and not be
  // read as a host.
  if (Object.hasOwn(PREFIXES, action) && PREFIXES[action]) {
    // An action with nothing behind it, such as /dapp, is dropped.
    if (!rest.startsWith(`${action}/`)) return undefined;
    // The inner link goes through parse again, so it meets the same checks as one that came
    // directly. onHandled is left out because the outer parse has already called it.
    return DeeplinkRouter.parse(PREFIXES[action] + rest.slice(action.length + 1), {
      browserCallBack: options.browserCallBack,
      origin: options.origin,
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
  /** Called again whenever the saved networks change, so it must not clear a pending link. */
  init(next: Setup): void {
    setup = next;
  },

  /** Keeps a link until the wallet is unlocked; a newer one takes its place. */
  setDeeplink(link: string): void {
    pendingLink.current = link;
  },

  getPendingDeeplink: () => pendingLink.current,

  expireDeeplink(): void {
    // Neither parse nor getPendingDeeplink clears the link, so it stays until this is called.
    pendingLink.current = null;
  },

  /** True when the link was taken, false for a scheme that the app does not know, nothing for a dropped link. */
  parse(link: string, options: LinkOptions = {}): boolean | undefined {
    const url = readUrl(link);
    const protocol = url?.protocol.slice(0, -1);
    if (!url || !Object.values<string | undefined>(PROTOCOLS).includes(protocol)) return false;
    // Called before the outcome is known, so a link that is dropped further down also counts as
    // handled.
    options.onHandled?.();
    switch (protocol) {
      case PROTOCOLS.ETHEREUM:
        void openPayment(link, options.origin || AppDefaults.DEEPLINKS.ORIGIN_DEEPLINK);
        return true;
      case PROTOCOLS.DAPP:
        openInBrowser(url.href.replace(/^dapp:/, 'https:'), options.browserCallBack);
        return true;
      case PROTOCOLS.WC:
        return parsePeerLink(link, url, options.origin);
      case PROTOCOLS.VEXEL:
        // Any other link of the app's own scheme only brings it to the front.
        return link.startsWith('vexel://wc') ? parsePeerLink(link, url, options.origin) : true;
      default:
        if (url.hostname === AppDefaults.VX_UNIVERSAL_LINK_HOST)
          return parseUniversalLink(link, url, options);
        openInBrowser(url.href, options.browserCallBack);
        return true;
    }
  },
};
