import { StorageKeys } from 'app/StorageKeys';
import { keyValueStore } from 'platform/storage';

type Hints = { manualBackup?: string } & Record<string, unknown>;

async function readHints(): Promise<Hints> {
  const text = await keyValueStore.getItem(StorageKeys.SEED_PHRASE_HINTS);
  const hints: unknown = text ? JSON.parse(text) : {};
  return typeof hints === 'object' && hints ? (hints as Hints) : {};
}

export const readRecoveryHint = async (): Promise<string | undefined> => (await readHints()).manualBackup;

/** Other hints stay as they are. */
export async function saveRecoveryHint(hint: string): Promise<void> {
  const hints = await readHints().catch(() => ({}));
  await keyValueStore.setItem(
    StorageKeys.SEED_PHRASE_HINTS,
    JSON.stringify({ ...hints, manualBackup: hint }),
  );
}
