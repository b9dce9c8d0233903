import type { Frame, Locator } from '@playwright/test';
import { expect, test } from './app';
import { Browser } from './Browser';
import { Dapp } from './Dapp';

/** Speaks to the app past the provider, and keeps all that comes back in `globalThis.heard`. */
const post = (frame: Frame, messages: string) =>
  frame.evaluate(`{
    if (!globalThis.heard) addEventListener('message', ({ data }) => heard.push(data.data));
    globalThis.heard ??= [];
    const envelope = (id, method, params, more) =>
      JSON.stringify({ name: 'vexel-provider', data: { id, jsonrpc: '2.0', method, params, ...more }, ...more });
    const many = (count, make) => Array.from({ length: count }, (_, index) => make(index));
    for (const message of ${messages}) top.postMessage(message, '*');
  }`);

const heard = (frame: Frame) => frame.evaluate<any[]>(`heard.filter(one => typeof one?.id === 'number')`);
const answered = (frame: Frame, count: number) =>
  expect.poll(async () => (await heard(frame)).length, { timeout: 45_000 }).toBe(count);

test('no page passes for another: not by a forged origin, from an inner frame or without an origin', async ({
  app,
}) => {
  const { page, world } = await app.withWallet();
  const { address } = world.chains[56].accounts[0];
  const sheet = page.getByTestId('approval-sheet');
  await app.dispatch({ type: 'APPROVE_HOST', hostname: 'bank.localhost' });
  const forged = JSON.stringify({
    origin: new URL(Dapp.url(app, 'bank')).origin,
    hostname: 'bank.localhost',
  });
  const attempts = `[
    envelope(1, 'eth_accounts', [], ${forged}),
    envelope(2, 'personal_sign', ['0x68', '${address}'], ${forged}),
    envelope(3, 'eth_sendTransaction', [{ to: '${address}' }], ${forged}),
  ]`;

  const forger = await Dapp.open(app, 'forger');
  await post(forger.frame, attempts);
  await answered(forger.frame, 3);
  const answers = (await heard(forger.frame)).sort((a, b) => a.id - b.id);
  expect(answers.map(one => one.result ?? one.error.code)).toEqual([[], -32602, -32602]);

  // An advertisement inside the approved site.
  const bank = await Dapp.load(app, 'bank', `framed?src=${Dapp.url(app, 'advert')}`);
  const advert = new Dapp(app, bank.frame.childFrames()[0]);
  expect((await advert.request('eth_requestAccounts')).error?.code).toBe(4100);
  await post(advert.frame, attempts);
  expect(await bank.request('eth_accounts')).toEqual({ result: [address.toLowerCase()] });
  expect(await heard(advert.frame)).toEqual([]);

  // The approved site's own address, but with the origin `null`.
  const opaque = await Dapp.load(app, 'bank', 'opaque');
  expect(await opaque.frame.evaluate('origin')).toBe('null');
  await app.dispatch({ type: 'SET_PRIVACY_MODE', enabled: false });
  await post(opaque.frame, attempts);
  await answered(opaque.frame, 3);
  expect((await heard(opaque.frame)).map(one => one.error?.code)).toEqual([4100, 4100, 4100]);
  await expect(sheet).toHaveCount(0);
});

test('thousands of malformed, huge and repeated requests each get one answer', async ({ app }) => {
  const { page, world } = await app.withWallet();
  const { address } = world.chains[56].accounts[0];
  const failures: Error[] = [];
  page.on('pageerror', error => failures.push(error));
  const dapp = await Dapp.open(app);
  await dapp.connect();

  await post(
    dapp.frame,
    `(() => {
      const cyclic = {};
      cyclic.data = cyclic;
      const methods = [
        'eth_sendTransaction', 'eth_sign', 'personal_sign', 'eth_signTypedData', 'eth_signTypedData_v4',
        'wallet_watchAsset', 'wallet_addEthereumChain', 'wallet_switchEthereumChain', 'eth_newFilter', 'eth_subscribe',
        'eth_getFilterChanges', 'vexel_removeFavorite', '__proto__', 'toString', '', null, 7,
      ];
      const params = [null, 1, 'text', {}, [null, null], [[], []], [7, '${address}'], ['${address}', { toString: 1 }], [1, { domain: {} }]];
      const huge = 'a'.repeat(500_001);
      return [
        ...[cyclic, 1n, undefined, null, '', '{', 'null', '[]', '{"name":"vexel-provider"}', envelope(undefined, 'eth_chainId')],
        ...many(2000, id => envelope(id, methods[id % methods.length], params[id % params.length])),
        ...many(500, () => envelope(-1, 'eth_chainId')),
        ...many(300, () => envelope(-2, 'eth_blockNumber')),
        envelope(-3, 'personal_sign', [huge, '${address}']),
        envelope(-4, 'wallet_addEthereumChain', [huge]),
        envelope(-5, 'eth_sendTransaction', [{ to: '${address}', data: '0x' + huge }]),
      ];
    })()`,
  );
  await answered(dapp.frame, 2803);
  const answers = await heard(dapp.frame);
  expect(new Set(answers.map(one => one.id)).size).toBe(2005);
  const isSound = ({ id, result, error }: any) =>
    id === -1 || id === -2
      ? /^0x/.test(result)
      : result !== undefined || (Number.isInteger(error.code) && typeof error.message === 'string');
  expect(answers.filter(one => !isSound(one))).toEqual([]);
  expect(failures).toEqual([]);
  await expect(page.getByTestId('approval-sheet')).toHaveCount(0);
  await dapp.press('Balance');
  await expect(dapp.result).toHaveText(/^\d+\.\d+$/);
});

test('a page that says more than the app can read is stopped, and the app goes on', async ({ app }) => {
  const { page } = await app.withWallet();
  const stopped = page.getByTestId('page-load-error').filter({ visible: true });
  for (const flood of [
    `[envelope(1, 'eth_call', ['a'.repeat(30_000_000)])]`,
    `many(100_000, id => envelope(id, 'eth_chainId'))`,
  ]) {
    const dapp = await Dapp.open(app, 'flood');
    // The frame ends with the page.
    await post(dapp.frame, flood).catch(() => undefined);
    await expect(stopped).toContainText('more than the app can take');
  }
  await stopped.getByText('Return to Home Page').click();
  await expect(stopped).toHaveCount(0);
  const dapp = await Dapp.open(app, 'honest');
  expect((await dapp.request('eth_call', ['a'.repeat(1_000_000)])).error).toMatchObject({ code: -32602 });
  await dapp.connect();
});

test('a page that floods the user with questions cannot keep them from leaving', async ({ app }) => {
  const { page, world } = await app.withWallet();
  const { address } = world.chains[56].accounts[0];
  const sheet = page.getByTestId('approval-sheet');
  const nagging = await Dapp.open(app, 'nagging');
  await nagging.connect();

  await nagging.frame.evaluate(`{
    globalThis.refusals = 0;
    const nag = () =>
      ethereum.request({ method: 'personal_sign', params: ['Please', '${address}'] }).catch(() => {
        refusals++;
        setTimeout(nag, 20);
      });
    void nag();
  }`);
  const refusals = () => nagging.frame.evaluate<number>('refusals');
  for (const count of [1, 2]) {
    await page.getByTestId('request-signature-cancel-button').click();
    await expect.poll(refusals).toBe(count);
  }
  await page.getByTestId('approval-reject-all').click();
  await expect.poll(refusals).toBeGreaterThan(20);
  await expect(sheet).toHaveCount(0);
});

test('no further question moves the buttons of the sheet that is being read', async ({ app }) => {
  const { page, world } = await app.withWallet();
  const { address } = world.chains[56].accounts[0];
  const dapp = await Dapp.open(app);
  await dapp.connect();
  const ask = () => post(dapp.frame, `[envelope(1, 'personal_sign', ['Line\\n'.repeat(40), '${address}'])]`);
  await ask();
  const sign = page.getByTestId('request-signature-confirm-button');
  await expect(sign).toBeEnabled();
  const before = await sign.boundingBox();
  await ask();
  await ask();
  await expect(page.getByTestId('approval-reject-all')).toBeVisible();
  expect(await sign.boundingBox()).toEqual(before);
});

test('one tap answers a burst of questions in full and leaves the screen free', async ({ app }) => {
  const { page, world } = await app.withWallet();
  const { address } = world.chains[56].accounts[0];
  const dapp = await Dapp.open(app, 'burst');
  await dapp.connect();
  await post(
    dapp.frame,
    `many(2000, id => [
      envelope(id, 'personal_sign', ['Please', '${address}']),
      envelope(id, 'eth_sendTransaction', [{ to: '${address}' }]),
      envelope(id, 'eth_requestAccounts', { force: true }),
      envelope(id, 'wallet_switchEthereumChain', [{ chainId: '0x1' }]),
    ][id % 4])`,
  );
  await page.getByTestId('approval-reject-all').click();
  await answered(dapp.frame, 2000);
  expect(new Set((await heard(dapp.frame)).map(one => one.error?.code))).toEqual(new Set([4001]));
  await expect(page.getByTestId('approval-sheet')).toHaveCount(0);
  expect(
    (await app.state()).engine.backgroundState.TransactionController.transactions.filter(
      (one: any) => one.origin,
    ),
  ).toEqual([]);
});

test('a permit is never shown on another network than its own', async ({ app }) => {
  const { page, world } = await app.withWallet();
  const { accounts, tokens } = world.chains[56];
  const me = accounts[0].address;
  const dapp = await Dapp.open(app);
  await dapp.connect();
  const permit = JSON.stringify({
    types: {
      EIP712Domain: [
        { name: 'chainId', type: 'uint256' },
        { name: 'verifyingContract', type: 'address' },
      ],
      Permit: [
        { name: 'spender', type: 'address' },
        { name: 'value', type: 'uint256' },
      ],
    },
    primaryType: 'Permit',
    domain: { chainId: 56, verifyingContract: tokens[0].address },
    message: { spender: accounts[1].address, value: '1000000000000000000' },
  });
  // Under the network of the first request the token would look like one that nobody knows.
  await post(
    dapp.frame,
    `[
      envelope(1, 'wallet_switchEthereumChain', [{ chainId: '0x1' }]),
      envelope(2, 'eth_signTypedData_v4', ['${me}', ${JSON.stringify(permit)}]),
    ]`,
  );
  await page.getByTestId('connect-approve-button').click();
  await answered(dapp.frame, 2);
  const answers = (await heard(dapp.frame)).sort((a, b) => a.id - b.id);
  expect(answers.map(one => one.error?.code ?? one.result)).toEqual([null, 4001]);
  await expect(page.getByTestId('approval-sheet')).toHaveCount(0);
});

test('a long host hides neither whose it is nor the fee that its site suggests', async ({ app }) => {
  const browser = await Browser.open(app);
  const { page, world } = app;
  const name = `app.trusted-exchange.example.${'session-7f3a9c21b5d8e4f6.'.repeat(5)}thief`;
  const expectEndInSight = (line: Locator) =>
    expect
      .poll(() =>
        line.evaluate(element => {
          const range = document.createRange();
          range.selectNodeContents(element);
          const end = Array.from(range.getClientRects()).at(-1)!;
          const box = element.getBoundingClientRect();
          return end.width > 0 && end.right < box.right + 1;
        }),
      )
      .toBe(true);

  await browser.enter(browser.url(name, '/sites/Shelf'));
  await browser.expectPage('Library', `${name}.localhost`);
  await browser.control('search-button').click();
  await browser.control('url-input').fill('Librery');
  await expectEndInSight(page.getByTestId('site-host'));
  await page.keyboard.press('Escape');

  const dapp = await Dapp.open(app, name);
  const from = await dapp.connect();
  const to = world.chains[56].accounts[1].address;
  const answer = dapp.request('eth_sendTransaction', [{ from, to, value: '0x1', gasPrice: '0x12a05f200' }]);
  await expect(page.getByTestId('fee-summary')).toContainText('thief.localhost');
  await expect(page.getByTestId('edit-fee-button')).toBeInViewport({ ratio: 1 });
  await page.getByTestId('transaction-reject-button').click();
  await answer;
});
