import { settings } from 'app/buildSettings';
import { AppDefaults } from 'app/engine/AppDefaults';
import type { EngineContext } from 'app/engine/createControllers';
import { TransactionNotifier } from 'app/engine/TransactionNotifier';
import { LAST_INCOMING_TX_BLOCK_INFO } from 'app/StorageKeys';
import { keyValueStore } from 'platform/storage';

/** By account and chain id. */
type Checks = Record<string, Record<string, Check | undefined> | undefined>;

interface Check {
  /** The newest one with a transaction of the account. */
  blockNumber?: string;
  /** Milliseconds since 1970. */
  lastCheck: number;
}

const readChecks = async (): Promise<Checks> =>
  JSON.parse((await keyValueStore.getItem(LAST_INCOMING_TX_BLOCK_INFO)) ?? '{}');

/**
 * Asks the block explorer for the selected account's transactions on the current chain. The first look only notes the
 * time, so that an imported account does not announce its past. False when the last look was a moment ago.
 */
export async function refreshTransactionHistory(
  { NetworkController, PreferencesController, TransactionController }: EngineContext,
  force: boolean,
): Promise<false | undefined> {
  const { selectedAddress } = PreferencesController.state;
  const chainId = String(NetworkController.state.provider.chainId);
  try {
    const last = (await readChecks())[selectedAddress]?.[chainId];
    if (last && !force && Date.now() - last.lastCheck < AppDefaults.TX_CHECK_MAX_FREQUENCY) return false;

    const blockNumber = await TransactionController.fetchAll(selectedAddress, {
      blockNumber: last?.blockNumber,
      etherscanApiKey: chainId === '56' ? settings.bscExplorerApiKey : settings.explorerApiKey,
    });
    const isNews = last !== undefined && blockNumber !== undefined && blockNumber !== last.blockNumber;
    const check: Check = { ...last, ...(isNews && { blockNumber }), lastCheck: Date.now() };
    if (isNews) void TransactionNotifier.gotIncomingTransaction(blockNumber);

    // Read anew: another account or chain may have been looked at meanwhile.
    const checks = await readChecks();
    const changed = { ...checks, [selectedAddress]: { ...checks[selectedAddress], [chainId]: check } };
    await keyValueStore.setItem(LAST_INCOMING_TX_BLOCK_INFO, JSON.stringify(changed));
  } catch {
    // The next look tries again.
  }
  return undefined;
}
