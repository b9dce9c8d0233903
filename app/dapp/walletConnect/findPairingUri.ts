import { parsePairingUri } from 'kit/walletConnect/parsePairingUri';

/** Where a link from outside may hold a peer's: it is one, or has one after "?uri=", percent-encoded or not. */
function candidates(link: string): string[] {
  const [, wrapped = ''] = /[?&]uri=(.*)$/.exec(link) ?? [];
  return [link, wrapped, new URLSearchParams(`uri=${wrapped}`).get('uri') ?? ''];
}

export const findPairingUri = (link: string): string | undefined => candidates(link).find(parsePairingUri);

/** Whether a link is for a later version of the protocol than the wallet speaks. */
export const isOfNewerVersion = (link: string): boolean =>
  candidates(link).some(uri => /^wc:(\/\/)?[\w-]+@([2-9]|\d\d)/i.test(uri.trim()));
