import { readFileSync } from 'node:fs';
import { parseEther } from 'viem';
import { collectEvents, holdToReveal } from './account';
import { expect, PASSWORD, test, type AppPage } from './app';
import { Browser } from './Browser';
import { Dapp } from './Dapp';
import { SendFlow, stranger } from './SendFlow';
import {
  button,
  controllers,
  leaveSettings,
  openSetting,
  pick,
  restartAndLogIn,
  toggle,
} from './settingsSteps';
import { becomeShopper } from './shopper';

// Each choice is made on its screen and looked for where it acts.

const SECURITY = 'Security & Privacy';

/** The addresses that the app asks from now on, as far as they match. */
function watch({ page }: AppPage, pattern: RegExp): string[] {
  const asked: string[] = [];
  page.on('request', request => void (pattern.test(request.url()) && asked.push(request.url())));
  return asked;
}

test('the currency, its place and the hiding of empty tokens show in the wallet, also after a restart', async ({
  app,
  page,
}) => {
  const flow = await new SendFlow(app).prepare();
  await flow.asNewAccount(parseEther('2'));
  await app.call('TokensController', 'addTokens', [flow.chain.tokens[0]]);
  const rows = page.getByTestId('asset');
  const openTokens = async () => {
    await app.open('WalletView');
    await page.getByRole('tab', { name: 'TOKENS' }).click();
  };
  await openTokens();
  await expect(rows.first()).toContainText('2 BNB$600');
  await expect(rows.nth(1)).toContainText('0 ');

  await openSetting(app, 'General');
  await pick(app, 'Base Currency', 'EUR - Euro');
  await page.getByRole('radio', { name: 'Fiat' }).click();
  await toggle(app, 'Hide Tokens Without Balance').click();
  await leaveSettings(app);
  await expect(rows).toHaveText([/^€550\.4\d*2 BNB/]);

  await restartAndLogIn(app);
  await openTokens();
  await expect(rows).toHaveText([/^€550\.4\d*2 BNB/]);
});

test('a currency whose rate cannot be had shows no figure of the currency before', async ({ app, page }) => {
  const flow = await new SendFlow(app).prepare();
  await flow.asNewAccount(parseEther('2'));
  await app.open('WalletView');
  await page.getByRole('tab', { name: 'TOKENS' }).click();
  const coin = page.getByTestId('asset').first();
  await expect(coin).toContainText('600');
  await page.route('**/prices/**', route => route.abort());
  await openSetting(app, 'General');
  await pick(app, 'Base Currency', 'JPY - Japanese Yen');
  await expect(button(app, 'Base Currency')).toHaveText('JPY - Japanese Yen');
  await leaveSettings(app);
  await expect(coin).toContainText('2 BNB');
  await expect(coin).not.toContainText('600');
});

test('hex data and the nonce reach the confirmation and the chain; a reset empties the activity', async ({
  app,
  page,
}) => {
  const flow = await new SendFlow(app).prepare();
  await flow.asNewAccount(parseEther('1'));
  await openSetting(app, 'Advanced');
  await toggle(app, 'Show Hex Data').click();
  await toggle(app, 'Customize transaction nonce').click();
  await restartAndLogIn(app);

  const to = stranger();
  await flow.startTo(to);
  await flow.next('0.01');
  await button(app, 'Hex Data').click();
  await expect(flow.byId('hex-data')).toHaveText('0x');
  await page.keyboard.press('Escape');
  await flow.typeNonce(3);
  expect(await flow.send()).toMatchObject({ nonce: 3 });

  // The payment waits for the nonces before its own, so that only an ended one may be forgotten.
  const ended = { id: 'ended', status: 'confirmed', time: 1, chainId: '56', transaction: { from: to, to } };
  await app.call('TransactionController', 'update', { transactions: [ended] });
  const activity = async () =>
    (await controllers(app)).TransactionController.transactions.map(({ status }: any) => status);
  await openSetting(app, 'Advanced');
  await button(app, 'RESET ACCOUNT').click();
  await button(app, 'Cancel').click();
  await expect(page.getByText('Reset Account?')).toHaveCount(0);
  expect(await activity()).toEqual(['submitted', 'confirmed']);
  await button(app, 'RESET ACCOUNT').click();
  await button(app, 'Yes, reset').click();
  await expect(page.getByText('Reset Account?')).toHaveCount(0);
  expect(await activity()).toEqual(['submitted']);
  await expect(page.getByTestId('advanced-settings-screen')).toBeInViewport();
});

test('only gateways that answer are offered, and pictures come through the chosen one', async ({
  app,
  page,
  world,
}) => {
  const second = `${world.url}/gateways/1/ipfs/`;
  const probed = watch(app, /Qmaisz6N/);
  await page.route('**/gateways/3/**', () => {});
  await app.withWallet();
  await openSetting(app, 'Advanced');
  await expect.poll(() => new Set(probed).size).toBe(35);
  const options = page.getByRole('menuitem');
  // On a busy machine a good gateway can miss its time, as it can for a user, who then comes again.
  await expect(async () => {
    await page.keyboard.press('Escape');
    await leaveSettings(app);
    await openSetting(app, 'Advanced');
    await button(app, 'IPFS Gateway').click();
    await expect(options).toHaveText([`${world.url}/ipfs/`, second], { timeout: 2000 });
  }).toPass();
  await options.last().click();
  await expect(options).toHaveCount(0);
  await leaveSettings(app);

  const image = 'ipfs://QmXkvkB8dfdZSjGYLBKWe5oKD4sgUWwgR9mRZPbCqjdFGc';
  const picture = page.waitForResponse(second + image.slice(7));
  await app.open('NftDetail', { item: { address: stranger(), tokenId: '1', image } });
  expect((await picture).ok()).toBe(true);

  await page.route('**/gateways/1/**', route => route.abort());
  await openSetting(app, 'Advanced');
  await expect(button(app, 'IPFS Gateway')).toHaveText('Your current IPFS gateway is down');
});

test('the state log of a signed-in wallet holds none of its secrets', async ({ app, page }) => {
  const { address } = await becomeShopper(app);
  const hint = 'under the blue vase';
  await page.evaluate(`lumacor.values.setItem('seedphraseHints', '{"manualBackup":"${hint}"}')`);
  const pairing = 'c0ffee'.repeat(10);
  await app.dispatch({
    type: 'ADD_TO_BROWSER_HISTORY',
    url: `https://link.test/wc?uri=wc:a@1?key=${pairing}`,
  });
  const session = await page.evaluate<string>(`lumacor.values.getItem('login_data')`);
  const { email, ticket, ssid } = JSON.parse(session).data;
  const key = await app.call('KeyringController', 'exportAccount', PASSWORD, address);
  const phrase = await app.call('KeyringController', 'exportSeedPhrase', PASSWORD);
  const { cipher, salt } = JSON.parse((await controllers(app)).KeyringController.vault);

  await openSetting(app, 'Advanced');
  const download = page.waitForEvent('download');
  await button(app, 'DOWNLOAD STATE LOGS').click();
  const log = readFileSync(await (await download).path(), 'utf8');

  for (const secret of [cipher, salt, key, phrase, PASSWORD, hint, email, ticket, ssid, pairing]) {
    expect(secret).toMatch(/.{8}/);
    expect(log).not.toContain(secret);
  }
  const { engine, ...slices } = JSON.parse(log);
  expect(Object.keys(slices)).toHaveLength(Object.keys(await app.state()).length - 1);
  expect(engine.backgroundState.KeyringController.keyrings[0]).toEqual({
    type: 'HD Key Tree',
    accounts: [address],
  });
});

test('the lock time decides when the wallet locks', async ({ app, page }) => {
  await page.clock.install();
  await app.withWallet();
  await openSetting(app, SECURITY);
  const isOpenAfter = async (away: number) => {
    await app.setVisible(false);
    await page.clock.fastForward(away);
    await app.setVisible(true);
    return app.call('KeyringController', 'isUnlocked');
  };
  await pick(app, 'Auto-lock', 'Never');
  expect(await isOpenAfter(3_600_000)).toBe(true);
  await pick(app, 'Auto-lock', 'After 5 minutes');
  await restartAndLogIn(app);
  expect(await isOpenAfter(200_000)).toBe(true);
  await expect.poll(() => isOpenAfter(301_000)).toBe(false);
});

test('the security page leads to the hint, the keys, the password and the backup', async ({ app, page }) => {
  await app.withWallet();
  await page.evaluate(`lumacor.values.setItem('seedphraseHints', '{"manualBackup":"attic","other":1}')`);
  await openSetting(app, SECURITY);
  await page.getByRole('link', { name: 'View hint' }).click();
  const hint = page.getByRole('textbox', { name: 'Recovery hint' });
  await expect(hint).toHaveValue('attic');
  await hint.fill(app.world.phrase);
  await button(app, 'Save').click();
  await button(app, 'OK').click();
  await hint.fill('cellar');
  await button(app, 'Save').click();
  await expect
    .poll(() => page.evaluate(`lumacor.values.getItem('seedphraseHints')`))
    .toBe('{"manualBackup":"cellar","other":1}');

  const secret = page.getByTestId('private-credential-text');
  for (const [name, value] of [
    ['Reveal Secret Recovery Phrase', app.world.phrase],
    ['Show private key', app.world.chains[56].accounts[0].privateKey.slice(2)],
  ]) {
    await button(app, name).click();
    await holdToReveal(app, PASSWORD, secret);
    await expect(secret).toHaveValue(value);
    await app.open('SecuritySettings');
    await expect(secret).toHaveCount(0);
  }
  await button(app, 'Change password').click();
  await expect.poll(async () => (await app.state()).navigation.currentRoute).toBe('ResetPassword');
  await app.open('SecuritySettings');

  await app.dispatch({ type: 'SEEDPHRASE_NOT_BACKED_UP' });
  await expect(page.getByRole('link', { name: 'View hint' })).toHaveCount(0);
  await button(app, 'Back up now').click();
  await expect.poll(async () => (await app.state()).navigation.currentRoute).toBe('AccountBackupStep1');
});

test('the browser follows the search engine and privacy mode, and forgets hosts and history', async ({
  app,
  page,
  world,
}) => {
  const browser = await Browser.open(app);
  const change = async (row: string, act: () => Promise<void>) => {
    await app.open('SettingsView');
    await button(app, row).click();
    await act();
    await leaveSettings(app);
  };
  const clear = (name: string) =>
    change(SECURITY, async () => {
      await button(app, name).click();
      await button(app, 'CLEAR').click();
      await expect(button(app, name)).toBeDisabled();
    });

  await change('General', () => pick(app, 'Search Engine', 'DuckDuckGo'));
  const search = page.waitForRequest(/\?q=grey/);
  await browser.enter('grey heron');
  expect((await search).url()).toBe(`${world.url}/search/?q=grey%20heron`);

  const dapp = await Dapp.open(app);
  const told = async () => (await dapp.request('eth_accounts')).result;
  const me = [expect.stringMatching(new RegExp(world.chains[56].accounts[0].address, 'i'))];
  expect(await told()).toEqual([]);
  await change(SECURITY, () => toggle(app, 'Privacy mode').click());
  expect(await told()).toEqual(me);
  await change(SECURITY, () => toggle(app, 'Privacy mode').click());
  expect(await told()).toEqual([]);
  await dapp.connect();
  await clear('Clear privacy data');
  expect(await told()).toEqual([]);

  await clear('Clear browser history');
  await browser.expectPage('Lumacor', 'market.localhost');
  expect(JSON.stringify(await browser.saved())).not.toMatch(/dapp|heron/);
});

test('without "Get incoming transactions" the explorer is not asked', async ({ app, page }) => {
  await page.clock.install();
  const flow = await new SendFlow(app).prepare();
  await openSetting(app, SECURITY);
  await toggle(app, 'Get incoming transactions').click();
  await restartAndLogIn(app);

  const asked = watch(app, /\/explorer/);
  await flow.asNewAccount(1n);
  await app.open('TransactionsHomeModal');
  await page.clock.fastForward(200_000);
  await page.getByTestId('txn-screen').waitFor();
  await openSetting(app, SECURITY);
  await page.clock.fastForward(200_000);
  await toggle(app, 'Get incoming transactions').scrollIntoViewIfNeeded();
  expect(asked).toEqual([]);

  await toggle(app, 'Get incoming transactions').click();
  await page.clock.fastForward(200_000);
  await expect.poll(() => asked).not.toEqual([]);
});

test('after analytics is switched off only that answer leaves the app', async ({ app, page }) => {
  const told = await collectEvents(app);
  const answers = () => told('track', /Preference/).map(([, properties]) => properties);
  await app.withWallet();
  await openSetting(app, SECURITY);
  await expect.poll(() => told('track', /Settings/)).toHaveLength(1);
  await page.getByTestId('vantrel-switch').click();
  await expect(page.getByText('Vantrel Opt-out')).toBeVisible();
  await button(app, 'OK').click();
  await expect
    .poll(answers)
    .toEqual([{ analytics_option_selected: 'Metrics Opt Out', updated_after_onboarding: true }]);

  const sent = watch(app, /\/events/);
  await restartAndLogIn(app);
  await openSetting(app, SECURITY);
  await expect(page.getByTestId('vantrel-switch')).not.toBeChecked();
  await page.getByTestId('vantrel-switch').hover();
  expect(sent).toEqual([]);
  await page.getByTestId('vantrel-switch').click();
  await expect.poll(answers).toHaveLength(2);
});

test('"No Thanks" drops the events that waited, also where analytics was on', async ({ app, page }) => {
  const told = await collectEvents(app);
  await app.open('OnboardingRootNav', { screen: 'OnboardingNav', params: { screen: 'OptinMetrics' } });
  await app.dispatch({ type: 'SAVE_EVENT', event: [{ category: 'Waited' }] });
  await page.getByTestId('cancel-button').click();
  await expect
    .poll(() => told('track', /Waited|Preference/))
    .toEqual([
      [
        'Analytics Preference Selected',
        { analytics_option_selected: 'Metrics Opt Out', updated_after_onboarding: false },
      ],
    ]);
});

test('the detection switches exist on the main network only, and set its services to work', async ({
  app,
  page,
}) => {
  const open = (screen: string, params?: object) =>
    app.open('SettingsView', { screen: 'SettingsFlow', params: { screen, params } });
  await app.withWallet();
  await open('ExperimentalSettings', { isFullScreenModal: true });
  await expect(button(app, 'VIEW SESSIONS')).toBeVisible();
  await expect(page.getByTestId('token-detection-section')).toHaveCount(0);
  await app.call('NetworkController', 'setProviderType', 'mainnet');
  const tokenList = page.waitForRequest('**/networks/1/tokens');
  await toggle(app, 'Enhanced Token Detection').click();
  await tokenList;
  await button(app, 'Close').click();
  await expect(button(app, 'VIEW SESSIONS')).toHaveCount(0);

  await open('SecuritySettings', { scrollToBottom: true });
  const [service, detection] = [toggle(app, 'Enable OpenSea API'), toggle(app, 'Autodetect NFTs')];
  await expect(detection).toBeInViewport();
  await expect(detection).toBeDisabled();
  await service.click();
  await detection.click();
  await app.call('CollectibleDetectionController', 'detectCollectibles');
  await expect.poll(async () => (await controllers(app)).CollectiblesController.collectibles).not.toEqual([]);
  await service.click();
  await expect(detection).not.toBeChecked();
});

test('the theme changes at once and stays; the about page names the version and opens its pages', async ({
  app,
  page,
}) => {
  await app.withWallet();
  await openSetting(app, 'About Lumacor');
  await expect(page.getByText(/^Lumacor v\d+\.\d+\.\d+ \(\d+\)$/)).toBeVisible();
  await app.open('ThemeSettings');
  await expect(page.getByRole('radio', { name: 'System' })).toBeChecked();
  await page.getByRole('radio', { name: 'Dark' }).click();
  await expect(page.getByTestId('theme-settings')).toHaveCount(0);
  await expect(page.getByTestId('app-settings-screen')).toHaveCSS('background-color', 'rgb(36, 39, 42)');

  for (const [name, path] of [
    ['Terms of use', 'docs/terms-of-service'],
    ['Visit our Website', 'maker/'],
  ]) {
    const answer = page.waitForResponse(`**/pages/${path}`);
    await button(app, name).click();
    expect((await answer).ok()).toBe(true);
    await app.open('CompanySettings');
  }
  await restartAndLogIn(app);
  await app.open('ThemeSettings');
  await expect(page.getByRole('radio', { name: 'Dark' })).toBeChecked();
});
