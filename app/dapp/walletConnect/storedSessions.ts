import { StorageKeys } from 'app/StorageKeys';
import { either, flag, json, list, record, text, type Read } from 'kit/shape/shapes';
import { sessionFields } from 'kit/walletConnect/SessionRecord';
import { seal, unseal } from 'platform/sealing';
import { keyValueStore } from 'platform/storage';

const SEAL = 'walletconnect';

const linkFields = {
  redirectUrl: text(2000),
  /** Kept as the link gave it. Nothing is ever signed without the user. */
  autosign: either(text(), flag),
  /** "deeplink" or "qr-code". */
  requestOriginatedFrom: text(),
};
const storedSession = record({ ...sessionFields, ...linkFields });
const storedList = json(list(storedSession), Infinity);

/** How a session came about. */
export type SessionLink = Read<ReturnType<typeof record<typeof linkFields>>>;
export type StoredWcSession = Read<typeof storedSession>;

/** Each record holds its session's key, so the list is stored encrypted. Without sessions, the entry is removed. */
export async function writeSessions(sessions: StoredWcSession[]): Promise<void> {
  if (!sessions.length) return keyValueStore.removeItem(StorageKeys.WALLETCONNECT_SESSIONS);
  await keyValueStore.setItem(StorageKeys.WALLETCONNECT_SESSIONS, await seal(SEAL, JSON.stringify(sessions)));
}

/** Also reads plain JSON, and seals it at once. */
export async function readSessions(): Promise<StoredWcSession[]> {
  const stored = await keyValueStore.getItem(StorageKeys.WALLETCONNECT_SESSIONS);
  if (!stored) return [];
  const isPlain = stored.startsWith('[');
  const sessions = storedList(isPlain ? stored : await unseal(SEAL, stored)) ?? [];
  if (isPlain) await writeSessions(sessions);
  return sessions;
}
