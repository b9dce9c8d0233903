import type { Page } from '@playwright/test';
import { parseEther, parseGwei, toHex } from 'viem';
import { deploy } from '../sandbox/contracts/deploy';
import { manyTransactions } from '../sandbox/manyTransactions';
import { expect, test, type AppPage } from './app';
import { SendFlow, stranger } from './SendFlow';

const rows = (page: Page) => page.getByTestId('transaction-row');
const details = (page: Page) => page.getByTestId('transaction-details');
/** In the sheet that is in front. */
const inSheet = (page: Page, name: string) =>
  page.getByRole('dialog').last().getByRole('button', { name, exact: true });

test.afterEach(async ({ world }) => {
  await Promise.all([world.chains[56].release(), world.chains[1].release()]);
});

/** A new account sends half a coin while no block is made. */
async function sendAndWait(app: AppPage, chainId: number, balance = '1') {
  const flow = await new SendFlow(app, chainId).prepare();
  const me = await flow.asNewAccount(parseEther(balance));
  const to = stranger();
  // Notices begin a moment after the start, together with the first look for incoming transactions.
  await app.page.waitForFunction(() => Object.keys(localStorage).some(key => key.includes('lastIncomingTx')));
  await flow.chain.hold();
  await flow.startTo(to);
  await flow.next('0.5');
  const sent = await flow.send();

  /** The one transaction of the account that the node holds. */
  const waiting = async () => {
    const { pending } = await flow.chain.rpc('txpool_content');
    const [, byNonce] = Object.entries<any>(pending).find(
      ([from]) => from.toLowerCase() === me.toLowerCase(),
    )!;
    expect(Object.keys(byNonce)).toEqual(['0']);
    const { hash, maxFeePerGas, gasPrice, maxPriorityFeePerGas, gas, ...rest } = byNonce[0];
    const [price, tip] = [maxFeePerGas ?? gasPrice, maxPriorityFeePerGas ?? 0].map(BigInt);
    return { hash, price, tip, gas: Number(gas), to: rest.to, value: BigInt(rest.value) };
  };
  const [{ id }] = await flow.ownRecords();
  return { flow, me, to, id, waiting, price: sent.maxFeePerGas ?? sent.gasPrice! };
}

/** Keeps the titles of all notices from now on, however briefly they show. */
async function collectNotices(page: Page): Promise<() => Promise<string[]>> {
  await page.evaluate(`globalThis.titles = new Set();
    new MutationObserver(() => titles.add(document.querySelector('[data-testid="notification-title"]')?.textContent))
      .observe(document.body, { childList: true, characterData: true, subtree: true })`);
  return () => page.evaluate('[...titles]');
}

/** A notice that stays, behind the one that sending has raised for a moment. */
async function openNotice(app: AppPage, id: string) {
  const transaction = { id };
  await app.dispatch({ type: 'REMOVE_NOTIFICATION_BY_ID', id });
  await app.dispatch({
    type: 'SHOW_TRANSACTION_NOTIFICATION',
    transaction,
    status: 'pending',
    autodismiss: 60_000,
  });
  await app.page.getByTestId('press-notification-button').click();
  await expect(details(app.page)).toContainText('Submitted');
}

for (const chainId of [56, 1])
  for (const place of ['list', 'notice'])
    for (const action of ['Speed up', 'Cancel'])
      test(`"${action}" from the ${place} replaces a transaction on chain ${chainId}`, async ({
        app,
        page,
      }) => {
        const { flow, me, to, id, waiting, price } = await sendAndWait(app, chainId);
        const isCancel = action === 'Cancel';
        const notices = await collectNotices(page);
        await app.open('TransactionsHomeModal');
        await expect(rows(page)).toHaveText([
          /^#0 - .* from this deviceSent ...Submitted0\.5 ...[^]*Speed upCancel$/,
        ]);

        if (place === 'notice') await openNotice(app, id);
        await (place === 'list' ? rows(page) : details(page))
          .getByRole('button', { name: action, exact: true })
          .click();
        if (chainId === 56)
          await expect(page.getByText(isCancel ? '0.00019 BNB' : '0.00014 BNB')).toBeVisible();
        await inSheet(page, chainId === 56 ? "Yes, let's try" : 'Submit').click();
        await expect(page.getByRole('dialog')).toHaveCount(0);

        // The notice that stays would hold up those behind it.
        await app.dispatch({ type: 'REMOVE_NOTIFICATION_BY_ID', id });
        const replacement = await waiting();
        expect(replacement).toMatchObject({
          price: (price * (isCancel ? 150n : 110n) + 99n) / 100n,
          to: (isCancel ? me : to).toLowerCase(),
          value: isCancel ? 0n : parseEther('0.5'),
        });
        await expect(rows(page)).toHaveText([isCancel ? /Cancelling/ : /Submitted/]);
        await expect(rows(page).getByRole('button', { name: 'Speed up' })).toHaveCount(isCancel ? 0 : 1);

        await flow.chain.release();
        await expect(rows(page)).toHaveText([isCancel ? /^#0.*Cancelled/ : /^#0.*Confirmed/]);
        await expect(rows(page).getByRole('button')).toHaveCount(1);
        expect((await flow.chain.rpc('eth_getTransactionReceipt', replacement.hash)).status).toBe('0x1');
        expect(await flow.coinsOf(to)).toBe(replacement.value);
        expect(await flow.nonceOf(me)).toBe(1);
        await expect
          .poll(notices, { timeout: 30_000 })
          .toContain(isCancel ? 'Transaction cancelled!' : 'Transaction #0 Complete!');
      });

test('typed fees must beat the old ones and are signed; what was sped up can still be cancelled', async ({
  app,
  page,
}) => {
  const { flow, to, id, waiting } = await sendAndWait(app, 1);
  await app.open('TransactionsHomeModal');
  await rows(page).getByRole('button', { name: 'Speed up' }).click();
  const editor = page.getByTestId('gas-editor');
  for (const [maxFee, problem] of [
    ['2', /Max Fee must be at least [\d.]+ GWEI \(10% higher/],
    ['30000', 'You need 0.13 more ETH'],
  ] as const) {
    await page.getByTestId('max_fee-input').fill(maxFee);
    await expect(editor).toContainText(problem);
    await expect(inSheet(page, 'Submit')).toBeDisabled();
  }
  await page.getByTestId('max_fee-input').fill('80');
  await page.getByTestId('max_priority_fee-input').fill('4');
  await page.getByTestId('gas_limit-input').fill('30000');
  await inSheet(page, 'Submit').click();
  await expect(editor).toHaveCount(0);
  expect(await waiting()).toMatchObject({ price: parseGwei('80'), tip: parseGwei('4'), gas: 30000 });

  // The notice still names the first attempt.
  await openNotice(app, id);
  await inSheet(page, 'Cancel').click();
  await inSheet(page, 'Submit').click();
  await expect.poll(waiting).toMatchObject({ price: parseGwei('120'), tip: parseGwei('6'), value: 0n });
  await flow.chain.release();
  await expect(rows(page)).toHaveText([/Cancelled/]);
  expect(await flow.coinsOf(to)).toBe(0n);
});

test('without the service for gas prices the least fees are offered', async ({ app, page }) => {
  const { waiting, price } = await sendAndWait(app, 1);
  await page.route('**/gas/**', route => route.abort());
  await app.open('TransactionsHomeModal');
  await rows(page).getByRole('button', { name: 'Cancel' }).click();
  await expect(page.getByTestId('max_fee-input')).toBeVisible();
  await expect(page.getByTestId('gas-editor').getByRole('radio')).toHaveCount(0);
  await inSheet(page, 'Submit').click();
  await expect.poll(waiting).toMatchObject({ price: (price * 3n + 1n) / 2n, value: 0n });
});

test('a refused replacement can be tried again, and one that was given up stays away', async ({
  app,
  page,
}) => {
  const { waiting, price } = await sendAndWait(app, 56);
  let refuses = true;
  await page.route('**/chain56**', route => {
    const call = route.request().postDataJSON();
    if (!refuses || call?.method !== 'eth_sendRawTransaction') return route.fallback();
    const error = { code: -32000, message: 'replacement transaction underpriced' };
    return route.fulfill({ json: { jsonrpc: '2.0', id: call.id, error } });
  });
  const fail = async (action: string) => {
    await rows(page).getByRole('button', { name: action }).click();
    await inSheet(page, "Yes, let's try").click();
    await expect(page.getByText('Transaction Update Failed')).toBeVisible();
  };
  await app.open('TransactionsHomeModal');

  await fail('Cancel');
  await inSheet(page, 'Cancel').click();
  await expect(page.getByRole('dialog')).toHaveCount(0);
  await expect(rows(page)).toHaveText([/Submitted/]);

  await fail('Speed up');
  expect((await waiting()).price).toBe(price);
  refuses = false;
  await inSheet(page, 'Retry').click();
  await expect(page.getByRole('dialog')).toHaveText([/Attempt to speed up\?/]);
  await inSheet(page, "Yes, let's try").click();
  await expect.poll(waiting).toMatchObject({ price: parseGwei('6.6'), value: parseEther('0.5') });
});

test('who has sent all can cancel but not speed up, and the question ends with the block', async ({
  app,
  page,
}) => {
  const { flow } = await sendAndWait(app, 56, '0.50013');
  await app.open('TransactionsHomeModal');
  await rows(page).getByText('Sent BNB').click();
  await inSheet(page, 'Speed up').click();
  await expect(page.getByText('Insufficient funds')).toBeVisible();
  await expect(inSheet(page, "Yes, let's try")).toBeDisabled();
  await inSheet(page, 'Nevermind').click();
  await inSheet(page, 'Cancel').click();
  await expect(inSheet(page, "Yes, let's try")).toBeEnabled();

  await flow.chain.release();
  await expect(page.getByRole('dialog')).toHaveCount(0);
  await expect(rows(page)).toHaveText([/Confirmed/]);
});

test('the question about a transaction ends with its network', async ({ app, page }) => {
  await sendAndWait(app, 56);
  await app.open('TransactionsHomeModal');
  await rows(page).getByRole('button', { name: 'Speed up' }).click();
  await expect(page.getByText('Attempt to speed up?')).toBeVisible();
  await app.call('NetworkController', 'setProviderType', 'mainnet');
  await expect(page.getByText('Attempt to speed up?')).toHaveCount(0);
});

test('coins and listed tokens that others send appear', async ({ app, page }) => {
  const flow = await new SendFlow(app).prepare();
  const me = await flow.asNewAccount(0n);
  const from = stranger();
  const listed = await deploy(flow.chain, 'ERC20', ['Reed', 'REED', 6, 9000n], { from });
  const unlisted = await deploy(flow.chain, 'ERC20', ['Spam', 'SPAM', 6, 9000n], { from });
  await app.call('TokensController', 'addToken', listed.address, 'REED', 6);
  await app.open('TransactionsHomeModal');
  await expect(page.getByText('You have no transactions!')).toBeVisible();

  for (const token of [listed, unlisted]) await token.write('transfer', me, 2500n);
  const payment = { from, to: me, value: toHex(parseEther('0.25')), gasPrice: toHex(parseGwei('5')) };
  await flow.chain.rpc('eth_sendTransaction', payment);
  await expect.poll(() => flow.coinsOf(me)).toBe(parseEther('0.25'));

  // The explorer is asked once in two minutes at most.
  await page.clock.setSystemTime(Date.now() + 180_000);
  await page.getByTestId('txn-screen').getByTestId('refresh').dispatchEvent('click');
  await expect(rows(page)).toHaveCount(2);
  await expect(rows(page).filter({ hasText: 'Received REED' })).toContainText('Confirmed0.0025 REED');
  await rows(page).filter({ hasText: 'Received BNB' }).click();
  await expect(details(page)).toContainText(`From${from.slice(0, 6)}`);
  await expect(details(page)).toContainText('Amount0.25 BNB');
  await expect(details(page)).not.toContainText('fee');
  await expect(details(page).getByRole('link', { name: 'VIEW ON Localhost' })).toBeVisible();
});

test('a tapped notice of the phone opens its transaction, also far down in a long history', async ({
  app,
  page,
}) => {
  await page.evaluate(`globalThis.Notification = class {
    static permission = 'granted';
    constructor() { globalThis.lastNotice = this; }
    close() {}
  }`);
  const { flow, me } = await sendAndWait(app, 56);
  await app.dispatch({ type: 'SET_LOCK_TIME', lockTime: -1 });
  await app.setVisible(false);
  await flow.chain.release();
  await page.waitForFunction('globalThis.lastNotice?.onclick');
  await app.setVisible(true);
  const [own] = await flow.ownRecords();
  const later = manyTransactions(me, 10_000).map(one => ({
    ...one,
    time: own.time + one.time - 1_720_000_000_000,
  }));
  await app.call('TransactionController', 'update', { transactions: [own, ...later] });

  for (const visit of ['closed', 'open']) {
    await page.evaluate('lastNotice.onclick()');
    await expect(details(page), `the list was ${visit}`).toContainText('Amount0.5 BNB');
    await details(page).getByRole('button', { name: 'Close' }).click();
    await expect(details(page)).toHaveCount(0);
    await expect(rows(page).filter({ hasText: '#0 - ' })).toBeInViewport();
    expect(await rows(page).count()).toBeLessThan(100);
    await page.getByTestId('transactions-screen').evaluate(list => list.scrollTo(0, 0));
    await expect(rows(page).filter({ hasText: '10000 BNB' })).toBeInViewport();
  }
  await page.getByRole('button', { name: 'Menu' }).last().click();
  await expect(page.getByTestId('drawer-screen')).toBeInViewport();
});

test('purchases of this account on this chain get a tab of their own', async ({ app, page }) => {
  const flow = await new SendFlow(app).prepare();
  const account = await flow.asNewAccount(0n);
  const order = { provider: 'TRANSAK', account, state: 'COMPLETED', currency: 'EUR', cryptocurrency: 'BNB' };
  const buy = (fields: object) => app.dispatch({ type: 'FIAT_ADD_ORDER', payload: { ...order, ...fields } });
  const tab = page.getByRole('tab', { name: 'Purchases' });
  await buy({ id: 'elsewhere', network: '1' });
  await app.open('TransactionsHomeModal');
  await expect(page.getByText('You have no transactions!')).toBeVisible();
  await expect(tab).toHaveCount(0);

  await buy({ id: 'here', network: '56', createdAt: Date.now(), amount: 100, fee: 2.5, cryptoAmount: 0.31 });
  await tab.click();
  await page.getByRole('button', { name: 'Transak: Purchased BNB' }).click();
  await expect(page.getByTestId('order-details')).toContainText('0.31 BNBAmount€97.5Fee€2.5Total amount€100');
});
