import { AppDefaults } from 'app/engine/AppDefaults';
import { getHost } from 'app/engine/browserInput';

/** Stands before the address of a WalletConnect peer in the origin of its requests. */
export const WALLET_CONNECT_ORIGIN = 'wc::';

interface Requester {
  kind: 'page' | 'peer' | 'deeplink' | 'qr-code';
  /** The name of the site. A link and a scanned code have none. */
  host: string;
  /** A host name or a whole address: the origin without the mark of a peer. */
  address: string;
  /** A link or a scanned code, behind which no site stands. */
  isLink: boolean;
}

/** Who stands behind the origin that was recorded with a request. */
export function parseRequester(origin = ''): Requester {
  const { ORIGIN_DEEPLINK, ORIGIN_QR_CODE } = AppDefaults.DEEPLINKS;
  if (origin === ORIGIN_DEEPLINK) return { kind: 'deeplink', host: '', address: '', isLink: true };
  if (origin === ORIGIN_QR_CODE) return { kind: 'qr-code', host: '', address: '', isLink: true };
  const isPeer = origin.startsWith(WALLET_CONNECT_ORIGIN);
  const address = isPeer ? origin.slice(WALLET_CONNECT_ORIGIN.length) : origin;
  return { kind: isPeer ? 'peer' : 'page', host: getHost(address) || address, address, isLink: false };
}
