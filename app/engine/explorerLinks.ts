import { settings } from 'app/buildSettings';
import { MAINNET } from './networks';

/** Custom networks name an explorer of their own; these pages are for the networks known by type. */
export function getEtherscanBaseUrl(networkType: string): string {
  const type = networkType.toLowerCase();
  return `https://${type === MAINNET ? '' : `${type}.`}${settings.explorerDomain}`;
}

export const getEtherscanTransactionUrl = (networkType: string, hash: string): string =>
  `${getEtherscanBaseUrl(networkType)}/tx/${hash}`;

export const getEtherscanAddressUrl = (networkType: string, address: string): string =>
  `${getEtherscanBaseUrl(networkType)}/address/${address}`;
