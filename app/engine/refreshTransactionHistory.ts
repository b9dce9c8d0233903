import { AppDefaults } from 'app/engine/AppDefaults';
import type { EngineContext } from 'app/engine/createControllers';
import { TransactionNotifier } from 'app/engine/TransactionNotifier';
import { LAST_INCOMING_TX_BLOCK_INFO } from 'app/StorageKeys';
import { elapsedSince } from 'kit/controllers/elapsedSince';
import { keyValueStore } from 'platform/storage';

/** By account and chain id. */
type Checks = Record<string, Record<string, Check | undefined> | undefined>;

interface Check {
  /** The newest block with a transaction of the account. */
  blockNumber?: string;
  /** Milliseconds since 1970. */
  lastCheck: number;
}

/** An explorer may list tokens some minutes after coins, so the last blocks are asked for again. */
const OVERLAP = 200n;

function startAfter(newest: string | undefined): string | undefined {
  const start = BigInt(newest ?? 0) - OVERLAP;
  return start > 0n ? start.toString() : undefined;
}

const readChecks = async (): Promise<Checks> =>
  JSON.parse((await keyValueStore.getItem(LAST_INCOMING_TX_BLOCK_INFO)) ?? '{}');

/** After this the explorer is asked from the first block again, so that an emptied history fills up once more. */
export const forgetHistoryChecks = (): Promise<void> => keyValueStore.removeItem(LAST_INCOMING_TX_BLOCK_INFO);

/**
 * Fetches the selected account's transactions on the current chain from the block explorer. The first check announces
 * nothing, so that an imported account's history does not show up as new. Returns false if it was skipped because the
 * last check was too recent.
 */
export async function refreshTransactionHistory(
  { NetworkController, PreferencesController, TransactionController }: EngineContext,
  force: boolean,
): Promise<false | undefined> {
  const { selectedAddress } = PreferencesController.state;
  const chainId = String(NetworkController.state.provider.chainId);
  try {
    const last = (await readChecks())[selectedAddress]?.[chainId];
    if (last && !force && elapsedSince(last.lastCheck) < AppDefaults.TX_CHECK_MAX_FREQUENCY) return false;

    const blockNumber = await TransactionController.fetchAll(selectedAddress, {
      blockNumber: startAfter(last?.blockNumber),
    });
    const isNews = last !== undefined && blockNumber !== undefined && blockNumber !== last.blockNumber;
    const check: Check = { ...last, ...(isNews && { blockNumber }), lastCheck: Date.now() };
    if (isNews) void TransactionNotifier.gotIncomingTransaction(blockNumber);

    // Read again, because a check of another account or chain may have been saved in the meantime.
    const checks = await readChecks();
    const changed = { ...checks, [selectedAddress]: { ...checks[selectedAddress], [chainId]: check } };
    await keyValueStore.setItem(LAST_INCOMING_TX_BLOCK_INFO, JSON.stringify(changed));
  } catch {
    // The next check tries again.
  }
  return undefined;
}
