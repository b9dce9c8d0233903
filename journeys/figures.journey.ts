import type { Page } from '@playwright/test';
import { formatEther, parseEther, parseGwei, zeroAddress } from 'viem';
import { expect, test } from './app';
import { SendFlow, stranger } from './SendFlow';

const NODE = '**/chain56**';
const showTokens = (page: Page) => page.getByRole('tab', { name: 'Tokens' }).click();

test('with the node down a balance is unknown and says why, and it comes with the node', async ({
  app,
  page,
}) => {
  const flow = await new SendFlow(app).prepare();
  await page.route(NODE, route => route.abort());
  await flow.asNewAccount(parseEther('2'));
  await app.open('WalletView');
  await showTokens(page);
  await expect(page.getByTestId('network-unreachable')).toBeVisible();
  await expect(page.getByTestId('account-total')).toHaveText('–');
  await expect(page.getByTestId('balance').first()).toHaveText('– BNBUnable to load balance');
  await app.open('Home');
  await expect(page.getByTestId('home-tab')).toContainText('Loading...');
  await expect(page.getByTestId('home-tab')).not.toContainText('No NFT available');

  await flow.start();
  await flow.byId('txn-to-address-input').fill(stranger());
  await expect(flow.byId('address-book-next-button')).toBeEnabled();
  await expect(flow.byId('send-screen')).not.toContainText('You have 0');
  await flow.byId('address-book-next-button').click();
  await expect(flow.byId('amount-error')).toContainText('The network cannot be reached');
  await expect(flow.byId('amount-screen')).not.toContainText('0 BNB');

  await page.unroute(NODE);
  await expect(page.getByTestId('amount-error')).toHaveCount(0, { timeout: 30_000 });
  await expect(flow.byId('amount-screen')).toContainText('2 BNB');
});

test('a payment link waits for the node, and its gas is estimated then, whatever the link says', async ({
  app,
  page,
}) => {
  const flow = await new SendFlow(app).prepare();
  const [to, token] = [stranger(), flow.chain.tokens[0].address];
  await page.route(NODE, route => route.abort());
  await app.link(`ethereum:${token}@56/transfer?address=${to}&uint256=5&gas=21000&gasPrice=9e12`);
  await expect(flow.byId('confirm-error')).toContainText('The network cannot be reached');
  await expect(page.getByTestId('fee-summary')).toHaveCount(0);
  await expect(flow.sendButton).toBeDisabled();

  await page.unroute(NODE);
  await expect(flow.sendButton).toBeEnabled({ timeout: 30_000 });
  expect((await flow.send()).gasPrice).toBeLessThan(parseGwei('100'));
  await expect.poll(() => flow.read(token, 'balanceOf', to)).toBe(5n);
});

test('without a rate nothing is priced at zero', async ({ app, page }) => {
  await page.route('**/prices/**', route => route.abort());
  const flow = await new SendFlow(app, 1).prepare();
  await app.dispatch({ type: 'SET_PRIMARY_CURRENCY', primaryCurrency: 'Fiat' });
  await flow.asNewAccount(parseEther('2'));
  await app.open('WalletView');
  await showTokens(page);
  await expect(page.getByTestId('account-total')).toHaveText('2 ETH');
  await flow.startTo(stranger());
  await flow.next('1');
  await expect(flow.byId('fee-total')).toContainText('ETH');
  await flow.editFee();
  await expect(page.locator('body')).not.toContainText('$0');
});

test("a token's contract and the address of zeros are warned of, and a refusal is foreseen", async ({
  app,
  page,
}) => {
  const flow = await new SendFlow(app).prepare();
  await flow.start();
  await flow.byId('txn-to-address-input').fill(zeroAddress);
  await expect(flow.byId('address-error')).toContainText('Nobody has a key');
  await page.getByRole('button', { name: 'Clear' }).click();
  await flow.byId('txn-to-address-input').fill(flow.chain.tokens[0].address);
  await expect(flow.byId('address-error')).toContainText('token contract address');
  await flow.byId('address-error').getByRole('button').click();
  await expect(flow.byId('txn-amount-next-button')).toBeEnabled();
  await flow.next('0.1');
  await expect(flow.byId('confirm-error')).toContainText('expects this transaction to fail');
  await expect(page.getByTestId('fee-summary')).toHaveCount(0);
  await expect(flow.sendButton).toBeDisabled();
});

test('the details tell the fee by the receipt', async ({ app, page }) => {
  const flow = await new SendFlow(app, 1).prepare();
  const me = await flow.asNewAccount(parseEther('1'));
  await flow.startTo(stranger());
  await flow.next('0.5');
  await flow.send();
  const record = async () => (await flow.ownRecords())[0];
  await expect.poll(async () => (await record()).status).toBe('confirmed');
  const paid = parseEther('0.5') - (await flow.coinsOf(me));
  expect(BigInt((await record()).paidFee)).toBe(paid);
  await app.open('TransactionsHome');
  await page.getByTestId('transaction-row').first().click();
  await expect(page.getByTestId('transaction-details')).toContainText(
    `Gas fee${Number(Number(formatEther(paid)).toFixed(5))} ETH`,
  );
});

test("a token's screen closes on a network that lacks the token", async ({ app, page }) => {
  const flow = await new SendFlow(app).prepare();
  await app.open('WalletView');
  await expect(page.getByTestId('wallet-screen')).toBeVisible();
  await app.open('Asset', flow.chain.tokens[0]);
  await expect(page.getByTestId('token-asset-overview')).toBeVisible();
  await app.call('NetworkController', 'setProviderType', 'mainnet');
  await expect(page.getByTestId('token-asset-overview')).toHaveCount(0);
  await expect(page.getByTestId('wallet-screen')).toBeVisible();
});

test('all accounts cost one request, none while the app is hidden, and it catches up at once', async ({
  app,
  page,
}) => {
  await page.clock.install();
  const flow = await new SendFlow(app).prepare();
  await app.dispatch({ type: 'SET_LOCK_TIME', lockTime: -1 });
  for (let more = 0; more < 3; more++) await app.call('KeyringController', 'addNewAccount');
  const me = await flow.asNewAccount(1n);
  // Counted inside the page, where a request is seen in the very moment in which it is made.
  await page.evaluate(() => {
    const { fetch } = globalThis;
    const asked: string[] = [];
    Object.assign(globalThis, {
      takeAsked: () => asked.splice(0).filter(one => /chain56|prices/.test(one)),
      fetch: (url: string, init?: RequestInit) => (asked.push(`${url} ${init?.body}`), fetch(url, init)),
    });
  });
  const takeAsked = (): Promise<string[]> => page.evaluate(() => (globalThis as any).takeAsked());
  await app.call('AccountTrackerController', 'refresh');
  expect((await takeAsked()).filter(one => one.includes('eth_getBalance'))).toEqual([]);

  await app.setVisible(false);
  await page.clock.runFor(30_000);
  await takeAsked();
  await flow.chain.rpc('anvil_setBalance', me, '0x2');
  await page.clock.runFor(200_000);
  expect(await takeAsked()).toEqual([]);

  await app.setVisible(true);
  await expect
    .poll(async () => (await flow.engine()).AccountTrackerController.accounts[me].balance)
    .toBe('0x2');
});

test('the reminder of the backup covers no button of a page', async ({ app, page }) => {
  await app.withWallet();
  await app.dispatch({ type: 'SEEDPHRASE_NOT_BACKED_UP' });
  const topOfBanner = async () => (await page.getByTestId('backup-alert').boundingBox())!.y;
  const lowestButton = async (testID: string) => {
    const button = page.getByTestId(testID).getByRole('button').last();
    await button.evaluate(one => one.scrollIntoView({ block: 'start' }));
    const { y, height } = (await button.boundingBox())!;
    return y + height;
  };
  await app.open('KeldaMe');
  await expect.poll(async () => (await topOfBanner()) - (await lowestButton('me-screen'))).toBeGreaterThan(0);
  await app.open('KeldaStack', { screen: 'AddAsset', params: { assetType: 'collectible' } });
  await page.getByRole('button', { name: 'Cancel' }).click({ trial: true });
});
