import { mnemonicToAccount } from 'viem/accounts';
import {
  enterEmail,
  expectHome,
  importPhrase,
  mailedCode,
  makeAccount,
  newEmail,
  register,
  signIn,
  stayAway,
  wallet,
} from './account';
import { expect, PASSWORD, test, type AppPage } from './app';

const PHRASE = 'legal winner thank year wave sausage worth useful legal winner thank yellow';
const STRANGE_PHRASE = `${'abandon '.repeat(11)}about`;
const OTHER_PASSWORD = 'other horse';

const forget = ({ page }: AppPage) => page.getByRole('link', { name: 'Forgot your password?' }).click();

/** At home, with the wallet open and its money in sight. */
async function expectMoney(app: AppPage) {
  await expectHome(app);
  await app.open('WalletView');
  await expect(app.page.getByTestId('account-total')).toHaveText(/^\$[1-9]/);
}

/** What is left beside the phone and the phrase, and how the owner comes to stand before the locked app. */
const locked: Record<string, (app: AppPage) => Promise<unknown>> = {
  'no account, after a restart': app => app.restart(),
  'no account, at the lock': app => stayAway(app),
  'an account whose wallet is another one': async app => {
    await app.open('KeldaStack', { screen: 'SingleEmailBoarding' });
    await signIn(app, await makeAccount(app, mnemonicToAccount(PHRASE).address));
    await expectHome(app);
    await app.restart();
  },
  'an account that was logged out': async app => {
    const { page, world } = app;
    await app.open('KeldaStack', { screen: 'SingleEmailBoarding' });
    await signIn(app, await makeAccount(app, world.chains[56].accounts[0].address));
    await expectHome(app);
    await page.getByRole('tab', { name: 'Me', exact: true }).click();
    await page.getByTestId('session-button').click();
    await page.getByRole('alertdialog').getByRole('button', { name: 'YES' }).click();
    await page.getByRole('button', { name: 'Take a look around' }).click();
  },
};

for (const [left, lock] of Object.entries(locked))
  test(`the password is forgotten, and the phrase leads home to the money: ${left}`, async ({ app }) => {
    const { page, world } = app;
    await app.withWallet();
    await expectHome(app);
    await app.call('KeyringController', 'addNewAccount');
    const { accounts } = await wallet(app);
    await lock(app);

    await forget(app);
    await page.getByRole('button', { name: 'Back' }).click();
    await expect(page.getByTestId('login-password-input')).toBeVisible();
    await forget(app);
    await importPhrase(app, STRANGE_PHRASE, OTHER_PASSWORD);
    await expect(page.getByRole('alertdialog')).toContainText('Invalid Secret Recovery Phrase');
    await expect(page.getByRole('alertdialog')).not.toContainText('0x');
    await page.getByRole('alertdialog').getByRole('button', { name: 'OK' }).click();
    await importPhrase(app, world.phrase, OTHER_PASSWORD);
    await expectMoney(app);
    expect((await wallet(app)).accounts).toEqual(expect.arrayContaining(accounts));
    await app.restart();
    await app.logIn(OTHER_PASSWORD);
    await expectHome(app);
  });

test('on a new phone the phrase brings its wallet once its account is signed in', async ({ app }) => {
  const { page } = app;
  const email = await makeAccount(app, mnemonicToAccount(PHRASE).address);
  const openImport = async () => {
    await page.getByRole('tab', { name: 'Me', exact: true }).click();
    await page.getByRole('button', { name: 'Importing Mnemonic' }).click();
    await importPhrase(app, PHRASE);
  };
  await page.getByRole('button', { name: 'Take a look around' }).click();
  await openImport();
  await expect(page.getByTestId('toast')).toContainText('No registered or no imported mnemonics');
  await page.getByRole('button', { name: 'Back' }).click();
  await page.getByTestId('session-button').click();
  await signIn(app, email);
  await expectHome(app);
  await openImport();
  await expectHome(app);
});

test('a registration over an open wallet outlives the lock, and its answer opens nothing there', async ({
  app,
}) => {
  const { page } = app;
  const email = newEmail();
  await app.withWallet();
  const before = await wallet(app);
  await page.getByRole('tab', { name: 'Me', exact: true }).click();
  await page.getByTestId('session-button').click();
  await enterEmail(app, email);
  // The code is in the mail app.
  await stayAway(app);
  await app.logIn();

  let answer = () => {};
  await page.route(
    /register\.json/,
    async route => {
      await new Promise<void>(resolve => (answer = resolve));
      await route.continue();
    },
    { times: 1 },
  );
  await register(app, mailedCode(app, email), PASSWORD);
  await page.getByRole('button', { name: 'Remove wallet & proceed' }).click();
  await expect(page.getByText('Loading...')).toBeVisible();
  await stayAway(app);
  const answered = page.waitForResponse(/register\.json/);
  answer();
  await answered;
  await page.waitForTimeout(500);
  expect(await app.call('KeyringController', 'isUnlocked')).toBe(false);
  expect(await wallet(app)).toEqual(before);

  await app.logIn();
  await page.getByTestId('account-next').click();
  await page.getByRole('button', { name: 'Remove wallet & proceed' }).click();
  await expect(page.getByTestId('account-backup-step-1-screen')).toBeVisible();
});
