/*
 * Feeds link texts to the router and checks what comes out: the result of parse, the page given to
 * the browser callback, the calls to navigation, network and transaction code, and the alerts. The
 * router keeps its setup at module level, so each test starts by handing it a new one with a
 * single saved network, on chain 56. Payment links act before parse returns, so their calls can be
 * checked at once, while pairing links first load their manager and have to be waited for.
 */
import { AppDefaults } from 'app/engine/AppDefaults';
import { Engine } from 'app/engine/Engine';
import { setLocale, strings } from 'app/i18n/strings';
import { persistor } from 'app/store/store';
import { until } from 'kit/testing/until';
import { parsePairingUri } from 'kit/walletConnect/parsePairingUri';
import { shownAlerts } from 'platform/testing/alerts';
import { DeeplinkRouter } from './DeeplinkRouter';
import { WalletConnectManager } from './walletConnect/WalletConnectManager';

jest.mock('app/navigation/afterInteractions', () => ({
  // Runs the work at once, so a page reaches the callback before parse returns.
  afterInteractions: (work: () => void) => work(),
}));

const ADDRESS = '0x70997970C51812dc3A010C7d01b50e0d17dc79C8';
const OWN = `https://${AppDefaults.VX_UNIVERSAL_LINK_HOST}`;
const navigate = jest.fn();
const dispatch = jest.fn();
let setRpcTarget: jest.SpyInstance;

beforeAll(() => Promise.all([persistor.start(), setLocale('en')]));
beforeEach(() => {
  // Empties the recorded calls, so that calls[0] in a test belongs to that test's own link.
  jest.clearAllMocks();
  setRpcTarget = jest.spyOn(Engine.context.NetworkController, 'setRpcTarget').mockReturnValue();
  const frequentRpcList = [
    { rpcUrl: 'https://node.example/', chainId: '56', ticker: 'BNB', nickname: 'Own' },
  ];
  DeeplinkRouter.init({ navigation: { navigate }, frequentRpcList, dispatch });
});

// Rows with false have an unknown scheme or are no URL. Rows with undefined have a known scheme
// but nothing usable behind it. In the constructor row the path segment is also the name of an
// inherited object property, and it must still be read as a host.
test.each([
  ['https://example.org/a?b=1', true, 'https://example.org/a?b=1'],
  ['dapp://example.org/a', true, 'https://example.org/a'],
  [`${OWN}/dapp/https://example.org/a`, true, 'https://example.org/a'],
  [`${OWN}/constructor/a`, true, 'https://constructor/a'],
  [`${OWN}/dapp`, undefined, undefined],
  [`${OWN}/`, undefined, undefined],
  [`${OWN}/wc`, undefined, undefined],
  ['wc:topic@1?bridge=https://relay.example', undefined, undefined],
  [`wc:topic@1?bridge=file:///a&key=${'ab'.repeat(32)}`, undefined, undefined],
  ['vexel://', true, undefined],
  ['mailto:someone@example.org', false, undefined],
  ['javascript:alert(1)', false, undefined],
  ['no link at all', false, undefined],
])('%s gives %s and shows the page %s', (link, result, page) => {
  const options = { browserCallBack: jest.fn(), onHandled: jest.fn() };
  expect(DeeplinkRouter.parse(link, options)).toBe(result);
  // Without a call there is no calls[0], so undefined here means that the callback got no page.
  expect(options.browserCallBack.mock.calls[0]?.[0]).toBe(page);
  // A dropped link counts as handled too. A link of the own host is parsed a second time in its
  // inner form, and that must not report twice.
  expect(options.onHandled).toHaveBeenCalledTimes(result === false ? 0 : 1);
});

test('a payment link goes to its network, says so, and opens the sending', () => {
  DeeplinkRouter.parse(`${OWN}/send/${ADDRESS}@56`);
  // The 56 after the @ selects the saved entry, and all four arguments come from it.
  expect(setRpcTarget).toHaveBeenCalledWith('https://node.example/', '56', 'BNB', 'Own');
  expect(dispatch.mock.calls[0][0].data.msg).toBe('Network changed to Own');
  expect(navigate).toHaveBeenCalledWith('SendFlowView', {
    screen: 'SendTo',
    params: { txMeta: expect.objectContaining({ target_address: ADDRESS }) },
  });
});

// An amount of 0 still counts as an amount, so it picks send-eth and not the flow that starts with
// SendTo.
test.each([
  [`ethereum:${ADDRESS}?value=1e18`, 'send-eth'],
  [`ethereum:${ADDRESS}?value=0`, 'send-eth'],
  [`ethereum:${ADDRESS}/transfer`, 'send-token'],
])('%s opens the single screen to %s', (source, action) => {
  DeeplinkRouter.parse(source);
  expect(navigate).toHaveBeenCalledWith('SendView', {
    screen: 'Send',
    params: { txMeta: expect.objectContaining({ source, action }) },
  });
});

/**
 * The amount is left off the end for each row to add. There is no scheme either, so the text fits
 * behind ethereum: and behind a path of the link host.
 */
const APPROVE = `${ADDRESS}@56/approve?address=${ADDRESS}&uint256=`;

// 2n ** 256n is one more than a uint256 can hold. The row with the amount 1 is a sound link, but
// it stops because nothing listens for unapproved transactions here. Transfer with a capital is
// refused because function names are compared exactly.
test.each([
  [`ethereum:${APPROVE}1.5`, 'deeplink.invalid'],
  [`ethereum:${APPROVE}-1`, 'deeplink.invalid'],
  [`ethereum:${APPROVE}${2n ** 256n}`, 'deeplink.invalid'],
  [`ethereum:${ADDRESS}@56/approve?uint256=1`, 'deeplink.invalid'],
  [`ethereum:${APPROVE}1`, 'deeplink.not_supported'],
  [`ethereum:${ADDRESS}@999`, 'send.network_not_found_title'],
  ['ethereum:', 'deeplink.invalid'],
  [`ethereum:${ADDRESS}@56/deposit?value=1e18`, 'deeplink.invalid'],
  [`ethereum:${ADDRESS}@56/Transfer?address=${ADDRESS}&uint256=1`, 'deeplink.invalid'],
  [`${OWN}/wc?uri=nonsense`, 'deeplink.invalid'],
  ['wc:7f6e@2?relay-protocol=irn&symKey=587d', 'walletconnect_sessions.newer_version'],
  [`vexel://wc?uri=${encodeURIComponent('wc:7f6e@2?symKey=587d')}`, 'walletconnect_sessions.newer_version'],
  [`${OWN}/wc?uri=wc%3A7f6e%402`, 'walletconnect_sessions.newer_version'],
])('%s changes nothing, and says %s', async (link, text) => {
  DeeplinkRouter.parse(link);
  await until(() => shownAlerts().length);
  // The whole list is compared, so a second alert would fail the test as well.
  expect(shownAlerts().map(({ title }) => title)).toEqual([strings(text)]);
  expect(setRpcTarget).not.toHaveBeenCalled();
  expect(navigate).not.toHaveBeenCalled();
});

test.each([
  ['qr-code', 'qr-code'],
  [undefined, 'deeplink'],
])('an allowance through the link host from %s has the origin %s, and every digit', (origin, recorded) => {
  const { TransactionController } = Engine.context;
  // Reports one listener for one call, which lets approve get past its check for somebody to show
  // the request.
  jest.spyOn(TransactionController.hub, 'listenerCount').mockReturnValueOnce(1);
  const add = jest.spyOn(TransactionController, 'addTransaction').mockResolvedValue(undefined as never);
  DeeplinkRouter.parse(`${OWN}/approve/${APPROVE}${2n ** 256n - 2n}`, { origin });
  // In hex, 2^256 - 2 is 63 times f and then e. A detour through a floating-point number would
  // round it and lose that last digit.
  expect(add.mock.calls[0][0].data).toMatch(/f{63}e$/);
  expect(add.mock.calls[0][1]).toBe(recorded);
});

const URI = `wc:topic@1?bridge=https%3A%2F%2Frelay.example&key=${'ab'.repeat(32)}`;

// Where URI is inserted unencoded, its key looks like a parameter of the outer link, yet the
// pairing must come out whole. A wc link passes autosign on as the text 'true'; a link of the own
// host gets false although it asks for it.
test.each([
  [URI, undefined, false],
  [`wc://wc?uri=${URI}&redirect=shop://&autosign=true`, 'shop://', 'true'],
  [`vexel://wc?uri=${URI}`, undefined, false],
  [`vexel://wc?uri=${encodeURIComponent(URI)}&redirect=shop://`, 'shop://', false],
  [`${OWN}/wc?uri=${encodeURIComponent(URI)}&redirectUrl=shop://&autosign=true`, 'shop://', false],
])('%s starts a session', async (link, redirect, autosign) => {
  const newSession = jest.spyOn(WalletConnectManager, 'newSession').mockResolvedValue();
  expect(DeeplinkRouter.parse(link, { origin: 'qr-code' })).toBe(true);
  const [uri, ...rest] = await until(() => newSession.mock.calls[0]);
  expect(parsePairingUri(uri)).toEqual({
    handshakeTopic: 'topic',
    bridge: 'https://relay.example',
    key: 'ab'.repeat(32),
  });
  expect(rest).toEqual([redirect, autosign, 'qr-code']);
});

test('a link that waits for the unlock outlives a change of the saved networks', () => {
  DeeplinkRouter.setDeeplink(URI);
  DeeplinkRouter.init({ navigation: { navigate }, frequentRpcList: [], dispatch });
  expect(DeeplinkRouter.getPendingDeeplink()).toBe(URI);
});
