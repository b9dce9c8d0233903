import type { IncomingMessage } from 'node:http';
import type { Duplex } from 'node:stream';

/** One request as a handler sees it: paths are within the service, without its short name. */
export interface ServiceRequest {
  method: string;
  /** Path and query exactly as they came. */
  path: string;
  /** The path's named segments, decoded; `rest` holds what a final `*` stands for. */
  params: Record<string, string>;
  query: URLSearchParams;
  headers: Record<string, string>;
  body: Buffer;
  text(): string;
  json<T = Record<string, any>>(): T;
}

/** Any JSON value, or a `Reply` where status or kind matter. */
export type Handler = (request: ServiceRequest) => unknown;

/**
 * One outside service. Its routes read `METHOD /path/:name/*` and the first that fits answers.
 *
 * @example
 * export const gas = (): Service => ({
 *   routes: { 'GET /networks/:chain/gasPrices': ({ params }) => ({ low: '5' }) },
 * });
 */
export interface Service {
  routes: Record<string, Handler>;
  /** Request headers that a browser may send, beside `content-type`. */
  headers?: string;
  /** First segments of addresses without the service's name that lead here all the same. */
  roots?: string[];
  /** Takes the connections that ask to become web sockets. */
  upgrade?(request: IncomingMessage, wire: Duplex, head: Buffer): void;
  stop?(): void | Promise<void>;
}

export class Reply {
  constructor(
    readonly body: string | Buffer,
    readonly type = 'application/json',
    readonly status = 200,
    readonly headers: Record<string, string> = {},
  ) {}
}

export const json = (value: unknown, status = 200) =>
  new Reply(JSON.stringify(value) ?? 'null', 'application/json', status);
export const html = (body: string, status = 200) => new Reply(body, 'text/html; charset=utf-8', status);
export const png = (body: Buffer) => new Reply(body, 'image/png');
export const notFound = () => json({ error: 'Not found' }, 404);

/**
 * The pairs of a query or form as they were written: the maker's back end decodes nothing.
 *
 * @example rawPairs('email=a+b@c.d&code=') // { email: 'a+b@c.d', code: '' }
 */
export function rawPairs(text: string): Record<string, string> {
  const pairs = text.split('&').filter(Boolean);
  return Object.fromEntries(
    pairs.map(pair => {
      const at = pair.indexOf('=');
      return at < 0 ? [pair, ''] : [pair.slice(0, at), pair.slice(at + 1)];
    }),
  );
}

interface Route {
  method: string;
  segments: string[];
  handler: Handler;
}

const decode = (segment: string) => {
  try {
    return decodeURIComponent(segment);
  } catch {
    return segment;
  }
};

function match(segments: string[], path: string[]): Record<string, string> | undefined {
  const open = segments[segments.length - 1] === '*';
  if (open ? path.length < segments.length - 1 : path.length !== segments.length) return undefined;
  const params: Record<string, string> = {};
  for (const [index, segment] of segments.entries()) {
    if (open && index === segments.length - 1) params.rest = path.slice(index).join('/');
    else if (segment.startsWith(':')) params[segment.slice(1)] = decode(path[index]);
    else if (segment !== path[index] && segment !== decode(path[index])) return undefined;
  }
  return params;
}

/** Makes one function of a service's table of routes. */
export function router(service: Service): (request: Omit<ServiceRequest, 'params'>) => Promise<Reply> {
  const routes = Object.entries(service.routes).map(([key, handler]): Route => {
    const [method, path] = key.split(' ');
    return { method, segments: path.split('/').slice(1), handler };
  });
  return async request => {
    const method = request.method === 'HEAD' ? 'GET' : request.method;
    const path = request.path.split('?')[0].split('/').slice(1);
    for (const route of routes) {
      if (route.method !== method) continue;
      const params = match(route.segments, path);
      if (!params) continue;
      const answer = await route.handler({ ...request, params });
      return answer instanceof Reply ? answer : json(answer);
    }
    return notFound();
  };
}
