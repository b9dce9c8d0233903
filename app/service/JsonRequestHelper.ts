import { timeoutFetch } from 'app/engine/general';
import { readUpTo } from 'kit/rpc/fetchJson';
import { BASE_HEADERS, type HeaderPair } from './ServiceRequestHelper';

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
    const options = { method, headers: JsonRequestHelper.addHeader(headers) };
    return JsonRequestHelper.handleResponse(
      await timeoutFetch(url, body ? { ...options, body: JSON.stringify(body) } : options, TIMEOUT),
    );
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
