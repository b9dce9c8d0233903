import type { Route } from '@playwright/test';
import { expect, test, type AppPage } from './app';
import { button, controllers, longPress, openSettings } from './settingsSteps';

const customNetworks = async (app: AppPage) => (await controllers(app)).PreferencesController.frequentRpcList;

async function openNetworks(app: AppPage) {
  await openSettings(await app.withWallet());
  await button(app, 'Networks').click();
}

test('a network is added only once its node has confirmed it', async ({ app }) => {
  const { page, world } = app;
  const node = `${world.url}/chain1337`;
  await openNetworks(app);
  await button(app, 'Add Network').click();
  const [urlWarning, idWarning] = [page.getByTestId('rpc-url-warning'), page.getByTestId('chain-id-warning')];
  const add = page.getByTestId('network-add-button');
  const enter = async (url: string, chainId: string) => {
    await page.getByTestId('input-rpc-url').fill(url);
    await page.getByTestId('input-chain-id').fill(chainId);
    await page.getByTestId('input-network-symbol').fill('hbr');
  };
  await page.getByTestId('input-network-name').fill('Harbour');

  await enter('http://10.example.org', '01337');
  await expect(urlWarning).toHaveText('URIs require the appropriate HTTPS prefix');
  await expect(idWarning).toHaveText('Invalid number. Remove any leading zeros.');
  await expect(add).toBeDisabled();

  await enter(`${world.url}/chain56/`, '56');
  await expect(urlWarning).toHaveText('This network has already been added.');
  await expect(add).toBeDisabled();

  await enter(`${node}/dead`, '1337');
  await add.click();
  await expect(idWarning).toHaveText('Could not fetch chain ID. Is your RPC URL correct?');

  for (const [typed, told] of [
    ['56', '1337'],
    ['0x38', '0x539'],
  ]) {
    await enter(node, typed);
    await add.click();
    await expect(idWarning).toHaveText(`The endpoint returned a different chain ID: ${told}`);
  }
  expect(await customNetworks(app)).toHaveLength(1);
  expect((await controllers(app)).NetworkController.provider.chainId).toBe('56');

  await enter(`${node}/`, '0x539');
  await add.click();
  await expect
    .poll(() => controllers(app))
    .toMatchObject({
      NetworkController: { network: '1337', provider: { rpcTarget: node } },
      CurrencyRateController: { nativeCurrency: 'HBR' },
    });
  expect((await customNetworks(app))[1]).toMatchObject({
    rpcUrl: node,
    chainId: '1337',
    nickname: 'Harbour',
  });
  await expect(page.getByTestId('network-education-modal')).toContainText('Harbour');
  await button(app, 'Got it').click();
  await expect(page.getByTestId('network-education-modal')).toBeHidden();
  await expect(page.getByTestId('wallet-screen')).toBeInViewport();
  await expect(page.getByTestId('new-rpc-screen')).toBeHidden();

  await app.openDrawer();
  await page
    .getByTestId('drawer-screen')
    .getByRole('button', { name: /^Settings/ })
    .click();
  await expect.poll(async () => (await app.state()).navigation.currentRoute).toBe('Settings');
});

test('a network is edited without colliding with itself, and removed', async ({ app }) => {
  const { page, world } = app;
  const node = `${world.url}/chain56`;
  const save = page.getByTestId('network-add-button');
  await openNetworks(app);

  await button(app, 'Goerli Test Network').click();
  await expect(page.getByTestId('input-chain-id')).toHaveValue('5');
  await expect(page.getByTestId('input-rpc-url')).not.toBeEditable();
  await expect(save).toBeHidden();
  await page.getByRole('button', { name: 'Back' }).last().click();

  await button(app, 'BSC Main Network').click();
  await expect(save).toBeDisabled();
  await page.getByTestId('input-rpc-url').fill(`${node}/`);
  await page.getByTestId('input-network-name').fill('Smart Chain');
  await save.click();
  await expect.poll(() => customNetworks(app)).toMatchObject([{ rpcUrl: node, nickname: 'Smart Chain' }]);
  await expect(page.getByTestId('rpc-url-warning')).toBeHidden();
  await button(app, 'Got it').click();

  await app.open('SettingsView', { screen: 'SettingsFlow', params: { screen: 'NetworksSettings' } });
  const row = page.getByTestId('rpc-networks').getByRole('button');
  await longPress(row);
  await button(app, 'Cancel').click();
  await expect(page.getByTestId('action-sheet')).toBeHidden();
  await longPress(row);
  await button(app, 'Remove').click();
  await expect(page.getByTestId('rpc-networks')).toBeHidden();
  await expect
    .poll(() => controllers(app))
    .toMatchObject({
      NetworkController: { network: '1', provider: { type: 'mainnet' } },
      CurrencyRateController: { nativeCurrency: 'ETH' },
    });

  // The next start brings the default network back, and keeps the language.
  await app.leaveAndRestart();
  await expect(page.getByText('Welcome Back!')).toBeVisible();
  await expect
    .poll(() => controllers(app))
    .toMatchObject({
      NetworkController: { network: '56' },
      CurrencyRateController: { nativeCurrency: 'BNB' },
    });
  expect(await customNetworks(app)).toMatchObject([{ nickname: 'BSC Main Network' }]);
});

test("a network that is added above a token's page leads to the wallet", async ({ app }) => {
  const { page, world } = app;
  await app.withWallet();
  await app.open('WalletView');
  await page.getByRole('tab', { name: 'TOKENS' }).click();
  await page.getByText(/ USDT$/).click();
  await expect(page.getByTestId('token-asset-overview')).toBeVisible();
  await app.open('SettingsView');
  await button(app, 'Networks').click();
  await button(app, 'Add Network').click();
  await page.getByTestId('input-rpc-url').fill(`${world.url}/chain1337`);
  await page.getByTestId('input-chain-id').fill('1337');
  await page.getByTestId('network-add-button').click();
  await button(app, 'Got it').click();
  await expect(page.getByTestId('wallet-screen')).toBeInViewport();
});

test('whoever leaves the form while the node is asked keeps their network', async ({ app }) => {
  const { page, world } = app;
  await openNetworks(app);
  await button(app, 'Add Network').click();
  await page.getByTestId('input-rpc-url').fill(`${world.url}/chain1337/held`);
  await page.getByTestId('input-chain-id').fill('1337');
  const held: Route[] = [];
  await page.route('**/held', route => void held.push(route));
  await page.getByTestId('network-add-button').click();
  await expect.poll(() => held.length).toBe(1);
  await page.getByRole('button', { name: 'Back' }).last().click();
  await expect(page.getByTestId('new-rpc-screen')).toBeHidden();
  await Promise.all([
    page.waitForEvent('requestfinished', request => request.url().endsWith('/held')),
    held[0].continue(),
  ]);

  await button(app, 'BSC Main Network').click();
  await expect(page.getByTestId('input-chain-id')).toHaveValue('56');
  expect(await customNetworks(app)).toHaveLength(1);
});
