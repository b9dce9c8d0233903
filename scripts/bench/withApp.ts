import { chromium, type Page } from '@playwright/test';
import { serveApp } from 'sandbox/serveApp';
import { startWorld, type RunningWorld } from 'sandbox/startWorld';
import { buildApp } from '../buildApp';
import type { WithTestDoors } from '../WithTestDoors';

export const PASSWORD = 'correct horse';

/** Measures in a browser that shows the app with the world's wallet. */
export async function withApp<Result>(
  measure: (page: Page, world: RunningWorld) => Promise<Result>,
): Promise<Result> {
  const [world, build, server] = await Promise.all([startWorld(), buildApp().done, serveApp()]);
  const browser = await chromium.launch({ executablePath: process.env.CHROMIUM_PATH });
  try {
    world.appUrl = server.url;
    server.show(build, { WORLD_URL: world.url });
    const page = await browser.newPage({ viewport: { width: 390, height: 844 } });
    await page.goto(server.url);
    await page.waitForFunction(
      `globalThis.lumacor?.state().engine.backgroundState.NetworkController?.network === '56'`,
    );
    await page.evaluate(
      `lumacor.choose({ language: 'en' }).then(() => lumacor.makeWallet('${world.phrase}', '${PASSWORD}'))`,
    );
    return await measure(page, world);
  } finally {
    await Promise.all([browser.close(), world.stop(), server.stop()]);
  }
}

/** Replaces the wallet's history. */
export const setTransactions = (page: Page, transactions: object[]): Promise<void> =>
  page.evaluate(
    given =>
      (globalThis as WithTestDoors).lumacor
        .controllers()
        .TransactionController.update({ transactions: given }),
    transactions,
  );
