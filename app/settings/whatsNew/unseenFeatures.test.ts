/*
 * Stores three versions for each case and counts the features that remain for the user.
 */
import { CURRENT_APP_VERSION, LAST_APP_VERSION, WHATS_NEW_APP_VERSION_SEEN } from 'app/StorageKeys';
import { keyValueStore } from 'platform/storage';
import { unseenFeatures } from './unseenFeatures';

// Going to 1.0.10 gives news although it sorts before 1.0.7 as text, and 1.1 counts as later than
// 1.0.7.
test.each([
  ['1.0.7', '1.0.7', '', 0],
  ['1.0.6', '1.0.7', '', 1],
  ['1.0.7', '1.0.8', '', 0],
  ['0.0.1', '1.0.10', '', 1],
  ['0.0.1', '1.0.6', '', 0],
  ['1.0.6', '1.1', '1.0.6', 1],
  ['1.0.6', '1.0.8', '1.0.7', 0],
  ['', '1.0.7', '', 0],
])('from %p to %p, having seen %p, there are %i news', async (last, current, seen, count) => {
  await keyValueStore.setItem(LAST_APP_VERSION, last);
  await keyValueStore.setItem(CURRENT_APP_VERSION, current);
  await keyValueStore.setItem(WHATS_NEW_APP_VERSION_SEEN, seen);
  expect(await unseenFeatures()).toHaveLength(count);
});
