import { NodeUnreachableError, RpcError, UnreadableAnswerError } from './errors';
import { fetchWithin, readUpTo } from './fetchJson';
import type { Provider, RpcRequest } from './Provider';

const TIMEOUT = 30_000;
/** In bytes. Above what public nodes send for their longest lists of logs, and little enough for a phone. */
const LONGEST_ANSWER = 30_000_000;

export const withoutCredentials = (address: string) => address.replace(/^([a-z]+:\/\/)[^/?#]*@/i, '$1');

/** A user name and password in an address go to the node as a header: browsers refuse to send them otherwise. */
function readAddress(address: string): { url: string; authorization?: string } {
  const url = new URL(address);
  if (!url.username && !url.password) return { url: address };
  const credentials = `${decodeURIComponent(url.username)}:${decodeURIComponent(url.password)}`;
  const bytes = new TextEncoder().encode(credentials);
  return {
    url: withoutCredentials(address),
    authorization: `Basic ${btoa(String.fromCharCode(...bytes))}`,
  };
}

/** A node reached over HTTP. It belongs to one chain for as long as it lives. */
export class HttpNode implements Provider {
  #id = 0;

  constructor(
    readonly address: string,
    readonly chainId?: string,
    /** An answer is broken off beyond so many bytes. */
    private readonly limit = LONGEST_ANSWER,
  ) {}

  async request<Result>({ method, params = [] }: RpcRequest): Promise<Result> {
    const answer = await this.#post({ id: ++this.#id, jsonrpc: '2.0', method, params });
    const { error, result } = (answer.body ?? {}) as { error?: Partial<RpcError>; result?: Result };
    // Only a JSON-RPC error object comes from the node itself. Any other error comes from a proxy in front of it.
    if (typeof error?.message === 'string') throw new RpcError(error.message, error.code, error.data);
    if (error) throw new NodeUnreachableError(String(error));
    if (result === undefined) throw new UnreadableAnswerError(`The node gave no answer (${answer.status})`);
    return result;
  }

  async #post(request: object): Promise<{ status: number; body: unknown }> {
    const { url, authorization } = readAddress(this.address);
    const init = {
      method: 'POST',
      headers: { 'content-type': 'application/json', ...(authorization && { authorization }) },
      body: JSON.stringify(request),
    };
    return fetchWithin(TIMEOUT, url, init, async response => ({
      status: response.status,
      body: parse(await readUpTo(this.limit, response)),
    })).catch(cause => {
      throw new NodeUnreachableError('The node cannot be reached', { cause });
    });
  }
}

function parse(text: string): unknown {
  try {
    return JSON.parse(text);
  } catch {
    return undefined;
  }
}
