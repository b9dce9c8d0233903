import { type AppPage, expect, test } from './app';
import { Browser } from './Browser';
import { Dapp } from './Dapp';
import { Peer } from './Peer';

const button = ({ page }: AppPage, name: string | RegExp) =>
  page.getByRole('button', { name, exact: true }).filter({ visible: true }).last();

const visited = async (browser: Browser) =>
  (await browser.saved()).history.map(({ url, name }: any) => `${name} ${new URL(url).pathname}`);

test('a plain page opens above the screen and cannot reach the wallet; other schemes show nothing', async ({
  app,
}) => {
  await app.withWallet();
  const browser = new Browser(app);
  await app.open('Webview', { screen: 'SimpleWebview', params: { url: Dapp.url(app), title: 'Read me' } });
  await expect(app.page.getByRole('heading', { name: 'Read me' })).toBeVisible();
  await browser.page.getByRole('button', { name: 'Connect', exact: true }).click();
  await expect(browser.page.locator('#chain')).toHaveText('unknown');
  await app.open('Webview', {
    screen: 'SimpleWebview',
    params: { url: 'javascript:alert(1)', title: 'Script' },
  });
  await expect(app.page.getByRole('heading', { name: 'Script' })).toBeVisible();
  await expect(app.page.locator('iframe')).toHaveCount(0);
  await expect(app.page.getByTestId('request-origin')).toHaveCount(0);
});

test('addresses, searches and links are followed, remembered, suggested, and gone back through', async ({
  app,
}) => {
  const browser = await Browser.open(app);
  await expect(browser.control('go-back-button')).toBeDisabled();
  await expect.poll(() => visited(browser)).toEqual(['Lumacor /web/home']);

  await browser.enter(browser.url('library', '/sites/Shelf?Row=A'));
  await browser.expectPage('Library', 'library.localhost');
  expect((await browser.saved()).tabs[0].url).toBe(browser.url('library', '/sites/Shelf?Row=A'));
  await expect.poll(() => visited(browser)).toContain('Library /sites/Shelf');
  await browser.page.getByRole('button', { name: 'Enter the reading room' }).click();
  await expect
    .poll(async () => (await browser.saved()).tabs[0].url)
    .toBe(browser.url('library', '/sites/reading-room'));
  expect(await visited(browser)).toEqual(['Lumacor /web/home', 'Library /sites/Shelf']);

  // This link leads to a page without our script: the library's name must not stay above it.
  await browser.page.getByRole('link', { name: 'Go on' }).click();
  await browser.expectPage('Docs', 'Search or type a URL');
  await browser.control('go-back-button').click();
  await browser.expectPage('Library', 'library.localhost');

  await browser.enter('grey herons & co');
  await expect(browser.page.getByText('grey herons & co')).toBeVisible();
  await browser.control('go-back-button').click();
  await browser.expectPage('Library', 'library.localhost');
  await browser.control('go-forward-button').click();
  await browser.expectPage('Search', 'localhost');

  await browser.control('home-button').click();
  await browser.page.getByRole('button', { name: 'Search or type an address' }).click();
  await expect(browser.control('url-input')).toBeFocused();
  // Nothing that the list showed before the typing moves the row while a slow finger presses it.
  await app.page.waitForTimeout(700);
  await browser.control('url-input').fill('Librery');
  await app.page.getByTestId('url-suggestion').filter({ hasText: '/sites/Shelf' }).click({ delay: 700 });
  await browser.expectPage('Library', 'library.localhost');
});

test('tabs keep their pages, come back after a restart, and are closed', async ({ app }) => {
  const browser = await Browser.open(app);
  const dapp = await Dapp.open(app);
  await dapp.frame.locator('#field-message').fill('half written');
  await browser.choose('New tab');
  await browser.expectPage('Lumacor', 'market.localhost');
  await expect(browser.control('show-tabs-button')).toHaveText('3');
  expect((await dapp.request('eth_requestAccounts')).error?.code).toBe(4001);

  await browser.control('show-tabs-button').click();
  await button(app, 'dapp.localhost').click();
  await expect(browser.page.locator('#field-message')).toHaveValue('half written');

  await app.setVisible(false);
  await app.restart();
  await app.logIn();
  await expect(app.page.getByTestId('login-password-input')).toHaveCount(0);
  await app.open('BrowserFlow');
  await browser.expectPage('Harbour Dapp', 'dapp.localhost');
  await expect(app.page.locator('iframe')).toHaveCount(1);

  const last = (await browser.saved()).tabs[2].id;
  await browser.control('show-tabs-button').click();
  await app.page.getByTestId('tab-card').nth(1).getByRole('button', { name: 'Close' }).click();
  expect((await browser.saved()).activeTab).toBe(last);
  await button(app, 'Close All').click();
  await expect(app.page.getByText('No open tabs')).toBeVisible();
  await expect(button(app, 'Done')).toBeDisabled();
  await button(app, 'New tab').click();
  await browser.expectPage('Lumacor', 'market.localhost');
});

test('of many tabs the last five keep their pages, and the others load again where they were', async ({
  app,
}) => {
  const browser = await Browser.open(app);
  await browser.enter(browser.url('library', '/sites/Shelf?Row=A'));
  await browser.expectPage('Library', 'library.localhost');
  for (let count = 0; count < 5; count++) {
    await browser.choose('New tab');
    await browser.expectPage('Lumacor', 'market.localhost');
  }
  await expect(app.page.locator('iframe')).toHaveCount(5);
  await browser.control('show-tabs-button').click();
  await button(app, 'library.localhost').click();
  await browser.expectPage('Library', 'library.localhost');
  await expect(app.page.locator('iframe')).toHaveCount(5);
});

test('a favourite is added from the menu, and shown and removed by the home page', async ({ app }) => {
  const browser = await Browser.open(app);
  await browser.page.getByRole('link', { name: 'A library' }).click();
  await expect.poll(() => visited(browser)).toContain('Library /sites/');
  await browser.choose('Add to Favorites');
  await expect(browser.control('add-bookmark-title')).toHaveValue('Library');
  await browser.control('add-bookmark-title').fill('');
  await browser.control('add-bookmark-confirm-button').click();
  await browser.control('add-bookmark-title').fill('Books "</script>');
  await browser.control('add-bookmark-url').press('Enter');
  await expect(app.page.getByTestId('add-bookmark-screen')).toHaveCount(0);
  expect((await app.state()).bookmarks).toEqual([
    { name: 'Books "</script>', url: browser.url('library', '/sites/') },
  ]);

  await browser.control('options-button').click();
  await expect(app.page.getByRole('menuitem')).toHaveText([
    'New tab',
    'Reload',
    'Share',
    'Open in browser',
    'Switch network',
  ]);
  await app.page.keyboard.press('Escape');

  await browser.control('home-button').click();
  await expect(browser.page.locator('#favorites a')).toHaveText(['Books "</script>']);
  await browser.page.getByRole('button', { name: 'Remove' }).click();
  await button(app, 'Yes').click();
  await expect(browser.page.locator('#favorites a')).toHaveCount(0);
});

test('a link from outside opens a tab in the browser that is open, above the marketplace too', async ({
  app,
}) => {
  await app.withWallet();
  await app.open('Home');
  await button(app, 'Exchange').click();
  const browser = new Browser(app);
  await expect(browser.page.locator('body')).toBeVisible();
  await app.link(`dapp://${new URL(browser.url('library', '/sites/Shelf')).host}/sites/Shelf`);
  await expect.poll(async () => (await browser.saved()).tabs.length).toBe(2);
  await app.page.getByTestId('send-link-close-button').last().click();
  await expect(app.page.getByTestId('browser-screen')).toHaveCount(0);
});

test('a recovery phrase in the address line stays in the wallet, and a pairing link pairs', async ({
  app,
  page,
  world,
}) => {
  const browser = await Browser.open(app);
  await browser.enter(world.phrase);
  await expect(page.getByText('Not searched')).toBeVisible();
  await button(app, 'OK').click();
  const peer = await Peer.open(app);
  await browser.enter(await peer.link());
  await peer.approve();
  const { tabs, history } = await browser.saved();
  expect(JSON.stringify([tabs, history])).not.toMatch(/junk|search|wc:/);
});

test('only the home page, by its whole origin, steers the app', async ({ app, world }) => {
  const browser = await Browser.open(app);
  const press = (name: string) => browser.page.getByRole('button', { name, exact: true }).click();
  const token = () => app.page.evaluate(() => localStorage.getItem('values/auth_token'));

  await browser.enter(browser.url('other', '/web/home'));
  await browser.expectPage('Lumacor', 'other.localhost');
  await press('Sign in');
  await press('Settings');
  // Messages are handled in order, so once this is answered, the two above have been dropped.
  await browser.page
    .locator('body')
    .evaluate(() => (globalThis as any).ethereum.request({ method: 'eth_chainId' }));
  expect([await token(), (await app.state()).navigation.currentRoute]).toEqual([null, 'BrowserView']);
  await expect(browser.page.locator('#engine')).toHaveText('unknown');

  await browser.control('home-button').click();
  await expect(browser.page.locator('#engine')).toHaveText('Google');
  await press('Sign in');
  await expect.poll(token).toBe('token-from-the-web-app');
  await press('Terms');
  await expect(browser.page.getByRole('heading', { level: 1 })).toHaveText('Terms of service');
  await button(app, 'Back').click();
  await expect(app.page.getByTestId('simple-webview')).toHaveCount(0);

  await app.showToCamera(world.phrase);
  await press('Scan a code');
  await expect(app.page.getByText('A Secret Recovery Phrase cannot be scanned here')).toBeVisible();
  await button(app, 'OK').click();
  await press('My QR code');
  await expect(app.page.getByText('Scan address to receive payment')).toBeVisible();
  await app.dispatch({ type: 'TOGGLE_RECEIVE_MODAL' });
  await expect(app.page.getByText('Scan address to receive payment')).toHaveCount(0);
  await press('日本語');
  await expect(app.page.getByRole('tab', { name: 'ホーム' })).toBeVisible();
});

test('after a link or a redirect the new site is served as itself', async ({ app }) => {
  await app.withWallet();
  const browser = new Browser(app);
  const dapp = await Dapp.open(app, 'friend');
  await dapp.connect();

  const stranger = Dapp.url(app, 'stranger');
  await dapp.frame.evaluate(to => void (location.href = `/sites/redirect?to=${to}`), stranger);
  await browser.expectPage('Harbour Dapp', 'stranger.localhost');
  await expect(dapp.chain).toHaveText('0x38');
  expect(await dapp.request('eth_accounts')).toEqual({ result: [] });

  // What has no JSON form is dropped, and a change of address within the page loses no request.
  const failures: Error[] = [];
  app.page.on('pageerror', error => failures.push(error));
  const connection = dapp.request('eth_requestAccounts');
  await expect(app.page.getByTestId('request-origin-name')).toHaveText('stranger.localhost');
  await dapp.frame.evaluate(() => {
    const ring: Record<string, unknown> = { name: 'vexel-provider' };
    ring.data = ring;
    for (const junk of [ring, 1n, undefined, '{', 'null']) parent.postMessage(junk, '*');
    parent.postMessage({ name: 'lumacor-frame', step: 'push', url: 'https://bank.example/' }, '*');
    history.pushState(null, '', '/dapp/elsewhere');
  });
  await expect.poll(async () => (await browser.saved()).tabs[0].url).toBe(`${stranger}elsewhere`);
  await app.page.getByTestId('connect-approve-button').click();
  expect((await connection).result).toHaveLength(1);
  expect(await visited(browser)).not.toContainEqual(expect.stringMatching(/ \/$/));
  expect(failures).toEqual([]);
});

test('blocked sites stay behind the warning: typed, linked, redirected to, or under a foreign spelling', async ({
  app,
  world,
}) => {
  const browser = await Browser.open(app);
  await app.call('PhishingController', 'updatePhishingLists');
  const warning = app.page.getByTestId('phishing-warning');
  const backToSafety = async () => {
    await button(app, 'BACK TO SAFETY').click();
    await expect(warning).toHaveCount(0);
    await browser.expectPage('Lumacor', 'market.localhost');
  };

  await browser.enter(browser.url('bücher', '/sites/typed'));
  await expect(warning).toContainText('xn--bcher-kva.localhost is on the Lumacor warning list');
  await backToSafety();
  expect(world.seen('sites').map(({ path }) => path)).not.toContain('/typed');

  await browser.page.getByRole('link', { name: 'A blocked site' }).click();
  await expect(warning).toContainText('bad.localhost');
  await expect(app.page.locator('iframe')).toBeHidden();
  await backToSafety();

  await browser.enter(browser.url('library', `/sites/redirect?to=${Dapp.url(app, 'www.bad')}`));
  await expect(warning).toContainText('www.bad.localhost');
  await warning.getByRole('link', { name: 'continue at your own risk.' }).click();
  await browser.expectPage('Harbour Dapp', 'www.bad.localhost');
  await expect(browser.page.locator('#chain')).toHaveText('0x38');
  expect((await browser.saved()).whitelist).toEqual(['www.bad.localhost']);
});

test('a name opens its content under that name, and says so where it cannot', async ({ app }) => {
  const browser = await Browser.open(app);
  await browser.enter('alice.eth');
  await expect(app.page.getByText('no known ens-ipfs registry for chainId "56"')).toBeVisible();
  await button(app, 'OK').click();
  await browser.expectPage('Lumacor', 'market.localhost');

  await app.call('NetworkController', 'setProviderType', 'mainnet');
  await expect
    .poll(async () => (await app.state()).engine.backgroundState.NetworkController.network)
    .toBe('1');
  await browser.enter('alice.eth/Poems?page=2');
  await browser.expectPage('Alice', 'alice.eth');
  await expect
    .poll(async () => (await browser.saved()).history.at(-1).url)
    .toBe('https://alice.eth/Poems?page=2');

  // The same content by its gateway's address has no name in another tab, until that tab looks the name up.
  const content = await app.page.locator('iframe:visible').getAttribute('src');
  await browser.choose('New tab');
  await browser.enter(content!);
  await browser.expectPage('Alice', 'localhost');
  await browser.enter('grey herons');
  await browser.expectPage('Search', 'localhost');
  await browser.enter('alice.eth');
  await browser.expectPage('Alice', 'alice.eth');

  await browser.enter('bob.eth');
  await expect(app.page.getByText("We couldn't resolve that ENS name")).toBeVisible();
});

test('a dead host shows the way home, and no page can put the wallet into a frame', async ({
  app,
  appUrl,
}) => {
  const browser = await Browser.open(app);
  await browser.enter('http://dead.localhost:1/');
  await expect(app.page.getByText("We couldn't load that page.")).toBeVisible();
  await button(app, 'Return to Home Page').click();
  await browser.expectPage('Lumacor', 'market.localhost');

  const refusal = app.page.waitForEvent('pageerror', ({ message }) => message.includes('inside a frame'));
  await browser.page.locator('body').evaluate((_, url) => void (location.href = url), appUrl);
  await refusal;
  await expect(browser.page.locator('#root')).toBeEmpty();
});

test("the maker's screens keep to their own pages and leave the browser's tabs alone", async ({ app }) => {
  const browser = await Browser.open(app);
  const { tabs, activeTab } = await browser.saved();
  const source = () => app.page.locator('iframe:visible').last().getAttribute('src');

  await app.open('KeldaStack', {
    screen: 'NFTBrowserView',
    params: { newTabUrl: Dapp.url(app), timestamp: 1 },
  });
  await expect.poll(source).toMatch(/\/web\/home\?from=app&lang=en&t=\d+$/);
  const first = await source();
  await app.call('PreferencesController', 'setSelectedAddress', app.world.chains[56].accounts[1].address);
  await expect.poll(source).not.toBe(first);

  await app.open('KeldaStack', { screen: 'TradeBrowserView' });
  await browser.expectPage('Bsc swap', 'localhost');

  await app.open('BuyBrowserFlowModal');
  await browser.expectPage('Lumacor', 'market.localhost');
  await expect(browser.page.locator('#engine')).toHaveText('Google');
  await browser.page.getByRole('link', { name: 'A library' }).click();
  await browser.expectPage('Library', 'library.localhost');
  const download = app.page.waitForEvent('download');
  await browser.page.getByRole('link', { name: 'Download the catalogue' }).click();
  expect((await download).suggestedFilename()).toBe('catalogue.csv');
  expect(await browser.saved()).toMatchObject({ tabs, activeTab });

  await app.open('BrowserFlowModal', {
    screen: 'DappView',
    params: { newTabUrl: Dapp.url(app), timestamp: 2 },
  });
  await browser.expectPage('Harbour Dapp', 'dapp.localhost');
  expect((await browser.saved()).tabs).toHaveLength(2);
});
