import { later } from '../controllers/later';

/** A service answered with something else than success. */
export class HttpError extends Error {
  override name = 'HttpError';

  constructor(
    readonly status: number,
    url: string,
    /** The parsed error body, if the caller set `readsRefusal`. */
    readonly refusal?: unknown,
  ) {
    super(`${new URL(url).host} answered with status ${status}`);
  }
}

/** The reply did not come within the time limit. */
export class TimeoutError extends Error {
  override name = 'TimeoutError';
}

/** Sends a request and gives what `read` takes from the reply. Both are ended after `timeout` ms. */
export function fetchWithin<Reply>(
  timeout: number,
  url: string,
  init: RequestInit,
  read: (response: Response) => Reply | Promise<Reply>,
): Promise<Reply> {
  const abort = new AbortController();
  init.signal?.addEventListener('abort', () => abort.abort());
  return new Promise((resolve, reject) => {
    const cancel = later(() => {
      reject(new TimeoutError('timeout'));
      abort.abort();
    }, timeout);
    fetch(url, { ...init, signal: abort.signal })
      .then(read)
      .then(resolve, reject)
      .finally(cancel);
  });
}

export interface FetchJsonOptions {
  headers?: Record<string, string>;
  /** Is posted as JSON. */
  body?: object;
  /** Aborts the request. */
  signal?: AbortSignal;
  /** Milliseconds until it gives up. */
  timeout?: number;
  /** The download is broken off beyond so many bytes. */
  limit?: number;
  /** Set this if the service sends a JSON body with an error status. It becomes `HttpError.refusal`. */
  readsRefusal?: boolean;
}

/** Gets a JSON document. No answer, a failure status, too long an answer and text that is no JSON are errors. */
export async function fetchJson<Result = any>(url: string, options: FetchJsonOptions = {}): Promise<Result> {
  const { headers, body, signal, readsRefusal, timeout = 15_000, limit = 5_000_000 } = options;
  const init: RequestInit = {
    headers: {
      accept: 'application/json',
      ...(body && { 'content-type': 'application/json' }),
      ...headers,
    },
    ...(body && { method: 'POST', body: JSON.stringify(body) }),
    signal,
  };
  return fetchWithin(timeout, url, init, async response => {
    if (response.ok) return readJson(response, limit);
    const refusal = readsRefusal ? await readJson(response, limit).catch(() => undefined) : undefined;
    throw new HttpError(response.status, url, refusal);
  });
}

/** Reads a JSON reply, whatever its status. */
export const readJson = async (response: Response, limit = 10_000_000): Promise<any> =>
  JSON.parse(await readUpTo(limit, response));

/** The length that a server announces cannot be trusted, so the bytes are counted as they come. */
export async function readUpTo(limit: number, response: Response): Promise<string> {
  const reader = response.body?.getReader();
  if (!reader) return response.text();
  const decoder = new TextDecoder();
  let text = '';
  let length = 0;
  for (let chunk = await reader.read(); !chunk.done; chunk = await reader.read()) {
    length += chunk.value.length;
    if (length > limit) {
      await reader.cancel();
      throw new Error(`The answer is longer than ${limit} bytes`);
    }
    text += decoder.decode(chunk.value, { stream: true });
  }
  return text + decoder.decode();
}
