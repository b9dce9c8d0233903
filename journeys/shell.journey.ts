import { expect, test, type AppPage } from './app';

const tab = ({ page }: AppPage, name: string) => page.getByRole('tab', { name, exact: true });
const route = async (app: AppPage) => (await app.state()).navigation.currentRoute;

/** Payments of other journeys to the world's account would come in between as notices of their own. */
const muteExplorer = (app: AppPage) => app.dispatch({ type: 'SET_THIRD_PARTY_API_MODE', enabled: false });

const notify = (app: AppPage, id: string, autodismiss: number) =>
  app.dispatch({
    type: 'SHOW_SIMPLE_NOTIFICATION',
    id,
    autodismiss,
    title: id,
    description: 'Something has happened',
    status: 'success',
  });

test('the first start speaks Japanese and sets up the chain; the next one changes neither', async ({
  page,
  app,
  appUrl,
  browser,
}) => {
  const fresh = await browser.newPage();
  await fresh.goto(appUrl);
  await expect(fresh.getByRole('button', { name: /[ぁ-んァ-ン]/ }).first()).toBeVisible();
  await fresh.close();

  const engine = async () => (await app.state()).engine.backgroundState;
  await expect
    .poll(async () => (await engine()).NetworkController.provider)
    .toMatchObject({ type: 'rpc', chainId: '56', ticker: 'BNB', nickname: 'BSC Main Network' });
  await app.withWallet();
  await app.restart();
  await app.logIn();
  await expect(tab(app, 'Service')).toBeVisible();
  const { PreferencesController, CurrencyRateController } = await engine();
  expect(PreferencesController.frequentRpcList).toHaveLength(1);
  expect(CurrencyRateController.nativeCurrency).toBe('BNB');
  await expect(page.getByRole('tablist').last().getByRole('tab')).toHaveCount(5);
});

test('the splash picture covers the first screen for a while and goes by itself', async ({
  page,
  appUrl,
}) => {
  // Timed inside the page, so that a busy machine can only make the stay longer.
  await page.addInitScript(`new MutationObserver(() => {
    if (document.querySelector('[data-testid="splash-cover"]')) globalThis.coveredAt ??= performance.now();
    else if (globalThis.coveredAt) globalThis.coveredFor ??= performance.now() - globalThis.coveredAt;
  }).observe(document, { childList: true, subtree: true })`);
  await page.goto(appUrl);
  await expect.poll(() => page.evaluate('globalThis.coveredFor ?? 0')).toBeGreaterThan(2500);
});

test('tabs, aliases and a change of language', async ({ app }) => {
  const { page } = app;
  await app.withWallet();
  await tab(app, 'Community').click();
  await expect.poll(() => route(app)).toBe('KeldaShequ');
  await tab(app, 'Me').click();
  await expect.poll(() => route(app)).toBe('KeldaMe');

  await app.open('WalletTabHome');
  await app.open('SendFlowView');
  await expect.poll(() => route(app)).toBe('SendTo');
  await app.open('WalletView');
  await expect.poll(() => route(app)).toBe('KeldaWallet');
  await expect(page.getByTestId('send-cancel-button')).toHaveCount(0);
  await page.getByTestId('burger-menu-title-back-arrow-button').click();
  await expect(tab(app, 'Me')).toHaveAttribute('aria-selected', 'true');

  await app.open('WalletView');
  await app.choose({ language: 'ja' });
  await expect(tab(app, 'ホーム')).toHaveAttribute('aria-selected', 'true');
});

test('notices take turns, and one that is taken away leaves the next its whole time', async ({ app }) => {
  const { page } = app;
  const title = page.getByTestId('notification-title');
  await muteExplorer(app);
  await app.withWallet();
  await expect(tab(app, 'Home')).toBeVisible();
  await page.clock.install();
  await notify(app, 'First', 60_000);
  await notify(app, 'Second', 120_000);
  await notify(app, 'Third', 60_000);
  await expect(title).toHaveText('First');
  await expect(title).toBeInViewport();

  await app.dispatch({ type: 'REMOVE_NOTIFICATION_BY_ID', id: 'First' });
  await expect(title).toHaveText('Second');
  await page.clock.fastForward(61_000);
  await page.clock.runFor(1000);
  expect(await title.textContent()).toBe('Second');
  await page.clock.fastForward(60_000);
  await expect(title).toHaveText('Third');
  await page.clock.fastForward(60_000);
  await expect(title).toHaveCount(0);
});

test('a notice that comes and goes never lies over the bar below it', async ({ app }) => {
  const { page } = app;
  await muteExplorer(app);
  await app.withWallet();
  // Watched inside the page, where a busy machine shows fewer places on its way, but none that it does not take.
  await tab(app, 'Me').evaluate(bar => {
    const { x, y, width, height } = bar.getBoundingClientRect();
    const seen = ((globalThis as any).covers = new Set<boolean>());
    const look = () => {
      seen.add(!bar.contains(document.elementFromPoint(x + width / 2, y + height / 2)));
      requestAnimationFrame(look);
    };
    look();
  });
  await notify(app, 'News', 1500);
  await expect(page.getByTestId('notification-title')).toBeInViewport();
  await expect(page.getByTestId('notification-title')).toHaveCount(0);
  expect(await page.evaluate(() => [...(globalThis as any).covers])).toEqual([false]);
});

test('a toast stands above a notice', async ({ app }) => {
  const { page } = app;
  await muteExplorer(app);
  await app.withWallet();
  await app.open('BorvikStack', { screen: 'NftSellDetail', params: { selectedNFT: { stage: 1 } } });
  await notify(app, 'News', 60_000);
  await expect(page.getByTestId('notification-title')).toBeInViewport();
  await page.getByRole('button', { name: 'Contract address' }).click();
  const [toast, notice] = await Promise.all([
    page.getByTestId('toast').boundingBox(),
    page.getByTestId('notification-title').boundingBox(),
  ]);
  expect(toast!.y + toast!.height).toBeLessThan(notice!.y);
});

test('the lock covers sheets, alerts and notices, and a link waits for the password', async ({ app }) => {
  const { page, world } = app;
  await muteExplorer(app);
  await app.withWallet();
  await app.open('WalletView');
  await expect(page.getByTestId('wallet-screen')).toBeVisible();
  await app.link('ethereum:nobody');
  await app.dispatch({ type: 'TOGGLE_ACCOUNT_MODAL' });
  await expect(page.getByRole('alertdialog', { includeHidden: true })).toHaveCount(1);
  await expect(page.getByTestId('backdrop')).toHaveCount(1);

  await app.dispatch({ type: 'SET_LOCK_TIME', lockTime: 0 });
  await app.setVisible(false);
  await expect.poll(() => route(app)).toBe('LockScreen');
  await app.dispatch({ type: 'TOGGLE_ACCOUNT_MODAL' });
  await notify(app, 'Secret news', 60_000);
  await app.link(`ethereum:${world.chains[56].accounts[1].address}`);
  await app.open('SettingsView');
  await page.keyboard.press('Escape');
  await expect(page.getByRole('button')).toHaveCount(0);
  await expect(page.getByText(/./).filter({ visible: true })).toHaveCount(0);
  for (let press = 0; press < 3; press++) await page.keyboard.press('Tab');
  await expect(page.locator('#root :focus')).toHaveCount(0);
  expect(await route(app)).toBe('LockScreen');

  await app.setVisible(true);
  await expect(page.getByTestId('login-password-input')).toBeVisible();
  await expect(page.getByRole('alertdialog')).toHaveCount(0);
  await app.logIn();
  await expect.poll(() => route(app)).toBe('SendTo');
  await expect(page.getByText('Secret news')).toBeVisible();
});

test('the reminder of the backup leaves the tabs free, and stays away once it is put off', async ({
  app,
}) => {
  const { page } = app;
  await muteExplorer(app);
  await app.withWallet();
  await app.dispatch({ type: 'SEEDPHRASE_NOT_BACKED_UP' });
  await expect(page.getByTestId('backup-alert')).toBeVisible();
  await tab(app, 'Me').click();
  await page.getByTestId('notification-remind-later-button').click();
  const skip = page.getByRole('button', { name: 'Skip' });
  await expect(skip).toBeDisabled();
  await page.getByTestId('skip-backup-text').click();
  await skip.click();
  await expect(skip).toHaveCount(0);

  await app.leaveAndRestart();
  await app.logIn();
  await expect(tab(app, 'Me')).toBeVisible();
  await expect(page.getByTestId('backup-alert')).toHaveCount(0);
});

test('a new version is offered at the start; a forced one cannot be turned away', async ({ app }) => {
  const { page, world } = app;
  const dialog = page.getByTestId('update-dialog');
  const updateUrl = `${world.url}/`;
  try {
    world.update = { isUpdate: true, title: 'Version 2', updateContent: 'Faster.', updateUrl };
    await app.restart();
    await expect(dialog).toContainText('Faster.');
    expect(world.seen('backend').find(({ path }) => path.includes('update.json'))?.path).toMatch(
      /packageName=fi.tavrin.app&currentVersion=\d+&device=2/,
    );
    await dialog.getByRole('button').last().click();
    await expect(dialog).toHaveCount(0);

    world.update.forceUpdate = true;
    await app.restart();
    const opened = page.context().waitForEvent('page');
    await dialog.getByRole('button').click();
    await expect(await opened).toHaveURL(updateUrl);
    await page.keyboard.press('Escape');
    await expect(dialog.getByRole('button')).toBeEnabled();
  } finally {
    world.update = { isUpdate: false };
  }
});
