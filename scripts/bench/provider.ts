import { chromium } from '@playwright/test';
import { serveApp } from 'sandbox/serveApp';
import { startWorld } from 'sandbox/startWorld';
import { buildApp } from '../buildApp';
import type { Figure } from './Figure';
import { timeBeside } from './median';

/** A single request is over sooner than the browser's clock ticks. */
const IN_A_ROW = 100;

// As texts: the browser knows nothing of the helpers that the compiler would put into functions.
const inARow = (request: string) =>
  `(async () => { for (let count = 0; count < ${IN_A_ROW}; count++) await ${request}; })()`;

/** The app's window sends a bare message straight back, before anything of the app hears it. */
const ECHO = `addEventListener('message', event => {
  if (event.data !== 'ping') return;
  event.stopImmediatePropagation();
  event.source.postMessage('pong', '*');
}, true)`;
const PING = `new Promise(resolve => {
  addEventListener('message', resolve, { once: true });
  parent.postMessage('ping', '*');
})`;

/** What a page waits for the wallet: for an answer of its own, and for one of the node's. */
export async function benchProvider(): Promise<Figure[]> {
  const [world, build, server] = await Promise.all([startWorld(), buildApp().done, serveApp()]);
  const browser = await chromium.launch({ executablePath: process.env.CHROMIUM_PATH });
  try {
    world.appUrl = server.url;
    server.show(build, { WORLD_URL: world.url });
    const page = await browser.newPage({ viewport: { width: 390, height: 844 } });
    await page.goto(server.url);
    await page.waitForFunction('globalThis.lumacor');
    await page.evaluate(`lumacor.skipSplash().then(() => lumacor.makeWallet('${world.phrase}', 'bench'))`);
    await page.evaluate(ECHO);
    await page.getByRole('tablist').waitFor();
    const url = `${world.url.replace('localhost', 'dapp.localhost')}/dapp/`;
    const [dapp] = await Promise.all([
      page.waitForEvent('framenavigated', frame => frame.url() === url),
      page.evaluate(
        `lumacor.open('BrowserFlow', { screen: 'BrowserView', params: { newTabUrl: '${url}', timestamp: Date.now() } })`,
      ),
    ]);
    await dapp.waitForFunction('globalThis.ethereum?.isConnected()');

    const compare = async (name: string, request: string, least: string): Promise<Figure> => {
      const run = (text: string) => () => dapp.evaluate(inARow(text));
      const { value, floor } = await timeBeside(run(request), run(least), 9);
      return { name, value: value / IN_A_ROW, floor: floor / IN_A_ROW, unit: 'ms' };
    };
    const read = { method: 'eth_getBalance', params: [world.chains[56].accounts[0].address, 'latest'] };
    const post = {
      method: 'POST',
      headers: { 'content-type': 'application/json' },
      body: JSON.stringify({ id: 1, jsonrpc: '2.0', ...read }),
    };
    return [
      await compare(
        "provider: a page's eth_chainId, beside a bare message",
        `ethereum.request({ method: 'eth_chainId' })`,
        PING,
      ),
      await compare(
        'provider: a read, beside the same read sent to the node',
        `ethereum.request(${JSON.stringify(read)})`,
        `fetch('${world.url}/chain56', ${JSON.stringify(post)}).then(answer => answer.json())`,
      ),
    ];
  } finally {
    await Promise.all([browser.close(), world.stop(), server.stop()]);
  }
}
