import { StorageKeys } from 'app/StorageKeys';
import { keyValueStore } from 'platform/storage';

/** Restores the stored sessions. The WalletConnect code is loaded only if there is one. */
export async function wakeSessions(): Promise<void> {
  if (!(await keyValueStore.getItem(StorageKeys.WALLETCONNECT_SESSIONS))) return;
  const { WalletConnectManager } = await import('./WalletConnectManager');
  await WalletConnectManager.init();
}
