/*
 * Compares the stored versions with the announcements to find the news to show, and records the
 * running version once they have been seen.
 */
import { CURRENT_APP_VERSION, LAST_APP_VERSION, WHATS_NEW_APP_VERSION_SEEN } from 'app/StorageKeys';
import { keyValueStore } from 'platform/storage';
import { whatsNew, type Feature } from './whatsNew';

/** By numbers, so that 1.0.10 comes after 1.0.7. A missing version reaches none. */
function isAtLeast(version: string | null, least: string): boolean {
  if (!version) return false;
  const numbers = version.split('.').map(part => parseInt(part, 10));
  // Missing places count as 0. For 1.1 against 1.0.7 the differences are 0, 1 and -7, and the
  // first that is not 0 decides, so 1.1 is later.
  const differences = least.split('.').map((part, place) => (numbers[place] || 0) - Number(part));
  return (differences.find(Boolean) ?? 0) >= 0;
}

/** What this version has brought and the user has not been told. */
export async function unseenFeatures(): Promise<Feature[]> {
  const [seen, current, last] = await Promise.all(
    [WHATS_NEW_APP_VERSION_SEEN, CURRENT_APP_VERSION, LAST_APP_VERSION].map(key =>
      keyValueStore.getItem(key),
    ),
  );
  // Without an earlier version the app is newly installed, not updated.
  const isUpdated = !!last && last !== current;
  return whatsNew
    .filter(
      ({ onlyUpdates, maxLastAppVersion, minAppVersion }) =>
        isAtLeast(current, minAppVersion) &&
        !isAtLeast(seen, minAppVersion) &&
        (!onlyUpdates || (isUpdated && !isAtLeast(last, maxLastAppVersion))),
    )
    .flatMap(({ features }) => features);
}

export async function markFeaturesSeen(): Promise<void> {
  const current = await keyValueStore.getItem(CURRENT_APP_VERSION);
  // Storing the current version silences all announcements up to it; without one, the old mark
  // stays.
  if (current) await keyValueStore.setItem(WHATS_NEW_APP_VERSION_SEEN, current);
}
