import { AppDefaults } from 'app/engine/AppDefaults';

/** Amounts are written in plain digits, which every reader takes exactly. */
export const generateETHLink = (address: string, value: bigint, chainId: string): string =>
  `ethereum:${address}@${chainId}?value=${value}`;

export const generateERC20Link = (
  address: string,
  tokenAddress: string,
  amount: bigint,
  chainId: string,
): string => `ethereum:${tokenAddress}@${chainId}/transfer?address=${address}&uint256=${amount}`;

/** The same request as an address that messengers show as a link, and that opens this app. */
export const generateUniversalLinkRequest = (link: string): string =>
  link.replace(/^ethereum:/, `https://${AppDefaults.VX_UNIVERSAL_LINK_HOST}/send/`);
