import { AppLogger } from 'app/engine/AppLogger';
import { StorageKeys } from 'app/StorageKeys';
import { keyValueStore } from 'platform/storage';
import { END_ALL_SESSIONS, sessionHub } from './sessionHub';
import { wakeSessions } from './wakeSessions';

/** Ends every session, also those that are only stored. Their peers are told where that can be done. */
export async function endAllSessions(): Promise<void> {
  await wakeSessions().catch(AppLogger.error);
  sessionHub.emit(END_ALL_SESSIONS);
  await keyValueStore.removeItem(StorageKeys.WALLETCONNECT_SESSIONS);
}
