import type { UnknownAction } from 'redux';
import type { RestoreAction } from './restoreAction';
import type { RootState } from './RootState';
import { alertReducer } from './slices/alert';
import { bookmarksReducer } from './slices/bookmarks';
import { browserReducer } from './slices/browser';
import { cellReducer } from './slices/cell';
import { collectiblesReducer } from './slices/collectibles';
import { engineReducer } from './slices/engine';
import { fiatOrdersReducer } from './slices/fiatOrders';
import { keldaReducer } from './slices/kelda';
import { mintReducer } from './slices/mint';
import { modalsReducer } from './slices/modals';
import { navigationReducer } from './slices/navigation';
import { networkOnboardedReducer } from './slices/networkOnboarded';
import { notificationReducer } from './slices/notification';
import { onboardingReducer } from './slices/onboarding';
import { privacyReducer } from './slices/privacy';
import { recentsReducer } from './slices/recents';
import { relvoAvailabilityReducer } from './slices/relvoAvailability';
import { settingsReducer } from './slices/settings';
import { swapsReducer } from './slices/swaps';
import { transactionReducer } from './slices/transaction';
import { userReducer } from './slices/user';
import { wizardReducer } from './slices/wizard';

const reducers: {
  [Name in keyof RootState]: (slice: RootState[Name] | undefined, action: never) => RootState[Name];
} = {
  collectibles: collectiblesReducer,
  engine: engineReducer,
  mint: mintReducer,
  kelda: keldaReducer,
  cell: cellReducer,
  privacy: privacyReducer,
  bookmarks: bookmarksReducer,
  recents: recentsReducer,
  browser: browserReducer,
  modals: modalsReducer,
  settings: settingsReducer,
  alert: alertReducer,
  transaction: transactionReducer,
  user: userReducer,
  wizard: wizardReducer,
  onboarding: onboardingReducer,
  notification: notificationReducer,
  swaps: swapsReducer,
  fiatOrders: fiatOrdersReducer,
  relvoAvailability: relvoAvailabilityReducer,
  navigation: navigationReducer,
  networkOnboarded: networkOnboardedReducer,
};

/** Fields that a newer version of the app has added keep their initial values. */
const withSaved = (slice: unknown, saved: unknown) =>
  Array.isArray(saved) ? saved : { ...(slice as object), ...(saved as object) };

/**
 * Combines the slices. On `RESTORE`, it merges the saved state into each slice that does not handle the action itself.
 */
export function rootReducer(state: Partial<RootState> | undefined = {}, action: UnknownAction): RootState {
  const saved: Record<string, unknown> =
    action.type === 'RESTORE' ? (action as unknown as RestoreAction).state : {};
  const next: Record<string, unknown> = {};
  let changed = false;
  for (const [name, reducer] of Object.entries(reducers)) {
    const slice = state[name as keyof RootState];
    next[name] = reducer(slice as never, action as never);
    if (next[name] === slice && saved[name]) next[name] = withSaved(slice, saved[name]);
    changed ||= next[name] !== slice;
  }
  return (changed ? next : state) as unknown as RootState;
}
