import { encodeFunctionData, erc20Abi, parseEther, parseUnits } from 'viem';
import { expect, test } from './app';
import { readQrCode } from './readQrCode';
import { SendFlow, stranger } from './SendFlow';

const HOST = 'https://link.lumacor.test';

test('a request for coins is paid to the last digit by a link that starts the app', async ({
  app,
  page,
  appUrl,
}) => {
  const flow = await new SendFlow(app).prepare();
  const payee = await flow.asNewAccount(0n);
  await app.open('PaymentRequestView');
  await flow.byId('searched-asset-results').getByRole('button', { name: 'BNB' }).click();
  const field = flow.byId('request-amount-input');
  for (const wrong of ['0.0', '-1', '1.2.3', `0.${'1'.repeat(19)}`, '9'.repeat(70)]) {
    await field.fill(wrong);
    await expect(page.getByText('Invalid request')).toHaveCount(0);
    await field.press('Enter');
    await expect(page.getByText('Invalid request')).toBeVisible();
  }
  await field.fill('1,123456789012345678');
  await page.getByRole('button', { name: 'Next' }).click();
  await expect(flow.byId('send-link-screen')).toContainText('1.12345 BNB');
  const link = await flow.byId('request-link').innerText();
  expect(link).toBe(`${HOST}/send/${payee}@56?value=1123456789012345678`);
  await flow.byId('send-link-close-button').click();
  await expect(page.getByTestId('send-link-screen')).toHaveCount(0);

  await app.call('PreferencesController', 'setSelectedAddress', flow.chain.accounts[0].address);
  await app.call('NetworkController', 'setProviderType', 'mainnet');
  await app.setVisible(false);
  await page.waitForTimeout(1000);
  await page.goto('about:blank');
  await page.goto(`${appUrl}/#link=${encodeURIComponent(link)}`);
  await app.ready();
  await app.logIn();
  await expect(page.getByText('Network changed to BSC Main Network')).toBeVisible();
  await flow.send();
  await expect.poll(() => flow.coinsOf(payee)).toBe(1123456789012345678n);
});

test('a request for a token is read from its code, changed, and paid', async ({ app, page }) => {
  const flow = await new SendFlow(app).prepare();
  const token = flow.chain.tokens[0];
  const payee = await flow.asNewAccount(0n);
  await app.open('PaymentRequestView', { screen: 'PaymentRequest', params: { receiveAsset: token } });
  await flow.byId('request-amount-input').fill('2.5');
  await page.getByRole('button', { name: 'Next' }).click();
  await flow.byId('request-qrcode-button').click();
  await expect(flow.byId('request-qr-code')).toBeInViewport({ ratio: 1 });
  const code = await readQrCode(flow.byId('request-qr-code'));
  await flow.byId('payment-request-qrcode-close-button').click();
  await flow.byId('send-link-close-button').click();

  await app.call('PreferencesController', 'setSelectedAddress', flow.chain.accounts[0].address);
  await app.showToCamera(code);
  await app.open('QRScanner');
  await expect(flow.byId('txn-confirm-screen')).toContainText(`2.5 ${token.symbol}`);
  await flow.byId('confirm-txn-edit-button').click();
  await expect(flow.byId('txn-amount-input')).toHaveValue('2.5');
  await flow.next('3.000001');
  await flow.send();
  await expect
    .poll(() => flow.read(token.address, 'balanceOf', payee))
    .toBe(parseUnits('3.000001', token.decimals));
});

test('only the latest link counts, and it keeps nothing of an earlier one', async ({ app, page }) => {
  const flow = await new SendFlow(app).prepare();
  const [first, second] = [stranger(), stranger()];
  const transfer = (token: string) => `ethereum:${token}@56/transfer?address=${first}&uint256=5`;
  await app.link(transfer(flow.chain.tokens[0].address));
  await expect(flow.sendButton).toBeEnabled();
  const answer = await flow.delay('eth_call');
  await app.link(transfer(stranger()));
  await expect(flow.byId('send-link-loading')).toBeVisible();
  await app.link(`ethereum:${second}@56?value=7`);
  await expect(flow.byId('txn-confirm-screen')).toBeVisible();
  answer();
  const sent = await flow.send();
  expect([sent.to, sent.value, sent.data]).toEqual([second, 7n, undefined]);

  // A link for another network replaces the open one; a change of network from elsewhere ends it.
  await app.link(`ethereum:${second}@56?value=7`);
  await expect(flow.sendButton).toBeEnabled();
  await app.link('ethereum:alice.eth@1?value=2e15');
  await expect(flow.byId('txn-confirm-screen')).toContainText(/alice\.eth.*0\.002 ETH/);
  await expect(flow.sendButton).toBeEnabled();
  await app.call('NetworkController', 'setRpcTarget', `${app.world.url}/chain56`, '56', 'BNB', 'BSC');
  await expect(page.getByTestId('txn-confirm-screen')).toHaveCount(0);
  expect((await app.state()).transaction.transactionTo).toBeUndefined();
});

test('a link without a certain recipient or token fails, and leaves no draft', async ({ app, page }) => {
  const flow = await new SendFlow(app, 1).prepare();
  const failure = page.getByText('Ooops! Something went wrong!');
  for (const body of [
    'nobody.eth?value=1',
    `${flow.chain.tokens[0].address}/transfer?uint256=1`,
    `${stranger()}/transfer?address=${stranger()}&uint256=1`,
  ]) {
    await app.link(`ethereum:${body}`);
    await expect(failure).toBeVisible();
    await expect(page.getByTestId('send-link-loading')).toHaveCount(0);
    await expect(page.getByTestId('txn-confirm-screen')).toHaveCount(0);
    await expect(failure).toHaveCount(0);
    expect((await app.state()).transaction.paymentRequest).toBeUndefined();
  }
});

test('an approve link goes to its custom network, and asks for exactly its amount', async ({
  app,
  page,
  world,
}) => {
  const flow = await new SendFlow(app).prepare();
  await flow.asNewAccount(parseEther('1'));
  await app.call('NetworkController', 'setProviderType', 'mainnet');
  const [spender, amount] = [stranger(), 12345678901234567890123n];
  await app.link(
    `${HOST}/approve/${world.chains[56].tokens[0].address}@56/approve?address=${spender}&uint256=${amount}`,
  );
  await page.getByTestId('transaction-confirm-button').click();
  const record = async () =>
    (await flow.engine()).TransactionController.transactions.find((one: any) => one.origin === 'deeplink');
  await expect.poll(async () => (await record()).status).toMatch(/submitted|confirmed/);
  const sent = await flow.chain.rpc('eth_getTransactionByHash', (await record()).transactionHash);
  expect(sent.input).toBe(
    encodeFunctionData({ abi: erc20Abi, functionName: 'approve', args: [spender, amount] }),
  );
});
