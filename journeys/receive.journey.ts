import { expect, test, type AppPage } from './app';
import { readQrCode } from './readQrCode';

test.use({ permissions: ['clipboard-read', 'clipboard-write'] });

const clipboard = ({ page }: AppPage) => page.evaluate(() => navigator.clipboard.readText());

/** Stands in for the system's share sheet; gives a look at what it was handed. */
async function watchShares({ page }: AppPage) {
  const shared: string[] = [];
  await page.exposeFunction('onShare', (text: string) => shared.push(text));
  await page.evaluate(() => {
    navigator.share = data => (globalThis as any).onShare(data?.text);
  });
  return shared;
}

test.beforeEach(async ({ app }) => {
  await app.withWallet();
  await expect
    .poll(async () => (await app.state()).engine.backgroundState.NetworkController.network)
    .toBe('56');
});

test('the codes, the copy and the shared link all name the selected account', async ({ app }) => {
  const { page } = app;
  const sheet = page.getByTestId('receive-request-screen');
  const large = page.getByTestId('qr-modal');
  const shared = await watchShares(app);
  const address = await app.call('KeyringController', 'addNewAccount');
  await app.call('PreferencesController', 'setSelectedAddress', address);
  await page.evaluate(() => (globalThis as any).lumacor.choose({ theme: 'dark' }));

  await app.openDrawer();
  await page.getByRole('button', { name: 'Share my Public Address' }).click();
  await expect.poll(() => shared).toEqual([address]);

  await page.getByTestId('drawer-receive-button').click();
  await expect.poll(() => readQrCode(page.getByTestId('receive-qr-code'))).toBe(`ethereum:${address}@56`);
  await page.getByTestId('account-address').click();
  await expect.poll(() => clipboard(app)).toBe(address);

  await page.getByTestId('receive-qr-code').click();
  await expect.poll(() => readQrCode(page.getByTestId('address-qr-code'))).toBe(`ethereum:${address}`);
  await expect(page.getByTestId('public-address-input')).toHaveText(/^0x( \w{4}){10}$/);
  await page.keyboard.press('Escape');
  await expect(large).toBeHidden();
  await page.getByTestId('receive-qr-code').click();
  await page.getByTestId('close-qr-modal').click();
  await expect(sheet).toBeHidden();

  await page.getByTestId('drawer-receive-button').click();
  await sheet.getByRole('button', { name: 'Share' }).click();
  await expect(sheet).toBeHidden();
  expect((await app.state()).user.protectWalletModalVisible).toBe(false);

  // The link does what it promises.
  await app.link(shared[1]);
  await expect(page.getByTestId('send-screen')).toContainText(address.slice(0, 6));
});

test('a wallet without a backup is called unprotected, and handing its address out asks for the reminder', async ({
  app,
}) => {
  const { page } = app;
  await app.openDrawer();
  const settings = page.getByTestId('drawer-screen').getByRole('button', { name: 'Settings' });
  await expect(settings).not.toContainText('Unprotected');
  await app.dispatch({ type: 'SEEDPHRASE_NOT_BACKED_UP' });
  await expect(settings).toContainText('Unprotected');

  await page.getByTestId('drawer-receive-button').click();
  await page.getByTestId('account-address').click();
  await expect(page.getByTestId('receive-request-screen')).toBeHidden();
  await expect.poll(async () => (await app.state()).user.protectWalletModalVisible).toBe(true);
});

test('the receive card shows the address to whoever is signed in', async ({ app }) => {
  const { page } = app;
  const { address } = app.world.chains[56].accounts[0];
  const card = page.getByTestId('receive-card');
  await app.open('BorvikStack', { screen: 'myCode' });
  await expect(card).toContainText('No Address');
  await card.getByRole('button', { name: 'Back' }).click();
  await expect(card).toBeHidden();

  await page.evaluate(() => localStorage.setItem('values/login_email', 'ada@example.org'));
  await app.open('BorvikStack', { screen: 'myCode' });
  await expect.poll(() => readQrCode(page.getByTestId('receive-card-qr-code'))).toBe(address);
  await card.getByRole('button', { name: 'Copy to clipboard' }).click();
  await expect.poll(() => clipboard(app)).toBe(address);
});
