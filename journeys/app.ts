import { mkdtempSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import path from 'node:path';
import { expect, test as base, type Page } from '@playwright/test';
import { buildApp } from '../scripts/buildApp';
import { serveApp } from '../sandbox/serveApp';
import { startWorld } from '../sandbox/startWorld';
import { FakeCamera } from './FakeCamera';

type World = Awaited<ReturnType<typeof startWorld>>;

interface Together {
  /** The outside world of this worker: chains with money, the back end, every service. */
  world: World;
  appUrl: string;
  camera: FakeCamera;
}

interface Fixtures {
  /** Build settings for the journeys of one file, without another build: `test.use({ settings: { NAME: 'value' } })`. */
  settings: Record<string, string>;
  /** The app on a fresh phone, at its first screen. */
  app: AppPage;
}

export const PASSWORD = 'correct horse';

/** What a test does beside tapping and typing. */
export class AppPage {
  constructor(
    readonly page: Page,
    readonly world: World,
    private readonly camera: FakeCamera,
  ) {}

  /** Opens a screen by its route, also one that no button leads to. */
  open(route: string, params?: object): Promise<void> {
    return this.page.evaluate(([name, given]) => (globalThis as any).lumacor.open(name, given), [
      route,
      params,
    ] as const);
  }

  state(): Promise<any> {
    return this.page.evaluate(() => (globalThis as any).lumacor.state());
  }

  async dispatch(action: object): Promise<void> {
    await this.page.evaluate(given => void (globalThis as any).lumacor.dispatch(given), action);
  }

  /** Calls a controller directly, to set up state that the test does not exercise through the UI. */
  call(controller: string, method: string, ...args: unknown[]): Promise<any> {
    return this.page.evaluate(
      ([name, what, given]) => (globalThis as any).lumacor.controllers()[name][what](...given),
      [controller, method, args] as const,
    );
  }

  /** A link from outside reaches the app. */
  link(uri: string): Promise<void> {
    return this.page.evaluate(given => (globalThis as any).lumacor.link(given), uri);
  }

  async logIn(password = PASSWORD): Promise<void> {
    await this.page.getByTestId('login-password-input').fill(password);
    await this.page.getByTestId('log-in-button').getByRole('button').click();
  }

  /** Opens the side drawer by the wallet's menu sign. */
  async openDrawer(): Promise<void> {
    const sign = this.page.getByTestId('wallet-menu-button');
    // The log-in may still be leading to the first screen.
    await expect(async () => {
      await this.open('WalletView');
      await expect(sign).toBeVisible({ timeout: 2000 });
    }).toPass();
    await sign.click();
    await expect(this.page.getByTestId('drawer-screen')).toBeInViewport({ ratio: 1 });
  }

  /** Creates a funded wallet without going through onboarding. */
  async withWallet(): Promise<this> {
    await this.page.evaluate(
      ([phrase, password]) => (globalThis as any).lumacor.makeWallet(phrase, password),
      [this.world.phrase, PASSWORD],
    );
    return this;
  }

  /** Holds a QR code before the camera, the frames of an animated one, or nothing. Comes before the press that opens the scanner. */
  async showToCamera(text?: string | string[]): Promise<void> {
    this.camera.show(text);
    await this.page.context().grantPermissions(['camera']);
  }

  async choose(choices: { theme?: 'light' | 'dark'; language?: string }): Promise<void> {
    await this.page.evaluate(given => (globalThis as any).lumacor.choose(given), choices);
  }

  /** The browser's tab goes to the back or comes to the front. */
  setVisible(visible: boolean): Promise<void> {
    return this.page.evaluate(
      state => {
        Object.defineProperty(document, 'visibilityState', { configurable: true, get: () => state });
        document.dispatchEvent(new Event('visibilitychange'));
      },
      visible ? 'visible' : 'hidden',
    );
  }

  /** The user leaves the app, and the system ends it a moment later. */
  async leaveAndRestart(): Promise<void> {
    await this.setVisible(false);
    await this.page.waitForTimeout(1000);
    await this.restart();
  }

  /** The app is killed at once. */
  async restart(): Promise<void> {
    await this.page.reload();
    await this.ready();
  }

  /** Waits for the first screen, without waiting out the splash picture. */
  async ready(): Promise<void> {
    await this.page.waitForFunction(() => 'lumacor' in globalThis);
    await this.page.evaluate(() => {
      const { lumacor } = globalThis as any;
      return Promise.all([lumacor.skipSplash(), lumacor.ready]);
    });
    await this.page.getByTestId('splash-cover').waitFor({ state: 'detached' });
  }
}

export const test = base.extend<Fixtures, Together>({
  world: [
    async ({}, provide) => {
      const world = await startWorld();
      await provide(world);
      await world.stop();
    },
    { scope: 'worker' },
  ],
  appUrl: [
    async ({ world }, provide) => {
      const server = await serveApp();
      world.appUrl = server.url;
      server.show(await buildApp().done, { WORLD_URL: world.url });
      await provide(server.url);
      await server.stop();
    },
    { scope: 'worker' },
  ],
  camera: [
    async ({}, provide) => {
      const folder = mkdtempSync(path.join(tmpdir(), 'lumacor-camera-'));
      await provide(new FakeCamera(path.join(folder, 'camera.y4m')));
      rmSync(folder, { recursive: true });
    },
    { scope: 'worker' },
  ],
  launchOptions: [
    ({ launchOptions, camera }, provide) =>
      provide({ ...launchOptions, args: [...(launchOptions.args ?? []), ...camera.launchArguments] }),
    { scope: 'worker' },
  ],
  settings: [{}, { option: true }],
  app: async ({ page, world, camera, appUrl, settings }, provide) => {
    if (Object.keys(settings).length)
      await page.addInitScript(own => {
        let served = {};
        Object.defineProperty(globalThis, 'lumacorSettings', {
          get: () => ({ ...served, ...own }),
          set: value => (served = value),
        });
      }, settings);
    await page.goto(appUrl);
    const app = new AppPage(page, world, camera);
    await app.ready();
    await app.choose({ language: 'en' });
    await provide(app);
  },
});

export { expect };
