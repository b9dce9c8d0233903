/*
 * Reads and checks what a page says about a network that it wants added. The checks of form work
 * on the request alone and throw `invalidParams` with the value received. The others compare the
 * network with those the wallet knows, with the node's own answer and with the public registry.
 * Only a mismatch with the registry is not an error: it comes back as a warning for the approval
 * sheet.
 */
import { settings } from 'app/buildSettings';
import { Engine } from 'app/engine/Engine';
import { knownNetworks } from 'app/engine/networks';
import { lookOf } from 'app/send/recipient/confusables';
import { clipLabel, LONGEST_NAME } from 'kit/rpc/clipLabel';
import { isRecord } from 'kit/rpc/engine/Middleware';
import { invalidParams, RpcError } from 'kit/rpc/errors';
import { fetchJson } from 'kit/rpc/fetchJson';
import { withoutCredentials } from 'kit/rpc/HttpNode';
import { jsonRpcRequest } from '../../jsonRpcRequest';
import type { NetworkToAdd } from '../ApprovalTypes';
import { quoted } from './chainParams';

function originOf(url: unknown): string | undefined {
  try {
    return new URL(String(url)).origin;
  } catch {
    return undefined;
  }
}

/** Only the characters that a URI may hold: no blanks, no backslash, no look-alike letters. */
const isHttpsUri = (url: unknown): url is string =>
  typeof url === 'string' &&
  /^https:\/\/(?!\/)[\w.~:/?#[\]@!$&'()*+,;=%-]{1,2000}$/i.test(url) &&
  !!originOf(url);

const firstHttpsUri = (list: unknown) => (Array.isArray(list) ? list.find(isHttpsUri) : undefined);

export function readAddresses({ rpcUrls, blockExplorerUrls = null }: Record<string, unknown>) {
  const rpcUrl = firstHttpsUri(rpcUrls)?.replace(/\/+$/, '');
  const blockExplorerUrl = firstHttpsUri(blockExplorerUrls) ?? null;
  if (!rpcUrl)
    throw invalidParams(
      `Expected an array with at least one valid string HTTPS url 'rpcUrls', Received:\n${quoted(rpcUrls)}`,
    );
  // Null or a missing key means no explorer. A list without one usable address is refused, and not
  // treated as if it were absent.
  if (blockExplorerUrls !== null && !blockExplorerUrl)
    throw invalidParams(
      `Expected null or array with at least one valid string HTTPS URL 'blockExplorerUrl'. Received: ${quoted(blockExplorerUrls)}`,
    );
  return { rpcUrl, blockExplorerUrl };
}

/** Fails for a name that a network of the wallet bears: the two could not be told apart above a request. */
export function checkName(chainName: string): void {
  const { frequentRpcList } = Engine.context.PreferencesController.state;
  const names = [
    ...frequentRpcList.map(({ nickname }) => nickname),
    ...Object.values(knownNetworks).flatMap(({ name, shortName }) => [name, shortName]),
  ];
  const look = lookOf(chainName);
  // Custom networks may have no nickname, and those are skipped.
  if (names.some(name => name && lookOf(name) === look))
    throw invalidParams(`A network with the name "${chainName}" has been added already.`);
}

export function readNames({ chainName = null, nativeCurrency = null }: Record<string, unknown>) {
  if (typeof chainName !== 'string' || !chainName)
    throw invalidParams(`Expected non-empty string 'chainName'. Received:\n${quoted(chainName)}`);
  // A name that is too long is cut, whereas a ticker of the wrong length is refused.
  return {
    chainName: clipLabel(chainName.slice(0, LONGEST_NAME)),
    ticker: nativeCurrency === null ? 'ETH' : readTicker(nativeCurrency),
  };
}

function readTicker(currency: unknown): string {
  if (!isRecord(currency))
    throw invalidParams(`Expected null or object 'nativeCurrency'. Received:\n${quoted(currency)}`);
  const { decimals, symbol } = currency;
  // Compared strictly, so the text "18" fails too.
  if (decimals !== 18)
    throw invalidParams(
      `Expected the number 18 for 'nativeCurrency.decimals' when 'nativeCurrency' is provided. Received: ${quoted(decimals)}`,
    );
  if (typeof symbol !== 'string' || !symbol)
    throw invalidParams(`Expected a string 'nativeCurrency.symbol'. Received: ${quoted(symbol)}`);
  if (symbol.length < 2 || symbol.length > 6)
    throw invalidParams(`Expected 2-6 character string 'nativeCurrency.symbol'. Received:\n${symbol}`);
  return clipLabel(symbol);
}

/** Fails unless the node itself says that it serves this chain. */
export async function checkNode(rpcUrl: string, chainId: string): Promise<void> {
  const shown = withoutCredentials(rpcUrl);
  // The node's failure becomes an error that names the endpoint without its credentials, with the
  // original message kept in the data.
  const answer = await jsonRpcRequest(rpcUrl, 'eth_chainId').catch((error: Error) => {
    throw new RpcError(`Request for method 'eth_chainId on ${shown} failed`, -32603, {
      networkErr: error.message,
    });
  });
  // An exact comparison of texts, so `chainId` must have the lower-case form that `readChainId`
  // gives. For "0x89", a node that answers "0x089" or the number 137 fails.
  if (answer !== chainId)
    throw invalidParams(`Chain ID returned by RPC URL ${shown} does not match ${chainId}`, {
      chainId: answer,
    });
}

/** The chain registry is a large document, so concurrent requests share one download. */
let download: Promise<unknown> | undefined;

/** Compares a network with the public chain registry, and returns the warning to show, if any. */
export async function checkRegistry(network: Omit<NetworkToAdd, 'alert'>): Promise<NetworkToAdd['alert']> {
  // Forgotten once it settles, so a failed download is not handed to later requests, and the next
  // check fetches the registry afresh.
  download ??= fetchJson<unknown>(settings.chainRegistryUrl).finally(() => (download = undefined));
  const chains = await download;
  if (!Array.isArray(chains)) throw new Error('The registry of chains cannot be read');
  // The request has the id in hexadecimal: "0x89" becomes "137" and matches an entry whose
  // `chainId` is 137 or "137".
  const entry = chains
    .filter(isRecord)
    .find(chain => String(chain.chainId) === String(Number(network.chainId)));
  if (!entry) return 'UNRECOGNIZED_CHAIN';
  const { name, nativeCurrency, rpc } = entry;
  // One difference is enough for the warning. Names may differ in letter case but tickers may not.
  // Endpoints are compared by origin, so another path on the same host still matches.
  const isSame =
    isRecord(nativeCurrency) &&
    nativeCurrency.decimals === 18 &&
    nativeCurrency.symbol === network.ticker &&
    String(name).toLowerCase() === network.chainName.toLowerCase() &&
    Array.isArray(rpc) &&
    rpc.map(originOf).includes(originOf(network.rpcUrl));
  return isSame ? null : 'INVALID_CHAIN';
}
