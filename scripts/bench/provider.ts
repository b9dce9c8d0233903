import type { Figure } from './Figure';
import { timeBeside } from './median';
import { withApp } from './withApp';

/** A single request is over sooner than the browser's clock ticks. */
const IN_A_ROW = 100;

// Written as strings, because compiled functions would refer to compiler helpers that the page does not have.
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
export const benchProvider = (): Promise<Figure[]> =>
  withApp(async (page, world) => {
    await page.evaluate(ECHO);
    await page.getByTestId('home-tab').waitFor();
    const url = `${world.url.replace('localhost', 'dapp.localhost')}/dapp/`;
    const [dapp] = await Promise.all([
      page.waitForEvent('framenavigated', frame => frame.url() === url),
      page.evaluate(
        `lumacor.open('BrowserFlow', { screen: 'BrowserView', params: { newTabUrl: '${url}', timestamp: Date.now() } })`,
      ),
    ]);
    await dapp.waitForFunction('globalThis.ethereum?.isConnected()');

    const compare = async (
      name: string,
      request: string,
      floorIs: string,
      least: string,
    ): Promise<Figure> => {
      const run = (text: string) => () => dapp.evaluate(inARow(text));
      const { value, floor } = await timeBeside(run(request), run(least), 9);
      return {
        name,
        includes: `provider, bridge and method table, there and back; the mean of ${IN_A_ROW} in a row`,
        value: value / IN_A_ROW,
        unit: 'ms',
        floors: { [floorIs]: floor / IN_A_ROW },
      };
    };
    const read = { method: 'eth_getBalance', params: [world.chains[56].accounts[0].address, 'latest'] };
    const post = {
      method: 'POST',
      headers: { 'content-type': 'application/json' },
      body: JSON.stringify({ id: 1, jsonrpc: '2.0', ...read }),
    };
    return [
      await compare(
        "A page's eth_chainId",
        `ethereum.request({ method: 'eth_chainId' })`,
        'a bare message and its echo',
        PING,
      ),
      await compare(
        "A page's read of a balance",
        `ethereum.request(${JSON.stringify(read)})`,
        'the same read sent straight to the node',
        `fetch('${world.url}/chain56', ${JSON.stringify(post)}).then(answer => answer.json())`,
      ),
    ];
  });
