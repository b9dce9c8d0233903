import { getAddress, parseEther, parseGwei, toHex } from 'viem';
import { deploy } from '../sandbox/contracts/deploy';
import { deployEns } from '../sandbox/contracts/ens';
import { LARGE_ID } from '../sandbox/settleChain';
import { collectEvents, expectHome } from './account';
import { expect, test } from './app';
import { SendFlow, stranger } from './SendFlow';

test('from the log-in by buttons alone a token is sent, told of and listed', async ({ app, page }) => {
  const told = await collectEvents(app);
  const flow = await new SendFlow(app).prepare();
  const me = await flow.asNewAccount(parseEther('1'));
  const token = await deploy(flow.chain, 'ERC20', ['Reed', 'REED', 3, 9000n], { from: stranger() });
  await token.write('transfer', me, 5000n);
  await app.call('TokensController', 'addToken', token.address, 'REED', 3);
  await app.leaveAndRestart();
  await app.logIn();
  await expectHome(app);

  await page.getByTestId('open-wallet').click();
  await page.getByTestId('asset').filter({ hasText: 'REED' }).click();
  await page.getByTestId('token-asset-overview').getByTestId('token-send-button').click();
  const to = stranger();
  await flow.byId('txn-to-address-input').fill(to);
  await flow.toAmount();
  await expect(flow.byId('amount-balance')).toHaveText('Balance: 5 REED');
  await flow.next('1.25');
  await flow.editFee();
  await flow.byId('gas_price-input').fill('7');
  await flow.byId('gas-editor-save').click();
  await flow.chain.hold();
  try {
    expect(await flow.send()).toMatchObject({ to: getAddress(token.address), gasPrice: parseGwei('7') });
    await page.getByTestId('press-notification-button').click();
    await expect(flow.byId('transaction-details')).toContainText(/Sent REED.*Submitted.*1\.25 REED/);
    await flow.byId('transaction-details').getByRole('button', { name: 'Close' }).click();
  } finally {
    await flow.chain.release();
  }
  await expect.poll(() => token.read('balanceOf', to)).toBe(1250n);
  await expect(page.getByTestId('token-asset-overview')).toContainText('3.75 REED');

  await page.getByRole('button', { name: 'Back' }).last().click();
  await page.getByTestId('wallet-menu-button').click();
  await page.getByTestId('drawer-screen').getByRole('button', { name: 'Activity' }).click();
  await expect(
    page.getByTestId('transaction-row').filter({ hasText: /Sent REEDConfirmed1\.25 REED/ }),
  ).toHaveCount(1);

  const network = { network_name: 'rpc', chain_id: '56', gas_estimate_type: 'legacy' };
  const preset = { ...network, gas_mode: 'Basic', speed_set: 'medium' };
  const own = { ...network, gas_mode: 'Advanced' };
  const step = (name: string, more?: object) => ['Send Flow', { action: 'Send Flow', name, ...more }];
  expect(told('track', /^(Send|Gas) /)).toEqual([
    step("Adds recipient address 'Send to'", { network: 'rpc' }),
    step('Adds Amount', { network: 'rpc' }),
    ['Send Transaction Started', { ...preset, account_type: 'Imported' }],
    step('Adjusts transaction fee'),
    ['Gas Advanced Options Clicked', { ...preset, function_type: 'SendTo (Confirm)' }],
    ['Gas Fee Changed', { ...own, function_type: 'SendTo (Confirm)' }],
    ['Send Transaction Completed', { ...own, account_type: 'Imported' }],
  ]);
  expect(told('anonymous', /Completed/)).toMatchObject([[expect.any(String), { active_currency: 'REED' }]]);
});

test('the coin arrives to the last digit, and its recipient is a recent one from then on', async ({
  app,
  page,
}) => {
  const flow = await new SendFlow(app).prepare();
  const to = stranger();
  await flow.startTo(to.toLowerCase());
  await flow.next('0,123456789012345678');
  await expect(flow.byId('confirm-txn-amount')).toHaveText('0.123456789012345678 BNB');
  await expect(flow.byId('txn-confirm-screen')).toContainText(to);
  await expect(flow.byId('edit-fee-button')).toHaveText('0.00013 BNB');
  expect(await flow.send()).toMatchObject({ chainId: 56, gas: 21000n, gasPrice: parseGwei('6') });
  await expect.poll(() => flow.coinsOf(to)).toBe(123456789012345678n);

  await flow.start();
  await page.getByRole('button', { name: to.slice(-4) }).click();
  await flow.toAmount();
  await flow.next('1');
  await flow.send();
  await expect.poll(() => flow.coinsOf(to)).toBe(1123456789012345678n);
});

for (const [symbol, amount, units] of [
  ['LMR', '12.000000000000000001', 12000000000000000001n],
  ['SIX', '0.000123', 123n],
] as const)
  test(`${symbol} arrives, although the coin had been on the confirmation`, async ({ app, page }) => {
    const flow = await new SendFlow(app).prepare();
    const token = flow.chain.tokens.find(one => one.symbol === symbol)!;
    const to = stranger();
    await flow.startTo(to);
    await flow.next('5');
    await expect(flow.sendButton).toBeEnabled();
    await page.getByRole('button', { name: 'Back', exact: true }).last().click();
    await expect(page.getByTestId('txn-confirm-screen')).toHaveCount(0);
    await flow.pick(symbol);
    await expect(flow.byId('txn-amount-input')).toHaveValue('');
    await flow.next(amount);
    await expect(flow.byId('confirm-txn-amount')).toHaveText(`${amount} ${symbol}`);
    await expect(flow.byId('txn-confirm-screen')).toContainText(to);
    await flow.send();
    await expect.poll(() => flow.read(token.address, 'balanceOf', to)).toBe(units);
    expect(await flow.coinsOf(to)).toBe(0n);
  });

test('a collectible with a large id arrives and leaves the wallet; what cannot be sent is not offered', async ({
  app,
}) => {
  const flow = await new SendFlow(app).prepare();
  const [herons, seeds] = flow.chain.collectibles;
  const me = flow.chain.accounts[0].address;
  const id = String(LARGE_ID);
  await app.call('CollectiblesController', 'addCollectible', herons.address, id);
  await app.call('CollectiblesController', 'addCollectible', seeds.address, '7');
  const to = stranger();
  await flow.startTo(to);
  await flow.byId('asset-button').click();
  await expect(flow.byId('asset-picker')).toContainText(id.slice(-4));
  await expect(flow.byId('asset-picker')).not.toContainText('#7');
  await app.page.keyboard.press('Escape');
  await flow.pick(id.slice(-4));
  await flow.next();
  await expect(flow.byId('txn-confirm-screen')).toContainText(`#${id}`);
  try {
    await flow.send();
    await expect.poll(() => flow.read(herons.address, 'ownerOf', LARGE_ID)).toBe(to);
    const left = (await flow.engine()).CollectiblesController.allCollectibles[me]['56'];
    expect(left.map((one: { tokenId: string }) => one.tokenId)).not.toContain(id);

    const selectedAsset = { address: herons.address, tokenId: id, standard: 'ERC721' };
    await flow.startTo(to);
    await app.dispatch({ type: 'SET_SELECTED_ASSET', selectedAsset });
    await flow.next();
    await expect(flow.byId('amount-error')).toHaveText("You don't own this collectible");
  } finally {
    await flow.giveBack(herons.address, LARGE_ID, to, me);
  }
});

test('bad amounts go no further, and the greatest one leaves enough for the fee', async ({ app }) => {
  const flow = await new SendFlow(app).prepare();
  const me = await flow.asNewAccount(parseEther('0.5'));
  const to = stranger();
  await flow.startTo(to);
  await expect(flow.byId('amount-balance')).toHaveText('Balance: 0.5 BNB');
  for (const [amount, error] of [
    ...['', '-1', '1e-3', '0x0', '1,000.5', `0.${'1'.repeat(19)}`].map(one => [one, 'Invalid amount']),
    // It may be a little more than one coin or twelve hundred.
    ['1,200', 'Write the amount without a comma, such as 1500 or 1.5'],
    ['0.5', 'Insufficient funds'],
  ]) {
    await flow.next(amount);
    await expect(flow.byId('amount-error')).toHaveText(error);
  }
  expect((await app.state()).transaction.transaction.value).toBeUndefined();

  await flow.byId('use-max-button').click();
  await expect(flow.byId('txn-amount-input')).toHaveValue('0.499');
  await flow.next();

  // A fee that the rest does not cover cannot be saved, and cancelling forgets it.
  await flow.editFee();
  await flow.byId('gas_price-input').fill('100');
  await expect(flow.byId('gas-editor')).toContainText('You need 0.0011 more BNB');
  await expect(flow.byId('gas-editor-save')).toBeDisabled();
  await flow.byId('gas-editor').getByRole('button', { name: 'Back' }).click();
  expect(await flow.send()).toMatchObject({ gasPrice: parseGwei('6') });
  await expect.poll(() => flow.coinsOf(to)).toBe(parseEther('0.499'));
  expect(await flow.coinsOf(me)).toBe(parseEther('0.001') - 21000n * parseGwei('6'));
});

test('a gas price, a gas limit and a nonce of the user are signed', async ({ app }) => {
  const flow = await new SendFlow(app).prepare();
  await flow.asNewAccount(parseEther('1'));
  await app.dispatch({ type: 'SET_SHOW_CUSTOM_NONCE', showCustomNonce: true });
  await flow.startTo(stranger());
  await flow.next('0.1');
  await flow.editFee();
  await flow.byId('gas_price-input').fill('7,5');
  await flow.byId('gas_limit-input').fill('40000');
  await expect(flow.byId('gas-editor-fee')).toHaveText('~0.0003 BNB');
  for (const halfTyped of ['', '30']) {
    await flow.byId('gas_limit-input').fill(halfTyped);
    await expect(flow.byId('gas-editor-save')).toBeDisabled();
    await expect(flow.byId('gas-editor-fee')).toHaveText('~0.0003 BNB');
  }
  await flow.byId('gas_limit-input').fill('30000');
  await flow.byId('gas-editor-save').click();
  await flow.typeNonce(7);
  await expect(flow.byId('fee-total')).toHaveText('0.10023 BNB');
  expect(await flow.send()).toMatchObject({
    type: 'legacy',
    gas: 30000n,
    gasPrice: parseGwei('7.5'),
    nonce: 7,
  });
});

test('nonce 0 replaces the first transaction of an account, with the preset that was chosen', async ({
  app,
  page,
}) => {
  const flow = await new SendFlow(app).prepare();
  await flow.asNewAccount(parseEther('1'));
  await app.dispatch({ type: 'SET_SHOW_CUSTOM_NONCE', showCustomNonce: true });
  const [wrong, right] = [stranger(), stranger()];
  const sendWith = async (to: string, preset: string) => {
    await flow.startTo(to);
    await flow.next('0.1');
    await flow.byId('edit-fee-button').click();
    await page.getByRole('radio', { name: preset }).click();
    await flow.byId('gas-editor-save').click();
  };
  await flow.chain.hold();
  try {
    await sendWith(wrong, 'Low');
    await expect(flow.byId('txn-confirm-screen')).toContainText('Take note of your processing time');
    expect(await flow.send()).toMatchObject({ nonce: 0, gasPrice: parseGwei('5') });
    await sendWith(right, 'High');
    await expect(flow.byId('custom-nonce')).toContainText('1');
    await flow.typeNonce(0);
    expect(await flow.send()).toMatchObject({ nonce: 0, gasPrice: parseGwei('10') });
  } finally {
    await flow.chain.release();
  }
  await expect.poll(() => flow.coinsOf(right)).toBe(parseEther('0.1'));
  expect(await flow.coinsOf(wrong)).toBe(0n);
});

test('on a fee market a name is paid with the tip, the maximum and the nonce that were typed', async ({
  app,
}) => {
  const flow = await new SendFlow(app, 1).prepare();
  const me = await flow.asNewAccount(parseEther('1'));
  await app.dispatch({ type: 'SET_SHOW_CUSTOM_NONCE', showCustomNonce: true });
  const bob = flow.chain.accounts[2].address;
  const before = await flow.coinsOf(bob);
  await flow.start();
  await flow.byId('txn-to-address-input').fill('alice.eth');
  await expect(flow.byId('send-screen')).toContainText(flow.chain.accounts[1].address);
  await flow.byId('txn-to-address-input').fill('nobody.eth');
  await expect(flow.byId('send-screen')).toContainText('No address has been set for this name.');
  await expect(flow.byId('address-book-next-button')).toBeDisabled();
  await flow.byId('txn-to-address-input').fill('bob.eth');
  await flow.toAmount();
  await flow.next('0.25');
  await expect(flow.byId('txn-confirm-screen')).toContainText(bob);
  await flow.editFee();
  await flow.byId('max_priority_fee-input').fill('3.25');
  await expect(flow.byId('gas-editor')).toContainText('Max Priority Fee is higher than necessary');
  await flow.byId('max_fee-input').fill('50');
  await flow.byId('gas-editor-save').click();
  await expect(flow.byId('fee-summary')).toContainText('Max amount: 0.25105 ETH');

  // The node rejects a nonce that is already used, and the screen stays open for another try.
  await flow.chain.rpc('anvil_setNonce', me, toHex(4));
  await flow.typeNonce(2);
  await flow.sendButton.click();
  await expect(app.page.getByText('Transaction error')).toBeVisible();
  await app.page.getByRole('button', { name: 'OK', exact: true }).click();
  await flow.typeNonce(4);
  expect(await flow.send()).toMatchObject({
    type: 'eip1559',
    chainId: 1,
    to: bob,
    nonce: 4,
    maxFeePerGas: parseGwei('50'),
    maxPriorityFeePerGas: parseGwei('3.25'),
  });
  await expect.poll(() => flow.coinsOf(bob)).toBe(before + parseEther('0.25'));
});

test('an amount in dollars sends the coins that the screen names, with the preset that was chosen', async ({
  app,
  page,
}) => {
  const flow = await new SendFlow(app, 1).prepare();
  const to = stranger();
  await flow.startTo(to);
  await flow.byId('amount-unit-switch').click();
  await flow.byId('txn-amount-input').fill('100');
  await expect(flow.byId('amount-unit-switch')).toHaveText(/^0\.0\d+ ETH$/);
  const named = (await flow.byId('amount-unit-switch').textContent())!;
  await flow.next();
  await expect(flow.byId('confirm-txn-amount')).toHaveText(named);
  await flow.byId('edit-fee-button').click();
  await page.getByRole('radio', { name: 'Aggressive' }).click();
  await flow.byId('gas-editor-save').click();
  expect(await flow.send()).toMatchObject({ maxPriorityFeePerGas: parseGwei('2') });
  await expect.poll(() => flow.coinsOf(to)).toBe(parseEther(named.split(' ')[0]));
});

test('a payment request is paid by another account, with its balance and its nonce', async ({ app }) => {
  const flow = await new SendFlow(app).prepare();
  const first = flow.chain.accounts[0].address;
  await flow.chain.rpc('anvil_setNonce', await flow.asNewAccount(parseEther('0.1')), toHex(555));
  await app.dispatch({ type: 'SET_SHOW_CUSTOM_NONCE', showCustomNonce: true });
  const to = stranger();
  await flow.startTo(to);
  await flow.next('0.01');
  await expect(flow.sendButton).toBeEnabled();
  await expect(app.page.getByTestId('choose-account-button')).toHaveCount(0);
  const transaction = { paymentRequest: true, value: toHex(parseEther('2')) };
  await app.dispatch({ type: 'SET_TRANSACTION_OBJECT', transaction });
  await expect(flow.byId('confirm-error')).toHaveText(/You need 1.90013 more BNB.*Buy more/);
  await expect(flow.sendButton).toBeDisabled();
  await expect(flow.byId('custom-nonce')).toContainText('555');

  const [nonce, held] = [await flow.nonceOf(first), await flow.coinsOf(first)];
  await flow.byId('choose-account-button').click();
  await flow.byId('account-list').getByText('Account 1').click();
  await expect(flow.byId('custom-nonce')).toHaveText(`NonceEdit${nonce}`);
  await expect(app.page.getByTestId('confirm-error')).toHaveCount(0);
  expect(await flow.send()).toMatchObject({ nonce });
  await expect.poll(() => flow.coinsOf(to)).toBe(parseEther('2'));
  expect(await flow.coinsOf(first)).toBeLessThan(held - parseEther('2'));
  expect((await flow.engine()).PreferencesController.selectedAddress).toBe(first);
});

test('a saved contact and an own account are found by their names', async ({ app, page }) => {
  const flow = await new SendFlow(app).prepare();
  const own = await flow.asNewAccount(0n);
  await app.call('PreferencesController', 'setSelectedAddress', flow.chain.accounts[0].address);
  const contact = stranger();
  await flow.start();
  await flow.byId('txn-to-address-input').fill(contact);
  await flow.byId('add-address-button').click();
  await flow.byId('address-alias-input').fill('Dr. Sato');
  await page.getByRole('button', { name: 'Save' }).click();
  await expect(page.getByTestId('add-address-button')).toHaveCount(0);
  await flow.byId('send-cancel-button').click();
  await expect(page.getByTestId('send-screen')).toHaveCount(0);

  for (const [typed, name, address] of [
    ['sato', 'Dr. Sato', contact],
    ['account 2', 'Account 2', own],
  ]) {
    await flow.start();
    await flow.byId('txn-to-address-input').fill(typed);
    await flow.byId('send-screen').getByRole('button', { name }).click();
    await flow.toAmount();
    await flow.next('0.01');
    await expect(flow.byId('txn-confirm-screen')).toContainText(name);
    await flow.send();
    await expect.poll(() => flow.coinsOf(address)).toBe(parseEther('0.01'));
  }
});

test('a QR code names the recipient', async ({ app }) => {
  const flow = await new SendFlow(app).prepare();
  const to = stranger();
  await app.showToCamera(`ethereum:${to}@56`);
  await flow.start();
  await flow.byId('scan-address-button').click();
  await flow.toAmount();
  await flow.next('0.01');
  await flow.send();
  await expect.poll(() => flow.coinsOf(to)).toBe(parseEther('0.01'));
});

test('the scanner of a payment reads a request whole, with its network and amount', async ({ app, page }) => {
  const flow = await new SendFlow(app).prepare();
  const to = stranger();
  await app.showToCamera('no address at all');
  await flow.start();
  await flow.byId('scan-address-button').click();
  await expect(page.getByRole('alertdialog')).toContainText('Invalid QR Code');
  await page.getByRole('alertdialog').getByRole('button').click();
  await app.showToCamera(`ethereum:${to}@1?value=3e17`);
  await flow.byId('scan-address-button').click();
  await expect(flow.byId('txn-confirm-screen')).toContainText('0.3 ETH');
  await flow.send();
  // Nothing invites to pay a second time.
  await expect(page.getByTestId('send-screen')).toHaveCount(0);
});

test('a mistyped address is paid only after a warning, and remembered nowhere', async ({ app, page }) => {
  const flow = await new SendFlow(app).prepare();
  const right = stranger();
  // One digit is another one, and the letters still have the case that fits the first.
  const typed = right.replace(/.$/, last => (last === '1' ? '2' : '1'));
  await flow.start();
  await flow.byId('txn-to-address-input').fill(typed);
  await expect(flow.byId('address-error')).toContainText('typing error');
  await expect(page.getByTestId('address-book-next-button')).toHaveCount(0);
  await page.getByText('I understand the risks, continue').click();
  await expect(flow.byId('amount-screen')).toBeVisible();
  await flow.next('0.1');
  await expect(flow.byId('txn-confirm-screen')).toContainText(typed.slice(21));
  expect((await app.state()).recents).not.toContain(typed);
});

test("a token's own contract is paid only after a warning", async ({ app, page }) => {
  const flow = await new SendFlow(app, 1).prepare();
  await flow.start();
  await flow.byId('txn-to-address-input').fill(flow.chain.tokens[0].address);
  await expect(flow.byId('address-error')).toContainText('token contract address');
  await expect(page.getByTestId('address-book-next-button')).toHaveCount(0);
  await page.getByText('I understand the risks, continue').click();
  await expect(flow.byId('amount-screen')).toBeVisible();
});

test('a name that imitates another is flagged on the way and on the confirmation', async ({ app, page }) => {
  const flow = await new SendFlow(app, 1).prepare();
  const name = 'b\u043eb.eth';
  await deployEns(flow.chain, { [name]: { address: stranger() } }, flow.chain.accounts[9].address);
  await flow.start();
  await flow.byId('txn-to-address-input').fill(name);
  await expect(flow.byId('confusable-warning')).toContainText("'\u043e' is similar to 'o'");
  await flow.toAmount();
  await flow.next('1');
  await flow.byId('confusable-recipient').click();
  await expect(page.getByRole('dialog')).toContainText('Check the recipient address');
});

test('a preset follows the market up to the signature', async ({ app, page }) => {
  const flow = await new SendFlow(app).prepare();
  await flow.startTo(stranger());
  await flow.next('1');
  await expect(flow.byId('edit-fee-button')).toHaveText('0.00013 BNB');
  let medium = 60;
  await page.route('**/gasPrices*', route =>
    route.fulfill({
      json: { low: medium / 2, medium, high: medium * 2 },
      headers: { 'access-control-allow-origin': '*' },
    }),
  );
  // The node asks for 5 gwei, so the service must be wrong.
  await app.call('GasFeeController', 'fetchGasFeeEstimates');
  await expect(flow.byId('edit-fee-button')).toHaveText('0.00011 BNB');
  medium = 14;
  await app.call('GasFeeController', 'fetchGasFeeEstimates');
  await expect(flow.byId('edit-fee-button')).toHaveText('0.00029 BNB');
  expect(await flow.send()).toMatchObject({ gasPrice: parseGwei('14') });
});
