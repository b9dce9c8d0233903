import { AppLogger } from 'app/engine/AppLogger';
import { shareText } from 'platform/share';

/** Opens the share sheet with an address, or a link to it. A failure is only logged. */
export const shareAddress = (message: string, onShared: () => void): Promise<void> =>
  shareText({ message }).then(onShared, error => AppLogger.log('Error while trying to share address', error));
