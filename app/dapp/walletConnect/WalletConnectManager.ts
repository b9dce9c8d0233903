import { AppLogger } from 'app/engine/AppLogger';
import { parsePairingUri } from 'kit/walletConnect/parsePairingUri';
import { onAppState } from 'platform/appState';
import { onConnectivity } from 'platform/connectivity';
import { END_ALL_SESSIONS, REQUEST_SHOWN, sessionHub, SESSIONS_CHANGED } from './sessionHub';
import { readSessions, writeSessions, type StoredWcSession } from './storedSessions';
import { WalletConnectSession } from './WalletConnectSession';

export const ALREADY_CONNECTED =
  'This session is already connected. Close the current session before starting a new one.';

let sessions: WalletConnectSession[] = [];
let initialized: Promise<void> | undefined;
let lastWrite = Promise.resolve();

const records = () => sessions.flatMap(({ record }) => record ?? []);

/** One write at a time, so that an older list never lands on a newer one. */
function persistSessions(): Promise<void> {
  sessions = sessions.filter(session => !session.hasEnded);
  sessionHub.emit(SESSIONS_CHANGED);
  lastWrite = lastWrite.catch(() => undefined).then(() => writeSessions(records()));
  return lastWrite;
}

function add(start: ConstructorParameters<typeof WalletConnectSession>[0]): void {
  sessions.push(new WalletConnectSession(start, () => void persistSessions().catch(AppLogger.error)));
}

/** Sockets die unnoticed in the background, and with the network. */
function keepConnected(): void {
  const reconnect = () => sessions.forEach(session => session.walletConnector.reconnect());
  onAppState(state => state === 'active' && reconnect());
  let wasOnline = true;
  onConnectivity(isOnline => {
    if (isOnline && !wasOnline) reconnect();
    wasOnline = isOnline;
  });
}

async function restore(): Promise<void> {
  keepConnected();
  try {
    (await readSessions()).forEach(add);
  } catch (error) {
    void AppLogger.error(error, 'WC: Failed to read the sessions');
  }
}

sessionHub.on(END_ALL_SESSIONS, () => sessions.forEach(session => session.killSession()));
sessionHub.on(REQUEST_SHOWN, (host: string) => sessions.forEach(session => session.onRequestShown(host)));

/** All WalletConnect sessions of the wallet. Reach it by `import()`: most users never need the protocol. */
export const WalletConnectManager = {
  hub: sessionHub,

  /** Restores the stored sessions, once. All other methods wait for this, or they would overwrite the stored list. */
  init: (): Promise<void> => (initialized ??= restore()),

  connectors: (): readonly WalletConnectSession[] => sessions,

  async newSession(
    uri: string,
    redirectUrl?: string,
    autosign?: string | boolean,
    requestOriginatedFrom?: string,
  ): Promise<void> {
    const pairing = parsePairingUri(uri);
    if (!pairing) throw new Error('Not a WalletConnect link');
    await WalletConnectManager.init();
    if (WalletConnectManager.isSessionConnected(uri)) throw new Error(ALREADY_CONNECTED);
    add({ ...pairing, redirectUrl, autosign, requestOriginatedFrom });
  },

  /** The approved sessions, oldest first. */
  async getSessions(): Promise<StoredWcSession[]> {
    await WalletConnectManager.init();
    return records();
  },

  async killSession(peerId: string): Promise<void> {
    await WalletConnectManager.init();
    for (const session of sessions) if (session.record?.peerId === peerId) session.killSession();
    await persistSessions();
  },

  isSessionConnected(uri: string): boolean {
    const pairing = parsePairingUri(uri);
    return !!pairing && sessions.some(session => session.walletConnector.isPairedBy(pairing));
  },
};
