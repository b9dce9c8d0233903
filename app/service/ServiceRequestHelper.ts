import { AppDefaults } from 'app/engine/AppDefaults';
import { ServiceHost } from './ServiceHost';

/** One header more. Every value goes out as text. */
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

/** The back end reads values as they stand: nothing is percent-encoded. */
const join = (members: Members) =>
  Object.entries(members)
    .map(([key, value]) => `${key}=${String(value)}`)
    .join('&');

async function send(path: string, pairs: HeaderPair[], init: RequestInit = {}): Promise<any> {
  const headers = new Headers();
  for (const { key, v } of pairs) headers.append(key, String(v));
  const response = await fetch(ServiceHost.getHost() + path, { ...init, headers });
  // A refusal has its own status inside the body.
  return response.json();
}

/** The three forms of request that the back end knows. Each fails only when no JSON comes back. */
export const ServiceRequestHelper = {
  get: (path: string, parameters?: Members | null | false, pairs: HeaderPair[] = []) =>
    send(parameters ? `${path}${path.includes('?') ? '&' : '?'}${join(parameters)}` : path, [
      ...BASE_HEADERS,
      ...pairs,
    ]),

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
