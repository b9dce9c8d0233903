import { parseEther, toHex, verifyMessage, verifyTypedData } from 'viem';
import { UREncoder } from '../kit/ur/UREncoder';
import { Customer } from '../sandbox/market/Customer';
import { framesOf, QRSigner } from '../sandbox/QRSigner';
import { confirmPassword, expectHome, fillNewPassword, openInSettings, rememberPassword } from './account';
import { expect, PASSWORD, test, type AppPage } from './app';
import { Dapp } from './Dapp';
import { HardwareWallet } from './HardwareWallet';
import { Peer } from './Peer';
import { readQrCode } from './readQrCode';
import { SendFlow, stranger } from './SendFlow';
import { button, controllers, restartAndLogIn } from './settingsSteps';
import { becomeShopper, expectNotice, givePassword, pressIn } from './shopper';

test.afterEach(async ({ world }) => {
  await Promise.all([world.chains[56].release(), world.chains[1].release()]);
});

const deviceAccounts = async (app: AppPage) =>
  (await controllers(app)).KeyringController.keyrings.find(({ type }: any) => type.startsWith('QR'))
    ?.accounts;

async function withDevice(app: AppPage, chainId = 56) {
  const flow = await new SendFlow(app, chainId).prepare();
  const device = new HardwareWallet(app);
  return { flow, device, me: await device.pair() };
}

test('a device is paired, and its accounts outlast a new password and a restart until it is forgotten', async ({
  app,
  page,
}) => {
  test.slow();
  const { address: own } = await becomeShopper(app);
  await expectHome(app);
  const flow = new SendFlow(app);
  const device = new HardwareWallet(app);
  const { signer } = device;
  await flow.chain.rpc('anvil_setBalance', signer.address(6), toHex(parseEther('3')));
  const scanner = page.getByTestId('hardware-scanner');
  const rows = page.getByTestId('skip-backup-check');
  const scan = async (frames: string | string[]) => {
    await app.showToCamera(frames);
    await button(app, 'Continue').click();
  };

  await app.openDrawer();
  await button(app, 'Connect a hardware wallet').click();
  for (const [frames, text] of [
    ['https://example.org', 'Invalid QR code. Please retry.'],
    [framesOf({ ...signer.hdKey(), type: 'eth-signature' }), /Please scan the sync QR code/],
    [framesOf(signer.hdKey("m/84'/0'/0'")), /Please scan the sync QR code/],
  ] as [string | string[], string | RegExp][]) {
    await scan(frames);
    await expect(page.getByTestId('hardware-error')).toHaveText(text);
  }

  // One frame of three; the next opening knows nothing of it, and gets only mixed frames.
  const encoder = new UREncoder(signer.hdKey(), 40);
  await scan(encoder.frame(2));
  await expect(scanner).toContainText('scanning... 34%');
  await scanner.getByRole('button', { name: 'Close' }).click();
  await scan(Array.from({ length: 30 }, (_, index) => encoder.frame(100 + index)));

  await expect(button(app, 'Unlock')).toBeDisabled();
  await rows.nth(1).click();
  await button(app, 'NEXT').click();
  await rows.filter({ hasText: '3 BNB' }).click();
  await button(app, 'PREV').click();
  await expect(rows.nth(1)).toBeChecked();
  await button(app, 'Unlock').click();
  await expect(page.getByTestId('connect-hardware-screen')).toHaveCount(0);
  expect((await controllers(app)).PreferencesController.selectedAddress).toBe(signer.address(6));

  // With any other account selected, the home page would soon put a question in the way.
  await app.call('PreferencesController', 'setSelectedAddress', own);
  await restartAndLogIn(app);
  await openInSettings(app, 'ResetPassword');
  await confirmPassword(app, PASSWORD);
  await fillNewPassword(app, 'another horse');
  await page.getByTestId('i-understand-text').click();
  await page.getByTestId('submit-button').click();
  await expectHome(app);
  await app.restart();
  await app.logIn('another horse');
  await expectHome(app);
  expect(await deviceAccounts(app)).toEqual([signer.address(1), signer.address(6)]);

  const to = stranger();
  await app.call('PreferencesController', 'setSelectedAddress', signer.address(6));
  await flow.startTo(to);
  await flow.next('1');
  await button(app, 'Confirm with Keystone').click();
  await device.sign();
  await expect.poll(() => flow.coinsOf(to)).toBe(parseEther('1'));
  await expect(page.getByTestId('txn-confirm-screen')).toHaveCount(0);

  await app.open('ConnectQRHardwareFlow');
  await button(app, 'Continue').click();
  await expect(rows.nth(1)).toBeChecked();
  await expect(rows.nth(1)).toBeDisabled();
  await button(app, 'Forget this device').click();
  await expect.poll(() => deviceAccounts(app)).toEqual([]);
  expect((await controllers(app)).PreferencesController.selectedAddress).toBe(own);
});

test('a payment waits for the right signature, and is sped up on the device', async ({ app, page }) => {
  const { flow, device, me } = await withDevice(app, 1);
  const to = stranger();
  await flow.chain.hold();
  await flow.startTo(to);
  await flow.next('0.5');
  await button(app, 'Confirm with Keystone').click();
  await device.reject();
  await expect(page.getByRole('alertdialog')).toHaveCount(0);

  await button(app, 'Confirm with Keystone').click();
  await device.sign('request');
  await expect(device.sheet).toContainText('Incongruent transaction data.');
  await device.sign('key');
  await expect(device.sheet).toContainText('Please check your hardware and retry.');
  expect(await flow.nonceOf(me)).toBe(0);
  await device.sign();
  await expect(page.getByTestId('txn-confirm-screen')).toHaveCount(0);
  const sent = async () =>
    (await flow.engine()).TransactionController.transactions.filter((one: any) => one.rawTx);
  const [first] = await sent();

  await app.open('TransactionsHomeModal');
  await page.getByTestId('transaction-row').getByRole('button', { name: 'Speed up' }).click();
  await button(app, 'Submit').click();
  await device.sign();
  await expect(page.getByRole('dialog')).toHaveCount(0);
  await expect.poll(() => flow.chain.rpc('eth_getTransactionByHash', first.transactionHash)).toBeNull();
  await flow.chain.release();
  await expect.poll(() => flow.coinsOf(to)).toBe(parseEther('0.5'));
  expect(await flow.nonceOf(me)).toBe(1);
});

test('a payment is cancelled on the device, after a no there and a node that was down', async ({
  app,
  page,
}) => {
  const { flow, device, me } = await withDevice(app);
  const to = stranger();
  await flow.chain.hold();
  await flow.startTo(to);
  await flow.next('0.5');
  await button(app, 'Confirm with Keystone').click();
  await device.sign();
  await expect(page.getByTestId('txn-confirm-screen')).toHaveCount(0);
  const records = (await flow.engine()).TransactionController.transactions;
  const { transactionHash } = records.find((one: any) => one.rawTx);
  const payment = () => flow.chain.rpc('eth_getTransactionByHash', transactionHash);

  await app.open('TransactionsHomeModal');
  await page.getByTestId('transaction-row').getByRole('button', { name: 'Cancel' }).click();
  const attempt = async (onDevice: () => Promise<void>) => {
    await button(app, "Yes, let's try").click();
    await onDevice();
    await expect(device.sheet).toHaveCount(0);
  };
  await attempt(() => device.reject());
  await button(app, 'Retry').click();
  await attempt(async () => {
    await device.readRequest();
    await page.route('**/chain56**', route => route.abort());
    await device.sign();
  });
  await expect(page.getByText('Transaction Update Failed')).toBeVisible();
  await page.unroute('**/chain56**');
  expect(await payment()).not.toBeNull();
  await button(app, 'Retry').click();
  await attempt(() => device.sign());

  await expect.poll(payment).toBeNull();
  await flow.chain.release();
  await expect.poll(async () => flow.chain.rpc('eth_getTransactionCount', me, 'latest')).toBe('0x1');
  expect(await flow.coinsOf(to)).toBe(0n);
});

test('a WalletConnect peer has its answer from the device, also after a no there or with the node down', async ({
  app,
  page,
}) => {
  const { flow, device, me } = await withDevice(app);
  const peer = await Peer.open(app);
  await app.link(await peer.link());
  await peer.approve();

  await peer.press('Sign a message');
  await page.getByTestId('request-signature-confirm-button').click();
  await expect(device.sheet.getByTestId('request-origin-name')).toHaveText('localhost');
  await device.sign();
  const signature = await peer.outcome();
  expect(await verifyMessage({ address: me, message: 'Hello from the desk', signature })).toBe(true);

  const pay = async () => {
    await expect(page.getByRole('dialog')).toHaveCount(0);
    await peer.press('Send 0.01 coins');
    await page.getByTestId('transaction-confirm-button').click();
    await device.readRequest();
  };
  await pay();
  await device.reject();
  await expect(peer.shown('result')).toHaveText(/^Refused/);

  await pay();
  await page.route('**/chain56**', route => route.abort());
  await device.sign();
  await expect(page.getByText('Transaction error')).toBeVisible();
  await expect(peer.shown('result')).toHaveText(/^Refused/);
  await button(app, 'OK').click();
  await page.unroute('**/chain56**');

  await pay();
  await device.sign();
  const sent = await flow.chain.rpc('eth_getTransactionByHash', await peer.outcome());
  expect(sent).toMatchObject({ from: me.toLowerCase(), nonce: '0x0' });

  // Nobody could take the answer any more.
  await pay();
  await peer.press('End the session');
  await expect(page.getByText('Session Ended')).toBeVisible();
  await expect(page.getByRole('dialog')).toHaveCount(0);
  expect((await flow.ownRecords()).map(one => one.status)).toEqual(['failed', 'confirmed']);
});

test('a dapp gets signatures from the device, and 4001 for what is cancelled there', async ({
  app,
  page,
}) => {
  const { flow, device, me } = await withDevice(app);
  const dapp = await Dapp.open(app);
  expect((await dapp.connect()).toLowerCase()).toBe(me.toLowerCase());
  const signButton = page.getByTestId('request-signature-confirm-button');
  const confirmButton = page.getByTestId('transaction-confirm-button');

  // Too long for one frame.
  const typed = {
    types: { EIP712Domain: [], Note: [{ name: 'text', type: 'string' }] },
    primaryType: 'Note',
    domain: {},
    message: { text: 'A long letter. '.repeat(55) },
  } as const;
  const signing = dapp.request('eth_signTypedData_v4', [me, JSON.stringify(typed)]);
  await signButton.click();
  await expect(device.sheet.getByTestId('request-origin-name')).toContainText('dapp.localhost');
  await device.sign();
  expect(await verifyTypedData({ ...typed, address: me, signature: (await signing).result })).toBe(true);

  const to = stranger();
  const pay = () => dapp.request('eth_sendTransaction', [{ from: me, to, value: '0x7' }]);
  for (const [ask, confirm, cancel] of [
    [pay, confirmButton, () => device.reject()],
    [() => dapp.request('personal_sign', ['0x6869', me]), signButton, () => page.keyboard.press('Escape')],
  ] as const) {
    await expect(page.getByRole('dialog')).toHaveCount(0);
    const asked = ask();
    await confirm.click();
    await device.readRequest();
    await cancel();
    expect((await asked).error?.code).toBe(4001);
  }

  await expect(page.getByRole('dialog')).toHaveCount(0);
  const paying = pay();
  await confirmButton.click();
  await device.sign();
  expect((await paying).result).toMatch(/^0x/);
  await expect.poll(() => flow.coinsOf(to)).toBe(7n);
});

test('a request to the device waits below the lock, and a page cannot put its sheet above it', async ({
  app,
  page,
}) => {
  await rememberPassword(app);
  const { device, me } = await withDevice(app);
  const dapp = await Dapp.open(app);
  await dapp.connect();
  const signing = app.call('KeyringController', 'signPersonalMessage', { from: me, data: 'hello' });
  await device.readRequest();
  const asked = dapp.request('personal_sign', ['0x6869', me]);
  await page.waitForFunction('lumacor.controllers().PersonalMessageManager.state.unapprovedMessagesCount');

  await app.dispatch({ type: 'SET_LOCK_TIME', lockTime: 0 });
  await app.setVisible(false);
  await expect(page.getByTestId('lock-screen')).toBeVisible();
  await expect(device.sheet).toHaveCount(0);
  await app.setVisible(true);
  await expect(device.sheet).toBeVisible();
  await expect(page.getByTestId('approval-sheet')).toHaveCount(0);
  await device.sign();
  expect(await verifyMessage({ address: me, message: 'hello', signature: await signing })).toBe(true);
  await page.getByTestId('request-signature-cancel-button').click();
  expect((await asked).error?.code).toBe(4001);
});

test('the marketplace has its allowance and its purchase signed on the device', async ({
  app,
  page,
  world,
}) => {
  const { device, me } = await withDevice(app);
  const ann = new Customer(world.chains[56], me);
  const before = await ann.lmr();
  await app.open('BorvikStack', { screen: 'buyThings', params: { topItem: {}, item: { stage: 1 } } });
  const buy = async () => {
    await pressIn(app, 'checkout', 'NFT Purchase');
    await givePassword(app);
  };
  await buy();
  await expectNotice(app, device.reject(), "You've rejected the sign request");

  await buy();
  await device.sign();
  await expect(page.getByTestId('busy-sign')).toHaveText('Mint...');
  await expect(page.getByTestId('hardware-scanner')).toHaveCount(0);
  await expect(device.sheet.getByRole('button', { name: 'Get Signature' })).toBeEnabled();
  await device.sign();
  await expect.poll(() => ann.sent()).toBe(2);
  await expect.poll(() => ann.lmr()).toBeLessThan(before);
});

test('the local world’s device shows its key on a page, and signs what is pasted into it', async ({
  app,
  page,
  world,
}) => {
  await new SendFlow(app).prepare();
  const screen = await page.context().newPage();
  await screen.goto(`${world.url}/signer/`);
  const shown = async () => {
    await expect(screen.locator('#code svg')).toBeVisible();
    await app.showToCamera(await readQrCode(screen.locator('#code')));
  };
  await shown();
  await app.open('ConnectQRHardwareFlow');
  await button(app, 'Continue').click();
  await page.getByTestId('skip-backup-check').filter({ hasText: '25 BNB' }).click();
  await button(app, 'Unlock').click();
  await expect(page.getByTestId('connect-hardware-screen')).toHaveCount(0);

  const address = new QRSigner().address();
  const signing = app.call('KeyringController', 'signPersonalMessage', { from: address, data: 'hello' });
  const [frame] = framesOf(await new HardwareWallet(app).readRequest());
  await screen.evaluate(text => {
    const clipboardData = new DataTransfer();
    clipboardData.setData('text', text);
    document.dispatchEvent(new ClipboardEvent('paste', { clipboardData }));
  }, frame);
  await expect(screen.getByRole('status')).toContainText('Signed.');
  await shown();
  await button(app, 'Get Signature').click();
  expect(await verifyMessage({ address, message: 'hello', signature: await signing })).toBe(true);
});
