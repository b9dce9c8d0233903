/*
 * Checks the server over real HTTP, against a small build in a temporary folder. The tests share
 * one server, and the first must ask before it calls `show`, as the 503 is given only until then.
 */
import { mkdtempSync, mkdirSync, rmSync, writeFileSync } from 'node:fs';
import { get } from 'node:http';
import { tmpdir } from 'node:os';
import path from 'node:path';
import { serveApp, type AppServer } from './serveApp';

let folder: string;
let app: AppServer;
beforeAll(async () => {
  folder = mkdtempSync(path.join(tmpdir(), 'lumacor-'));
  mkdirSync(path.join(folder, 'build/js'), { recursive: true });
  writeFileSync(path.join(folder, 'build/index.html'), '<html><head><script src="a"></script></head></html>');
  writeFileSync(path.join(folder, 'build/js/index-0123456789abcdef0123456789abcdef.js'), 'start()');
  // Lies beside `build`, the folder served, so no request may reach it.
  writeFileSync(path.join(folder, 'secret.txt'), 'secret');
  app = await serveApp();
});
afterAll(async () => {
  await app.stop();
  rmSync(folder, { recursive: true });
});

test('says that it waits, then serves the app with its settings before the first script', async () => {
  expect((await fetch(app.url)).status).toBe(503);
  app.show(path.join(folder, 'build'), { WORLD_URL: 'http://x/</script>' });
  for (const route of ['/', '/any/route?x=1']) {
    const page = await (await fetch(app.url + route)).text();
    expect(page).toContain(
      '<head><script>globalThis.lumacorSettings={"WORLD_URL":"http://x/\\u003c/script>"}</script>',
    );
  }
  const script = await fetch(`${app.url}/js/index-0123456789abcdef0123456789abcdef.js`);
  expect(await script.text()).toBe('start()');
  expect(script.headers.get('cache-control')).toContain('immutable');
  expect((await fetch(`${app.url}/missing.js`)).status).toBe(404);
});

test.each(['/../secret.txt', '/%2e%2e/secret.txt', '/%zz.js'])(
  'gives nothing beside the build: %s',
  async url => {
    // `fetch` would resolve the dots before sending; `get` sends the path as written.
    const status = await new Promise(resolve =>
      get({ port: app.port, path: url }, response => resolve(response.resume().statusCode)),
    );
    // The malformed escape gives 400, a name outside the build 404.
    expect(status).toBeGreaterThanOrEqual(400);
  },
);
