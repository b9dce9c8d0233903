import { fetchWithin, readUpTo } from 'kit/rpc/fetchJson';
import { BASE_HEADERS, toHeaders, type HeaderPair } from './ServiceRequestHelper';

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
    const init = {
      method,
      headers: JsonRequestHelper.addHeader(headers),
      ...(body ? { body: JSON.stringify(body) } : {}),
    };
    return fetchWithin(TIMEOUT, url, init, JsonRequestHelper.handleResponse);
  },

  async handleResponse(response: Response): Promise<any> {
    const text = await readUpTo(LONGEST_REPLY, response);
    return text && JSON.parse(text);
  },

  addHeader: (headers: HeaderPair[] | false): Headers =>
    toHeaders([{ key: 'Content-Type', v: 'application/json' }, ...BASE_HEADERS, ...(headers || [])]),
};
