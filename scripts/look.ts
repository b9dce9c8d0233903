/**
 * Pictures of the app's screens, to see what users see:
 *
 *   npm run look -- Onboarding KeldaStack/KeldaWallet 'KeldaStack/Asset{"symbol":"BNB"}'
 *
 * Each route is opened with a wallet that has money (`--no-wallet` for a fresh phone) and saved in light and dark,
 * English and Japanese (`--theme light`, `--language en` for fewer). `--url` takes a running app in place of a build,
 * `--out` another folder than .build/look, `--wait` more milliseconds before the picture, `--tall` the whole height,
 * `--width` another width than the 360 points of a small phone.
 */
import { mkdirSync } from 'node:fs';
import path from 'node:path';
import { parseArgs } from 'node:util';
import { chromium, type Page } from '@playwright/test';
import { serveApp } from '../sandbox/serveApp';
import { DEV_PHRASE } from '../sandbox/startChain';
import { startWorld } from '../sandbox/startWorld';
import { buildApp } from './buildApp';
import type { WithTestDoors } from './WithTestDoors';

const { values: options, positionals: routes } = parseArgs({
  allowPositionals: true,
  options: {
    url: { type: 'string' },
    out: { type: 'string', default: '.build/look' },
    theme: { type: 'string', multiple: true, default: ['light', 'dark'] },
    language: { type: 'string', multiple: true, default: ['en', 'ja'] },
    wait: { type: 'string', default: '1200' },
    'no-wallet': { type: 'boolean', default: false },
    width: { type: 'string', default: '360' },
    tall: { type: 'boolean', default: false },
  },
});

/** `Outer/Inner{"param":1}` as the name and params that navigation takes. */
function parseRoute(text: string): [string, object | undefined] {
  const at = text.indexOf('{');
  const names = (at < 0 ? text : text.slice(0, at)).split('/');
  let params: object | undefined = at < 0 ? undefined : JSON.parse(text.slice(at));
  for (const screen of names.slice(1).reverse()) params = { screen, params };
  return [names[0], params];
}

async function serveBuild(): Promise<{ url: string; stop(): Promise<unknown> }> {
  const build = buildApp();
  const [world, folder, app] = await Promise.all([startWorld(), build.done, serveApp({ port: 0 })]);
  world.appUrl = app.url;
  app.show(folder, { WORLD_URL: world.url });
  return { url: app.url, stop: () => Promise.all([app.stop(), world.stop()]) };
}

async function prepare(page: Page, url: string, theme: string, language: string) {
  await page.goto(url);
  await page.waitForFunction(() => 'lumacor' in globalThis, undefined, { timeout: 120_000 });
  await page.evaluate(
    async ([phrase, appTheme, locale, wallet]) => {
      const { lumacor } = globalThis as WithTestDoors;
      await lumacor.skipSplash();
      await lumacor.ready;
      await lumacor.choose({ theme: appTheme, language: locale });
      if (wallet) await lumacor.makeWallet(phrase, 'correct horse');
    },
    [DEV_PHRASE, theme, language, !options['no-wallet']] as const,
  );
}

async function main() {
  const served = options.url ? { url: options.url, stop: async () => {} } : await serveBuild();
  const browser = await chromium.launch({ executablePath: process.env.CHROMIUM_PATH ?? '/usr/bin/chromium' });
  mkdirSync(options.out, { recursive: true });
  const take = async (theme: string, language: string) => {
    const context = await browser.newContext({
      viewport: { width: Number(options.width), height: options.tall ? 1800 : 844 },
      deviceScaleFactor: 1.5,
      colorScheme: theme === 'dark' ? 'dark' : 'light',
    });
    const page = await context.newPage();
    page.on('pageerror', error => console.error(`! ${theme} ${language}: ${error.message}`));
    page.on(
      'console',
      message => message.type() === 'error' && console.error(`! ${message.text().slice(0, 300)}`),
    );
    await prepare(page, served.url, theme, language);
    // The first picture would show the splash screen.
    await page.getByTestId('splash-cover').waitFor({ state: 'detached', timeout: 10_000 });
    for (const route of routes) {
      const [name, params] = parseRoute(route);
      await page.evaluate(([to, given]) => (globalThis as WithTestDoors).lumacor.open(to, given), [
        name,
        params,
      ] as const);
      await page.waitForTimeout(Number(options.wait));
      const file = path.join(options.out, `${route.replace(/[^\w]+/g, '-')}-${theme}-${language}.png`);
      await page.screenshot({ path: file });
      console.log(file);
    }
    await context.close();
  };
  try {
    await Promise.all(
      options.theme.flatMap(theme => options.language.map(language => take(theme, language))),
    );
  } finally {
    await browser.close();
    await served.stop();
  }
}

void main();
