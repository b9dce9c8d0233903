import { randomBytes } from './crypto';
import { environment } from './environment';
import { toHex } from './hex';

let ownCode: string | undefined;

/**
 * The code that locks the password kept for this run: the host's, else the one that the build or its server
 * sets, else a fresh one. Nothing that it locks outlives the run.
 */
export const launchCode = (fromHost?: string): string =>
  fromHost ?? environment('LAUNCH_CODE') ?? (ownCode ??= toHex(randomBytes(32)));
