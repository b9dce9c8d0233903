import { trackErrorAsAnalytics } from 'app/analytics/EventTracking';
import { AppDefaults } from 'app/engine/AppDefaults';
import { AppLogger } from 'app/engine/AppLogger';
import { getUrlObj } from 'app/engine/browserInput';
import { Engine } from 'app/engine/Engine';
import { timeoutFetch } from 'app/engine/general';
import { EnsIpfsResolver } from './EnsIpfsResolver';

const { IPFS_DEFAULT_GATEWAY_URL, IPNS_DEFAULT_GATEWAY_URL, SWARM_DEFAULT_GATEWAY_URL } = AppDefaults;
const GATEWAY_TIMEOUT = 30_000;
const NO_REGISTRY = 'EnsIpfsResolver - no known ens-ipfs registry for chainId';

/** Hosts that look like ENS names but turned out to be ordinary sites. */
const ordinaryHosts = new Set<string>();

export function needsEnsResolution(url: string): boolean {
  const host = getUrlObj(url).hostname.toLowerCase();
  const endings: readonly string[] = AppDefaults.supportedTLDs;
  return endings.includes(host.split('.').pop()!) && !ordinaryHosts.has(host);
}

export interface EnsContent {
  url: string;
  /** The gateway address below which the content lies, where it may be shown under its name. */
  root?: string;
}

async function findContent(url: string): Promise<EnsContent | undefined> {
  const { hostname: name, pathname, query, hash: fragment } = getUrlObj(url);
  const { NetworkController, PreferencesController } = Engine.context;
  const { type, hash } = await EnsIpfsResolver({ provider: NetworkController.provider, name });
  const ipfsGateway = PreferencesController.state.ipfsGateway || IPFS_DEFAULT_GATEWAY_URL;
  const root = {
    'ipfs-ns': ipfsGateway + hash,
    'ipns-ns': IPNS_DEFAULT_GATEWAY_URL + name,
    'swarm-ns': SWARM_DEFAULT_GATEWAY_URL + hash,
  }[type];
  if (!root) throw new Error(`Content of the type "${type}" cannot be shown`);

  const address = root + (pathname || '/') + query;
  if (type === 'ipfs-ns') {
    const { status } = await timeoutFetch(address, {}, GATEWAY_TIMEOUT);
    if (status >= 400) return void AppLogger.log('Status code ', status, address);
  }
  // A custom gateway could serve anything, so its own URL is displayed instead of the ENS name.
  const isTrusted = type !== 'ipfs-ns' || ipfsGateway === IPFS_DEFAULT_GATEWAY_URL;
  return { url: address + fragment, root: isTrusted ? root : undefined };
}

/**
 * The URL to load for an ENS host: its content on a gateway, or the URL itself if the host is an ordinary site.
 * Undefined if the gateway lacks the content. Rejects if an `.eth` name cannot be resolved.
 */
export async function resolveEnsContent(url: string): Promise<EnsContent | undefined> {
  try {
    return await findContent(url);
  } catch (error) {
    const host = getUrlObj(url).hostname.toLowerCase();
    if (!host.endsWith('.eth')) {
      ordinaryHosts.add(host);
      return { url };
    }
    const { message } = error as Error;
    if (message.startsWith(NO_REGISTRY))
      trackErrorAsAnalytics('Browser: Failed to resolve ENS name for chainId', message);
    else void AppLogger.error(error, 'Failed to resolve ENS name');
    throw error;
  }
}
