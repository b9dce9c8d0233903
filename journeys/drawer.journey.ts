import { expect, test, type AppPage } from './app';
import { controllers } from './settingsSteps';

const selected = async (app: AppPage) => (await controllers(app)).PreferencesController.selectedAddress;
const chainId = async (app: AppPage) => (await controllers(app)).NetworkController.provider.chainId;
const route = async (app: AppPage) => (await app.state()).navigation.currentRoute;
const row = ({ page }: AppPage, name: string) =>
  page.getByTestId('drawer-screen').getByRole('button', { name: new RegExp(name) });

test.beforeEach(async ({ app }) => {
  await app.withWallet();
  await expect.poll(() => chainId(app)).toBe('56');
});

/** Puts a pointer down at `x`, on the height of the menu's rows. */
const pointers = {
  async mouse({ page: { mouse } }: AppPage, x: number) {
    await mouse.move(x, 560);
    await mouse.down();
    return { to: (next: number) => mouse.move(next, 560), lift: () => mouse.up() };
  },
  async finger({ page }: AppPage, x: number) {
    const browser = await page.context().newCDPSession(page);
    const touch = (type: 'touchStart' | 'touchMove' | 'touchEnd', ...places: number[]) =>
      browser.send('Input.dispatchTouchEvent', { type, touchPoints: places.map(at => ({ x: at, y: 560 })) });
    await touch('touchStart', x);
    return { to: (next: number) => touch('touchMove', next), lift: () => touch('touchEnd') };
  },
};

for (const [name, press] of Object.entries(pointers))
  test(`the open drawer follows the ${name}, and a closed one leaves the edge to the page`, async ({
    app,
  }) => {
    const { page } = app;
    const panel = page.getByTestId('drawer-screen');
    const shown = async () => {
      const { x, width } = (await panel.boundingBox())!;
      return Math.round(x + width);
    };
    const drag = async (from: number, to: number) => {
      const pointer = await press(app, from);
      const step = to > from ? 20 : -20;
      for (let x = from + step; x !== to + step; x += step) await pointer.to(x);
      return async () => {
        // Pausing before the release gives the drag no velocity.
        await page.waitForTimeout(200);
        await pointer.lift();
      };
    };
    await page.getByRole('tab', { name: 'Home' }).click({ trial: true });

    await (
      await drag(10, 230)
    )();
    await expect(panel).toBeHidden();

    await app.openDrawer();
    await expect.poll(shown).toBe(315);
    // The row under the pointer moves with it and is not pressed.
    const before = await route(app);
    const letGo = await drag(280, 200);
    await expect.poll(shown).toBe(235);
    await letGo();
    await expect.poll(shown).toBe(315);
    expect(await route(app)).toBe(before);
    await (
      await drag(280, 40)
    )();
    await expect(panel).toBeHidden();

    await app.openDrawer();
    await page.getByTestId('drawer-backdrop').click();
    await expect(panel).toBeHidden();
  });

test('the history leads back into the drawer, which opens one sheet and the send flow', async ({ app }) => {
  const { page } = app;
  await app.openDrawer();
  await row(app, 'Activity').click();
  await page.getByRole('button', { name: 'Back', exact: true }).last().click();
  await page.getByTestId('drawer-receive-button').click();
  await expect(page.getByTestId('receive-request-screen')).toHaveCount(1);
  await page.keyboard.press('Escape');
  await page.getByTestId('drawer-send-button').click();
  await expect(page.getByTestId('send-screen')).toBeVisible();
  expect((await app.state()).transaction.selectedAsset).toMatchObject({ symbol: 'BNB', isETH: true });
});

test('the keyboard alone reaches the wallet and its drawer, and stays inside that', async ({ app }) => {
  const { page } = app;
  await page.getByRole('tab', { name: 'Home' }).click({ trial: true });
  for (const control of ['open-wallet', 'wallet-menu-button']) {
    await expect(async () => {
      await page.keyboard.press('Tab');
      await expect(page.getByTestId(control)).toBeFocused({ timeout: 200 });
    }).toPass({ intervals: [0] });
    await page.keyboard.press('Enter');
  }
  await expect(page.getByTestId('drawer-backdrop')).toBeEnabled();
  for (const stop of [
    'drawer-backdrop',
    'navbar-account-button',
    'drawer-send-button',
    'drawer-receive-button',
  ]) {
    await page.keyboard.press('Tab');
    await expect(page.getByTestId(stop)).toBeFocused();
  }
  await page.keyboard.press('Tab');
  await page.keyboard.press('Enter');
  await expect(page.getByTestId('drawer-screen')).toBeHidden();
});

test("the main network's explanation leads to adding tokens, and there an account goes by its ENS name", async ({
  app,
}) => {
  const { page } = app;
  await app.call(
    'PreferencesController',
    'setSelectedAddress',
    await app.call('KeyringController', 'addNewAccount'),
  );
  await app.open('WalletView');
  await page.getByTestId('open-networks-button').click();
  await expect(page.getByTestId('networks-list-title')).toHaveText('Networks');
  await page.getByRole('radio', { name: 'Ethereum Main Network' }).click();
  await page.getByRole('link', { name: 'Add them manually.' }).click();
  await expect.poll(() => route(app)).toBe('AddAsset');
  await expect(page.getByTestId('network-education-modal')).toBeHidden();

  await app.open('WalletView');
  await expect(page.getByTestId('edit-account-label')).toHaveText('alice.eth');
  await app.openDrawer();
  await page.getByTestId('drawer-screen').getByRole('button', { name: 'alice.eth' }).click();
  await expect(page.getByTestId('account-list-dragger')).toBeVisible();
  await expect(page.getByTestId('account-list').getByRole('radio', { checked: true })).toContainText(
    'alice.eth',
  );
});

for (const [name, screen] of [
  ['Activity', 'TransactionsView'],
  ['Import an Account', 'ImportPrivateKey'],
  ['View on', 'SimpleWebview'],
  ['Settings', 'Settings'],
])
  test(`"${name}" opens its screen and leaves the drawer closed`, async ({ app }) => {
    await app.openDrawer();
    await row(app, name).click();
    await expect.poll(() => route(app)).toBe(screen);
    await expect(app.page.getByTestId('drawer-screen')).not.toBeAttached();
  });

test('accounts are made, chosen and removed, and stay so after a restart', async ({ app }) => {
  const { page } = app;
  const [first, second, , , , imported] = app.world.chains[56].accounts;
  const account = (address: string) => page.getByTestId(`account-${address}`);
  const openAccounts = async () => {
    await app.openDrawer();
    await page.getByTestId('drawer-screen').getByTestId('navbar-account-button').click();
  };
  // The imported account is last among the identities, but the new account will come before it in the vault.
  await app.call('KeyringController', 'importAccountWithStrategy', 'privateKey', [imported.privateKey]);

  await app.openDrawer();
  await row(app, 'Create New Account').click();
  await expect.poll(() => selected(app)).toBe(second.address);
  await expect(page.getByTestId('drawer-screen')).toBeHidden();

  await openAccounts();
  await expect(account(second.address)).toBeChecked();
  await expect(account(first.address)).toContainText(/[1-9][\d.]* BNB/);
  await account(imported.address).click();
  await expect(page.getByTestId('account-list')).toBeHidden();
  await expect(page.getByTestId('drawer-screen')).toBeHidden();
  expect(await selected(app)).toBe(imported.address);

  await openAccounts();
  await expect(page.getByTestId('drawer-screen')).toContainText('IMPORTED');
  await account(imported.address).hover();
  await page.mouse.down();
  await expect(page.getByText('Do you really want to remove this account?')).toContainText(
    'Account 2 was imported, so your Secret Recovery Phrase does not bring it back.',
  );
  await page.mouse.up();
  await page.getByRole('button', { name: 'Yes, remove it' }).click();
  await expect(page.getByTestId('account-list')).toBeHidden();

  await app.restart();
  await app.logIn();
  await openAccounts();
  await expect(page.getByTestId('account-list').getByRole('radio')).toHaveCount(2);
  await expect(account(second.address)).toBeChecked();
});

test('a network is explained once, and one with an unusable chain id is refused', async ({ app }) => {
  const { page, world } = app;
  const education = page.getByTestId('network-education-modal');
  const list = page.getByTestId('networks-list');
  const choose = async (name: string) => {
    await page.getByTestId('open-networks-button').click();
    await list.getByRole('radio', { name }).click();
    await expect(list).toBeHidden();
  };
  const gotIt = async () => {
    await education.getByRole('button', { name: 'Got it' }).click();
    await expect(education).toBeHidden();
  };
  await app.call(
    'PreferencesController',
    'addToFrequentRpcList',
    `${world.url}/chain97`,
    '0x61',
    'tBNB',
    'Old',
  );

  await app.open('WalletView');
  await choose('Ethereum Main Network');
  await expect(education).toContainText('The native token on this network is ETH.');
  await page.keyboard.press('Escape');
  await gotIt();
  await expect.poll(async () => (await controllers(app)).NetworkController.network).toBe('1');
  expect((await controllers(app)).CurrencyRateController.nativeCurrency).toBe('ETH');

  await choose('BSC Main Network');
  await gotIt();
  expect(await chainId(app)).toBe('56');
  await choose('Ethereum Main Network');
  await expect(education).toBeHidden();
  expect(await chainId(app)).toBe('1');

  await choose('Old');
  await expect(page.getByTestId('invalid-custom-network-alert')).toContainText(`${world.url}/chain97`);
  await expect(education).toBeHidden();
  expect(await chainId(app)).toBe('1');
  await page.getByRole('button', { name: 'Edit network' }).click();
  await expect.poll(() => route(app)).toBe('NetworkSettings');
});

test('"Lock" locks, and a link that comes meanwhile waits for the password and opens once', async ({
  app,
}) => {
  const { page } = app;
  const payee = app.world.chains[56].accounts[3].address;
  const lock = async (answer: string) => {
    await row(app, 'Lock').last().click();
    await page.getByRole('button', { name: answer, exact: true }).click();
  };
  await app.openDrawer();
  await lock('NO');
  expect(await app.call('KeyringController', 'isUnlocked')).toBe(true);
  await lock('YES');
  await expect(page.getByTestId('login-password-input')).toBeVisible();
  expect(await app.call('KeyringController', 'isUnlocked')).toBe(false);

  await app.link(`ethereum:${payee}@56`);
  expect(await route(app)).toBe('Login');
  await app.logIn();
  await expect(page.getByTestId('send-screen')).toContainText(payee.slice(0, 6));

  await page.getByRole('button', { name: 'Cancel' }).click();
  await app.openDrawer();
  await lock('YES');
  await app.logIn();
  await app.openDrawer();
  await expect(page.getByTestId('send-screen')).toBeHidden();
});

test('no sheet stays above the lock, nor comes back after it', async ({ app }) => {
  const sheet = app.page.getByTestId('account-list');
  await app.dispatch({ type: 'TOGGLE_ACCOUNT_MODAL' });
  await expect(sheet).toBeVisible();
  await app.call('KeyringController', 'setLocked');
  await app.open('LockScreen');
  await expect(sheet).toBeHidden();
  await app.logIn();
  await app.openDrawer();
  await expect(sheet).toBeHidden();
});
