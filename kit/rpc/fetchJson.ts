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
}

/** Gets a JSON document. No answer, a failure status and text that is no JSON are errors. */
export async function fetchJson<Result = any>(url: string, options: FetchJsonOptions = {}): Promise<Result> {
  const { headers, timeout = 15_000 } = options;
  const abort = new AbortController();
  const cancel = later(() => abort.abort(), timeout);
  try {
    const response = await fetch(url, {
      headers: { accept: 'application/json', ...headers },
      signal: abort.signal,
    });
    if (!response.ok) throw new HttpError(response.status, url);
    return (await response.json()) as Result;
  } finally {
    cancel();
  }
}
