import punycode from 'punycode/punycode.js';
import { Engine } from 'app/engine/Engine';
import { store } from 'app/store/store';

/** Characters that a web view leaves out of a host name, such as the soft hyphen. */
const INVISIBLE = /[\u00ad\u200b\u2060-\u2064\ufeff]|\u034f|[\u180b-\u180d]|[\ufe00-\ufe0f]/g;

function attempt(change: (host: string) => string, host: string): string {
  try {
    return change(host);
  } catch {
    return host;
  }
}

/**
 * Converts a host to punycode as a web view does. The phone's `URL` leaves non-ASCII letters unchanged or escapes them.
 */
export function asciiHost(hostname: string): string {
  const plain = attempt(decodeURIComponent, hostname).replace(INVISIBLE, '').normalize('NFKC').toLowerCase();
  return attempt(punycode.toASCII, plain).replace(/\.+$/, '');
}

/** False for a host on the phishing list, in whichever spelling, unless the user chose to go there all the same. */
export function isHostAllowed(hostname: string): boolean {
  const host = asciiHost(hostname);
  if (store.getState().browser.whitelist.includes(host)) return true;
  return ![host, attempt(punycode.toUnicode, host)].some(form =>
    Engine.context.PhishingController.test(form),
  );
}
