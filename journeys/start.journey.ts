/*
 * Checks what the app needs in order to start: onboarding and log-in appear without the common
 * file, a failed load of it can be repeated, and one tab at a time holds the wallet.
 * `breakCommonFile` puts a switch and a counter in front of the file, and the tests install it
 * before `restart` so that the fresh load passes through it. The tab test uses two `AppPage`s in
 * one browser context instead, since pages of one context share their storage.
 */
import type { Page } from '@playwright/test';
import { wallet } from './account';
import { AppPage, expect, test } from './app';

/**
 * Matches the end of an address such as `/__common-1a2b.js`; the `$` leaves out a `.js.map`.
 */
const COMMON_FILE = /\/__common-\w+\.js$/;

/** Makes the common file fail until the returned `mend` is called, and counts how often it is asked for. */
async function breakCommonFile(page: Page) {
  // The route handler reads `broken` at each request, so `mend` takes effect with the next one and
  // needs no new route. Aborted requests count in `asked` too.
  const file = { asked: 0, broken: true, mend: () => void (file.broken = false) };
  await page.route(COMMON_FILE, route => {
    file.asked++;
    return file.broken ? route.abort() : route.continue();
  });
  return file;
}

test('onboarding opens without the common file', async ({ app, page }) => {
  const common = await breakCommonFile(page);
  await app.restart();
  await expect(page.getByTestId('onboarding-screen')).toBeVisible();
  expect(common.asked).toBe(0);
});

test('the log-in opens in its language without the common file, which then comes once', async ({
  app,
  page,
}) => {
  await app.withWallet();
  const common = await breakCommonFile(page);
  await app.restart();
  await expect(page.getByText('Welcome Back!')).toBeVisible();
  expect(common.asked).toBe(0);

  common.mend();
  await app.logIn();
  await expect(page.getByRole('tab', { name: 'Home' })).toBeVisible();
  expect(common.asked).toBe(1);
});

test('a common file that failed is asked for again by the next import', async ({ app, page }) => {
  const common = await breakCommonFile(page);
  await app.restart();
  await app.choose({ language: 'en' });
  await app.open('ImportFromSeed');
  const tryAgain = page.getByRole('button', { name: /Try again/i });
  await expect(tryAgain).toBeVisible();

  common.mend();
  await tryAgain.click();
  await expect(page.getByTestId('onboarding-screen')).toBeVisible();
  await app.open('ImportFromSeed');
  await expect(page.getByTestId('submit')).toBeVisible();
});

test('of two tabs only one has the wallet, and the other can write nothing', async ({
  app,
  page,
  appUrl,
  world,
  camera,
}) => {
  await app.withWallet();
  const other = new AppPage(await page.context().newPage(), world, camera);
  await other.page.goto(appUrl);
  const elsewhere = 'open-elsewhere';
  await expect(other.page.getByTestId(elsewhere)).toBeVisible();

  // The first tab would load itself anew. As long as it cannot, it still has its old state.
  await page.route(appUrl, route => route.fulfill({ status: 204 }), { times: 1 });
  // The 204 makes the browser stay on the document it has. It is given once, so the `reload`
  // further down gets the real page.
  await other.page.getByRole('button', { name: 'Use it here' }).click();
  await other.ready();
  await other.logIn();
  await expect.poll(() => other.call('KeyringController', 'isUnlocked')).toBe(true);
  await app.call('PreferencesController', 'setSelectedAddress', '');
  await expect(page.evaluate(() => (globalThis as any).lumacor.flush())).rejects.toThrow('Another tab');
  await page.reload();
  await expect(page.getByTestId(elsewhere)).toBeVisible();

  // The account is added and flushed in the tab that now holds the wallet. After that tab closes,
  // equal wallets show that the first one took up the stored state and not its own old one.
  await other.call('KeyringController', 'addNewAccount');
  await other.page.evaluate(() => (globalThis as any).lumacor.flush());
  const kept = await wallet(other);
  await other.page.close();
  await app.ready();
  expect(await wallet(app)).toEqual(kept);
  expect(kept.accounts).toHaveLength(2);
});
