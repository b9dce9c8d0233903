import { settings } from 'app/buildSettings';
import { AppDefaults } from 'app/engine/AppDefaults';
import { AppLogger } from 'app/engine/AppLogger';
import { getHost } from 'app/engine/browserInput';
import { Engine } from 'app/engine/Engine';
import { strings } from 'app/i18n/strings';
import { elapsedSince } from 'kit/controllers/elapsedSince';
import { later } from 'kit/controllers/later';
import type { Pairing } from 'kit/walletConnect/parsePairingUri';
import type { PeerMeta } from 'kit/walletConnect/SessionRecord';
import {
  WalletConnectClient,
  type Peer,
  type PeerCall,
  type RequestId,
  type SessionState,
} from 'kit/walletConnect/WalletConnectClient';
import { alert } from 'platform/alert';
import { listen } from '../approvals/queue/listen';
import { BackgroundBridge } from '../bridge/BackgroundBridge';
import { WALLET_CONNECT_STREAM } from '../bridge/Port';
import { WcRequestPort } from '../bridge/WcRequestPort';
import { activeChainId } from '../rpc/providerState';
import { SESSION_APPROVED, SESSION_REJECTED, SESSION_REQUEST, sessionHub } from './sessionHub';
import type { SessionLink, StoredWcSession } from './storedSessions';
import { waitForKeyringUnlocked } from './waitForKeyringUnlocked';
import { WayBack } from './WayBack';

export const CLIENT_OPTIONS = {
  clientMeta: {
    name: 'TAVRIN',
    description: 'TAVRIN Mobile app',
    url: settings.webAppUrl,
    icons: [new URL('/favicon.ico', settings.webAppUrl).href],
    ssl: true,
  },
};

/** After the user has answered one of these, they are sent back to the dapp. */
const METHODS_TO_REDIRECT = new Set([
  'eth_requestAccounts',
  'eth_sendTransaction',
  'eth_signTransaction',
  'eth_sign',
  'personal_sign',
  'eth_signTypedData',
  'eth_signTypedData_v3',
  'eth_signTypedData_v4',
  'wallet_watchAsset',
  'wallet_addEthereumChain',
  'wallet_switchEthereumChain',
]);
/** How long the peer of a new link may stay silent. */
const PEER_PATIENCE = 60_000;
/** How long to wait for `ApprovalHost`, which mounts a moment after the wallet is unlocked. */
const HOST_PATIENCE = 7000;
const MOST_PENDING = 500;

const walletState = (): SessionState => ({
  chainId: Number(activeChainId()),
  accounts: [Engine.context.PreferencesController.state.selectedAddress.toLowerCase()],
});

/** One peer: asks the user whether it may connect, and then passes its calls through a bridge of its own. */
export class WalletConnectSession {
  readonly walletConnector: WalletConnectClient;
  hasEnded = false;
  readonly #link: SessionLink;
  /** The calls that have no answer yet, each with whether the user is sent back after it. */
  readonly #pendingCallIds = new Map<RequestId, boolean>();
  readonly #wayBack = new WayBack(() => !this.hasEnded && [...this.#pendingCallIds.values()].includes(true));
  #peer?: Peer;
  #backgroundBridge?: BackgroundBridge;
  #stopWaiting?: () => void;

  /** `onChange` is called when the session has been approved, when what is stored of it changes, and when it has ended. */
  constructor(
    start: (Pairing & SessionLink) | StoredWcSession,
    private readonly onChange: () => void,
  ) {
    const { redirectUrl, autosign = false, requestOriginatedFrom } = start;
    this.#link = { redirectUrl, autosign, requestOriginatedFrom };
    this.walletConnector = new WalletConnectClient(start, CLIENT_OPTIONS.clientMeta, {
      onChange,
      onSessionRequest: peer => void this.#onSessionRequest(peer).catch(AppLogger.error),
      onCallRequest: call => void this.#onCallRequest(call),
      onDisconnect: () => this.#onDisconnect(),
    });
    if ('peerId' in start) {
      this.#peer = start;
      this.walletConnector.updateSession(walletState());
      this.#startSession(start.peerMeta);
    } else
      this.#stopWaiting = later(() => {
        this.killSession();
        alert(strings('walletconnect_sessions.no_answer'));
      }, PEER_PATIENCE);
  }

  /** What is stored of the session; nothing unless it is approved and alive. */
  get record(): (StoredWcSession & typeof CLIENT_OPTIONS & { connected: true }) | undefined {
    const { session } = this.walletConnector;
    return session && { connected: true, ...session, ...CLIENT_OPTIONS, ...this.#link };
  }

  killSession(): void {
    this.walletConnector.killSession();
  }

  onRequestShown(host: string): void {
    if (this.#peer && getHost(this.#peer.peerMeta.url) === host) this.#wayBack.noteQuestion();
  }

  async #onSessionRequest(peer: Peer): Promise<void> {
    this.#stopWaiting?.();
    this.#peer = peer;
    const host = getHost(peer.peerMeta.url);
    AppLogger.log('WC session_request:', host);
    if (!host || !(await waitForKeyringUnlocked())) return this.killSession();
    const isApproved = await this.#sessionRequest(peer);
    if (this.hasEnded) return;
    if (isApproved) {
      this.walletConnector.approveSession(walletState());
      this.#startSession(peer.peerMeta);
      this.onChange();
    } else this.killSession();
    this.#wayBack.noteQuestion();
    this.#redirect();
  }

  /** Asks the user about the session request, and resolves with whether they approved it. */
  async #sessionRequest(peer: Peer): Promise<boolean> {
    const isHostThere = () => sessionHub.listenerCount(SESSION_REQUEST) > 0;
    const began = Date.now();
    while (!isHostThere() && elapsedSince(began) < HOST_PATIENCE)
      await new Promise<void>(resolve => later(resolve, 100));
    if (this.hasEnded || !isHostThere()) return false;
    return new Promise(resolve => {
      const stops = [SESSION_APPROVED, SESSION_REJECTED].map(event =>
        listen(sessionHub, event, (peerId: string) => {
          if (peerId !== peer.peerId) return;
          for (const stop of stops) stop();
          resolve(event === SESSION_APPROVED);
        }),
      );
      sessionHub.emit(SESSION_REQUEST, peer);
    });
  }

  #startSession({ url, name, icons }: PeerMeta): void {
    this.#backgroundBridge = new BackgroundBridge({
      url: getHost(url) ?? '',
      isWalletConnect: true,
      getPageMeta: () => ({ url, title: name, icon: icons?.[0] }),
      port: new WcRequestPort({
        approveRequest: response => this.#answer(response),
        rejectRequest: response => this.#answer(response),
        updateSession: () => this.walletConnector.updateSession(walletState()),
      }),
    });
  }

  async #onCallRequest({ id, method, params }: PeerCall): Promise<void> {
    if (this.#pendingCallIds.has(id)) return;
    const refuse = (code: number, message: string) => this.#answer({ id, error: { code, message } });
    if (this.#pendingCallIds.size >= MOST_PENDING) return refuse(-32005, 'Too many requests are open.');
    this.#pendingCallIds.set(id, false);
    if (!(await waitForKeyringUnlocked())) return refuse(4001, 'The wallet stayed locked.');
    this.#pendingCallIds.set(id, METHODS_TO_REDIRECT.has(method));
    // The bridge logs the call, without its parameters.
    this.#backgroundBridge?.onMessage({
      name: WALLET_CONNECT_STREAM,
      // Over WalletConnect, plain `eth_signTypedData` means V3; for pages it means V1.
      data: { id, params, method: method === 'eth_signTypedData' ? 'eth_signTypedData_v3' : method },
    });
  }

  #answer(response: Parameters<WalletConnectClient['answer']>[0]): void {
    this.walletConnector.answer(response);
    if (this.#pendingCallIds.get(response.id)) this.#redirect();
    this.#pendingCallIds.delete(response.id);
  }

  /**
   * Sends the user back to the dapp, unless the session came from a QR code, which means that the dapp is on another
   * device.
   */
  #redirect(): void {
    const { requestOriginatedFrom, redirectUrl } = this.#link;
    if (requestOriginatedFrom === AppDefaults.DEEPLINKS.ORIGIN_QR_CODE) return;
    const scheme = this.#peer?.peerMeta.dappScheme;
    this.#wayBack.take(scheme ? `${scheme}://` : redirectUrl);
  }

  #onDisconnect(): void {
    this.hasEnded = true;
    this.#stopWaiting?.();
    if (this.#backgroundBridge) this.#backgroundBridge.onDisconnect();
    else if (this.#peer) sessionHub.emit(SESSION_REJECTED, this.#peer.peerId);
    this.onChange();
  }
}
