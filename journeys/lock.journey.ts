import {
  confirmPassword,
  expectHome,
  fillNewPassword,
  holdToReveal,
  openInSettings,
  rememberPassword,
  stayAway,
} from './account';
import { expect, PASSWORD, test, type AppPage } from './app';
import { readQrCode } from './readQrCode';

test('the phrase shows to whoever knows the password and holds the button, and goes with the lock', async ({
  app,
}) => {
  const { page, world } = app;
  // With "reduce motion" on, the button must still be held just as long.
  await page.emulateMedia({ reducedMotion: 'reduce' });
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

test('a half-written page stands there again after the log-in', async ({ app }) => {
  const { page } = app;
  await app.withWallet();
  await expectHome(app);
  await openInSettings(app, 'ContactForm', { mode: 'add' });
  await page.getByTestId('contact-name-input').fill('Doctor Mori');
  // The second lock falls while the first one's log-in is still open.
  await stayAway(app);
  await expect(page.getByTestId('login-password-input')).toBeVisible();
  await stayAway(app);
  await app.logIn();
  await expect(page.getByTestId('lock-screen')).toHaveCount(0);
  await expect(page.getByTestId('contact-name-input')).toHaveValue('Doctor Mori');
});

test('a remembered password lifts the lock by itself, until the app starts anew', async ({ app }) => {
  const { page } = app;
  await rememberPassword(app);
  await app.open('HomeNav');
  await expectHome(app);

  await stayAway(app);
  await expect(page.getByTestId('lock-screen')).toBeHidden();
  expect(await app.call('KeyringController', 'isUnlocked')).toBe(true);

  await app.restart();
  await expect(page.getByTestId('login-password-input')).toBeVisible();
  expect(await app.call('KeyringController', 'isUnlocked')).toBe(false);
});

/** A new wallet, at the first page of its backup. */
async function makeNewWallet(app: AppPage) {
  await app.open('OnboardingRootNav', { screen: 'OnboardingNav', params: { screen: 'ChoosePassword' } });
  await fillNewPassword(app, PASSWORD);
  await app.page.getByTestId('i-understand-text').click();
  await app.page.getByTestId('submit-button').click();
  await expect(app.page.getByTestId('account-backup-step-1-screen')).toBeVisible();
}

test('the first backup is locked like the rest of the app', async ({ app }) => {
  const { page } = app;
  await makeNewWallet(app);
  await page.getByRole('button', { name: 'Next' }).click();
  await confirmPassword(app, PASSWORD);
  await expect(page.getByTestId('manual_backup_step_1-screen')).toBeVisible();

  await app.dispatch({ type: 'SET_LOCK_TIME', lockTime: 50 });
  await app.setVisible(false);
  await expect(page.getByTestId('login-password-input')).toBeVisible();
  await expect(page.getByTestId('manual_backup_step_1-screen')).toHaveCount(0);
  expect(await app.call('KeyringController', 'isUnlocked')).toBe(false);

  // With no wallet to lock, a user who leaves to fetch a code from their mail is not interrupted.
  await app.setVisible(true);
  await page.getByRole('link', { name: 'Change Account' }).click();
  await page.clock.install();
  await app.setVisible(false);
  await page.clock.runFor(1000);
  await app.setVisible(true);
  await page.getByTestId('account-email').click();
});

test('the way back from the first backup offers to skip it', async ({ app }) => {
  const { page } = app;
  await makeNewWallet(app);
  await expect(async () => {
    await page.keyboard.press('Escape');
    await expect(page.getByTestId('skip-backup-text')).toBeVisible({ timeout: 1000 });
  }).toPass();
  await page.getByTestId('skip-backup-text').click();
  await page.getByRole('button', { name: 'Skip' }).click();
  await expect(page.getByTestId('backup-alert')).toBeVisible();
});

for (const when of ['before', 'during'])
  test(`a lock that falls ${when} a change of language holds`, async ({ app }) => {
    const { page } = app;
    await app.withWallet();
    await app.open('WalletView');
    await expect(page.getByTestId('burger-menu-title-back-arrow-button')).toBeVisible();
    await app.dispatch({ type: 'SET_LOCK_TIME', lockTime: 0 });
    if (when === 'before') {
      await app.setVisible(false);
      await expect(page.getByTestId('lock-screen')).toBeVisible();
    }
    await app.choose({ language: 'ja' });
    await app.setVisible(false);
    await expect(page.getByTestId('language-change')).toHaveCount(0);
    await app.setVisible(true);
    await expect(page.getByTestId('login-password-input')).toBeVisible();
  });
