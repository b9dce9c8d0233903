/*
 * Serves a built web app from memory. `show` reads the whole folder into a map and writes the
 * settings into the index page; `handle` then answers from that map, so requests do not touch the
 * disk. Compressed bodies are made at the first request for them and kept until the next `show`.
 * Before the first `show` there is no map, and visitors get a page that reloads itself every two
 * seconds.
 */
import { readdirSync, readFileSync } from 'node:fs';
import { createServer, type IncomingMessage, type ServerResponse } from 'node:http';
import type { AddressInfo } from 'node:net';
import path from 'node:path';
import { brotliCompressSync, constants, gzipSync } from 'node:zlib';

export interface AppServer {
  url: string;
  port: number;
  /** Until this is called, visitors are told that the app is not built yet. */
  show(folder: string, settings: Record<string, string>): void;
  stop(): Promise<void>;
}

const types: Record<string, string> = {
  '.html': 'text/html; charset=utf-8',
  '.js': 'text/javascript; charset=utf-8',
  '.css': 'text/css; charset=utf-8',
  '.json': 'application/json',
  '.map': 'application/json',
  '.svg': 'image/svg+xml',
  '.png': 'image/png',
  '.jpg': 'image/jpeg',
  '.gif': 'image/gif',
  '.webp': 'image/webp',
  '.ico': 'image/x-icon',
  '.ttf': 'font/ttf',
  '.otf': 'font/otf',
  '.woff2': 'font/woff2',
  '.mp4': 'video/mp4',
  '.wasm': 'application/wasm',
};
/**
 * PNG, JPEG, MP4 and WOFF2 are left out, being compressed already.
 */
const SQUEEZABLE = /\.(html|js|css|json|map|svg|ttf|otf|wasm)$/;
/** Names that hold a hash of their content never change what they mean. */
const HASHED = /[.-][0-9a-f]{16,}\.\w+$/;

const WAITING =
  '<!doctype html><meta charset="utf-8"><meta http-equiv="refresh" content="2"><title>Lumacor</title>' +
  '<p style="font:16px system-ui;margin:3em;text-align:center">The app is being built …</p>';

function readFiles(folder: string): Map<string, Buffer> {
  const entries = readdirSync(folder, { recursive: true, withFileTypes: true }).filter(entry =>
    entry.isFile(),
  );
  return new Map(
    entries.map(entry => {
      // Keys look like request paths on any platform: js\a.js on Windows becomes /js/a.js.
      const file = path.join(entry.parentPath, entry.name);
      return [`/${path.relative(folder, file).split(path.sep).join('/')}`, readFileSync(file)];
    }),
  );
}

/**
 * Serves the browser build. The settings reach the app before its first script runs, so that one build serves
 * any world.
 *
 * @example const app = await serveApp();
 *          app.show('.build/web', { WORLD_URL: world.url });
 */
export async function serveApp({ port = 0 }: { port?: number } = {}): Promise<AppServer> {
  /** Held in memory: a new build may take the folder's place while this one is in use. */
  let files: Map<string, Buffer> | undefined;
  const squeezed = new Map<string, Buffer>();

  function squeeze(name: string, encoding: 'br' | 'gzip'): Buffer {
    const key = `${encoding} ${name}`;
    const known = squeezed.get(key);
    if (known) return known;
    const body = files!.get(name)!;
    // Brotli's default quality of 11 is far slower, and this runs while the visitor waits.
    const quality = { params: { [constants.BROTLI_PARAM_QUALITY]: 5 } };
    const small = encoding === 'br' ? brotliCompressSync(body, quality) : gzipSync(body);
    squeezed.set(key, small);
    return small;
  }

  function handle(request: IncomingMessage, response: ServerResponse) {
    if (!files) {
      response.writeHead(503, { 'content-type': types['.html'], 'retry-after': '2' }).end(WAITING);
      return;
    }
    // The query is cut off before decoding, so an escaped %3F stays part of the name. A malformed
    // escape such as %zz throws, and the server answers 400.
    const wanted = decodeURIComponent(request.url!.split(/[?#]/)[0]);
    // The app finds its way from any address that names no file.
    const name = path.extname(wanted) ? wanted : '/index.html';
    if (!files.has(name)) {
      response.writeHead(404, { 'content-type': 'text/plain' }).end('Not found');
      return;
    }
    // A missing header becomes 'undefined', which names neither encoding, so the body goes out as
    // it is.
    const accepted = String(request.headers['accept-encoding']);
    const encoding = SQUEEZABLE.test(name)
      ? (['br', 'gzip'] as const).find(one => new RegExp(`\\b${one}\\b`).test(accepted))
      : undefined;
    const body = encoding ? squeeze(name, encoding) : files.get(name)!;
    // The length is that of the body after squeezing; a HEAD request gets it too, without the
    // body.
    response.writeHead(200, {
      'content-type': types[path.extname(name)] ?? 'application/octet-stream',
      'content-length': body.length,
      'cache-control': HASHED.test(name) ? 'public, max-age=31536000, immutable' : 'no-cache',
      vary: 'accept-encoding',
      ...(encoding && { 'content-encoding': encoding }),
    });
    response.end(request.method === 'HEAD' ? undefined : body);
  }

  const server = createServer((request, response) => {
    try {
      handle(request, response);
    } catch {
      response.writeHead(400).end();
    }
  });
  await new Promise<void>((resolve, reject) => {
    server.once('error', reject);
    server.listen(port, resolve);
  });
  // Port 0 lets the system choose, so the number is known only after listening.
  const actual = (server.address() as AddressInfo).port;
  return {
    url: `http://localhost:${actual}`,
    port: actual,
    show(folder, settings) {
      // The keys do not tell one build from another, so old bodies would otherwise go on being
      // served under the same names. Nothing in `show` waits, so no request is handled halfway
      // through.
      squeezed.clear();
      files = readFiles(folder);
      const script = `<script>globalThis.lumacorSettings=${JSON.stringify(settings).replace(/</g, '\\u003c')}</script>`;
      const index = files.get('/index.html')!.toString();
      // Passing a function keeps a $ in the settings from being read as a replacement pattern.
      files.set('/index.html', Buffer.from(index.replace('<head>', () => `<head>${script}`)));
    },
    stop: () =>
      new Promise(resolve => {
        server.close(() => resolve());
        // `close` waits for open connections, so those still kept alive are ended here to let it
        // finish.
        server.closeAllConnections();
      }),
  };
}
