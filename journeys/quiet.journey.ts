import type { Page } from '@playwright/test';
import { expectHome } from './account';
import { expect, test } from './app';

/** Longer than the longest polling interval of balances, prices and fees. */
const A_WHILE = 4 * 60_000;
/** The explorer is not listed, because the check for incoming transactions never pauses. */
const POLLED = ['backend', 'chain56', 'content', 'gas', 'prices'];

/** The services that the app asks while that much time passes. */
async function askedInAWhile(page: Page): Promise<string[]> {
  const asked = new Set<string>();
  const note = (request: { url(): string }) => asked.add(new URL(request.url()).pathname.split('/')[1]);
  page.on('request', note);
  await page.clock.fastForward(A_WHILE);
  // Once this is answered, all that the timers asked for before it has been noted.
  await page.evaluate(() => fetch('/index.html'));
  page.off('request', note);
  return POLLED.filter(service => asked.has(service));
}

test('nothing is polled while the app is out of sight or locked, and all of it is on return', async ({
  app,
}) => {
  const { page } = app;
  await page.clock.install();
  await app.restart();
  await app.withWallet();
  await expectHome(app);
  // As a screen that shows a fee does.
  await app.call('GasFeeController', 'getGasFeeEstimatesAndStartPolling');
  // A poll in progress when the app is left still finishes, so the first period may not be quiet yet.
  const asked = () => expect.poll(() => askedInAWhile(page));
  await asked().toEqual(POLLED);

  await app.dispatch({ type: 'SET_LOCK_TIME', lockTime: -1 });
  await app.setVisible(false);
  await asked().toEqual([]);
  expect(await askedInAWhile(page)).toEqual([]);
  await app.setVisible(true);
  await asked().toEqual(POLLED);

  await app.dispatch({ type: 'SET_LOCK_TIME', lockTime: 0 });
  await app.setVisible(false);
  await expect.poll(() => app.call('KeyringController', 'isUnlocked')).toBe(false);
  await app.setVisible(true);
  await asked().toEqual([]);
  expect(await askedInAWhile(page)).toEqual([]);
  await app.logIn();
  await expectHome(app);
  await asked().toContain('prices');
});
