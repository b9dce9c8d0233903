import { existsSync } from 'node:fs';
import { readFile } from 'node:fs/promises';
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
const SQUEEZABLE = /\.(html|js|css|json|map|svg|ttf|otf|wasm)$/;
/** Names that hold a hash of their content never change what they mean. */
const HASHED = /[.-][0-9a-f]{16,}\.\w+$/;

const WAITING =
  '<!doctype html><meta charset="utf-8"><meta http-equiv="refresh" content="2"><title>Lumacor</title>' +
  '<p style="font:16px system-ui;margin:3em;text-align:center">The app is being built …</p>';

/**
 * Serves the browser build. The settings reach the app before its first script runs, so that one build serves
 * any world.
 *
 * @example const app = await serveApp();
 *          app.show('.build/web', { WORLD_URL: world.url });
 */
export async function serveApp({ port = 0 }: { port?: number } = {}): Promise<AppServer> {
  let shown: { folder: string; settings: Record<string, string> } | undefined;
  const squeezed = new Map<string, Buffer>();

  const load = async (file: string): Promise<Buffer> => {
    const body = await readFile(file);
    if (path.basename(file) !== 'index.html') return body;
    const settings = JSON.stringify(shown!.settings).replace(/</g, '\\u003c');
    return Buffer.from(
      body
        .toString()
        .replace('<head>', () => `<head><script>globalThis.lumacorSettings=${settings}</script>`),
    );
  };

  async function handle(request: IncomingMessage, response: ServerResponse) {
    if (!shown) {
      response.writeHead(503, { 'content-type': types['.html'], 'retry-after': '2' }).end(WAITING);
      return;
    }
    const { folder } = shown;
    const wanted = path.join(folder, path.normalize(decodeURIComponent(request.url!.split(/[?#]/)[0])));
    const isFile = wanted.startsWith(folder + path.sep) && path.extname(wanted) !== '' && existsSync(wanted);
    if (!isFile && path.extname(wanted)) {
      response.writeHead(404, { 'content-type': 'text/plain' }).end('Not found');
      return;
    }
    const file = isFile ? wanted : path.join(folder, 'index.html');
    const accepted = String(request.headers['accept-encoding']);
    const encoding = !SQUEEZABLE.test(file)
      ? undefined
      : ['br', 'gzip'].find(name => new RegExp(`\\b${name}\\b`).test(accepted));
    const key = `${encoding} ${file}`;
    let body = squeezed.get(key);
    if (!body) {
      body = await load(file);
      if (encoding === 'br')
        body = brotliCompressSync(body, { params: { [constants.BROTLI_PARAM_QUALITY]: 5 } });
      if (encoding === 'gzip') body = gzipSync(body);
      squeezed.set(key, body);
    }
    response.writeHead(200, {
      'content-type': types[path.extname(file)] ?? 'application/octet-stream',
      'content-length': body.length,
      'cache-control': HASHED.test(file) ? 'public, max-age=31536000, immutable' : 'no-cache',
      vary: 'accept-encoding',
      ...(encoding && { 'content-encoding': encoding }),
    });
    response.end(request.method === 'HEAD' ? undefined : body);
  }

  const server = createServer((request, response) => {
    handle(request, response).catch(() => response.writeHead(400).end());
  });
  await new Promise<void>((resolve, reject) => {
    server.once('error', reject);
    server.listen(port, resolve);
  });
  const actual = (server.address() as AddressInfo).port;
  return {
    url: `http://localhost:${actual}`,
    port: actual,
    show(folder, settings) {
      squeezed.clear();
      shown = { folder: path.resolve(folder), settings };
    },
    stop: () =>
      new Promise(resolve => {
        server.close(() => resolve());
        server.closeAllConnections();
      }),
  };
}
