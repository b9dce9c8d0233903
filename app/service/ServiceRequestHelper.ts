import { AppDefaults } from 'app/engine/AppDefaults';
import { TextError } from 'app/engine/explainFailure';
import { strings } from 'app/i18n/strings';
import { fetchWithin, readJson, TimeoutError } from 'kit/rpc/fetchJson';
import type { PickedFile } from 'platform/pickFiles';
import { ServiceHost } from './ServiceHost';

/** An additional header. Its value is converted to a string. */
export interface HeaderPair {
  key: string;
  v: unknown;
}

type Members = object | readonly unknown[];

export const BASE_HEADERS: HeaderPair[] = [
  { key: 'Accept', v: 'application/json' },
  { key: 'Cache-Control', v: 'no-cache' },
  { key: 'user-agent', v: `${AppDefaults.USER_AGENT} DOREZUVEZAZU` },
];

export function toHeaders(pairs: HeaderPair[]): Headers {
  const headers = new Headers();
  for (const { key, v } of pairs) headers.append(key, String(v));
  return headers;
}

/** The back end reads values as they stand: nothing is percent-encoded. */
const join = (members: Members) =>
  Object.entries(members)
    .map(([key, value]) => `${key}=${String(value)}`)
    .join('&');

/** Milliseconds until a request is given up, its reply's body included. */
const TIME_LIMIT = 20_000;
const UPLOAD_TIME_LIMIT = 300_000;

async function send(
  path: string,
  pairs: HeaderPair[],
  init: RequestInit = {},
  limit = TIME_LIMIT,
): Promise<unknown> {
  try {
    const request = { ...init, headers: toHeaders(pairs) };
    // A refusal has its own status inside the body.
    return await fetchWithin(limit, ServiceHost.getHost() + path, request, response => readJson(response));
  } catch (error) {
    throw error instanceof TimeoutError ? new TextError(strings('borvik.no_answer')) : error;
  }
}

/** The request encodings that the back end accepts. Each rejects only if no JSON comes back. */
export const ServiceRequestHelper = {
  get: (path: string, parameters?: Members | null | false, pairs: HeaderPair[] = []) =>
    send(parameters ? `${path}${path.includes('?') ? '&' : '?'}${join(parameters)}` : path, [
      ...BASE_HEADERS,
      ...pairs,
    ]),

  /** For a path that holds a secret. A browser's cache obeys the option, the phone's the header. */
  getUncached: (path: string, pairs: HeaderPair[] = []) =>
    send(path, [...BASE_HEADERS, { key: 'Cache-Control', v: 'no-store' }, ...pairs], { cache: 'no-store' }),

  /** The content type is left to `fetch`, which alone knows the boundary between the parts. */
  async postFile(path: string, file: PickedFile, fields: Record<string, string>) {
    const { appendFile } = await import('platform/files');
    const body = new FormData();
    await appendFile(body, 'file', file);
    for (const [name, value] of Object.entries(fields)) body.append(name, value);
    return send(path, [], { method: 'POST', body }, UPLOAD_TIME_LIMIT);
  },

  postWithApplicationJson: (path: string, body: Members, pairs: HeaderPair[] = []) =>
    send(path, [...BASE_HEADERS, { key: 'Content-Type', v: 'application/json' }, ...pairs], {
      method: 'POST',
      body: JSON.stringify(body),
    }),

  post: (path: string, body: Members, pairs: HeaderPair[] = []) =>
    send(
      path,
      [
        ...BASE_HEADERS,
        ...pairs,
        { key: 'Content-Type', v: 'application/x-www-form-urlencoded;charset=UTF-8' },
      ],
      { method: 'POST', body: join(body) },
    ),
};
