import { expect, PASSWORD, test, type AppPage } from './app';

/** The browser's tab goes to the back or comes to the front. */
const show = (app: AppPage, visible: boolean) =>
  app.page.evaluate(
    state => {
      Object.defineProperty(document, 'visibilityState', { configurable: true, get: () => state });
      document.dispatchEvent(new Event('visibilitychange'));
    },
    visible ? 'visible' : 'hidden',
  );

async function logIn({ page }: AppPage, password: string) {
  await page.getByTestId('login-password-input').fill(password);
  await page.getByTestId('log-in-button').getByRole('button').click();
}

test('only the password opens the wallet, after a restart and after a while away', async ({ app }) => {
  const { page } = app;
  await app.withWallet();
  await app.restart();

  await logIn(app, 'wrong horse');
  await expect(page.getByTestId('invalid-password-error')).toBeVisible();
  await logIn(app, PASSWORD);
  await expect(page.getByTestId('login-password-input')).toBeHidden();
  expect((await app.state()).user.userLoggedIn).toBe(true);

  await page.clock.install();
  await show(app, false);
  await page.clock.runFor(31_000);
  await show(app, true);
  await page.clock.resume();
  await logIn(app, PASSWORD);
  await expect(page.getByTestId('login-password-input')).toBeHidden();
});

test('the recovery phrase shows to whoever knows the password and holds the button', async ({ app }) => {
  const { page, world } = app;
  await app.withWallet();
  await app.open('SettingsView', {
    screen: 'SettingsFlow',
    params: { screen: 'RevealPrivateCredentialView', params: { privateCredentialName: 'seed_phrase' } },
  });
  const hold = async (password: string, ms: number) => {
    await page.getByTestId('private-credential-password-text-input').fill(password);
    await page.getByRole('button', { name: 'Next' }).click();
    await page.getByRole('button', { name: 'Hold to reveal SRP' }).hover();
    await page.mouse.down();
    await page.waitForTimeout(ms);
    await page.mouse.up();
  };
  const phrase = page.getByTestId('private-credential-text');

  await hold('wrong horse', 1500);
  await expect(page.getByTestId('password-warning')).toHaveText('Incorrect password');
  await hold(PASSWORD, 500);
  await page.waitForTimeout(1000);
  await expect(phrase).toBeHidden();
  await page.keyboard.press('Escape');
  await hold(PASSWORD, 1500);
  await expect(phrase).toHaveValue(world.phrase);
  await page.getByRole('tab', { name: 'QR CODE' }).click();
  await expect(phrase).toBeHidden();
});
