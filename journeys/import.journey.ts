import { generatePrivateKey, mnemonicToAccount, privateKeyToAddress } from 'viem/accounts';
import { EXTENSION_PASSWORD } from '../sandbox/services/extension';
import {
  askBackend,
  confirmPassword,
  expectHome,
  fillNewPassword,
  holdToReveal,
  importPhrase,
  killAfter,
  loseAnswer,
  makeAccount,
  openInSettings,
  signIn,
  wallet,
  watchSecrets,
} from './account';
import { expect, PASSWORD, test, type AppPage } from './app';

const PHRASE = 'legal winner thank year wave sausage worth useful legal winner thank yellow';
const addressAt = (addressIndex: number) => mnemonicToAccount(PHRASE, { addressIndex }).address;

async function expectAlert({ page }: AppPage, text: string | RegExp) {
  await expect(page.getByText(text)).toBeVisible();
  await page.getByRole('alertdialog').getByRole('button', { name: 'OK' }).click();
}

/** Signs in to the account of `PHRASE` on a new phone, and opens the import. */
async function openImport(app: AppPage): Promise<string> {
  const email = await makeAccount(app, addressAt(0).toLowerCase());
  await app.page.getByRole('button', { name: 'Login with email' }).click();
  await signIn(app, email);
  await expectHome(app);
  await app.open('KeldaStack', { screen: 'ImportFromSeed' });
  return email;
}

async function changePassword(app: AppPage, old: string, password: string) {
  await confirmPassword(app, old);
  await fillNewPassword(app, password);
  await app.page.getByTestId('i-understand-text').click();
  await app.page.getByTestId('submit-button').click();
}

async function importKey(app: AppPage, key: string) {
  await app.open('ImportPrivateKeyView');
  await app.page.getByTestId('input-private-key').fill(key);
  await app.page.getByTestId('import-button').dblclick();
  await app.page.getByTestId('import-close-button').click();
  await expectHome(app);
}

test("only the account's own phrase is imported, with the accounts that hold coins", async ({ app }) => {
  const { page, world } = app;
  for (const chain of ['chain56', 'chain1/v1/jsonrpc/mainnet'])
    for (const index of [0, 1]) {
      const call = { id: 1, jsonrpc: '2.0', method: 'anvil_setBalance', params: [addressAt(index), '0x1'] };
      await page.request.post(`${world.url}/${chain}`, { data: call });
    }
  const expectKept = await watchSecrets(app);
  await openImport(app);

  await importPhrase(app, PHRASE.replace('yellow', 'year'));
  await expectAlert(app, 'Invalid Secret Recovery Phrase');
  await importPhrase(app, world.phrase);
  await expectAlert(app, `binding address is:${addressAt(0).toLowerCase()}`);
  await importPhrase(app, ` ${PHRASE.toUpperCase().replaceAll(' ', ',\n')}`);
  await expectHome(app);
  await expect.poll(async () => (await wallet(app)).names).toEqual(['Account 1', 'Account 2', 'Account 3']);
  expect(await wallet(app)).toMatchObject({ accounts: [0, 1, 2].map(addressAt), selected: addressAt(0) });

  // A second import would take an imported key with it, so it asks.
  const key = generatePrivateKey();
  await importKey(app, key);
  await app.open('KeldaStack', { screen: 'ImportFromSeed' });
  await importPhrase(app, PHRASE);
  await expect(page.getByRole('button', { name: 'Remove wallet & proceed' })).toBeVisible();
  await page.getByRole('button', { name: 'Cancel' }).click();

  await app.restart();
  await app.logIn();
  await expectHome(app);
  expect((await wallet(app)).selected).toBe(privateKeyToAddress(key));
  await expectKept(PHRASE, world.phrase, PASSWORD, key);
});

test('an import that a full disk turns away leaves the old wallet open', async ({ app }) => {
  const { page } = app;
  await openImport(app);
  await importPhrase(app, PHRASE);
  await expectHome(app);

  await app.open('KeldaStack', { screen: 'ImportFromSeed' });
  await page.evaluate(`void (IDBObjectStore.prototype.put = () => { throw new Error('Disk full') })`);
  await importPhrase(app, PHRASE, 'other horse');
  await expect(page.getByTestId('invalid-seed-phrase')).toContainText('Something went wrong');
  expect(await app.call('KeyringController', 'exportSeedPhrase', PASSWORD)).toBe(PHRASE);
});

test("the text of a vault brings its wallet, with the vault's password only", async ({ app }) => {
  const { page, world } = app;
  const { vault, accounts } = await wallet(await app.withWallet());
  await app.call('KeyringController', 'createNewVaultAndKeychain', PASSWORD);
  await app.open('OnboardingRootNav', { screen: 'SingleEmailBoarding' });
  await signIn(app, await makeAccount(app, accounts[0]));
  await expect(page.getByTestId('account-next')).toHaveCount(0);
  await expectHome(app);
  await app.open('KeldaStack', { screen: 'ImportFromSeed' });

  await importPhrase(app, vault!, 'wrong horse');
  await expectAlert(app, /Secret Recovery Phrases contain|Invalid Secret Recovery Phrase/);
  await importPhrase(app, `${vault}\n`);
  await page.getByRole('button', { name: 'Remove wallet & proceed' }).click();
  await expect.poll(async () => (await wallet(app)).selected).toBe(accounts[0]);
  expect(await app.call('KeyringController', 'exportSeedPhrase', PASSWORD)).toBe(world.phrase);
});

test('another account takes over a locked phone with its phrase, and only after the warning', async ({
  app,
}) => {
  const { page } = app;
  const email = await makeAccount(await app.withWallet(), addressAt(0), 'other horse');
  await app.restart();
  await page.getByRole('link', { name: 'Change Account' }).click();
  await signIn(app, email, 'other horse');
  await importPhrase(app, PHRASE, 'other horse');
  await page.getByRole('button', { name: 'Remove wallet & proceed' }).click();
  await expectHome(app);
  await app.restart();
  await expect(page.getByText(email)).toBeVisible();
  expect((await wallet(app)).selected).toBe(addressAt(0));
});

test('a key comes through the camera; an address or a key that is known does not', async ({ app }) => {
  const { page } = app;
  await app.withWallet();
  await expectHome(app);
  const key = generatePrivateKey();
  const scan = async (text: string) => {
    await app.showToCamera(text);
    await page.getByRole('button', { name: 'Scan' }).click();
  };
  await app.open('ImportPrivateKeyView');
  await page.getByTestId('import-button').click();
  await expectAlert(app, 'You need to enter your private key.');
  for (const text of [privateKeyToAddress(key), app.world.chains[56].accounts[0].privateKey]) {
    await scan(text);
    await expectAlert(app, "We couldn't import that private key.");
  }
  await scan(key);
  await expect(page.getByTestId('import-success-screen')).toBeVisible();
  expect(await wallet(app)).toMatchObject({ accounts: { length: 2 }, selected: privateKeyToAddress(key) });
});

test('a new password holds for the account and for every key, also after a lost answer', async ({ app }) => {
  const { page } = app;
  const [second, third] = ['new/horse?#%', 'third horse'];
  const key = generatePrivateKey();
  const expectKept = await watchSecrets(app);
  const email = await openImport(app);
  await importPhrase(app, PHRASE);
  await expectHome(app);
  await importKey(app, key);

  const change = async (old: string, password: string) => {
    await changePassword(app, old, password);
    await expectHome(app);
    expect((await askBackend(app, 'login', { email, passwd: password })).status).toBe(0);
  };
  await openInSettings(app, 'ResetPassword');
  await confirmPassword(app, 'wrong horse');
  await expect(page.getByText('Incorrect password')).toBeVisible();
  await change(PASSWORD, second);
  await loseAnswer(app, /updatePassword/);
  await openInSettings(app, 'ResetPassword');
  await change(second, third);

  await app.restart();
  await app.logIn(second);
  await expect(page.getByTestId('invalid-password-error')).toBeVisible();
  await app.logIn(third);
  await expectHome(app);
  await app.open('ImportPrivateKeyView', { screen: 'ImportPrivateKeySuccess' });
  await page.getByTestId('import-close-button').click();
  await openInSettings(app, 'RevealPrivateCredentialView', { privateCredentialName: 'private_key' });
  await holdToReveal(app, third, page.getByTestId('private-credential-text'));
  await expect(page.getByTestId('private-credential-text')).toHaveValue(key.slice(2));
  await expectKept(PHRASE, PASSWORD, second, third, key);
});

test('after an import with another password, both a log-in and a change of password get through', async ({
  app,
}) => {
  const { page } = app;
  const answer = async (question: string, password: string) => {
    await expect(page.getByText(question)).toBeVisible();
    await page.getByRole('alertdialog').getByPlaceholder('Password').fill(password);
    await page.getByRole('alertdialog').getByRole('button', { name: 'OK' }).click();
  };
  const email = await openImport(app);
  await importPhrase(app, PHRASE, 'wallet horse');
  await expectHome(app);

  await app.restart();
  await page.getByRole('link', { name: 'Change Account' }).click();
  await signIn(app, email);
  await answer("Enter the wallet's password", 'wallet horse');
  await expectHome(app);
  expect((await wallet(app)).selected).toBe(addressAt(0));

  await openInSettings(app, 'ResetPassword');
  await changePassword(app, 'wallet horse', 'one horse');
  await answer("Enter the account's password", PASSWORD);
  await expectHome(app);
  expect((await askBackend(app, 'login', { email, passwd: 'one horse' })).status).toBe(0);
  await app.restart();
  await app.logIn('one horse');
  await expectHome(app);
});

test("killed between the back end's yes and the save, the new password opens the wallet", async ({ app }) => {
  await openImport(app);
  await importPhrase(app, PHRASE);
  await expectHome(app);
  await openInSettings(app, 'ResetPassword');
  await killAfter(app, /updatePassword/, () => changePassword(app, PASSWORD, 'new horse'));
  await app.logIn('new horse');
  await expectHome(app);
  await app.restart();
  await app.logIn();
  await expect(app.page.getByTestId('invalid-password-error')).toBeVisible();
});

async function sync(app: AppPage, fault = '') {
  const { code } = await (await fetch(`${app.world.url}/extension/code?fault=${fault}`)).json();
  await app.showToCamera(code);
  await app.open('OnboardingRootNav', { screen: 'OnboardingNav', params: { screen: 'ExtensionSync' } });
  await app.page.getByTestId('create-wallet-button').click();
}

test("the extension's wallet comes over the relay", async ({ app }) => {
  const { page, world } = app;
  const [first, second, , imported] = world.chains[1].accounts;
  const expectKept = await watchSecrets(app);
  await sync(app, 'error');
  await expectAlert(app, "We're sorry!");
  await sync(app);
  await page.getByTestId('sync-with-extension-screen').getByRole('button', { name: 'Done' }).click();
  await expect.poll(async () => (await app.state()).navigation.currentRoute).toBe('KeldaWallet');

  await app.restart();
  await app.logIn(EXTENSION_PASSWORD);
  await expectHome(app);
  expect(await wallet(app)).toMatchObject({
    accounts: [first.address, second.address, imported.address],
    names: ['Desk', 'Savings', 'Old key'],
    selected: second.address,
  });
  await expectKept(world.phrase, EXTENSION_PASSWORD, imported.privateKey);
});

test("a sync that fails halfway leaves the phone's own wallet and network", async ({ app }) => {
  await app.withWallet();
  const chain = async () => (await app.state()).engine.backgroundState.NetworkController.provider.chainId;
  await expect.poll(chain).toBe('56');
  const before = await wallet(app);
  await sync(app, 'key');
  await app.page.getByRole('button', { name: 'Remove wallet & proceed' }).click();
  await expectAlert(app, "We're sorry!");
  await app.restart();
  expect(await wallet(app)).toEqual(before);
  expect(await chain()).toBe('56');
});

test('a relay that cannot be reached is told, and leaves the steps for another try', async ({ app }) => {
  const { page } = app;
  await page.addInitScript(`WebSocket = class extends WebSocket {
    constructor() { super('ws://127.0.0.1:2'); }
  }`);
  await app.restart();
  await app.choose({ language: 'en' });
  await sync(app);
  await expectAlert(app, "We're sorry!");
  await expect(page.getByTestId('create-wallet-button')).toBeVisible();
});
