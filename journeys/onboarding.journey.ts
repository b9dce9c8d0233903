import type { Locator } from '@playwright/test';
import { mnemonicToAccount } from 'viem/accounts';
import {
  askBackend,
  confirmPassword,
  enterEmail,
  expectHome,
  fillNewPassword,
  killAfter,
  loseAnswer,
  mailedCode,
  makeAccount,
  newEmail,
  openInSettings,
  register,
  signIn,
  wallet,
  watchSecrets,
} from './account';
import { expect, PASSWORD, test, type AppPage } from './app';

const OTHER_PASSWORD = ' other horse+% ';

const boundAddress = async (app: AppPage, email: string, passwd: string) =>
  (await askBackend(app, 'login', { email, passwd })).data?.address;

const openOnboarding = (app: AppPage, screen: string) =>
  app.open('OnboardingRootNav', { screen: 'OnboardingNav', params: { screen } });

async function changeAccount(app: AppPage) {
  await app.restart();
  await app.page.getByRole('link', { name: 'Change Account' }).click();
}

test('from an e-mail address to a wallet that is backed up and that only its password opens', async ({
  app,
}) => {
  const { page } = app;
  const expectKept = await watchSecrets(app);
  const email = newEmail();
  await page.getByRole('button', { name: 'Login with email' }).click();
  await enterEmail(app, email);
  await page.getByRole('link', { name: 'Get verification code again' }).click();
  await expect(page.getByTestId('account-error')).toContainText('too frequent');
  expect(app.world.mails.filter(({ to }) => to === email)).toHaveLength(1);

  await register(app, '000000', PASSWORD);
  await expect(page.getByTestId('account-error')).toContainText('The verification code is incorrect');
  expect((await wallet(app)).vault).toBeUndefined();
  // As it is pasted from an e-mail.
  await register(app, `${mailedCode(app, email)} `, PASSWORD);

  await page.getByTestId('account-backup-step-1-screen').getByRole('button', { name: 'Next' }).click();
  await confirmPassword(app, 'wrong horse');
  await expect(page.getByText('Incorrect password')).toBeVisible();
  await confirmPassword(app, PASSWORD);
  const shown = page.getByTestId('manual_backup_step_1-screen').getByText(/^\d+\. [a-z]+$/);
  await expect(shown).toHaveCount(12);
  const words = (await shown.allTextContents()).map(text => text.split(' ')[1]);
  expect(await boundAddress(app, email, PASSWORD)).toBe(mnemonicToAccount(words.join(' ')).address);

  await page.getByTestId('manual-backup-step-1-continue-button').click();
  const complete = page.getByTestId('manual-backup-step-2-continue-button');
  const place = async (order: string[]) => {
    for (const word of order)
      await page.locator(`[data-testid="word-${word}"][aria-pressed="false"]`).first().click();
  };
  await place([...words].reverse());
  await expect(complete).toBeDisabled();
  await expect(page.getByText('The order isn’t right yet')).toBeVisible();
  for (let slot = 12; slot > 0; slot--) await page.getByTestId(`slot-${slot}`).click();
  await place(words);
  await complete.click();
  await expectHome(app);

  await app.restart();
  await expect(page.getByText(email)).toBeVisible();
  await app.logIn('wrong horse');
  await expect(page.getByTestId('invalid-password-error')).toBeVisible();
  await app.logIn();
  await expectHome(app);
  expect(await app.state()).toMatchObject({
    user: { seedphraseBackedUp: true },
    settings: { lockTime: 30_000 },
  });
  await expectKept(words.join(' '), PASSWORD, 'wrong horse');
});

test.describe('in the browser of a phone', () => {
  test.use({ isMobile: true, viewport: { width: 360, height: 740 } });

  test('the first page of the backup can be left', async ({ app }) => {
    const { page } = app;
    const email = newEmail();
    await page.getByRole('button', { name: 'Login with email' }).tap();
    await enterEmail(app, email);
    await register(app, mailedCode(app, email), PASSWORD);
    const next = page.getByTestId('account-backup-step-1-screen').getByRole('button', { name: 'Next' });
    await next.waitFor();
    // The browser may lay the page out anew when the screen has slid in.
    await page.waitForTimeout(1500);
    await expect(next).toBeInViewport({ ratio: 1, timeout: 1000 });
  });
});

test('the phone keeps its wallet through a refusal and a lost answer, until a retry settles it', async ({
  app,
}) => {
  const { page } = app;
  await app.withWallet();
  const before = await wallet(app);
  const email = newEmail();
  const attempt = async (code: string) => {
    await register(app, code, OTHER_PASSWORD);
    await page.getByRole('button', { name: 'Remove wallet & proceed' }).click();
  };
  await changeAccount(app);
  await enterEmail(app, email);

  await attempt('000000');
  await expect(page.getByTestId('account-error')).toContainText('The verification code is incorrect');
  await loseAnswer(app, /register\.json/);
  await attempt(mailedCode(app, email));
  await expect(page.getByTestId('account-error')).toContainText('cannot be reached');
  expect(await wallet(app)).toEqual(before);

  await attempt(mailedCode(app, email));
  await expect(page.getByTestId('account-backup-step-1-screen')).toBeVisible();
  expect((await wallet(app)).accounts).toEqual([await boundAddress(app, email, OTHER_PASSWORD)]);
});

test('a log-in makes the wallet that its account lacks, and finds it again after a lost answer', async ({
  app,
}) => {
  const { page } = app;
  const email = await makeAccount(app, '', OTHER_PASSWORD);
  await page.getByRole('button', { name: 'Login with email' }).click();
  await loseAnswer(app, /bindAddress\.json/);
  await signIn(app, email, OTHER_PASSWORD);
  await expect(page.getByTestId('account-error')).toHaveText('bind address error');

  await app.restart();
  await app.open('OnboardingRootNav', { screen: 'SingleEmailBoarding' });
  await signIn(app, email, OTHER_PASSWORD);
  await expect(page.getByTestId('account-backup-step-1-screen')).toBeVisible();
  expect((await wallet(app)).accounts).toEqual([await boundAddress(app, email, OTHER_PASSWORD)]);
  expect(await app.state()).toMatchObject({ user: { userLoggedIn: true }, settings: { lockTime: 30_000 } });
});

test("neither another account nor a look around opens the phone's wallet", async ({ app }) => {
  const { page, world } = app;
  await app.withWallet();
  const before = await wallet(app);
  const stranger = await makeAccount(app, world.chains[56].accounts[2].address, OTHER_PASSWORD);
  await changeAccount(app);
  await signIn(app, stranger, 'wrong horse');
  await expect(page.getByTestId('account-error')).toContainText('Wrong email or password');
  await page.getByRole('button', { name: 'Back' }).click();
  await expect(page.getByTestId('account-error')).toHaveCount(0);
  await expect(page.getByTestId('account-verifyCode')).toBeVisible();
  await page.getByRole('button', { name: 'Back' }).click();
  await signIn(app, stranger, OTHER_PASSWORD);
  await expect(page.getByTestId('import-from-seed-screen')).toBeVisible();

  await openOnboarding(app, 'Onboarding');
  await page.getByRole('button', { name: 'Take a look around' }).click();
  await expect(page.getByTestId('login-password-input')).toBeVisible();
  expect(await wallet(app)).toEqual(before);

  await page.getByRole('link', { name: 'Change Account' }).click();
  await signIn(app, await makeAccount(app, before.selected));
  await expectHome(app);
});

test('whoever has no wallet is led to the log-in by all that needs one', async ({ app }) => {
  const { page } = app;
  await page.getByRole('button', { name: 'Take a look around' }).click();
  await expect(page.getByTestId('home-tab')).toContainText('No NFT available');
  await page.getByRole('button', { name: 'Wallet' }).click();
  await expect(page.getByTestId('account-email')).toBeVisible();
  await page.getByRole('button', { name: 'Back' }).click();
  await expectHome(app);
  await app.open('BorvikStack', { screen: 'RuZhu' });
  await page.getByRole('button', { name: 'Join our merchants' }).click();
  await expect(page.getByTestId('account-email')).toBeVisible();
  await page.getByRole('button', { name: 'Back' }).click();
  await expect(page.getByTestId('account-email')).toBeHidden();
  await app.open('SettingsView');
  await page.getByTestId('settings-screen').getByText('Create New Account').click();
  await expect(page.getByTestId('account-email')).toBeVisible();
});

test('killed as the account is made, and with the small values lost, the next log-in has its key', async ({
  app,
}) => {
  const { page } = app;
  const email = newEmail();
  const emailScreen = () => app.open('OnboardingRootNav', { screen: 'SingleEmailBoarding' });
  await page.addInitScript('localStorage.clear()');
  await emailScreen();
  await enterEmail(app, email);
  await killAfter(app, /register\.json/, () => register(app, mailedCode(app, email), PASSWORD));
  await emailScreen();
  await signIn(app, email);
  await expect(page.getByTestId('account-backup-step-1-screen')).toBeVisible();

  await app.restart();
  await app.logIn();
  await expect.poll(() => app.call('KeyringController', 'isUnlocked')).toBe(true);
  expect((await wallet(app)).accounts).toEqual([await boundAddress(app, email, PASSWORD)]);
});

test("signed in without a wallet, only the account's password passes the log-in", async ({ app }) => {
  const { page, world } = app;
  const error = page.getByTestId('invalid-password-error');
  await page.getByRole('button', { name: 'Login with email' }).click();
  const { address } = world.chains[56].accounts[2];
  const email = await makeAccount(app, address);
  await signIn(app, email);
  await expectHome(app);

  // Going to onboarding and back does not bypass the log-in either.
  await changeAccount(app);
  await page.getByRole('button', { name: 'Back' }).click();
  await app.logIn('any eight');
  await expect(error).toContainText('not correct');
  await loseAnswer(app, /login\.json/);
  await app.logIn();
  await expect(error).toContainText('cannot be reached');
  await app.logIn();
  await expectHome(app);

  await page.getByRole('alertdialog').getByRole('button', { name: 'Ignore' }).click();
  await openInSettings(app, 'ResetPassword');
  await confirmPassword(app, 'wrong horse');
  await expect(page.getByText('Incorrect password')).toBeVisible();
  await confirmPassword(app, PASSWORD);
  await fillNewPassword(app, OTHER_PASSWORD);
  await page.getByTestId('i-understand-text').click();
  await page.getByTestId('submit-button').click();
  await expect.poll(() => boundAddress(app, email, OTHER_PASSWORD)).toBe(address);
});

test('the e-mail step stays when the back end is out of reach, and can be left while it is silent', async ({
  app,
}) => {
  const { page } = app;
  const email = newEmail();
  await page.getByRole('button', { name: 'Login with email' }).click();
  await page.getByTestId('account-email').fill(email);
  await loseAnswer(app, /emailExist\.json/);
  await page.getByTestId('account-next').click();
  await expect(page.getByTestId('account-error')).toContainText('cannot be reached');

  await page.route(/emailExist\.json/, () => {}, { times: 1 });
  await page.getByTestId('account-next').click();
  await expect(page.getByText('Verify email...')).toBeVisible();
  await page.getByRole('button', { name: 'Back' }).click();
  await enterEmail(app, email);
});

test('the screens that no button leads to: the welcome pages and the small form', async ({ app }) => {
  const { page } = app;
  await openOnboarding(app, 'OnboardingCarousel');
  await page.getByTestId('carousel-screen-two').scrollIntoViewIfNeeded();
  const events = async () => (await app.state()).onboarding.events.map(([{ category }]: any) => category);
  await expect.poll(events).toEqual(['Welcome Message Viewed', 'Welcome Screen Engagement']);
  await page.getByTestId('onboarding-get-started-button').click();
  await expect.poll(events).toContain('Onboarding Started');

  await openOnboarding(app, 'EmailRegisterOnboarding');
  await page.getByTestId('onboarding-email-register-screen').getByRole('button').click();
  await expect(page.getByTestId('import-from-seed-screen')).toBeVisible();
});

test('the terms and the privacy policy open above onboarding', async ({ app }) => {
  const { page } = app;
  const read = async (link: Locator, path: string) => {
    await link.click();
    await expect(page.frameLocator('iframe').getByText(path)).toBeVisible();
    await page.getByRole('button', { name: 'Back' }).last().click();
    await expect(page.locator('iframe')).toHaveCount(0);
  };
  const terms = page.getByRole('link', { name: 'Terms and Conditions' });
  await read(terms, '/terms-of-service');
  await page.getByRole('button', { name: 'Login with email' }).click();
  await expect(page.getByTestId('account-email')).toBeVisible();
  await read(terms.last(), '/terms-of-service');
  await openOnboarding(app, 'OptinMetrics');
  await read(page.getByTestId('vantrel-OptIn').getByRole('link'), '/privacy-policy');
});
