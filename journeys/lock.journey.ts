import { expectHome, fillNewPassword, holdToReveal, openInSettings } from './account';
import { expect, PASSWORD, test, type AppPage } from './app';
import { readQrCode } from './readQrCode';

/** The browser's tab goes to the back or comes to the front. */
const show = (app: AppPage, visible: boolean) =>
  app.page.evaluate(
    state => {
      Object.defineProperty(document, 'visibilityState', { configurable: true, get: () => state });
      document.dispatchEvent(new Event('visibilitychange'));
    },
    visible ? 'visible' : 'hidden',
  );

async function stayAway(app: AppPage) {
  await app.dispatch({ type: 'SET_LOCK_TIME', lockTime: 50 });
  await show(app, false);
  await expect(app.page.getByTestId('lock-screen')).toBeVisible();
  expect(await app.call('KeyringController', 'isUnlocked')).toBe(false);
  await show(app, true);
}

test('the phrase shows to whoever knows the password and holds the button, and goes with the lock', async ({
  app,
}) => {
  const { page, world } = app;
  await app.withWallet();
  await expectHome(app);
  await openInSettings(app, 'RevealPrivateCredentialView', { privateCredentialName: 'seed_phrase' });
  const phrase = page.getByTestId('private-credential-text');

  await holdToReveal(app, 'wrong horse', page.getByText('Incorrect password'));
  await holdToReveal(app, PASSWORD, phrase);
  await expect(phrase).toHaveValue(world.phrase);
  await page.getByRole('tab', { name: 'QR CODE' }).click();
  await expect
    .poll(() => readQrCode(page.getByRole('img', { name: 'Your Secret Recovery Phrase' })))
    .toBe(world.phrase);

  await stayAway(app);
  await app.logIn('wrong horse');
  await expect(page.getByTestId('invalid-password-error')).toBeVisible();
  await app.logIn();
  await expectHome(app);
  await expect(page.getByTestId('reveal-private-credential-screen')).toHaveCount(0);
});

test('a remembered password lifts the lock by itself, until the app starts anew', async ({ app }) => {
  const { page } = app;
  await app.open('OnboardingRootNav', { screen: 'OnboardingNav', params: { screen: 'ChoosePassword' } });
  await fillNewPassword(app, PASSWORD);
  await page.getByTestId('remember-me-toggle').click();
  await page.getByTestId('i-understand-text').click();
  await page.getByTestId('submit-button').click();
  await page.getByTestId('account-backup-step-1-screen').getByRole('button').click();
  await expect(page.getByTestId('manual_backup_step_1-screen')).toBeVisible();
  await app.open('HomeNav');
  await expectHome(app);

  await stayAway(app);
  await expect(page.getByTestId('lock-screen')).toBeHidden();
  expect(await app.call('KeyringController', 'isUnlocked')).toBe(true);

  await app.restart();
  await expect(page.getByTestId('login-password-input')).toBeVisible();
  expect(await app.call('KeyringController', 'isUnlocked')).toBe(false);
});
