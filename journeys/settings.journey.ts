import { expect, test } from './app';
import { button, controllers, openSettings } from './settingsSteps';

test('the menu creates the next account and selects it', async ({ app }) => {
  await openSettings(await app.withWallet());
  await button(app, 'Create New Account').click();
  await expect
    .poll(async () => (await controllers(app)).PreferencesController.selectedAddress)
    .toBe(app.world.chains[56].accounts[1].address);
  await expect(app.page.getByTestId('wallet-screen')).toBeInViewport();
});

test('the menu opens the list of accounts above itself', async ({ app }) => {
  await openSettings(await app.withWallet());
  await button(app, 'Switch Account').click();
  await expect(app.page.getByTestId('account-list')).toBeInViewport();
});

for (const [screen, row] of [
  ['Settings', 'Lock'],
  ['KeldaSettings', /DISCONNECT/],
] as const)
  test(`${screen} locks the wallet on a yes only`, async ({ app }) => {
    const isLoggedIn = async () => (await app.state()).user.userLoggedIn;
    await app.withWallet();
    await expect(app.page.getByRole('tablist').last()).toBeVisible();
    await app.open('KeldaStack', { screen });
    await button(app, row).click();
    await button(app, 'NO').click();
    expect(await isLoggedIn()).toBe(true);
    await button(app, row).click();
    await button(app, 'YES').click();
    await expect(app.page.getByTestId('login-password-input')).toBeVisible();
    await expect.poll(isLoggedIn).toBe(false);
  });
