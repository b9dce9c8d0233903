import { useEffect } from 'react';
import { AppLogger } from 'app/engine/AppLogger';
import { Engine } from 'app/engine/Engine';

let stopLocking: (() => void) | undefined;

const lock = () => void Engine.context.KeyringController.setLocked().catch(AppLogger.error);

/**
 * The automatic lock lives in the React tree, but the process can outlive that tree: an error screen replaces it, or
 * Android destroys the activity. This locks the vault then, and keeps it locked until the tree is mounted again.
 */
export function useLockWithoutScreens(): void {
  useEffect(() => {
    stopLocking?.();
    return () => {
      lock();
      // A log-in that is still running could unlock the vault again.
      stopLocking = Engine.context.KeyringController.onUnlock(lock);
    };
  }, []);
}
