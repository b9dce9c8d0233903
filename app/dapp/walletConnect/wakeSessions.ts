import { StorageKeys } from 'app/StorageKeys';
import { keyValueStore } from 'platform/storage';

/** Takes up the stored sessions. The protocol is loaded only for those who have one. */
export async function wakeSessions(): Promise<void> {
  if (!(await keyValueStore.getItem(StorageKeys.WALLETCONNECT_SESSIONS))) return;
  const { WalletConnectManager } = await import('./WalletConnectManager');
  await WalletConnectManager.init();
}
