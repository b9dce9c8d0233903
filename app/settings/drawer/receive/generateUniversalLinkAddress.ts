import { AppDefaults } from 'app/engine/AppDefaults';

/** The link that makes the app send to an address. */
export const generateUniversalLinkAddress = (address: string): string =>
  `https://${AppDefaults.VX_UNIVERSAL_LINK_HOST}/send/${address}`;
