import type { Page, Route } from '@playwright/test';
import { parseEther, parseGwei } from 'viem';
import { expect, test, type AppPage } from './app';
import { SendFlow, stranger } from './SendFlow';

const button = (page: Page, name: string) => page.getByRole('button', { name, exact: true }).last();
const asks = (route: Route, method: string) => !!route.request().postData()?.includes(method);

/** A new account with one coin is about to send a tenth of it. */
async function toConfirmation(app: AppPage) {
  const flow = await new SendFlow(app).prepare();
  const me = await flow.asNewAccount(parseEther('1'));
  const to = stranger();
  await flow.startTo(to);
  await flow.next('0.1');
  await expect(flow.sendButton).toBeEnabled();
  return { flow, me, to };
}

/** Presses "Send", until the payment is signed: before that, whoever leaves takes it back. */
async function sign({ app, sendButton }: SendFlow, clickCount = 1) {
  const sending = app.page.waitForRequest(
    request => !!request.postData()?.includes('eth_sendRawTransaction'),
  );
  await sendButton.click({ clickCount });
  await sending;
}

test('taps in a row, and going back while the node is slow, send once and end the flow', async ({
  app,
  page,
}) => {
  const { flow, me, to } = await toConfirmation(app);
  const answer = await flow.delay('eth_sendRawTransaction');
  await sign(flow, 3);
  await button(page, 'Back').click();
  await expect(page.getByTestId('txn-confirm-screen')).toHaveCount(0);
  answer();
  await expect(page.getByTestId('amount-screen')).toHaveCount(0);
  await expect(page.getByTestId('send-screen')).toHaveCount(0);
  await expect.poll(() => flow.coinsOf(to)).toBe(parseEther('0.1'));
  expect(await flow.nonceOf(me)).toBe(1);
});

for (const [name, leave] of Object.entries({
  'cancels the flow': (flow: SendFlow) => flow.byId('send-cancel-button').click(),
  'goes back and sends anew': async (flow: SendFlow, page: Page) => {
    await button(page, 'Back').click();
    await expect(page.getByTestId('txn-confirm-screen')).toHaveCount(0);
    await flow.next();
  },
}))
  test(`a payment that is not signed yet is taken back by whoever ${name}`, async ({ app, page }) => {
    const { flow, me, to } = await toConfirmation(app);
    const answer = await flow.delay('eth_getTransactionCount');
    await flow.sendButton.click();
    await expect(flow.sendButton).toBeDisabled();
    await leave(flow, page);
    const isAnew = name.includes('anew');
    if (isAnew) await expect(flow.sendButton).toBeEnabled();
    answer();
    if (isAnew) await flow.send();
    // Whatever else had left would have its block by now.
    await flow.chain.rpc('anvil_mine', '0x2');
    await page.waitForTimeout(1500);
    expect(await flow.coinsOf(to)).toBe(isAnew ? parseEther('0.1') : 0n);
    expect(await flow.nonceOf(me)).toBe(isAnew ? 1 : 0);
    expect(await flow.ownRecords()).toHaveLength(isAnew ? 1 : 0);
  });

test('a slow sending that was left does not end the next one', async ({ app, page }) => {
  const { flow, to } = await toConfirmation(app);
  const answer = await flow.delay('eth_sendRawTransaction');
  await sign(flow);
  await flow.byId('send-cancel-button').click();
  await expect(page.getByTestId('send-screen')).toHaveCount(0);
  await flow.startTo(to);
  answer();
  await expect.poll(() => flow.coinsOf(to)).toBe(parseEther('0.1'));
  // The first one's notices rise over the button, and would take a press that is half done.
  const lastNotice = page.getByText(/^Transaction #\d+ Complete/i);
  await expect(lastNotice).toBeVisible({ timeout: 30_000 });
  await expect(lastNotice).toHaveCount(0);
  await flow.next('0.2');
  await flow.send();
  await expect.poll(() => flow.coinsOf(to)).toBe(parseEther('0.3'));
});

test('what arrived although the answer was lost counts as sent', async ({ app, page }) => {
  const { flow, me, to } = await toConfirmation(app);
  const bringBack = await flow.loseNode();
  await flow.sendButton.click();
  await expect(page.getByTestId('txn-confirm-screen')).toHaveCount(0);
  await expect.poll(() => flow.coinsOf(to)).toBe(parseEther('0.1'));
  bringBack();
  await app.open('TransactionsHomeModal');
  await expect(page.getByTestId('transaction-row')).toHaveText([/Confirmed/]);
  expect(await flow.nonceOf(me)).toBe(1);
});

test('on another network nothing of a draft is left but its recipient', async ({ app, page }) => {
  const flow = await new SendFlow(app).prepare();
  const to = stranger();
  await flow.startTo(to);
  await flow.pick('LMR');
  await flow.next('1');
  await expect(flow.sendButton).toBeEnabled();
  await app.call('NetworkController', 'setProviderType', 'mainnet');
  await expect(page.getByTestId('amount-screen')).toHaveCount(0);
  await expect(page.getByTestId('txn-confirm-screen')).toHaveCount(0);
  await flow.toAmount();
  await expect(flow.byId('asset-button')).toHaveText('ETH');
  await flow.next('0.5');
  expect(await flow.send()).toMatchObject({ chainId: 1, to, value: parseEther('0.5') });
});

test('a payment link starts anew, and leaves no confirmation behind it', async ({ app, page }) => {
  const { flow } = await toConfirmation(app);
  const to = stranger();
  for (const time of ['first', 'second']) {
    await app.link(`ethereum:${to}@56`);
    await expect(flow.byId('send-screen'), `the ${time} time`).toContainText(to.slice(0, 13));
    await expect(page.getByTestId('amount-screen')).toHaveCount(0);
    await flow.byId('clear-address-button').click();
  }
});

test('the account on the confirmation pays, whichever is selected meanwhile', async ({ app }) => {
  const { flow, me } = await toConfirmation(app);
  await app.call('PreferencesController', 'setSelectedAddress', flow.chain.accounts[0].address);
  await expect(flow.byId('txn-confirm-screen')).toContainText(me);
  await flow.send();
  expect(await flow.nonceOf(me)).toBe(1);
});

test('the lock before the signature sends nothing, and the payment stands there again after the log-in', async ({
  app,
  page,
}) => {
  const { flow, me } = await toConfirmation(app);
  const answer = await flow.delay('eth_getTransactionCount');
  await flow.sendButton.click();
  await app.dispatch({ type: 'SET_LOCK_TIME', lockTime: 50 });
  await app.setVisible(false);
  await expect(page.getByTestId('lock-screen')).toBeVisible();
  answer();
  await expect.poll(() => flow.ownRecords()).toMatchObject([{ status: 'failed' }]);
  await app.setVisible(true);
  await app.logIn();
  await page.getByRole('alertdialog').getByRole('button').click();
  expect(await flow.nonceOf(me)).toBe(0);
  await flow.send();
  expect(await flow.nonceOf(me)).toBe(1);
});

test('a sheet that the lock meets on its way up stands there after the log-in', async ({ app, page }) => {
  const { flow } = await toConfirmation(app);
  await app.dispatch({ type: 'SET_LOCK_TIME', lockTime: 0 });
  await flow.byId('edit-fee-button').click();
  await app.setVisible(false);
  await expect(page.getByTestId('lock-screen')).toBeVisible();
  await app.setVisible(true);
  await app.logIn();
  await expect(flow.byId('gas-editor-save')).toBeInViewport();
});

test('without an estimate the gas of a plain transfer is offered, and the user can give more', async ({
  app,
  page,
}) => {
  const flow = await new SendFlow(app).prepare();
  const friend = stranger();
  await page.route('**/chain56**', route =>
    asks(route, 'eth_estimateGas') ? route.abort() : route.fallback(),
  );
  await flow.startTo(friend);
  await flow.pick('SIX');
  await flow.next('1');
  await expect(flow.byId('confirm-error')).toContainText('The network cannot be reached');
  await flow.editFee();
  await expect(flow.byId('gas_limit-input')).toHaveValue('21000');
  await flow.byId('gas_limit-input').fill('90000');
  await flow.byId('gas-editor-save').click();
  const { to: token } = await flow.send();
  await expect.poll(() => flow.read(token, 'balanceOf', friend)).toBe(1_000_000n);
});

test('a typed fee stays while the gas service and then the node are away', async ({ app, page }) => {
  const { flow, me } = await toConfirmation(app);
  await flow.editFee();
  const price = flow.byId('gas_price-input');
  await price.fill('7');
  const engine = () => flow.engine();

  await page.route('**/gas/**', route => route.abort());
  await app.call('GasFeeController', 'fetchGasFeeEstimates');
  expect((await engine()).GasFeeController.gasEstimateType).toBe('eth_gasPrice');
  await expect(price).toHaveValue('7');

  await page.route('**/chain56**', route => route.abort());
  await app.call('AccountTrackerController', 'refresh').catch(() => undefined);
  await expect
    .poll(async () => (await engine()).AccountTrackerController.accounts[me].balanceError)
    .toBe(true);
  await expect(price).toHaveValue('7');
  await page.unroute('**/chain56**');
  await app.call('AccountTrackerController', 'refresh');
  await flow.byId('gas-editor-save').click();
  await expect(flow.sendButton).toBeEnabled();
  expect(await flow.send()).toMatchObject({ gasPrice: parseGwei('7') });
});

test('a fee beyond all reason is told as a shortfall', async ({ app }) => {
  const { flow } = await toConfirmation(app);
  await flow.editFee();
  for (const field of ['gas_limit-input', 'gas_price-input']) {
    await flow.byId(field).fill('9'.repeat(90));
    await expect(flow.byId('gas-editor')).toContainText(/You need \S+ more BNB/);
  }
  await expect(flow.byId('gas-editor-save')).toBeDisabled();
});

test('a transfer from the own tab does not go on with what was given up', async ({ app, page }) => {
  const flow = await new SendFlow(app).prepare();
  await flow.startTo(stranger());
  await flow.pick('LMR');
  await flow.byId('send-cancel-button').click();
  await page.getByRole('tab', { name: 'Me', exact: true }).click();
  await button(page, 'Transfer').click();
  await flow.byId('txn-to-address-input').fill(stranger());
  await flow.toAmount();
  await expect(flow.byId('asset-button')).toHaveText('BNB');
});

test('a tap too many on "Next" does not reach "Send", which comes to lie under the finger', async ({
  app,
  page,
}) => {
  const { flow, me } = await toConfirmation(app);
  await button(page, 'Back').click();
  await expect(page.getByTestId('txn-confirm-screen')).toHaveCount(0);
  // Timed in the page, where a busy machine cannot put off the taps.
  await page.evaluate(`new Promise(done => {
    const find = id => document.querySelector('[data-testid="' + id + '"]');
    const end = performance.now() + 400;
    find('txn-amount-next-button').click();
    const taps = setInterval(() => {
      if (performance.now() < end) find('txn-confirm-send-button')?.click();
      else done(clearInterval(taps));
    }, 10);
  })`);
  await expect(flow.sendButton).toBeEnabled();
  expect(await flow.ownRecords()).toEqual([]);
  await flow.send();
  expect(await flow.nonceOf(me)).toBe(1);
});
