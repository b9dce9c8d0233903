import { randomBytes } from './crypto';
import { environment } from './environment';
import { toHex } from './hex';

let ownCode: string | undefined;

/**
 * The code that encrypts the keychain's password for this run: the native host's, else the configured one, else a
 * random one. Nothing encrypted with it is kept after the run.
 */
export const launchCode = (fromHost?: string): string =>
  fromHost ?? environment('LAUNCH_CODE') ?? (ownCode ??= toHex(randomBytes(32)));
