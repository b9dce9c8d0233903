/*
 * Runs a set of services behind one pair of HTTP and HTTPS servers that share the same request
 * handler. handle picks the service from the first path segment, answers preflights itself and
 * leaves the rest to answer, which records the request, applies a fault if one is set and then
 * calls the service's router. The maps of services, seen requests and faults are shared by the
 * HTTP routes and the returned object, so tests can steer it either way. Both servers listen
 * before the object is returned, and services can be added while they run.
 */
import { createServer as createPlainServer, type IncomingMessage, type ServerResponse } from 'node:http';
import { createServer as createSecureServer } from 'node:https';
import type { AddressInfo, Socket } from 'node:net';
import { gzipSync } from 'node:zlib';
import { createCertificate } from './createCertificate';
import { Reply, json, notFound, router, type Service } from './Service';

export interface Seen {
  method: string;
  path: string;
  headers: Record<string, string>;
  body: string;
}

export interface Fault {
  mode: 'ok' | 'slow' | 'fail' | 'nonsense';
  /** How long a slow service takes. */
  ms?: number;
}

/** Long runs poll a lot: older requests are forgotten. */
const SEEN_LIMIT = 1000;
/**
 * The run-time counterpart of Fault's mode union. A new mode has to be added to both, or the PUT
 * route refuses it.
 */
const MODES = ['ok', 'slow', 'fail', 'nonsense'];
const NONSENSE = { id: 0, status: 'nonsense', code: 'nonsense', result: 'nonsense', data: 'nonsense' };

const pause = (ms: number) => new Promise(resolve => setTimeout(resolve, ms));

async function readBody(request: IncomingMessage): Promise<Buffer> {
  const chunks: Buffer[] = [];
  for await (const chunk of request) chunks.push(chunk);
  return Buffer.concat(chunks);
}

/**
 * Serves every service under its short name on one port, plain and (on a second one) with TLS.
 * `own` answers what stands under no service's name.
 */
export async function serveServices(options: { port: number; own: Service }) {
  // Looked up anew on each request, so add works after the start. Adding a name again replaces the
  // service but keeps its seen requests and its fault.
  const services = new Map<string, { service: Service; answer: ReturnType<typeof router> }>();
  const seen = new Map<string, Seen[]>();
  const faults = new Map<string, Fault>();

  // Control routes come first and options.own.routes are spread after them, so an own route with
  // the same key takes the place of the built-in one.
  const own: Service = {
    routes: {
      'GET /seen/:service': ({ params }) =>
        services.has(params.service) ? (seen.get(params.service) ?? []) : notFound(),
      'PUT /faults/:service': ({ params, json: body }) => {
        if (!services.has(params.service)) return notFound();
        const fault = body<Fault>();
        // 'ok' is stored like the others but matches none of the tests in answer, so setting it
        // ends an earlier fault.
        if (!MODES.includes(fault?.mode)) return json({ error: `mode is one of ${MODES.join(', ')}` }, 400);
        faults.set(params.service, fault);
        return fault;
      },
      ...options.own.routes,
    },
  };
  const answerOwn = router(own);

  async function answer(request: IncomingMessage, name: string, path: string): Promise<Reply> {
    const body = await readBody(request);
    // Node gives some repeated headers as an array. String joins it with commas, so that each
    // value fits the string type in Seen.
    const headers = Object.fromEntries(
      Object.entries(request.headers).map(([key, value]) => [key, String(value)]),
    );
    const method = request.method ?? 'GET';
    const common = {
      method,
      headers,
      body,
      text: () => body.toString(),
      json: () => JSON.parse(body.toString()),
    };
    const found = services.get(name);
    if (!found) {
      // Without a matching service nothing was cut off for a name, so the own router gets the
      // whole URL, and the request is not recorded.
      const whole = request.url ?? '/';
      return answerOwn({ ...common, path: whole, query: new URLSearchParams(whole.split('?')[1]) });
    }
    const list = seen.get(name) ?? [];
    // Newest first, and cut at the old end. This comes before the faults, so a request that is
    // made to fail is still seen. No await stands between reading the list and storing it, so
    // parallel requests lose no entry.
    seen.set(name, [{ method, path, headers, body: body.toString() }, ...list].slice(0, SEEN_LIMIT));
    const fault = faults.get(name);
    // A slow service still gives its real answer after the pause, while the two other modes return
    // without reaching it.
    if (fault?.mode === 'slow') await pause(fault.ms ?? 3000);
    if (fault?.mode === 'fail') return new Reply('Service unavailable', 'text/plain', 503);
    if (fault?.mode === 'nonsense') return json(NONSENSE);
    return found.answer({ ...common, path, query: new URLSearchParams(path.split('?')[1]) });
  }

  async function handle(request: IncomingMessage, response: ServerResponse) {
    const url = request.url ?? '/';
    const first = /^\/([^/?]*)/.exec(url)?.[1] ?? '';
    // A service can claim first segments through roots, and such a claim wins over a service of
    // that name. If two claim the same one, the service added first gets it.
    const root = [...services].find(([, { service }]) => service.roots?.includes(first))?.[0];
    const name = root ?? first;
    // A claimed root stays part of the path, a service name is cut off: '/chain56/dead?x=1'
    // becomes '/dead?x=1'. For '/chain56?x=1' only '?x=1' is left, which is why a slash is put in
    // front below.
    const rest = root ? url : url.slice(first.length + 1);
    const service = services.get(name)?.service ?? own;
    const cors = {
      'access-control-allow-origin': '*',
      'access-control-allow-methods': service === own ? 'GET, PUT' : 'GET, POST',
      'access-control-allow-headers': ['content-type', service.headers].filter(Boolean).join(', '),
      'access-control-max-age': '600',
    };
    // Preflights end here, so they are neither recorded nor touched by a fault, and a browser can
    // go on to see the fault on the real request.
    if (request.method === 'OPTIONS') {
      response.writeHead(204, cors).end();
      return;
    }
    let reply: Reply;
    try {
      reply = await answer(request, name, rest.startsWith('/') ? rest : `/${rest}`);
    } catch (error) {
      reply = json({ error: error instanceof Error ? error.message : String(error) }, 500);
    }
    const zip = reply.body.length > 1500 && /gzip/.test(String(request.headers['accept-encoding']));
    response.writeHead(reply.status, {
      ...cors,
      'content-type': reply.type,
      ...(zip && { 'content-encoding': 'gzip' }),
      ...reply.headers,
    });
    response.end(zip ? gzipSync(reply.body) : reply.body);
  }

  const plain = createPlainServer(handle);
  const secure = createSecureServer(await createCertificate(), handle);
  // Open connections of both servers, kept so that stop can cut them. Each one removes itself when
  // it closes.
  const sockets = new Set<Socket>();
  const servers = [plain, secure];
  for (const server of servers)
    server.on('connection', (socket: Socket) => {
      sockets.add(socket);
      socket.once('close', () => sockets.delete(socket));
    });
  for (const server of servers)
    server.on('upgrade', (request: IncomingMessage, wire: Socket, head: Buffer) => {
      // Upgrades go by the first segment only, without roots, and do not appear in seen. Of the
      // faults only 'fail' has an effect here.
      const name = request.url?.split(/[/?]/)[1] ?? '';
      const upgrade = services.get(name)?.service.upgrade;
      if (upgrade && faults.get(name)?.mode !== 'fail') upgrade(request, wire, head);
      else wire.destroy();
    });
  const listen = (server: (typeof servers)[number], port: number) =>
    new Promise<number>((resolve, reject) => {
      // A port in use is reported as an 'error' event and not thrown by listen, so without this
      // the promise would never settle.
      server.once('error', reject);
      server.listen(port, () => resolve((server.address() as AddressInfo).port));
    });
  const port = await listen(plain, options.port);
  // Port 0 lets the system choose a free one, which listen reads back from the server.
  const securePort = await listen(secure, 0);

  return {
    url: `http://localhost:${port}`,
    secureUrl: `https://localhost:${securePort}`,
    add(name: string, service: Service) {
      services.set(name, { service, answer: router(service) });
    },
    names: () => [...services.keys()],
    seen: (name: string) => seen.get(name) ?? [],
    fault: (name: string, fault: Fault) => void faults.set(name, fault),
    async stop() {
      // close comes first so that no new connection gets in. Its callback waits for the open ones,
      // and a kept-alive or upgraded socket could hold it up for long, hence the destroy before
      // the await.
      const closed = servers.map(server => new Promise(resolve => server.close(resolve)));
      for (const socket of sockets) socket.destroy();
      await Promise.all([...closed, ...[...services.values()].map(({ service }) => service.stop?.())]);
    },
  };
}
