import { confirmPassword, makeAccount, signIn } from './account';
import { expect, PASSWORD, test, type AppPage } from './app';
import { button, controllers } from './settingsSteps';
import { expectNotice } from './shopper';

const openMe = ({ page }: AppPage) => page.getByRole('tab', { name: 'Me', exact: true }).click();

test('without a wallet the tab has nothing to give, and leads to the sign-in', async ({ app }) => {
  const { page } = app;
  await app.open('HomeNav');
  await openMe(app);
  await expect(page.getByTestId('profile-row')).toHaveText('-');
  await button(app, 'Receive money').click();
  await expect(page.getByTestId('receive-card')).toContainText('No Address');
  await page.getByTestId('receive-card').getByRole('button', { name: 'Back' }).click();
  await expectNotice(app, button(app, 'Exporting Mnemonic').click(), 'Empty mnemonic');
  await expectNotice(app, button(app, 'Transfer').click(), 'No registered or no imported mnemonics');
  await expectNotice(app, button(app, 'Exporting Private Key').click(), 'Empty private key');
  await button(app, 'Settings').click();
  await expectNotice(app, confirmPassword(app, PASSWORD), 'Please login first!');
  await page.getByRole('button', { name: 'Back' }).last().click();
  await button(app, 'Login').click();
  await expect(page.getByTestId('account-email')).toBeVisible();
});

test('the tab leads to customer support, receiving and sending', async ({ app }) => {
  const { page } = app;
  await openMe(await app.withWallet());
  await button(app, 'customer support').click();
  await expect(page.getByTestId('after-sales')).toContainText('mail:');
  await page.getByTestId('after-sales').getByRole('button', { name: 'Back' }).click();
  await button(app, 'Receive money').click();
  await expect(page.getByTestId('receive-card-qr-code')).toBeVisible();
  await page.getByTestId('receive-card').getByRole('button', { name: 'Back' }).click();
  await button(app, 'Transfer').click();
  await expect(page.getByTestId('txn-to-address-input')).toBeVisible();
});

test('the key and the phrase show to whoever knows the password', async ({ app }) => {
  const { page, world } = app;
  const dialog = page.getByRole('alertdialog');
  const clipboard = () => page.evaluate(() => navigator.clipboard.readText());
  const ask = async (row: string, password: string) => {
    await button(app, row).click();
    await dialog.getByPlaceholder('Please input your wallet password').fill(password);
    await button(app, 'OK').click();
  };
  await page.context().grantPermissions(['clipboard-read', 'clipboard-write']);
  await openMe(await app.withWallet());

  await expectNotice(app, ask('Exporting Private Key', 'wrong horse'), 'Error to export');
  await expect(dialog).toBeHidden();

  const key = world.chains[56].accounts[0].privateKey.slice(2);
  await ask('Exporting Private Key', PASSWORD);
  await expect(dialog).toContainText(key);
  await button(app, 'Copy to clipboard').click();
  await expect.poll(clipboard).toBe(key);

  await ask('Exporting Mnemonic', PASSWORD);
  await expect(dialog).toContainText(world.phrase);
  await page.mouse.click(5, 5);
  await expect(dialog).toBeHidden();
  expect(await clipboard()).toBe(key);
});

test('the chosen language comes at once and stays', async ({ app }) => {
  const { page } = app;
  await openMe(await app.withWallet());
  await expect.poll(async () => (await controllers(app)).NetworkController.network).toBe('56');
  await button(app, 'Language settings').click();
  await page.getByRole('menuitem', { name: '日本語' }).click();
  await expect(page.getByRole('tab', { name: 'ホーム' })).toBeVisible();
  await app.restart();
  await app.logIn();
  await expect(page.getByRole('tab', { name: 'ホーム' })).toBeVisible();
});

test('a signed-in user sees their profile, and logs out after a warning', async ({ app }) => {
  const { page } = app;
  const email = await makeAccount(app, app.world.chains[56].accounts[0].address);
  const session = page.getByTestId('session-button');
  const accounts = async () => Object.keys((await controllers(app)).PreferencesController.identities);
  await openMe(await app.withWallet());
  await session.click();
  await signIn(app, email);
  await expect(page.getByTestId('me-screen')).toHaveCount(0);

  await openMe(app);
  await expect(page.getByTestId('profile-row')).toHaveText(email.split('@')[0]);
  await expect(session).toHaveText(`Bind Email ${email}`);
  await session.click();
  await button(app, 'NO').click();
  expect(await accounts()).toHaveLength(1);

  await session.click();
  await button(app, 'YES').click();
  await expect(page.getByTestId('onboarding-screen')).toBeVisible();
  expect(await accounts()).toHaveLength(1);
  await app.open('HomeNav');
  await app.logIn();
  await openMe(app);
  await expect(page.getByTestId('profile-row')).toHaveText('-');
  await expect(session).toHaveText('Login');
});
