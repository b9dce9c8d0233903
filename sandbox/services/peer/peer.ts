/*
 * Serves a desktop dapp page together with its scripts and QR codes. The page gets its settings as
 * an inline script, loads the public client, and then the controls, which open a session over the
 * relay and request the code image for its link. The routes keep no state; the session lives in
 * the browser.
 */
import { readFileSync } from 'node:fs';
import path from 'node:path';
import { toString as drawCode } from 'qrcode';
import { html, Reply, type Service } from '../../Service';
import type { World } from '../../World';
import { page } from '../page';

/**
 * Read from disk at each request, so an edited script shows after a reload of the page.
 */
const script = (file: string) => new Reply(readFileSync(file), 'text/javascript; charset=utf-8');

/** A dapp on a desktop, on the protocol's unchanged public client: it shows its link, and asks through the relay. */
export const peer = (world: World): Service => ({
  routes: {
    'GET /client.js': () => script(require.resolve('@walletconnect/client/dist/umd/index.min.js')),
    'GET /controls.js': () => script(path.join(__dirname, 'controls.js')),
    'GET /code': async ({ query }) =>
      new Reply(await drawCode(query.get('text') ?? '', { type: 'svg', width: 320 }), 'image/svg+xml'),
    'GET /': () => {
      // Becomes the page's global "world", from which the controls take the relay, the app's
      // address and the recipient of test payments. That recipient is the last account of chain
      // 56, so this chain must exist and have accounts.
      const setup = {
        relay: `${world.url}/relay`,
        appUrl: world.appUrl,
        stranger: world.chains[56].accounts.at(-1)!.address,
      };
      // Script order matters: the controls use both "world" and the client's global as soon as
      // they run. They also look up elements by id, so they stand after the markup, and renaming
      // an id here means renaming it there.
      return html(
        page(
          'Lighthouse Desk',
          `<meta name="description" content="A dapp on another screen">
<style>output { overflow-wrap: anywhere } code output { user-select: all } button { margin-right: 6px }</style>
<section id="pairing" hidden>
  <p>Scan this code with the wallet:</p>
  <img id="code" width="320" height="320" alt="The link as a QR code">
  <p><code><output id="link"></output></code></p>
  <p>Without a camera, paste this into the address bar of the app's tab:</p>
  <p><code><output id="app-link"></output></code></p>
</section>
<section id="session" hidden>
  <p>Account: <output id="account"></output><br>Chain: <output id="chain"></output></p>
  <div id="controls"></div>
</section>
<p><output id="result">Nothing asked yet</output></p>
<script>const world = ${JSON.stringify(setup)};</script>
<script src="/peer/client.js"></script>
<script src="/peer/controls.js"></script>`,
        ),
      );
    },
  },
});
