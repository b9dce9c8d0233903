import type { Page, Request } from '@playwright/test';
import { parseEther } from 'viem';
import { deploy } from '../sandbox/contracts/deploy';
import { LARGE_ID } from '../sandbox/settleChain';
import { collectEvents } from './account';
import { expect, test, type AppPage } from './app';
import { SendFlow, stranger } from './SendFlow';

const field = (page: Page, name: string) => page.getByRole('textbox', { name, exact: true });
const importButton = (page: Page) => page.getByRole('button', { name: 'IMPORT', exact: true });

async function prepare(app: AppPage, chainId?: number) {
  const flow = await new SendFlow(app, chainId).prepare();
  const me = await flow.asNewAccount(parseEther('1'));
  const tokens = async () => (await flow.engine()).TokensController.tokens;
  return { flow, me, tokens, from: stranger() };
}

const openForm = (app: AppPage, assetType: string) =>
  app.open('KeldaStack', { screen: 'AddAsset', params: { assetType } });

async function enter(page: Page, name: string, text: string) {
  await field(page, name).fill(text);
  await field(page, name).blur();
}

test('a token is imported by its address and can be sent at once', async ({ app, page }) => {
  const { flow, me, from } = await prepare(app);
  const token = await deploy(flow.chain, 'ERC20', ['Reed', 'REED', 3, 9000n], { from });
  await token.write('transfer', me, 5000n);
  await openForm(app, 'token');
  await expect(page.getByRole('tab')).toHaveText(['CUSTOM TOKEN']);

  for (const [address, warning] of [
    ['', "Token address can't be empty."],
    ['0x123', 'Token address must be a valid address.'],
    [me, 'Personal address detected. Enter the token contract address.'],
  ]) {
    await enter(page, 'Token Address', address);
    await expect(page.getByText(warning)).toBeVisible();
  }
  await field(page, 'Token of Precision').click();
  await page.keyboard.type('-9.9');
  await field(page, 'Token of Precision').blur();
  await expect(page.getByText('A token has at most 36 decimals.')).toBeVisible();
  await expect(importButton(page)).toBeDisabled();

  await enter(page, 'Token Address', ` ${token.address} `);
  await expect(field(page, 'Token Symbol')).toHaveValue('REED');
  await expect(field(page, 'Token of Precision')).toHaveValue('3');
  await expect(field(page, 'Token of Precision')).not.toBeEditable();
  await importButton(page).click();
  await expect(importButton(page)).toHaveCount(0);

  const to = stranger();
  await flow.startTo(to);
  await flow.pick('REED');
  await flow.next('1.25');
  await flow.send();
  await expect.poll(() => token.read('balanceOf', to)).toBe(1250n);
  await app.open('TransactionsHomeModal');
  await expect(page.getByTestId('transaction-row').first()).toContainText('Sent REEDConfirmed1.25 REED');
});

test('the form never holds the particulars of another contract', async ({ app, page }) => {
  const { flow, tokens } = await prepare(app);
  const [slow, six, nameless] = ['LMR', 'SIX', ''].map(
    symbol => flow.chain.tokens.find(one => one.symbol === symbol)!.address,
  );
  let answer = () => {};
  const held = new Promise<void>(resolve => (answer = resolve));
  // Only the question for its symbol: its balance is polled all the time.
  const asksSlow = (request: Request) =>
    new RegExp(`eth_call(?=.*${slow.slice(2)})(?=.*95d89b41)`, 'i').test(request.postData() ?? '');
  await page.route('**/chain56**', async route => {
    if (asksSlow(route.request())) await held;
    await route.fallback();
  });
  await openForm(app, 'token');

  const asked = page.waitForRequest(asksSlow);
  await enter(page, 'Token Address', slow);
  const request = await asked;
  await enter(page, 'Token Address', six);
  await expect(field(page, 'Token Symbol')).toHaveValue('SIX');
  answer();
  await (await request.response())!.finished();
  await page.evaluate(() => new Promise(done => requestIdleCallback(done)));
  await expect(field(page, 'Token Symbol')).toHaveValue('SIX');

  await enter(page, 'Token Address', nameless);
  await expect(field(page, 'Token of Precision')).toHaveValue('');
  await enter(page, 'Token Symbol', 'OWN');
  await enter(page, 'Token of Precision', '0');
  await importButton(page).click();
  await expect
    .poll(tokens)
    .toContainEqual(expect.objectContaining({ address: nameless, symbol: 'OWN', decimals: 0 }));
});

test('what a slow node confirms after the network was changed is not imported', async ({ app, page }) => {
  const { flow, tokens } = await prepare(app);
  await openForm(app, 'token');
  await enter(page, 'Token Address', flow.chain.tokens[0].address);
  await expect(importButton(page)).toBeEnabled();
  const answer = await flow.delay('eth_getCode');
  const asked = page.waitForRequest(request => !!request.postData()?.includes('eth_getCode'));
  await importButton(page).click();
  const request = await asked;
  await app.call('NetworkController', 'setProviderType', 'mainnet');
  await expect(page.getByRole('tab', { name: 'SEARCH' })).toBeVisible();
  answer();
  await (await request.response())!.finished();
  await page.evaluate(() => new Promise(done => requestIdleCallback(done)));
  expect(await tokens()).toEqual([]);
});

test('on the main network a token is found by its name', async ({ app, page }) => {
  const told = await collectEvents(app);
  const { flow, tokens } = await prepare(app, 1);
  await openForm(app, 'token');
  await field(page, 'Search Tokens').fill('zzzz');
  await expect(page.getByText("We couldn't find any tokens with that name.")).toBeVisible();
  await field(page, 'Search Tokens').fill('usd coin');
  await expect(importButton(page)).toBeDisabled();
  await page.getByRole('radio', { name: 'USD Coin (USDC)' }).click();
  await importButton(page).click();
  const { address } = flow.chain.tokens.find(one => one.symbol === 'USDC')!;
  await expect.poll(tokens).toMatchObject([{ address, symbol: 'USDC', decimals: 6 }]);
  const token = { token_address: expect.stringMatching(new RegExp(address, 'i')), token_symbol: 'USDC' };
  await expect
    .poll(() => told('track', /Added/))
    .toEqual([
      ['Token Added', { ...token, network_name: 'mainnet', chain_id: '1', source: 'Add token dropdown' }],
    ]);
});

test('only its holder imports a collectible; from its contract’s page it is sent or removed', async ({
  app,
  page,
}) => {
  const { flow, me, from } = await prepare(app);
  const reeds = await deploy(flow.chain, 'ERC721', ['Reeds', 'REED'], { from });
  for (const [owner, id] of [
    [me, LARGE_ID],
    [me, 1n],
    [from, 2n],
  ] as const)
    await reeds.write('mint', owner, id, `${app.world.url}/content/nft/${id}.json`);
  const rows = page.getByTestId('collectible-row');
  const action = (name: string) => page.getByRole('button', { name, exact: true });
  const add = async (id: string) => {
    await field(page, 'ID').fill(id);
    await importButton(page).click();
  };
  await app.open('KeldaStack', { screen: 'Collectible', params: { address: reeds.address, name: 'Reeds' } });
  await expect(page.getByRole('heading', { name: '0 Reeds' })).toBeVisible();
  await expect(action('Send')).toHaveCount(0);

  await action('Add').click();
  await expect(field(page, 'Address')).toHaveValue(reeds.address);
  await add('');
  await expect(page.getByText("Collectible identifier can't be empty.")).toBeVisible();
  for (const [id, refusal] of [
    ['2', 'You are not the owner of this collectible'],
    ['3', 'We could not verify ownership'],
  ]) {
    await add(id);
    await expect(page.getByText(refusal)).toBeVisible();
    await action('OK').click();
  }
  await add(`${LARGE_ID}`);
  await expect(importButton(page)).toHaveCount(0);
  await action('Add').click();
  await add('1');
  await expect(rows).toHaveText([new RegExp(`#${LARGE_ID}$`), /#1$/]);

  const json = { name: 'Reed in bloom' };
  await page.route('**/content/nft/1.json', route =>
    route.fulfill({ json, headers: { 'access-control-allow-origin': '*' } }),
  );
  await rows.last().click({ delay: 900 });
  await action('Refresh Metadata').click();
  await expect(rows.last()).toContainText('Reed in bloom');
  // Detection is off, so a pull has nothing to show for itself.
  await page.evaluate(
    'void (lumacor.controllers().CollectibleDetectionController.detectCollectibles = async () => (globalThis.searched = true))',
  );
  await page.getByTestId('refresh').last().dispatchEvent('click');
  await page.waitForFunction('globalThis.searched');

  await rows.last().click({ delay: 900 });
  await action('Remove').click();
  await action('OK').click();
  await expect(page.getByRole('heading', { name: '1 Reeds' })).toBeVisible();

  const to = stranger();
  await action('Send').click();
  await flow.byId('txn-to-address-input').fill(to);
  await flow.toAmount();
  await flow.next();
  await flow.send();
  await expect.poll(() => reeds.read('ownerOf', LARGE_ID)).toBe(to);
});
