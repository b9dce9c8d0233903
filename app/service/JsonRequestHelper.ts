import { later } from 'kit/controllers/later';
import { readUpTo } from 'kit/rpc/fetchJson';
import { BASE_HEADERS, type HeaderPair } from './ServiceRequestHelper';

/** Milliseconds until a request is ended, its reply's body included: the phone allows only a few at once to a host. */
const TIMEOUT = 30_000;
const LONGEST_REPLY = 10_000_000;

/** One JSON request to an outside service. */
export const JsonRequestHelper = {
  /** Gives the reply whatever its status, or "" for an empty one. Fails without a reply, and on one that is no JSON. */
  async request(
    url: string,
    method: 'GET' | 'POST',
    headers: HeaderPair[] | false = false,
    body: unknown = false,
  ): Promise<any> {
    const abort = new AbortController();
    const cancel = later(() => abort.abort(), TIMEOUT);
    try {
      const response = await fetch(url, {
        method,
        headers: JsonRequestHelper.addHeader(headers),
        ...(body ? { body: JSON.stringify(body) } : {}),
        signal: abort.signal,
      });
      return await JsonRequestHelper.handleResponse(response);
    } catch (error) {
      throw abort.signal.aborted ? new Error('timeout') : error;
    } finally {
      cancel();
    }
  },

  async handleResponse(response: Response): Promise<any> {
    const text = await readUpTo(LONGEST_REPLY, response);
    return text && JSON.parse(text);
  },

  addHeader(headers: HeaderPair[] | false): Headers {
    const all = new Headers({ 'Content-Type': 'application/json' });
    for (const { key, v } of [...BASE_HEADERS, ...(headers || [])]) all.append(key, String(v));
    return all;
  },
};
