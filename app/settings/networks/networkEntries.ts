import { settings } from 'app/buildSettings';
import { AppDefaults } from 'app/engine/AppDefaults';
import { getEtherscanBaseUrl } from 'app/engine/explorerLinks';
import {
  getAllNetworks,
  isPrefixedFormattedHexString,
  isprivateConnection,
  isSafeChainId,
  knownNetworks,
  type CustomNetwork,
} from 'app/engine/networks';
import { strings } from 'app/i18n/strings';

/** A network as it stands in the fields of the form. */
export interface NetworkEntries {
  nickname: string;
  rpcUrl: string;
  chainId: string;
  ticker: string;
  blockExplorerUrl: string;
}

interface OpenedNetwork {
  mode: 'add' | 'view' | 'edit';
  entries: NetworkEntries;
}

const text = (name: string, params?: Record<string, unknown>) => strings(`app_settings.${name}`, params);

/** What the form begins with for a built-in type or a node's address. An address that is not kept can be added. */
export function openNetwork(network: string | undefined, saved: readonly CustomNetwork[]): OpenedNetwork {
  const type = getAllNetworks().find(one => one === network);
  if (type) {
    const entries = {
      nickname: knownNetworks[type].name,
      rpcUrl: `${settings.hostedNodeUrl}/v1/jsonrpc/${type}`,
      chainId: String(knownNetworks[type].chainId),
      ticker: strings('unit.eth'),
      blockExplorerUrl: getEtherscanBaseUrl(type),
    };
    return { mode: 'view', entries };
  }
  const custom = saved.find(({ rpcUrl }) => rpcUrl === network);
  const entries = {
    nickname: custom?.nickname ?? '',
    rpcUrl: network ?? '',
    chainId: String(custom?.chainId ?? ''),
    ticker: custom?.ticker ?? '',
    blockExplorerUrl: custom?.rpcPrefs?.blockExplorerUrl ?? '',
  };
  return { mode: custom ? 'edit' : 'add', entries };
}

function readWebAddress(address: string): URL | undefined {
  // Checked first, because the URL parser would silently accept spaces and missing slashes.
  if (!/^https?:\/\/(?![/?#])(?:[\w\-.~:/?#[\]@!$&'()*+,;=]|%[0-9a-f]{2})+$/i.test(address)) return undefined;
  try {
    return new URL(address);
  } catch {
    return undefined;
  }
}

/** The one spelling of a node's address. */
export const normalizeRpcUrl = (address: string) =>
  (readWebAddress(address)?.href ?? address).replace(/\/+$/, '');

/** The kept network with that address, however either is spelled. */
export const findNetwork = (address: string, saved: readonly CustomNetwork[]) =>
  saved.find(({ rpcUrl }) => normalizeRpcUrl(rpcUrl) === normalizeRpcUrl(address));

/** What is wrong with a node's address. `own` is the address of the network that is being edited. */
export function findRpcUrlFault(
  address: string,
  saved: readonly CustomNetwork[],
  own?: string,
): string | undefined {
  const url = readWebAddress(address);
  if (!url) return text(readWebAddress(`http://${address}`) ? 'invalid_rpc_prefix' : 'invalid_rpc_url');
  const isOwn = own !== undefined && normalizeRpcUrl(own) === normalizeRpcUrl(address);
  if (!isOwn && findNetwork(address, saved)) return text('network_exists');
  if (url.protocol === 'http:' && !isprivateConnection(url.hostname)) return text('invalid_rpc_prefix');
  return undefined;
}

/** The address of a block explorer in full; nothing for what cannot be one. It may also be empty. */
export function completeExplorerUrl(address: string): string | undefined {
  const typed = address.trim();
  const url = !typed || /^[a-z][a-z\d+.-]*:\/\//i.test(typed) ? typed : `https://${typed}`;
  return !url || readWebAddress(url) ? url : undefined;
}

/** What is wrong with a chain id, which is decimal or begins with "0x". */
export function findChainIdFault(chainId: string): string | undefined {
  if (!chainId) return text('chain_id_required');
  if (chainId.startsWith('0x')) {
    if (!/^0x[0-9a-f]+$/i.test(chainId)) return text('invalid_hex_number');
    if (!isPrefixedFormattedHexString(chainId)) return text('invalid_hex_number_leading_zeros');
  } else {
    if (!/^\d+$/.test(chainId)) return text('invalid_number');
    if (chainId.startsWith('0')) return text('invalid_number_leading_zeros');
  }
  if (isSafeChainId(Number(chainId))) return undefined;
  return text('invalid_number_range', { maxSafeChainId: AppDefaults.MAX_SAFE_CHAIN_ID });
}
