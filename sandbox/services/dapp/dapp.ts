import { readFileSync } from 'node:fs';
import path from 'node:path';
import { html, Reply, type Service } from '../../Service';
import type { World } from '../../World';
import { escapeHtml, page, providerScript } from '../page';

const script = (file: string) => new Reply(readFileSync(file), 'text/javascript; charset=utf-8');
const ethers = () => path.join(path.dirname(require.resolve('ethers')), '..', 'dist', 'ethers.umd.min.js');

/** What the page knows of the world, as a real dapp knows its contracts. */
const setup = ({ chains, secureUrl }: World) => ({
  stranger: chains[56].accounts.at(-1)!.address,
  tokens: Object.fromEntries(Object.values(chains).map(({ chainId, tokens }) => [chainId, tokens])),
  newChain: {
    chainId: '0x539',
    chainName: chains[1337].name,
    nativeCurrency: { name: chains[1337].ticker, symbol: chains[1337].ticker, decimals: 18 },
    rpcUrls: [`${secureUrl}/chain1337`],
    blockExplorerUrls: [`${secureUrl}/explorer/1337`],
  },
});

/**
 * A dapp on an unchanged public library, with a button for everything that a dapp does. Open it under any name,
 * such as `http://shop.localhost:PORT/dapp/`: each name is a site of its own to the wallet.
 */
export const dapp = (world: World): Service => ({
  routes: {
    'GET /ethers.js': () => script(ethers()),
    'GET /controls.js': () => script(path.join(__dirname, 'controls.js')),
    // The dapp inside a frame of another site, or, with `sandboxed`, inside a frame without an origin.
    'GET /framed': ({ query }) =>
      html(
        page(
          'Page with a frame',
          `${providerScript(world)}<iframe name="inner" src="${escapeHtml(query.get('src') ?? '/dapp/')}"
            ${query.has('sandboxed') ? 'sandbox="allow-scripts"' : ''} width="100%" height="500"></iframe>`,
        ),
      ),
    // The dapp as a top page whose origin is `null`.
    'GET /opaque': () =>
      new Reply(dappPage(world), 'text/html; charset=utf-8', 200, {
        'content-security-policy': 'sandbox allow-scripts',
      }),
    'GET /*': () => html(dappPage(world)),
  },
});

const dappPage = (world: World) =>
  page(
    'Harbour Dapp',
    `${providerScript(world)}
<style>
  #state { position: sticky; top: 0; padding: 8px 0; background: Canvas; color: CanvasText; font-size: 13px }
  output, #events { overflow-wrap: anywhere; white-space: pre-wrap } h2 { font-size: 16px; margin: 16px 0 4px }
  #result { display: block; max-height: 6em; overflow: auto } #events { font-size: 13px }
  button { margin-right: 6px } label { display: block } input { font: inherit; width: 100%; box-sizing: border-box }
</style>
<div id="state">
  Account: <output id="account">none</output><br>Chain: <output id="chain">unknown</output>
  <output id="result">Nothing asked yet</output>
</div>
<div id="controls"></div>
<h2>Events</h2>
<ol id="events"></ol>
<script>const world = ${JSON.stringify(setup(world))};</script>
<script src="/dapp/ethers.js"></script>
<script src="/dapp/controls.js"></script>`,
  );
