import { generatePrivateKey, privateKeyToAddress } from 'viem/accounts';
import { expectHome, makeAccount, signIn, wallet } from './account';
import { expect, test, type AppPage } from './app';
import { becomeShopper, givePassword, pressIn } from './shopper';

const openMe = ({ page }: AppPage) => page.getByRole('tab', { name: 'Me', exact: true }).click();

/** The world's wallet, signed in to an account of its own. */
async function withAccount(app: AppPage): Promise<string> {
  const email = await makeAccount(app, app.world.chains[56].accounts[0].address);
  await openMe(await app.withWallet());
  await app.page.getByTestId('session-button').click();
  await signIn(app, email);
  await expect(app.page.getByTestId('me-screen')).toHaveCount(0);
  return email;
}

async function logOut(app: AppPage) {
  await openMe(app);
  await app.page.getByTestId('session-button').click();
  await app.page.getByRole('button', { name: 'YES' }).click();
  await expect(app.page.getByTestId('onboarding-screen')).toBeVisible();
}

test('after a log-out only the password leads to the wallet, and no imported key is gone', async ({
  app,
}) => {
  const { page, world } = app;
  const key = generatePrivateKey();
  await withAccount(app);
  await app.call('KeyringController', 'importAccountWithStrategy', 'privateKey', [key]);
  await app.call('PreferencesController', 'setSelectedAddress', privateKeyToAddress(key));
  await logOut(app);

  await page.getByRole('button', { name: 'Take a look around' }).click();
  await page.getByRole('link', { name: 'Change Account' }).click();
  const stranger = await makeAccount(app, world.chains[56].accounts[2].address, 'other horse');
  await signIn(app, stranger, 'other horse');
  await expect(page.getByTestId('import-from-seed-screen')).toBeVisible();
  expect(await app.call('KeyringController', 'isUnlocked')).toBe(false);

  await app.restart();
  await app.logIn();
  await expectHome(app);
  expect((await wallet(app)).accounts).toContain(privateKeyToAddress(key));
  // The owner is not in the stranger's account.
  await openMe(app);
  await expect(page.getByTestId('session-button')).toHaveText('Login');
});

test('a log-out with the second of three accounts selected loses none of them', async ({ app }) => {
  const { page } = app;
  const email = await withAccount(app);
  const second = await app.call('KeyringController', 'addNewAccount');
  await app.call('KeyringController', 'addNewAccount');
  await app.call('PreferencesController', 'setSelectedAddress', second);
  const { accounts, names } = await wallet(app);
  await logOut(app);
  await app.restart();
  await app.logIn();
  await expectHome(app);
  expect(await wallet(app)).toMatchObject({ accounts, names, selected: second });

  await openMe(app);
  await page.getByTestId('session-button').click();
  await signIn(app, email);
  await expect.poll(() => wallet(app)).toMatchObject({ accounts, selected: accounts[0] });
});

test('a purchase that ends after a log-out is told once its buyer is back', async ({ app }) => {
  const { page } = app;
  const ann = await becomeShopper(app);
  await app.open('BorvikStack', { screen: 'buyThings', params: { topItem: {}, item: { stage: 1 } } });
  await pressIn(app, 'checkout', 'NFT Purchase');
  await ann.chain.hold();
  try {
    await givePassword(app);
    await expect.poll(() => ann.sent()).toBe(1);
    await ann.chain.rpc('evm_mine');
    await expect.poll(() => ann.sent()).toBe(2);
    await app.open('Home');
    await logOut(app);
  } finally {
    await ann.chain.release();
  }
  await expect.poll(async () => (await ann.nfts()).length).toBe(1);
  await page.waitForTimeout(4000);
  await expect(page.getByRole('alertdialog')).toHaveCount(0);
  await expect(page.getByTestId('toast')).toHaveCount(0);
  await page.getByRole('button', { name: 'Take a look around' }).click();
  await app.logIn();
  await expect(page.getByTestId('toast')).toContainText('Successfully purchased');
});
