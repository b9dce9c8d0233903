import type { Page, Route } from '@playwright/test';
import { encodeFunctionData, parseEther, toHex, type Address } from 'viem';
import { generatePrivateKey, privateKeyToAddress } from 'viem/accounts';
import { contractAt, deploy } from '../sandbox/contracts/deploy';
import { LARGE_ID, MULTICALL } from '../sandbox/settleChain';
import { expect, test, type AppPage } from './app';
import { controllers, longPress } from './settingsSteps';

test.use({ permissions: ['clipboard-read', 'clipboard-write'] });

const onChain = (app: AppPage, id: string) =>
  expect.poll(async () => (await controllers(app)).NetworkController.network).toBe(id);
const tokenRow = (page: Page, symbol: string) => page.getByTestId('asset').filter({ hasText: symbol });
const collections = (page: Page) => page.getByTestId('collectible-contract');
const kept = async (app: AppPage) =>
  (await controllers(app)).CollectiblesController.collectibles.map((one: any) => one.tokenId).sort();
const reply = (route: Route, json: unknown) =>
  route.fulfill({ json, headers: { 'access-control-allow-origin': '*' } });

/** Selects an account that no other test knows, with two coins. */
async function newAccount(app: AppPage): Promise<Address> {
  const key = generatePrivateKey();
  const address = privateKeyToAddress(key);
  await app.world.chains[56].rpc('anvil_setBalance', address, toHex(parseEther('2')));
  await app.call('KeyringController', 'importAccountWithStrategy', 'privateKey', [key.slice(2)]);
  await app.call('PreferencesController', 'setSelectedAddress', address);
  return address;
}

const listed = ({ world }: AppPage, symbol: string) =>
  world.chains[56].tokens.find(token => token.symbol === symbol)!;

function give(app: AppPage, to: Address, symbol: string, units: bigint) {
  const chain = app.world.chains[56];
  const giver = chain.accounts[1].address;
  return contractAt(chain, 'ERC20', listed(app, symbol).address, giver).write('transfer', to, units);
}

async function mint({ world }: AppPage, owner: Address, name: string, ids: bigint[]) {
  const chain = world.chains[56];
  const contract = await deploy(chain, 'ERC721', [name, 'NFT'], { from: chain.accounts[9].address });
  for (const id of ids) await contract.write('mint', owner, id, `${world.url}/content/nft/${id}.json`);
  return contract;
}

async function turnTo(page: Page, name: 'NFTs' | 'TOKENS') {
  await page.getByRole('tab', { name }).click();
  await expect(page.getByTestId(name === 'NFTs' ? 'collectible-contracts' : 'tokens')).toBeInViewport({
    ratio: 1,
  });
}

async function openWallet(app: AppPage, tab: 'NFTs' | 'TOKENS') {
  await app.open('WalletView');
  await turnTo(app.page, tab);
}

/** Moves a real finger over the screen. */
async function swipe(page: Page, [x, y]: number[], [across, down]: number[]) {
  const screen = await page.context().newCDPSession(page);
  await screen.send('Input.dispatchTouchEvent', { type: 'touchStart', touchPoints: [{ x, y }] });
  for (let part = 0.1; part <= 1; part += 0.1) {
    const touchPoints = [{ x: x + across * part, y: y + down * part }];
    await screen.send('Input.dispatchTouchEvent', { type: 'touchMove', touchPoints });
  }
  await screen.send('Input.dispatchTouchEvent', { type: 'touchEnd', touchPoints: [] });
}
const pull = (page: Page) => swipe(page, [60, 160], [0, 240]);

async function restart(app: AppPage) {
  await app.leaveAndRestart();
  await app.logIn();
  await expect(app.page.getByTestId('login-password-input')).toBeHidden();
}

test.beforeEach(async ({ app }) => {
  await app.withWallet();
  await onChain(app, '56');
});

test('the figures are those of the chain, and a pull asks for all tokens in one request', async ({ app }) => {
  const { page, world } = app;
  const me = await newAccount(app);
  await give(app, me, 'SIX', 1_250_000n);
  await page.getByTestId('open-wallet').click();
  await expect(page.getByTestId('no-collectibles')).toBeInViewport({ ratio: 1 });
  await swipe(page, [350, 600], [-300, 0]);
  await expect(page.getByRole('tab', { name: 'TOKENS' })).toHaveAttribute('aria-selected', 'true');
  await expect(page.getByTestId('tokens')).toBeInViewport({ ratio: 1 });
  await expect(page.getByTestId('asset').first()).toHaveText('2 BNB$600');
  await expect(tokenRow(page, 'SIX')).toHaveText('1.25 SIX$1.25');
  await expect(tokenRow(page, 'LMR')).toHaveText('0 LMR$0.00');
  await expect(page.getByTestId('account-total')).toHaveText(/^\$601\.2[45]$/);

  // From here on only a pull brings news.
  await app.call('AccountTrackerController', 'stop');
  await app.call('TokenBalancesController', 'stop');
  await world.chains[56].rpc('anvil_setBalance', me, toHex(parseEther('3.5')));
  await give(app, me, 'LMR', parseEther('7'));
  const calls: { to: string; data: string }[] = [];
  page.on('request', request => {
    const sent = request.url().includes('/chain56') ? request.postDataJSON() : undefined;
    if (sent?.method === 'eth_call') calls.push(sent.params[0]);
  });
  await pull(page);
  await expect(page.getByTestId('asset').first()).toHaveText('3.5 BNB$1050');
  await expect(tokenRow(page, 'LMR')).toHaveText('7 LMR$3.50');

  const tokens = ['LMR', 'BUSD', 'USDT', 'SIX'].map(one => listed(app, one).address.slice(2).toLowerCase());
  // The marketplace keeps an eye on the first three at its own pace.
  const asking = calls.filter(({ to, data }) => (to + data).toLowerCase().includes(tokens[3]));
  expect(asking.map(({ to }) => to.toLowerCase())).toEqual([MULTICALL.toLowerCase()]);
  for (const token of tokens) expect(asking[0].data).toContain(token);
});

test('the network is held while a refresh runs, and no longer', async ({ app }) => {
  const { page } = app;
  const mayChange = () => expect.poll(async () => (await app.state()).kelda.allowChangeNetwork);
  const held: Route[] = [];
  await openWallet(app, 'TOKENS');
  await expect(tokenRow(page, 'BNB')).toContainText('$');
  await page.route('**/prices/coins/**', route => void held.push(route));

  // The mouse pulls too, and letting go over a row opens nothing.
  await page.mouse.move(200, 400);
  await page.mouse.down();
  await page.mouse.move(200, 600, { steps: 5 });
  await page.mouse.up();
  await mayChange().toBe(false);
  await expect.poll(() => held.length).toBe(1);
  await held.pop()!.abort();
  await mayChange().toBe(true);

  await page.getByRole('button', { name: 'Refresh' }).press('Enter');
  await mayChange().toBe(false);
  await restart(app);
  await mayChange().toBe(true);
});

test('a hidden token stays away, also after a restart, until it is added again', async ({ app }) => {
  const { page } = app;
  await give(app, await newAccount(app), 'USDT', parseEther('4'));
  await openWallet(app, 'TOKENS');
  await longPress(tokenRow(page, 'BNB'));
  await longPress(tokenRow(page, '4 USDT'));
  await page.getByRole('button', { name: 'Remove' }).click();
  await expect(page.getByText('Token removed!')).toBeVisible();
  await expect(tokenRow(page, 'USDT')).toHaveCount(0);

  // A new token at the end of the default list shows when the whole list has been processed.
  const from = app.world.chains[56].accounts[9].address;
  const { address } = await deploy(app.world.chains[56], 'ERC20', ['New', 'NEW', 2, 1n], { from });
  await restart(app);
  await page.route('**/api/v1/tokens/chainId/56', async route => {
    const { data } = await (await route.fetch()).json();
    await reply(route, { code: 1, data: [...data, { address, symbol: 'NEW', decimals: 2, chainId: 56 }] });
  });
  await openWallet(app, 'TOKENS');
  await expect(tokenRow(page, 'NEW')).toBeAttached();
  await app.call('TokenDetectionController', 'detectTokens');
  await expect(tokenRow(page, 'USDT')).toHaveCount(0);

  await page.getByTestId('add-token-button').click();
  await expect(page.getByRole('tab', { name: 'CUSTOM TOKEN' })).toBeVisible();
  await app.call('TokensController', 'addToken', listed(app, 'USDT').address, 'USDT', 18);
  await expect(tokenRow(page, '4 USDT')).toBeAttached();
});

test('collectibles come and go with the chain; a removed one stays away; no setting changes', async ({
  app,
}) => {
  const { page, world } = app;
  const me = await newAccount(app);
  const cranes = await mint(app, me, 'Cranes', [2n, LARGE_ID]);
  await openWallet(app, 'NFTs');
  await expect(collections(page)).toHaveText(['Cranes2']);
  await expect.poll(() => kept(app)).toEqual(['2', String(LARGE_ID)]);
  await expect
    .poll(() =>
      collections(page)
        .locator('img')
        .last()
        .evaluate((img: HTMLImageElement) => img.naturalWidth),
    )
    .toBeGreaterThan(0);
  expect((await controllers(app)).PreferencesController).toMatchObject({
    useCollectibleDetection: false,
    openSeaEnabled: false,
  });

  await cranes.send(me, 'transferFrom', me, world.chains[56].accounts[8].address, 2n);
  await pull(page);
  await expect(collections(page)).toHaveText(['Cranes1']);

  await app.open('KeldaStack', {
    screen: 'Collectible',
    params: { address: cranes.address, name: 'Cranes' },
  });
  await longPress(page.getByTestId('collectible-row'));
  await page.getByRole('button', { name: 'Remove' }).click();
  await expect.poll(() => kept(app)).toEqual([]);
  await restart(app);
  await openWallet(app, 'NFTs');
  await expect(page.getByTestId('no-collectibles')).toBeVisible();

  await mint(app, me, 'Storks', [1n]);
  await pull(page);
  await expect(collections(page)).toHaveText(['Storks1']);
  await page.getByTestId('add-collectible-button').click();
  await expect(page.getByPlaceholder('Enter the collectible ID')).toBeVisible();
});

test('what outside services list is checked before it is kept', async ({ app }) => {
  const { page, world } = app;
  const me = await newAccount(app);
  const foreign = (await mint(app, world.chains[56].accounts[8].address, 'Not mine', [1n])).address;
  const entry = (symbol: string, change = {}) => ({ ...listed(app, symbol), chainId: '56', ...change });
  const { address } = await deploy(world.chains[56], 'ERC20', ['Reed', 'REED', 18, 1n]);
  const reed = (change: object) => entry('LMR', { address, symbol: 'REED', ...change });
  const rush = await deploy(world.chains[56], 'ERC20', ['Rush', 'RUSH', 18, 1n]);
  const data = [
    null,
    entry('LMR', { address: rush.address, symbol: 'GIFT', decimals: 6 }),
    reed({ chainId: 1 }),
    reed({ symbol: { not: 'a text' } }),
    entry('LMR', { address: me, symbol: 'PERSON' }),
    entry('LMR', { address: `0x${'0'.repeat(40)}`, symbol: 'ZERO' }),
    entry('SIX', { logoURI: 7 }),
  ];
  await page.route('**/api/v1/tokens/chainId/56', route => reply(route, { code: '1', data }));
  await page.route('**/moralis/**', route =>
    reply(route, { result: [7, { token_address: foreign, token_id: '1' }, { token_address: me }] }),
  );
  const assets = [{ contract_address: foreign, token_id: '1' }];
  await page.route('**/nftscan/**', route =>
    reply(route, { code: 200, data: ['nonsense', { contract_address: foreign, assets }] }),
  );

  await openWallet(app, 'NFTs');
  await expect(page.getByTestId('no-collectibles')).toBeVisible();
  expect(await kept(app)).toEqual([]);
  // The home tab adds the marketplace's three tokens in any case.
  await expect(page.getByTestId('balance').filter({ hasNotText: /LMR|BUSD|USDT/ })).toHaveText([
    /2 BNB/,
    /0 RUSH/,
    /0 SIX/,
  ]);
  expect((await app.state()).engine.backgroundState.TokensController.tokens).toContainEqual(
    expect.objectContaining({ symbol: 'RUSH', decimals: 18 }),
  );
});

test('an answer that comes after a change of account or chain is dropped', async ({ app }) => {
  const { page, world } = app;
  const first = await newAccount(app);
  await mint(app, first, 'Cranes', [1n]);
  const held: Route[] = [];
  await page.route(
    new RegExp(`(moralis|nftscan).*${first}|tokens/chainId/56`),
    route => void held.push(route),
  );
  await openWallet(app, 'NFTs');
  await expect.poll(() => held.length).toBe(3);

  await newAccount(app);
  await app.call('NetworkController', 'setRpcTarget', `${world.url}/chain1337`, '1337', 'HBR', 'Harbour');
  await onChain(app, '1337');
  await expect(page.getByTestId('no-collectibles')).toBeVisible();
  await expect(page.getByTestId('balance')).toHaveText([/0 HBR/, /0 SIX/]);

  const asked: string[] = [];
  page.on('request', request => request.url().includes('/chain1337') && asked.push(request.postData() ?? ''));
  await Promise.all(
    held.map(async route => {
      await route.continue();
      await (await route.request().response())?.finished();
    }),
  );
  // One more round trip, so that the app has read them all.
  await app.call('TokenBalancesController', 'updateBalances');
  expect(asked.join()).not.toContain(listed(app, 'LMR').address.slice(2).toLowerCase());
  await expect(collections(page)).toHaveCount(0);
  await expect(page.getByTestId('balance')).toHaveText([/0 HBR/, /0 SIX/]);
});

test('a token called ETH has a history of its own, which follows the store', async ({ app }) => {
  const { page, world } = app;
  const chain = world.chains[56];
  const me = await newAccount(app);
  const friend = chain.accounts[8].address;
  const token = await deploy(chain, 'ERC20', ['Pegged', 'ETH', 0, 100n], { from: chain.accounts[9].address });
  await token.write('transfer', me, 10n);
  await app.dispatch({ type: 'SET_THIRD_PARTY_API_MODE', enabled: false });
  await app.call('TokensController', 'addToken', token.address, 'ETH', 0);
  const send = (transaction: object) =>
    page.evaluate(async given => {
      const { TransactionController } = (globalThis as any).lumacor.controllers();
      const { transactionMeta } = await TransactionController.addTransaction(given, 'Vexel Mobile');
      await TransactionController.approveTransaction(transactionMeta.id);
    }, transaction);
  await send({ from: me, to: friend, value: toHex(parseEther('0.5')) });

  await openWallet(app, 'TOKENS');
  await tokenRow(page, '10 ETH').click();
  await expect(page.getByTestId('token-amount')).toHaveText('10 ETH');
  await expect(page.getByText('You have no transactions!')).toBeVisible();

  const rows = page.getByTestId('transaction-row');
  await chain.hold();
  try {
    const data = encodeFunctionData({ abi: token.abi, functionName: 'transfer', args: [friend, 3n] });
    await send({ from: me, to: token.address, data });
    await expect(rows).toHaveText([/Submitted/]);
  } finally {
    await chain.release();
  }
  await expect(rows).toHaveText([/Confirmed/], { timeout: 30_000 });
  await expect(page.getByTestId('token-amount')).toHaveText('7 ETH');

  await page.getByTestId('asset-back-button').click();
  await tokenRow(page, 'BNB').click();
  await expect(rows.filter({ hasText: '0.5 BNB' })).toBeVisible();
  await app.call('NetworkController', 'setRpcTarget', `${world.url}/chain1337`, '1337', 'HBR', 'Harbour');
  await expect(page.getByTestId('token-amount')).toHaveText('0 HBR');
  await expect(rows).toHaveCount(0);
});

test("a token's screen follows a change of network, where its address is another token", async ({ app }) => {
  const { page, world } = app;
  const { address } = listed(app, 'SIX');
  const goTo = async (chainId: string, ticker: string) => {
    await app.call(
      'NetworkController',
      'setRpcTarget',
      `${world.url}/chain${chainId}`,
      chainId,
      ticker,
      ticker,
    );
    await onChain(app, chainId);
  };
  await openWallet(app, 'TOKENS');
  await expect(tokenRow(page, 'SIX')).toBeVisible();
  await goTo('1337', 'HBR');
  const twin = await deploy(world.chains[1337], 'ERC20', ['Twin', 'TWIN', 2, 100n]);
  await world.chains[1337].rpc(
    'anvil_setCode',
    address,
    await world.chains[1337].rpc('eth_getCode', twin.address, 'latest'),
  );
  // The decimals lie in the third slot.
  await world.chains[1337].rpc('anvil_setStorageAt', address, '0x2', `0x${'2'.padStart(64, '0')}`);
  await app.call('TokensController', 'addToken', address, 'TWIN', 2);
  await goTo('56', 'BNB');
  await tokenRow(page, 'SIX').click();
  await goTo('1337', 'HBR');
  await expect(page.getByTestId('token-amount')).toContainText('TWIN');
  await page.getByTestId('token-asset-overview').getByTestId('token-send-button').click();
  expect((await app.state()).transaction.selectedAsset).toMatchObject({ address, decimals: 2 });
});

test('the card renames and copies the account; card and asset lead to receiving and sending', async ({
  app,
}) => {
  const { page } = app;
  const me = await newAccount(app);
  await openWallet(app, 'TOKENS');
  await longPress(page.getByTestId('edit-account-label'));
  await expect(page.getByTestId('account-label-text-input')).toBeFocused();
  await page.keyboard.type('Savings\n');
  await expect(page.getByTestId('edit-account-label')).toHaveText('Savings');
  expect((await controllers(app)).PreferencesController.identities[me].name).toBe('Savings');
  await page.getByRole('button', { name: me }).click();
  await expect.poll(() => page.evaluate(() => navigator.clipboard.readText())).toBe(me);

  const sheet = page.getByTestId('receive-request-screen');
  const receiveAndSend = async (place: string, asset: Record<string, unknown>) => {
    await page.getByTestId(place).getByRole('button', { name: 'Receive' }).click();
    await expect(sheet).toContainText(me.slice(0, 6));
    await page.keyboard.press('Escape');
    await expect(sheet).toBeHidden();
    await page.getByTestId(place).getByTestId('token-send-button').click();
    await expect(page.getByTestId('send-screen')).toBeVisible();
    expect((await app.state()).transaction).toMatchObject(asset);
    await page.getByRole('button', { name: 'Cancel' }).click();
  };
  await receiveAndSend('account-overview', { assetType: 'ETH', selectedAsset: { symbol: 'BNB' } });
  await tokenRow(page, 'SIX').click();
  const { address, decimals } = listed(app, 'SIX');
  await receiveAndSend('token-asset-overview', { assetType: 'ERC20', selectedAsset: { address, decimals } });
});

test('an account made in the settings turns the waiting wallet to its tokens', async ({ app }) => {
  const { page } = app;
  await openWallet(app, 'NFTs');
  await app.open('KeldaStack', { screen: 'Settings' });
  await page.getByRole('button', { name: 'Create New Account' }).click();
  await expect(page.getByTestId('edit-account-label')).toHaveText('Account 2');
  await expect(page.getByTestId('tokens')).toBeInViewport({ ratio: 1 });
});
