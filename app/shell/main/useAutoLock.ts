/*
 * Ties an AutoLockWatcher to the life of the calling component and feeds it the lock time from the
 * settings.
 */
import { useEffect, useRef } from 'react';
import { Keyboard } from 'react-native';
import { useSelector, useStore } from 'react-redux';
import { useSignal } from 'app/components/hooks/useSignal';
import { lockCover } from 'app/components/UI/sheets/lockCover';
import type { Navigation } from 'app/navigation/routeTypes';
import type { RootState } from 'app/store/RootState';
import { onBackButton } from 'platform/backButton';
import { AutoLockWatcher } from './AutoLockWatcher';

const lockTimeSelector = (state: RootState) => state.settings.lockTime;

/** Locks the wallet after the user's time away, and keeps keys and back button from the screens below the lock. */
export function useAutoLock(navigation: Navigation): void {
  const store = useStore<RootState>();
  const lockTime = useSelector(lockTimeSelector);
  const isCovered = useSignal(lockCover);
  const watcher = useRef<AutoLockWatcher>(undefined);

  useEffect(() => {
    // Reads the lock time from the store, so that it is no dependency here. Otherwise a changed
    // setting would replace the watcher and lose its running absence.
    watcher.current = new AutoLockWatcher(navigation, lockTimeSelector(store.getState()));
    return () => watcher.current?.stopListening();
  }, [navigation, store]);

  // Counts from the next absence on, as the watcher fixes the allowed time on leaving.
  useEffect(() => watcher.current?.updateLockTime(lockTime), [lockTime]);

  useEffect(() => {
    if (!isCovered) return undefined;
    Keyboard.dismiss();
    // Returning true marks the press as handled, so the screens below do not go back.
    return onBackButton(() => true);
  }, [isCovered]);
}
