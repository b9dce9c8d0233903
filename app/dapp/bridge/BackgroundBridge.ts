import { AppDefaults } from 'app/engine/AppDefaults';
import { AppLogger } from 'app/engine/AppLogger';
import { Engine } from 'app/engine/Engine';
import { store } from 'app/store/store';
import { type EngineNotification, JsonRpcEngine } from 'kit/rpc/engine/JsonRpcEngine';
import { isRecord, type Middleware } from 'kit/rpc/engine/Middleware';
import { ThrottledProvider } from 'kit/rpc/engine/ThrottledProvider';
import { unauthorized } from 'kit/rpc/errors';
import type { RpcRequest } from 'kit/rpc/Provider';
import { parseRequester, WALLET_CONNECT_ORIGIN } from '../parseRequester';
import { getRpcMethodMiddleware } from '../rpc/getRpcMethodMiddleware';
import { noteDeparture } from '../rpc/openQuestions';
import { listPermittedAccounts } from '../rpc/permissions';
import { getProviderNetworkState } from '../rpc/providerState';
import type { HomePage, PageMeta, Requester } from '../rpc/Requester';
import { SiteApproval } from '../rpc/SiteApproval';
import { createLoggerMiddleware } from './createLoggerMiddleware';
import { createWatchMiddleware } from './createWatchMiddleware';
import { PAGE_STREAM, type Port, type PortMessage, WALLET_CONNECT_STREAM } from './Port';

export interface BridgeOptions {
  /** A page's origin as the platform reports it, or a WalletConnect peer's host name. */
  url: string;
  port: Port;
  /** Address, title and icon as they are now. */
  getPageMeta(): Partial<PageMeta>;
  /**
   * Whether this page is in front of the user. Only then may it open approval sheets. WalletConnect peers always may.
   */
  isActive?(): boolean;
  homePage?: HomePage;
  isWalletConnect?: boolean;
}

const { accountsChanged, chainChanged, unlockStateChanged } = AppDefaults.NOTIFICATION_NAMES;
const LONGEST_TITLE = 200;

function readWebAddress(url: unknown): URL | undefined {
  try {
    return typeof url === 'string' && /^https?:\/\//i.test(url) ? new URL(url) : undefined;
  } catch {
    return undefined;
  }
}

/** A host called "deeplink" would pass for a link that the user has opened. */
function hostOfPage(origin: string): string {
  const host = readWebAddress(origin)?.hostname ?? '';
  return parseRequester(host).kind === 'page' ? host : '';
}

/** Connects one page or one WalletConnect peer to the wallet: answers its requests and tells it of changes. */
export class BackgroundBridge {
  readonly url: string;
  /** Empty for a page without an origin of its own, which is refused everything. */
  readonly hostname: string;
  disconnected = false;
  readonly #stream: string;
  readonly #engine: JsonRpcEngine;
  readonly #requester: Requester;
  readonly #stops: (() => void)[];
  #chainIdSent = getProviderNetworkState().chainId;
  #accountSent: string | undefined;

  constructor(private readonly options: BridgeOptions) {
    const { url, homePage, isActive, isWalletConnect = false } = options;
    const { KeyringController, NetworkController, PreferencesController } = Engine.context;
    this.url = url;
    this.hostname = isWalletConnect ? url : hostOfPage(url);
    this.#stream = isWalletConnect ? WALLET_CONNECT_STREAM : PAGE_STREAM;
    const origin = isWalletConnect ? WALLET_CONNECT_ORIGIN + url : this.hostname;
    this.#requester = {
      hostname: origin,
      isWalletConnect,
      homePage,
      approval: isWalletConnect
        ? undefined
        : new SiteApproval(
            url,
            () => this.#pageMeta().url,
            () => this.#announceAccount(),
          ),
      isActive: () => !this.disconnected && (isActive?.() ?? isWalletConnect),
      getPageMeta: () => this.#pageMeta(),
    };
    this.#accountSent = listPermittedAccounts(this.#requester)[0];

    const node = new ThrottledProvider(NetworkController.provider);
    const startWatches = () => createWatchMiddleware(node, news => this.sendNotification(news));
    let watches = startWatches();
    // The phone reports a reload like any other URL change, so a new page is detected by its provider's first request.
    // The previous page's filters and subscriptions end here. Rate limits are kept, since they apply to the site.
    const reloadMiddleware: Middleware = (request, next) => {
      if (request.isVexelInternal && request.method === 'vexel_getProviderState') {
        noteDeparture(this.#requester);
        watches.destroy();
        watches = startWatches();
      }
      return next(request);
    };
    const originMiddleware: Middleware = (request, next) => {
      if (!this.hostname) throw unauthorized('Forbidden.');
      return next({ ...request, origin });
    };
    this.#engine = new JsonRpcEngine([
      originMiddleware,
      createLoggerMiddleware({ origin }),
      reloadMiddleware,
      (request, next) => watches.middleware(request, next),
      getRpcMethodMiddleware(this.#requester),
      ({ method, params }) => node.request({ method, params } as RpcRequest),
    ]);

    this.#stops = [
      () => node.close(),
      () => watches.destroy(),
      NetworkController.subscribe(() => this.#announceChain()),
      PreferencesController.subscribe(() => this.#announceAccount()),
      // The store knows the approved hosts and the privacy mode.
      store.subscribe(() => this.#announceAccount()),
      KeyringController.onLock(() => this.sendNotification({ method: unlockStateChanged, params: false })),
      KeyringController.onUnlock(() => {
        this.sendNotification({ method: unlockStateChanged, params: true });
        // A page that asked while the wallet was locked got no accounts, so the account is announced again.
        if (!isWalletConnect) this.#accountSent = this.#accountSent && '';
        this.#announceAccount();
      }),
    ];
  }

  /** Takes `{name, data}` from the requester. Anything else is dropped. */
  onMessage(message: unknown): void {
    if (this.disconnected || !isRecord(message) || message.name !== this.#stream) return;
    void this.#engine.handle(message.data).then(response => response && this.#post(response));
  }

  sendNotification(notification: EngineNotification): void {
    if (this.hostname) this.#post(notification);
  }

  /** Called when the tab's URL changes. On an IPFS gateway, another path may be another owner's site. */
  onPageMoved(): void {
    this.#requester.approval?.check();
    this.#announceAccount();
  }

  /** Ends the bridge for good. A page's open sheet stays and says so; the requests of a peer end too. */
  onDisconnect(): void {
    this.disconnected = true;
    noteDeparture(this.#requester);
    for (const stop of this.#stops.splice(0)) stop();
  }

  #post(data: PortMessage['data']): void {
    if (this.disconnected) return;
    try {
      this.options.port.postMessage({ name: this.#stream, data });
    } catch (error) {
      AppLogger.log('Error with provider stream conn', error);
    }
  }

  /** A page reports its own URL, so that URL is trusted only if it is within the origin that the platform reported. */
  #pageMeta(): PageMeta {
    const { url = '', title, icon } = this.options.getPageMeta();
    const isOwn =
      this.options.isWalletConnect || readWebAddress(url)?.origin === readWebAddress(this.url)?.origin;
    if (!isOwn) return { url: this.url, title: '' };
    return {
      url,
      title: typeof title === 'string' ? title.slice(0, LONGEST_TITLE) : '',
      icon: readWebAddress(icon)?.href,
    };
  }

  #announceChain(): void {
    const state = getProviderNetworkState();
    if (state.networkVersion === 'loading' || state.chainId === this.#chainIdSent) return;
    this.#chainIdSent = state.chainId;
    this.sendNotification({ method: chainChanged, params: state });
  }

  /** Locking is not announced as an account change, because a page would treat that as a sign-out. */
  #announceAccount(): void {
    if (!Engine.context.KeyringController.isUnlocked()) return;
    const accounts = listPermittedAccounts(this.#requester);
    if (accounts[0] === this.#accountSent) return;
    this.#accountSent = accounts[0];
    this.sendNotification({ method: accountsChanged, params: accounts });
  }
}
