import { runInNewContext } from 'node:vm';
import { AppDefaults } from 'app/engine/AppDefaults';
import { Engine } from 'app/engine/Engine';
import { setLocale } from 'app/i18n/strings';
import { setLinkRouter } from 'app/navigation/openLink';
import { approveHost, clearHosts } from 'app/store/slices/privacy';
import { persistor, store } from 'app/store/store';
import * as files from 'platform/files';
import { closeAlerts, shownAlerts } from 'platform/testing/alerts';
import { phone } from 'platform/testing/phone';
import { DEV_PHRASE } from 'sandbox/startChain';
import { EnsIpfsResolver } from '../address/EnsIpfsResolver';
import { isHostAllowed } from '../address/isHostAllowed';
import { tabKinds, type TabKind } from './tabKinds';
import { TabSession } from './TabSession';

// The phone's web view: inner frames can post, every address passes the gate, and a load starts at `pushState` too.

jest.mock('../address/EnsIpfsResolver');

const HOME = AppDefaults.HOMEPAGE_URL;
const settle = () => new Promise(resolve => setTimeout(resolve, 0));
const nextFrame = () => new Promise(requestAnimationFrame);
const block = (...blocked: string[]) =>
  Engine.context.PhishingController.update({ phishing: { blocked, allowed: [] } });

const sessions: TabSession[] = [];

async function openTab(url: string, kind: TabKind = tabKinds.standard) {
  const [open, post, inject, reload, goBack, goForward, stop, navigate] = Array.from({ length: 8 }, () =>
    jest.fn(),
  );
  const host = { navigation: { navigate }, isActive: jest.fn(() => true), updateTabInfo: jest.fn() };
  const session = new TabSession(kind, host);
  sessions.push(session);
  const arrive = (at: string, canGoBack = false) =>
    session.handlePageLoadStart({ url: at, title: '', loading: true, canGoBack, canGoForward: false });
  const say = (origin: string, message: object) =>
    session.handlePageMessage({ url: origin, data: JSON.stringify(message) });
  /** Every message claims to come from the approved site. */
  const ask = (origin: string, method = 'eth_accounts') =>
    say(origin, { name: 'vexel-provider', origin: 'https://friend.example', data: { id: 1, method } });
  async function answers() {
    await settle();
    return post.mock.calls.splice(0).map(([{ data }, to]) => [to, data.result ?? data.error.code]);
  }

  await session.openUrl(url);
  if (session.state.sourceUrl) {
    session.attach({ open, post, inject, reload, goBack, goForward, stop });
    arrive(session.state.sourceUrl);
  }
  return { session, host, open, post, inject, reload, goBack, navigate, arrive, say, ask, answers };
}

beforeAll(async () => {
  await setLocale('en');
  await persistor.start();
  await Engine.context.KeyringController.createNewVaultAndRestore('correct horse', DEV_PHRASE);
  store.dispatch(approveHost('friend.example'));
});
beforeEach(() => block('bad.example', 'xn--bcher-kva.example', 'müll.example'));
afterEach(() => {
  sessions.splice(0).forEach(session => session.close());
  closeAlerts();
});

describe('who is heard', () => {
  test('the top page gets its account; a frame of an approved site inside another page gets nothing', async () => {
    const tab = await openTab('https://friend.example/a');
    tab.ask('https://friend.example');
    expect(await tab.answers()).toEqual([['https://friend.example', [expect.stringMatching(/^0x/)]]]);

    tab.arrive('https://stranger.example/');
    for (const origin of ['https://friend.example', 'https://stranger.example', 'null']) tab.ask(origin);
    expect((await tab.answers()).sort()).toEqual([
      ['https://stranger.example', []],
      ['null', 4100],
    ]);
  });

  test.each([
    ['another address of the site', 'https://friend.example/b', 1],
    ['another site', 'https://stranger.example/', 0],
    ['a blocked site', 'https://bad.example/', 0],
  ])('an open request, after a move to %s', async (_, next, count) => {
    const tab = await openTab('https://friend.example/a');
    tab.ask('https://friend.example');
    tab.arrive(next);
    expect(await tab.answers()).toHaveLength(count);
  });

  const { origin, hostname, port } = new URL(HOME);
  test.each([
    ['the home page', tabKinds.standard, origin, true, 1],
    ['its host under another scheme', tabKinds.standard, `https://${hostname}:${port}`, true, 0],
    ['its host at another port', tabKinds.standard, `http://${hostname}:1`, true, 0],
    ['the home page out of sight', tabKinds.standard, origin, false, 0],
    ["the home page in a maker's tab", tabKinds.buy, origin, true, 0],
  ])('steering the app: %s', async (_, kind, from, isActive, count) => {
    const tab = await openTab(`${from}/`, kind);
    tab.host.isActive.mockReturnValue(isActive);
    tab.say(from, { type: 'KELDA_OPEN_SETTINGS' });
    expect(tab.navigate).toHaveBeenCalledTimes(count);
  });

  test("the home page's globals do not reach a page that has taken its place", async () => {
    const tab = await openTab(HOME);
    await settle();
    const runAt = (at: string) => {
      const window = { dispatchEvent() {} };
      runInNewContext(tab.inject.mock.lastCall[0], { window, location: { origin: at }, Event: class {} });
      return window;
    };
    expect(runAt(origin)).toHaveProperty('__vxSearchEngine', 'Google');
    expect(runAt('https://stranger.example')).not.toHaveProperty('__vxSearchEngine');
  });

  test('a page cannot report an address other than its own', async () => {
    const tab = await openTab('https://stranger.example/');
    const payload = { url: 'https://friend.example/', title: 'Friend', icon: 'https://friend.example/i.png' };
    for (const type of ['NAV_CHANGE', 'GET_WEBVIEW_URL'])
      tab.say('https://stranger.example', { type, payload });
    await nextFrame();
    tab.session.handlePageLoadEnd({ ...payload, loading: false });
    expect(tab.session.state).toMatchObject({ url: 'https://stranger.example/', title: '', icon: undefined });
  });
});

test('a page that tells its title a thousand times is drawn once, and fills no history', async () => {
  const tab = await openTab('https://stranger.example/');
  const changed = jest.fn();
  const stops = [tab.session.subscribe(changed), store.subscribe(changed)];
  for (let count = 1; count <= 1000; count++)
    tab.say('https://stranger.example', {
      type: 'NAV_CHANGE',
      payload: { url: 'https://stranger.example/', title: `Title ${count}` },
    });
  await nextFrame();
  stops.forEach(stop => stop());
  expect(changed).toHaveBeenCalledTimes(1);
  expect(tab.session.state.title).toBe('Title 1000');
});

test.each([
  ['one huge message', 1, 6_000_000],
  ['a flood of small ones', 20_000, 10],
])('a page is stopped by %s, and can be opened anew', async (_, count, length) => {
  const site = 'https://friend.example';
  const tab = await openTab(`${site}/`);
  const data = { id: 1, method: 'a'.repeat(length) };
  const parse = jest.spyOn(JSON, 'parse');
  for (let index = 0; index < count; index++) tab.say(site, { name: 'vexel-provider', data });
  expect(parse.mock.calls.length).toBeLessThan(5000);
  parse.mockRestore();
  tab.ask(site);
  expect(await tab.answers()).toEqual([]);
  expect(tab.session.state).toMatchObject({
    sourceUrl: undefined,
    loadError: { description: expect.stringContaining('stopped') },
  });

  tab.session.reloadPage();
  expect(tab.session.state).toMatchObject({ sourceUrl: `${site}/`, loadError: undefined });
  tab.session.attach(tab as never);
  tab.ask(site);
  expect(await tab.answers()).toHaveLength(1);
});

describe('the phishing gate', () => {
  test.each([
    ['WWW.Bad.example.', false],
    ['bücher.example', false],
    ['bu\u0308cher。example', false],
    ['b%C3%BCcher.example', false],
    ['ｂａ\u00add.example', false],
    ['xn--mll-hoa.example', false],
    ['bucher.example', true],
    ['%', true],
  ])('%s is allowed: %s', (host, isAllowed) => expect(isHostAllowed(host)).toBe(isAllowed));

  test('a link is held back, and the page stays', async () => {
    const { session, goBack } = await openTab('https://friend.example/');
    expect(session.handleNavigationRequest({ url: 'https://bad.example/x' })).toBe(false);
    expect(session.state.blockedPageUrl).toBe('https://bad.example/x');
    session.goBackToSafety();
    expect(session.state.blockedPageUrl).toBeUndefined();
    expect(goBack).not.toHaveBeenCalled();
  });

  test('a page that is listed after it loaded stays covered and unheard until another site is there', async () => {
    const tab = await openTab('https://late.example/');
    block('late.example');
    tab.session.testPage();
    expect(tab.session.state.blockedPageUrl).toBe('https://late.example/');
    tab.ask('https://late.example');
    expect(await tab.answers()).toEqual([]);

    tab.arrive('about:blank', true);
    tab.session.goBackToSafety();
    expect(tab.goBack).toHaveBeenCalled();
    expect(tab.session.state.blockedPageUrl).toBe('https://late.example/');
    tab.arrive('https://friend.example/');
    expect(tab.session.state.blockedPageUrl).toBeUndefined();
  });

  test('a blocked first address loads nothing, and safety is the home page', async () => {
    const { session } = await openTab('bad.example');
    expect(session.state.sourceUrl).toBeUndefined();
    session.goBackToSafety();
    expect(session.state).toMatchObject({ sourceUrl: HOME, blockedPageUrl: undefined });
  });
});

test.each([
  'javascript:alert(1)',
  'javascript://a.example/%0Aalert(1)',
  'file:///data/x',
  'intent://x#Intent;end',
])('%s opens neither as an address nor as a link', async url => {
  const { session, open } = await openTab('https://friend.example/');
  await session.openUrl(url);
  expect(open).not.toHaveBeenCalled();
  expect(session.handleNavigationRequest({ url })).toBe(false);
});

test.each([
  ['a recovery phrase', DEV_PHRASE, false],
  ['a private key', `0x${'Ab'.repeat(32)}`, false],
  ['a pairing link', 'wc:1a2b@1?bridge=https%3A%2F%2Fbridge.example&key=c0ffee', true],
  ['a payment link', `ethereum:0x${'1'.repeat(40)}?value=1`, true],
  ['a pairing link that cannot be read', 'wc:dropped', true],
])('%s that is typed as an address is not searched for', async (_, text, isLink) => {
  const router = jest.fn((link: string) => link !== 'wc:dropped' || undefined);
  setLinkRouter(router);
  const { session, open, navigate } = await openTab('https://friend.example/');
  session.showUrlModal();
  navigate.mock.lastCall[1].onUrlInputSubmit(` ${text}\n`);
  await settle();
  expect(open).not.toHaveBeenCalled();
  expect(router.mock.calls.map(([link]) => link)).toEqual(isLink ? [text] : []);
  expect(shownAlerts()).toHaveLength(router.mock.results[0]?.value ? 0 : 1);
});

test('words, ports and transactions on an explorer are no secrets', async () => {
  setLinkRouter(() => false);
  const { session, open, navigate } = await openTab('https://friend.example/');
  session.showUrlModal();
  const hash = `https://explorer.example/tx/0x${'ab'.repeat(32)}`;
  for (const text of ['bread: and butter', 'localhost:8081', hash])
    navigate.mock.lastCall[1].onUrlInputSubmit(text);
  expect(open.mock.calls.flat()).toEqual([
    expect.stringContaining('?q=bread%3A%20and%20butter'),
    expect.stringContaining('//localhost:8081'),
    hash,
  ]);
});

test("a page's telephone number goes to the phone, but not from a hidden tab, nor over and over", async () => {
  const { session, host } = await openTab('https://clinic.example/');
  host.isActive.mockReturnValue(false);
  expect(session.handleNavigationRequest({ url: 'tel:+810000' })).toBe(false);
  host.isActive.mockReturnValue(true);
  for (const url of ['tel:+811111', 'mailto:a@clinic.example'])
    expect(session.handleNavigationRequest({ url })).toBe(false);
  expect(phone.opened).toEqual(['tel:+811111']);
});

describe('names', () => {
  const resolver = jest.mocked(EnsIpfsResolver);

  test('a link to a name opens its content, which alone is shown under that name', async () => {
    resolver.mockResolvedValue({ type: 'swarm-ns', hash: 'abc' });
    const { session, open, arrive } = await openTab('https://friend.example/');
    expect(session.handleNavigationRequest({ url: 'http://poems.eth/A?b=C' })).toBe(false);
    await settle();
    const root = `${AppDefaults.SWARM_DEFAULT_GATEWAY_URL}abc`;
    expect(open.mock.calls).toEqual([[`${root}/A?b=C`]]);
    expect([`${root}/other`, `${root}d/`].map(url => (arrive(url), session.state.displayUrl))).toEqual([
      'https://poems.eth/other',
      `${root}d/`,
    ]);
  });

  describe("other content of the gateway that takes a name's address", () => {
    const [poems, mallory] = ['abc/', 'def/'].map(id => AppDefaults.SWARM_DEFAULT_GATEWAY_URL + id);
    beforeEach(() => resolver.mockResolvedValue({ type: 'swarm-ns', hash: 'abc' }));

    test('is not shown under that name, in the tab that opened the name or in another', async () => {
      const named = await openTab('poems.eth');
      for (const url of ['https://friend.example/', poems]) named.arrive(url);
      expect(named.session.state.displayUrl).toBe('https://poems.eth/');
      for (const tab of [await openTab(mallory), named]) {
        for (const url of [mallory, poems]) tab.arrive(url);
        expect(tab.session.state.displayUrl).toBe(poems);
        expect(tab.host.updateTabInfo).toHaveBeenLastCalledWith(poems);
      }
    });

    test('is not asked to make way for the name, but loses its web view', async () => {
      const { session, open } = await openTab(mallory);
      await session.openUrl('poems.eth');
      expect(open).not.toHaveBeenCalled();
      expect(session.state).toMatchObject({ viewKey: 1, sourceUrl: poems });
    });
  });

  describe('on a gateway, where all content has one origin, a connection', () => {
    const [alice, mallory] = ['QmAlice/', 'QmMallory/'].map(id => AppDefaults.IPFS_DEFAULT_GATEWAY_URL + id);
    const { origin } = new URL(alice);
    type Tab = Awaited<ReturnType<typeof openTab>>;
    afterEach(() => store.dispatch(approveHost('friend.example')));

    test.each<[string, number, (tab: Tab) => Tab | Promise<Tab>]>([
      ['holds within the content that asked', 1, tab => (tab.arrive(`${alice}more.html#a`), tab)],
      ['does not hold for other content', 0, tab => (tab.arrive(mallory), tab)],
      ['is not won by claiming the old address', 0, tab => (tab.arrive(mallory), tab.arrive(alice), tab)],
      ['does not hold in another tab', 0, () => openTab(mallory)],
      ['ends when the user clears all connections', 0, tab => (store.dispatch(clearHosts()), tab)],
    ])('%s', async (_, count, go) => {
      const { ApprovalController } = Engine.context;
      const first = await openTab(alice);
      first.ask(origin, 'eth_requestAccounts');
      await settle();
      ApprovalController.accept(Object.keys(ApprovalController.state.pendingApprovals)[0]);
      await settle();

      const tab = await go(first);
      tab.post.mockClear();
      tab.ask(origin);
      expect((await tab.answers())[0][1]).toHaveLength(count);
    });
  });

  test('a name that nobody resolves is an ordinary site, unless it ends in .eth', async () => {
    resolver.mockReset().mockRejectedValue(new Error('no known ens-ipfs registry'));
    const { session, open } = await openTab('https://friend.example/');
    for (const name of ['shop.xyz', 'shop.xyz', 'shop.eth']) await session.openUrl(name);
    expect(open.mock.calls.flat()).toEqual(['https://shop.xyz', 'https://shop.xyz']);
    expect(resolver).toHaveBeenCalledTimes(2);
    expect(shownAlerts()).toMatchObject([{ title: "We couldn't resolve that ENS name" }]);
  });

  test('a slow name does not overtake the address that was typed after it', async () => {
    resolver.mockResolvedValue({ type: 'ipns-ns', hash: 'abc' });
    const { session, open } = await openTab('https://friend.example/');
    await Promise.all([session.openUrl('slow.eth'), session.openUrl('quick.example')]);
    expect(open.mock.calls).toEqual([['https://quick.example']]);
  });
});

describe("the maker's tabs", () => {
  test('a pinned tab opens its start address whatever it is asked for', async () => {
    const { session } = await openTab('https://friend.example/', tabKinds.nftMarket);
    expect(session.state.sourceUrl).toMatch(/\/home\?from=app&lang=en&t=\d+$/);
  });

  test.each([
    ['is shared', () => Promise.resolve('file:///cache/a.pdf'), 1, []],
    ['that fails is reported', () => Promise.reject(new Error('404')), 0, ['Failed to download attachment.']],
  ])('a download %s', async (_, download, shares, alerts) => {
    jest.spyOn(files, 'downloadToCache').mockImplementation(download);
    const { session, reload } = await openTab(HOME, tabKinds.buy);
    expect(session.handleNavigationRequest({ url: 'https://friend.example/a.pdf?x' })).toBe(false);
    await settle();
    expect(phone.shared).toHaveLength(shares);
    expect(shownAlerts().map(({ title }) => title)).toEqual(alerts);
    expect(reload).toHaveBeenCalledTimes(1);
  });
});
