import { parsePairingUri } from 'kit/walletConnect/parsePairingUri';

/** The peer's link in a link from outside: the whole of it, or what follows "?uri=", percent-encoded or not. */
export function findPairingUri(link: string): string | undefined {
  const [, wrapped = ''] = /[?&]uri=(.*)$/.exec(link) ?? [];
  const decoded = new URLSearchParams(`uri=${wrapped}`).get('uri') ?? '';
  return [link, wrapped, decoded].find(parsePairingUri);
}
