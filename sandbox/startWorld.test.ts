/*
 * Checks one running world from the outside, over HTTP and the chain's RPC, as the app and a
 * browser would meet it. `ask` fetches a path of the world and parses the reply, and `send` posts
 * forms to the backend through it. The tests share the world's mails, accounts and faults, so they
 * use different email addresses, and the explorer test needs a receiver without history. The last
 * test starts a second world to show that the two don't mix and that a stopped one no longer
 * answers.
 */
import { get } from 'node:https';
import { parseEther, toHex } from 'viem';
import { contractAt } from './contracts/deploy';
import { giveMoney } from './settleChain';
import { startWorld, type RunningWorld } from './startWorld';

let world: RunningWorld;
// `startWorld` copies the hook into the world object that it hands to the services; the newcomer's
// balances below rest on it.
beforeAll(async () => (world = await startWorld({ onWallet: giveMoney })));
afterAll(() => world.stop());

/**
 * The reply is parsed whatever its HTTP status, so the tests that check a status or a header call
 * `fetch` themselves.
 */
const ask = async (path: string, init?: RequestInit) => (await fetch(world.url + path, init)).json();
/** As the app sends forms: nothing is encoded. */
const send = (path: string, form: Record<string, string>, headers = {}) =>
  ask(`/backend${path}`, {
    method: 'POST',
    headers: { 'content-type': 'application/x-www-form-urlencoded;charset=UTF-8', ...headers },
    body: Object.entries(form)
      .map(pair => pair.join('='))
      .join('&'),
  });

test('an account lives: mailed code, registration, log-in, another password', async () => {
  // The plus sign must survive both ways: the form carries it raw, and the mail route decodes with
  // `decodeURIComponent`, which doesn't turn a plus into a blank.
  const email = 'ann+one@lumacor.test';
  const [{ address }] = world.chains[56].accounts;
  // Sent raw, this password splits the form into one pair too many and leaves a broken percent
  // escape. Both calls of this helper expect a refusal.
  const register = (captcha: string) =>
    send('/user/auth/register.json', { email, address, password: 'pass&1=%2', captcha, captchaCode: '' });
  expect(await send('/user/auth/emailExist.json', { selectedAddress: '', email })).toMatchObject({
    data: false,
  });
  await send('/user/auth/getCaptcha.json', { email, tpl: 'register' });
  // The mail route answers newest first, so the first entry holds the latest code.
  const [mail] = await ask(`/mail?to=${email}`);
  expect(mail.text).toContain(mail.code);

  // The eight characters are padded to nine, giving `a/b?c d%+`: signs with a meaning in paths,
  // queries and forms.
  const password = 'a/b?c d%'.padEnd(9, '+');
  const fields = { email, address, password, captchaCode: '' };
  expect((await register('000000')).status).not.toBe(0);
  const registered = await send('/user/auth/register.json', { ...fields, captcha: mail.code });
  expect(registered).toMatchObject({ status: 0, data: { email, address } });
  expect((await register(mail.code)).status).not.toBe(0);

  const logIn = (passwd: string) => send('/user/auth/login.json', { email, passwd });
  expect((await logIn('wrong')).status).not.toBe(0);
  const { ssid, ticket } = (await logIn(password)).data;
  // Both passwords are path segments, so they are encoded: `new/word?` travels as `new%2Fword%3F`
  // and neither splits the path nor starts a query.
  const change = (old: string, headers: Record<string, string>) =>
    ask(`/backend/userExtend/updatePassword/${encodeURIComponent(old)}/${encodeURIComponent('new/word?')}?`, {
      headers,
    });
  // The refusals come first, once without a session and once with a wrong old password, because a
  // successful change makes `password` useless for them.
  expect((await change(password, {})).success).toBe(false);
  expect((await change('wrong', { ssid, ticket })).success).toBe(false);
  expect((await change(password, { ssid, ticket })).success).toBe(true);
  expect((await logIn(password)).status).not.toBe(0);
  expect((await logIn('new/word?')).status).toBe(0);
});

test("a newcomer's wallet has money when the registration is answered", async () => {
  // Twenty bytes written with digits alone, so the checksummed and the plain spelling are the
  // same.
  const [email, address] = ['new@example.org', `0x${'12'.repeat(20)}`];
  await send('/user/auth/getCaptcha.json', { email });
  const [{ code }] = await ask(`/mail?to=${email}`);
  await send('/user/auth/register.json', { email, address, password: 'long enough', captcha: code });
  const chain = world.chains[56];
  // There is no waiting or retrying here: the money must already be on the chain when the
  // registration's reply arrives.
  expect(BigInt(await chain.rpc('eth_getBalance', address, 'latest'))).toBe(parseEther('25'));
  const lmr = contractAt(chain, 'ERC20', chain.tokens[0].address);
  expect(await lmr.read('balanceOf', address)).toBe(parseEther('50000'));
});

test('the explorer tells a coin and a token that have really moved', async () => {
  const { accounts, tokens, rpc } = world.chains[56];
  const [from, to] = [accounts[3].address, accounts[4].address];
  const history = (action: string, start = 0) =>
    ask(
      `/explorer/56/api?module=account&action=${action}&address=${to}&startblock=${start}&sort=desc&apikey=K`,
    );
  // This has to run before the transfers below, as it expects an account that the explorer knows
  // nothing about.
  expect(await history('txlist')).toEqual({ status: '0', message: 'No transactions found', result: [] });

  const gasPrice = await rpc('eth_gasPrice');
  const hash = await rpc('eth_sendTransaction', { from, to, gasPrice, value: toHex(parseEther('1.5')) });
  const { result } = await history('txlist');
  expect(result).toHaveLength(1);
  expect(result[0]).toMatchObject({ hash, value: '1500000000000000000', to: to.toLowerCase(), isError: '0' });
  // Starting one block after the transfer must leave it out, which shows that `startblock` is
  // obeyed.
  expect((await history('txlist', Number(result[0].blockNumber) + 1)).result).toEqual([]);

  const { address } = tokens.find(token => token.symbol === 'SIX')!;
  // A hand-made ERC-20 `transfer(address,uint256)`: the four-byte selector, then two words of 64
  // hex digits. The address loses its `0x` and is padded from 40 digits, and 70 becomes `46`
  // behind 62 zeros.
  const data = `0xa9059cbb${to.slice(2).padStart(64, '0')}${70n.toString(16).padStart(64, '0')}`;
  await rpc('eth_sendTransaction', { from: accounts[0].address, to: address, gasPrice, data });
  const [transfer] = (await history('tokentx')).result;
  expect(transfer).toMatchObject({ value: '70', tokenSymbol: 'SIX', tokenDecimal: '6' });
});

test('a service can be slow, fail or talk nonsense, and a browser always hears it', async () => {
  const fault = (body: object) => ask('/faults/gas', { method: 'PUT', body: JSON.stringify(body) });
  const path = `${world.url}/gas/networks/56/gasPrices`;
  await fault({ mode: 'fail' });
  const failed = await fetch(path);
  // Without the CORS header a browser would hide even the 503 from the page, which would see just
  // a network error.
  expect([failed.status, failed.headers.get('access-control-allow-origin')]).toEqual([503, '*']);
  await fault({ mode: 'nonsense' });
  expect(await (await fetch(path)).json()).not.toHaveProperty('low');
  await fault({ mode: 'slow', ms: 300 });
  const began = Date.now();
  expect(await (await fetch(path)).json()).toHaveProperty('low');
  // Ten milliseconds of slack allow for the rounding of clocks and timers.
  expect(Date.now() - began).toBeGreaterThanOrEqual(290);
  // The world is shared, so the service is put back in order before the test goes on.
  await fault({ mode: 'ok' });
  expect(await fault({ mode: 'odd' })).toHaveProperty('error');
  // The recorded path has lost the `/gas` prefix, and the fault settings sent since that request
  // are not listed before it.
  expect((await ask('/seen/gas'))[0]).toMatchObject({ method: 'GET', path: '/networks/56/gasPrices' });
  expect((await fetch(`${world.url}/seen/unknown`)).status).toBe(404);
});

test('a browser may send the headers of each service', async () => {
  const allowed = async (service: string) =>
    (await fetch(`${world.url}/${service}/any`, { method: 'OPTIONS' })).headers.get(
      'access-control-allow-headers',
    );
  // The pattern fixes the order of the names as well as their presence.
  expect(await allowed('backend')).toMatch(/authorization.*ssid.*ticket.*x-connect-address/);
  expect(await allowed('chain56')).toContain('authorization');
  expect(await allowed('moralis')).toContain('x-api-key');
});

test('worlds stand side by side, and one that stops leaves nothing', async () => {
  const other = await startWorld();
  await fetch(`${other.url}/backend/user/auth/getCaptcha.json`, {
    method: 'POST',
    body: 'email=bob@lumacor.test',
  });
  expect(await (await fetch(`${other.url}/mail?to=bob@lumacor.test`)).json()).toHaveLength(1);
  expect(await ask('/mail?to=bob@lumacor.test')).toEqual([]);

  // Node's own `get` can be told to accept a certificate that no known authority has signed.
  const status = await new Promise(resolve =>
    get(`${other.secureUrl}/chain1337`, { rejectUnauthorized: false }, response =>
      resolve(response.statusCode),
    ),
  );
  expect(status).toBe(200);
  await other.stop();
  // `fetch` rejects when no answer comes at all, while an error status would still resolve, so
  // this proves that the ports are closed.
  for (const url of [other.url, ...Object.values(other.chains).map(chain => chain.url)])
    await expect(fetch(url)).rejects.toThrow();
});
