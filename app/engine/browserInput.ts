import { settings } from 'app/buildSettings';
import { AppDefaults } from './AppDefaults';

// The three forms of an address. Everything else that is typed is a search.
const withSlashes = /^(?:\w+:)?\/\/(?:localhost\S*|[^\s.]+\.\S{2,})$/;
const hostName = /^(?:https?:\/\/)?[\w.-]+\.[\w.-]+[\w\-.~:/?#[\]@!&',;=+]+$/i;
const localHost = /^(?:http:\/\/)?localhost/i;
const scheme = /^[a-z]*:\/\//i;

const isAddress = (text: string) => withSlashes.test(text) || hostName.test(text) || localHost.test(text);

/** Turns what was typed into the address bar into the address to load: itself, or a web search for it. */
export function resolveBrowserInput(
  input: string,
  searchEngine = 'Google',
  defaultProtocol = 'https://',
): string {
  if (!isAddress(input)) {
    const page =
      searchEngine === 'DuckDuckGo' ? `${settings.duckDuckGoUrl}/` : `${settings.googleUrl}/search`;
    return `${page}?q=${encodeURIComponent(input)}`;
  }
  return scheme.test(input) ? input : defaultProtocol + input.replace(/^\/\//, '');
}

interface UrlParts {
  protocol: string;
  host: string;
  hostname: string;
  port: string;
  pathname: string;
  query: string;
  hash: string;
  origin: string;
}

/** The parts of an address as a browser reads it. Where it cannot be read, all of them are empty. */
export function getUrlObj(url: string): UrlParts {
  try {
    const { protocol, host, hostname, port, pathname, search, hash, origin } = new URL(url);
    return { protocol, host, hostname, port, pathname, query: search, hash, origin };
  } catch {
    return { protocol: '', host: '', hostname: '', port: '', pathname: '', query: '', hash: '', origin: '' };
  }
}

/** The host name of an address, without its port. */
export const getHost = (url: string, defaultProtocol = 'https://'): string =>
  getUrlObj(/^[a-z][a-z\d+.-]*:\/\//i.test(url) ? url : defaultProtocol + url).hostname;

const gateways = [
  AppDefaults.IPFS_DEFAULT_GATEWAY_URL,
  AppDefaults.IPNS_DEFAULT_GATEWAY_URL,
  AppDefaults.SWARM_DEFAULT_GATEWAY_URL,
];

/**
 * Whether the URL is on a gateway that serves the content of ENS names. Only the configured gateways and the user's own
 * count, so that no other host can be displayed under an ENS name.
 */
export const isGatewayUrl = ({ host, pathname }: Pick<UrlParts, 'host' | 'pathname'>, userGateway?: string) =>
  [...gateways, userGateway].some(gateway => {
    const known = gateway && getUrlObj(gateway);
    return !!known && !!known.host && known.host === host && pathname.startsWith(known.pathname);
  });

/** Only these are ever opened: any other scheme runs code, reads files or starts another app. */
export const isWebAddress = (url: unknown): url is string =>
  typeof url === 'string' && /^https?:\/\//i.test(url) && !!getUrlObj(url).hostname;
