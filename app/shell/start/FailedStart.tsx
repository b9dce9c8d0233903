import { useEffect } from 'react';
import { persistor } from 'app/store/store';

let shownError: unknown;

/**
 * The saved state could not be read. Gives the reason to the error screen around it; "Try again" there mounts
 * this anew, which reads once more. Nothing is saved meanwhile, so the wallet on the disk stays as it is.
 */
export function FailedStart() {
  useEffect(() => {
    if (shownError !== persistor.error) {
      shownError = persistor.error;
      throw shownError;
    }
    shownError = undefined;
    persistor.retry().catch(() => {});
  }, []);
  return null;
}
