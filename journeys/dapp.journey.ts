import { verifyMessage } from 'ethers';
import { contractAt } from '../sandbox/contracts/deploy';
import { type AppPage, expect, test } from './app';
import { Dapp } from './Dapp';

// The world's certificate is its own.
test.use({ ignoreHTTPSErrors: true });

const buttons = ({ page }: AppPage) => ({
  sheet: page.getByTestId('approval-sheet'),
  approve: page.getByTestId('connect-approve-button'),
  refuse: page.getByTestId('connect-cancel-button'),
  sign: page.getByTestId('request-signature-confirm-button'),
  cancel: page.getByTestId('request-signature-cancel-button'),
});

test('a dapp is refused, connects, and gets every kind of signature from the account', async ({ app }) => {
  const { page, world } = await app.withWallet();
  const { address } = world.chains[56].accounts[0];
  const { sheet, refuse, sign, cancel } = buttons(app);
  const message = page.getByTestId('signature-message');
  const dapp = await Dapp.open(app);

  await dapp.press('Connect');
  await expect(page.getByTestId('request-origin-name')).toHaveText('dapp.localhost');
  await refuse.click();
  await expect(dapp.result).toHaveText(/^error 4001/);
  await expect(dapp.account).toHaveText('none');
  expect(await dapp.connect()).toBe(address);
  await expect(dapp.account).toHaveText(address.toLowerCase());

  for (const [button, shown] of [
    ['Sign message', 'こんにちは'],
    ['Sign hash', /^0x[0-9a-f]{64}$/],
    ['Sign typed V1', /Message:\s+こんにちは/],
    ['Sign typed V3', /to:\s+name: Bob/],
    ['Sign typed V4', /to:\s+0:\s+name: Bob/],
  ] as const) {
    await dapp.press(button, { message: 'こんにちは' });
    await expect(message).toHaveText(shown);
    await expect(page.getByTestId('eth-sign-warning')).toHaveCount(button === 'Sign hash' ? 1 : 0);
    await sign.click();
    expect(JSON.parse(await dapp.outcome()).signer).toBe(address);
  }

  // Two at once, the first with its parameters the other way round and too long for the short form.
  const long = `${'word '.repeat(150)}the end`;
  const answers = [
    dapp.request('personal_sign', [address, long]),
    dapp.request('personal_sign', ['Second', address]),
  ];
  await page.getByText('Read more').click();
  await expect(sheet).toContainText('Message from dapp.localhost');
  await page.keyboard.press('Escape');
  await sign.click();
  expect(verifyMessage(long, (await answers[0]).result)).toBe(address);
  await expect(message).toHaveText('Second');
  await cancel.click();
  expect((await answers[1]).error?.code).toBe(4001);

  await app.call('KeyringController', 'addNewAccount');
  const second = world.chains[56].accounts[1].address;
  await app.call('PreferencesController', 'setSelectedAddress', second);
  await expect(dapp.account).toHaveText(second.toLowerCase());
  await app.dispatch({ type: 'CLEAR_HOSTS' });
  await expect(dapp.account).toHaveText('none');
});

test('a dapp suggests a token, adds a chain over TLS and switches between chains', async ({ app }) => {
  const { page, world } = await app.withWallet();
  const { sheet, approve, refuse, sign, cancel } = buttons(app);
  const wallet = async () => (await app.state()).engine.backgroundState;
  const dapp = await Dapp.open(app);
  const cents = world.chains[56].tokens.find(token => token.symbol === 'SIX')!;
  const held = Number(
    await contractAt(world.chains[56], 'ERC20', cents.address).read(
      'balanceOf',
      world.chains[56].accounts[0].address,
    ),
  );

  const watch = (options: object) => dapp.request('wallet_watchAsset', { type: 'ERC20', options } as never);
  const noToken = { address: world.chains[56].accounts[0].address, symbol: 'SIX', decimals: 6 };
  expect((await watch(noToken)).error?.code).toBe(-32602);
  const renamed = watch({ address: cents.address, symbol: 'USDT', decimals: 8 });
  await expect(sheet).toContainText(`${held / 1e6} SIX`);
  await cancel.click();
  expect((await renamed).error?.code).toBe(4001);
  await dapp.press('Watch asset', { token: cents.address });
  await cancel.click();
  await expect(dapp.result).toHaveText(/^error 4001/);
  await dapp.press('Watch asset');
  await expect(sheet).toContainText(`${held / 1e6} SIX`);
  await sign.click();
  await expect(dapp.result).toHaveText('true');
  expect((await wallet()).TokensController.tokens).toContainEqual(
    expect.objectContaining({ address: cents.address }),
  );

  await dapp.press('Switch chain', { chainId: '0x539' });
  await expect(dapp.result).toHaveText(/^error 4902/);
  const lie = { chainId: '0x89', chainName: 'Other', rpcUrls: [`${world.secureUrl}/chain1337`] };
  expect((await dapp.request('wallet_addEthereumChain', [lie])).error).toMatchObject({
    code: -32602,
    data: { chainId: '0x539' },
  });
  const dead = { ...lie, rpcUrls: [`${world.secureUrl}/chain1337/dead`] };
  expect((await dapp.request('wallet_addEthereumChain', [dead])).error?.code).toBe(-32603);
  const misnamed = dapp.request('wallet_addEthereumChain', [{ ...lie, chainId: '0x539' }]);
  await expect(page.getByTestId('error-message-warning')).toContainText('does not match');
  await refuse.click();
  expect((await misnamed).error?.code).toBe(4001);

  // A network that was added stays, also when the user does not go there.
  await dapp.press('Add chain');
  await expect(sheet).toContainText('Harbour Test Chain');
  await expect(page.getByTestId('error-message-warning')).toHaveCount(0);
  await approve.click();
  await expect(sheet).toContainText('New network added');
  await refuse.click();
  await expect(dapp.result).toHaveText(/^error 4001/);
  await expect(dapp.chain).toHaveText('0x38');

  for (const chainId of ['0x539', '0x1']) {
    await dapp.press('Switch chain', { chainId });
    await approve.click();
    await expect(dapp.chain).toHaveText(chainId);
    const { hash } = await world.chains[Number(chainId)].rpc('eth_getBlockByNumber', '0x1', false);
    expect((await dapp.request('eth_getBlockByNumber', ['0x1', false])).result.hash).toBe(hash);
  }
  await expect(dapp.events.filter({ hasText: 'chainChanged' })).toHaveText([
    'chainChanged 0x539',
    'chainChanged 0x1',
  ]);
});

test('a dapp hears of transfers by a filter and by subscriptions', async ({ app }) => {
  const { world } = await app.withWallet();
  const chain = world.chains[56];
  const token = contractAt(chain, 'ERC20', chain.tokens[0].address, chain.accounts[1].address);
  const dapp = await Dapp.open(app);
  for (const button of ['Follow transfers', 'Subscribe to blocks', 'Subscribe to logs']) {
    await dapp.press(button);
    expect(await dapp.outcome()).toMatch(/^(following|0x)/);
  }

  // To itself, so that other journeys find the balances as they were.
  await token.write('transfer', chain.accounts[1].address, 4242n);
  const block = await chain.rpc('eth_getBlockByNumber', 'latest', false);
  const lines = (text: string | RegExp) => dapp.events.filter({ hasText: text });
  await expect(lines(/^Transfer .*"value":"4242"/)).toHaveCount(1);
  await expect(lines(/^message/).filter({ hasText: `"hash":"${block.hash}"` })).toHaveCount(1);
  await expect(
    lines(/^message/).filter({ hasText: `"transactionHash":"${block.transactions[0]}"` }),
  ).toHaveCount(1);
  await dapp.press('Unsubscribe');
  await expect(dapp.result).toHaveText('[true,true]');
});

test('a reload ends what the page had begun: its filters, its subscriptions and its wait for an answer', async ({
  app,
}) => {
  const { page } = await app.withWallet();
  const dapp = await Dapp.open(app);
  const account = await dapp.connect();
  const filter = await dapp.request('eth_newBlockFilter');
  const subscription = await dapp.request('eth_subscribe', ['newHeads']);
  await dapp.press('Sign message');
  await expect(page.getByTestId('signature-request')).toBeVisible();
  await expect(page.getByTestId('requester-left')).toHaveCount(0);

  await dapp.frame.evaluate(() => location.reload());
  await expect(page.getByTestId('requester-left')).toBeVisible();
  expect((await dapp.request('eth_getFilterChanges', [filter.result])).error?.code).toBe(-32000);
  expect(await dapp.request('eth_unsubscribe', [subscription.result])).toEqual({ result: false });
  expect(await dapp.request('eth_accounts')).toEqual({ result: [account.toLowerCase()] });
});

test('a page is given a scanned address, never a key, and an answer however the scanner goes', async ({
  app,
}) => {
  const { page, world } = await app.withWallet();
  const { address, privateKey } = world.chains[56].accounts[1];
  const dapp = await Dapp.open(app);
  const scanner = page.getByTestId('qr-scanner');

  await app.showToCamera(address);
  expect(await dapp.request('wallet_scanQRCode')).toEqual({ result: address });
  // The answer comes while the scanner is still closing, and that one must not be taken for the next.
  await expect(scanner).toHaveCount(0);
  await app.showToCamera(privateKey);
  expect(await dapp.request('wallet_scanQRCode', ['never'])).toEqual({
    error: { code: 4100, message: 'This code is not given to pages.' },
  });
  await expect(scanner).toHaveCount(0);
  await app.showToCamera();
  const left = dapp.request('wallet_scanQRCode');
  await expect(scanner).toBeVisible();
  await app.open('BrowserFlow');
  expect((await left).error).toMatchObject({ code: -32603, message: 'USER_CANCELLED' });
});
