import { AppDefaults } from 'app/engine/AppDefaults';
import { capitalize, toLowerCaseEquals } from 'app/engine/general';
import { fastSplit, isPrefixedFormattedHexString } from 'app/engine/numbers';

export { isPrefixedFormattedHexString };

export const MAINNET = 'mainnet';
export const ROPSTEN = 'ropsten';
export const KOVAN = 'kovan';
export const RINKEBY = 'rinkeby';
export const GOERLI = 'goerli';
/** Every other chain, BNB Smart Chain included: reached through a node address of its own. */
export const RPC = 'rpc';
/** Stands in place of the explorer address of a custom network without one. */
export const NO_RPC_BLOCK_EXPLORER = 'NO_BLOCK_EXPLORER';
/** Shown as the coin of a custom network that was saved without a ticker. */
export const PRIVATENETWORK = 'PRIVATENETWORK';

export const NETWORK_ERROR_MISSING_NETWORK_ID = 'Missing network id';
export const NETWORK_ERROR_UNKNOWN_NETWORK_ID = 'Unknown network with id';
export const NETWORK_ERROR_MISSING_CHAIN_ID = 'Missing chain id';
export const NETWORK_ERROR_UNKNOWN_CHAIN_ID = 'Unknown chain id';
export const NEGATIVE_TOKEN_DECIMALS = 'Token decimals can not be negative';
export { KEYSTONE_TX_CANCELED } from 'kit/keyrings/QRExchange';
export const WRONG_PASSWORD_ERROR = 'error: Invalid password';

export type NetworkType = 'mainnet' | 'ropsten' | 'kovan' | 'rinkeby' | 'goerli' | 'rpc';

export interface KnownNetwork {
  name: string;
  shortName: string;
  networkId?: number;
  chainId?: number;
  hexChainId?: string;
  /** The colour of the dot beside the network's name. */
  color: string;
  networkType: NetworkType;
}

const known = (
  networkType: NetworkType,
  name: string,
  shortName: string,
  chainId: number | undefined,
  color: string,
): KnownNetwork => ({
  name,
  shortName,
  networkId: chainId,
  chainId,
  hexChainId: chainId === undefined ? undefined : `0x${chainId.toString(16)}`,
  color,
  networkType,
});

/** The order counts: lists show it, and the first match wins. */
export const knownNetworks: Record<NetworkType, KnownNetwork> = {
  mainnet: known('mainnet', 'Ethereum Main Network', 'Ethereum', 1, '#3cc29e'),
  ropsten: known('ropsten', 'Ropsten Test Network', 'Ropsten', 3, '#ff4a8d'),
  kovan: known('kovan', 'Kovan Test Network', 'Kovan', 42, '#7057ff'),
  rinkeby: known('rinkeby', 'Rinkeby Test Network', 'Rinkeby', 4, '#f6c343'),
  goerli: known('goerli', 'Goerli Test Network', 'Goerli', 5, '#3099f2'),
  rpc: known('rpc', 'Private Network', 'Private', undefined, '#f2f3f4'),
};

const networks = Object.values(knownNetworks);

export function getNetworkTypeById(id?: string | number | null): NetworkType {
  if (!id) throw new Error(NETWORK_ERROR_MISSING_NETWORK_ID);
  const number = parseInt(String(id), 10);
  const network = networks.find(({ networkId }) => networkId === number);
  if (!network) throw new Error(`${NETWORK_ERROR_UNKNOWN_NETWORK_ID} ${id}`);
  return network.networkType;
}

export function getDefaultNetworkByChainId(chainId?: string | null): KnownNetwork | undefined {
  if (!chainId) throw new Error(NETWORK_ERROR_MISSING_CHAIN_ID);
  return networks.find(
    network => network.networkType !== RPC && toLowerCaseEquals(String(network.chainId), chainId),
  );
}

export function hasBlockExplorer(providerType: string): boolean {
  return providerType.toLowerCase() !== RPC;
}

export function isKnownNetwork(id?: string | number | null): boolean {
  const number = parseInt(String(id), 10);
  return networks.some(({ networkId }) => networkId === number);
}

/** Looks at the text alone: no name is resolved. */
export function isprivateConnection(hostname: string): boolean {
  if (hostname === 'localhost') return true;
  // Requires a full IPv4 address, because a public host name such as "10.evil.example" starts the same way.
  const isAddress =
    /^(\d{1,3}\.){3}\d{1,3}$/.test(hostname) && hostname.split('.').every(part => +part < 256);
  return isAddress && /^(127|10|192\.168|172\.(1[6-9]|2[0-9]|3[01]))\./.test(hostname);
}

export interface CustomNetwork {
  rpcUrl: string;
  chainId?: string | number;
  ticker?: string;
  nickname?: string;
  rpcPrefs?: { blockExplorerUrl?: string; [preference: string]: unknown };
}

export function findBlockExplorerForRpc(
  rpcUrl: string,
  frequentRpcList: readonly CustomNetwork[],
): string | undefined {
  return frequentRpcList.find(network => network.rpcUrl === rpcUrl)?.rpcPrefs?.blockExplorerUrl;
}

/** The user's own network for a chain. Of several the newest counts: the others may lead to nodes that have died. */
export const findByChain = <Network extends CustomNetwork>(chainId: string, networks: readonly Network[]) =>
  networks.findLast(network => getDecimalChainId(String(network.chainId)) === chainId);

/** "Scan" for `https://scan.example.org/address`. */
export function getBlockExplorerName(url?: string | null): string | undefined {
  const hostname = /^[a-z][a-z0-9+.-]*:\/\/(?:[^/?#]*@)?([^/?#:]+)/i.exec(url ?? '')?.[1];
  return capitalize(fastSplit(hostname?.toLowerCase() ?? '')) || undefined;
}

export function isSafeChainId(chainId: unknown): boolean {
  return (
    Number.isSafeInteger(chainId) && Number(chainId) > 0 && Number(chainId) <= AppDefaults.MAX_SAFE_CHAIN_ID
  );
}

/** The index of the block parameter in a request's params. Pages may omit that parameter. */
export function blockTagParamIndex(request: { method: string }): number | undefined {
  switch (request.method) {
    case 'eth_getStorageAt':
      return 2;
    case 'eth_getBalance':
    case 'eth_getCode':
    case 'eth_getTransactionCount':
    case 'eth_call':
      return 1;
    case 'eth_getBlockByNumber':
      return 0;
    default:
      return undefined;
  }
}

export function getAllNetworks(): NetworkType[] {
  return networks.map(({ networkType }) => networkType).filter(type => type !== RPC);
}

export function isMainNet(value?: { provider?: { type?: string } } | string | null): boolean {
  return value === '1' || (typeof value === 'object' && value?.provider?.type === MAINNET);
}

export function getDecimalChainId<ChainId>(chainId: ChainId): ChainId | string {
  if (typeof chainId !== 'string' || !/^0x[0-9a-f]+$/i.test(chainId)) return chainId;
  return BigInt(chainId).toString();
}

export function isMainnetByChainId(chainId?: string | number | null): boolean {
  return getDecimalChainId(String(chainId)) === '1';
}

export function getNetworkName(id?: string | number | null): NetworkType | undefined {
  return networks.find(({ networkId }) => networkId !== undefined && networkId === Number(id))?.networkType;
}

export function isTestNet(id?: string | number | null): boolean {
  const name = getNetworkName(id);
  return name !== undefined && name !== MAINNET;
}
