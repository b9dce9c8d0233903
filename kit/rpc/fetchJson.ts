import { later } from '../controllers/later';

/** A service answered with something else than success. */
export class HttpError extends Error {
  override name = 'HttpError';

  constructor(
    readonly status: number,
    url: string,
  ) {
    super(`${new URL(url).host} answered with status ${status}`);
  }
}

export interface FetchJsonOptions {
  headers?: Record<string, string>;
  /** Milliseconds until it gives up. */
  timeout?: number;
  /** The download is broken off beyond so many bytes. */
  limit?: number;
}

/** Gets a JSON document. No answer, a failure status, too long an answer and text that is no JSON are errors. */
export async function fetchJson<Result = any>(url: string, options: FetchJsonOptions = {}): Promise<Result> {
  const { headers, timeout = 15_000, limit = 5_000_000 } = options;
  const abort = new AbortController();
  const cancel = later(() => abort.abort(), timeout);
  try {
    const response = await fetch(url, {
      headers: { accept: 'application/json', ...headers },
      signal: abort.signal,
    });
    if (!response.ok) throw new HttpError(response.status, url);
    return JSON.parse(await readUpTo(limit, response)) as Result;
  } finally {
    cancel();
  }
}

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
