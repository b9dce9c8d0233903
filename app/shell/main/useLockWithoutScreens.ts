import { useEffect } from 'react';
import { AppLogger } from 'app/engine/AppLogger';
import { Engine } from 'app/engine/Engine';

let stopLocking: (() => void) | undefined;

const lock = () => void Engine.context.KeyringController.setLocked().catch(AppLogger.error);

/**
 * The screens carry the automatic lock, and the process can outlive them: an error screen takes their place, or
 * Android destroys the activity. The vault is locked then, and stays so until they are back.
 */
export function useLockWithoutScreens(): void {
  useEffect(() => {
    stopLocking?.();
    return () => {
      lock();
      // A log-in may still be at work.
      stopLocking = Engine.context.KeyringController.onUnlock(lock);
    };
  }, []);
}
