import type { FrameLocator, Locator } from '@playwright/test';
import { type AppPage, expect } from './app';

/** The app's browser, as its user works it. */
export class Browser {
  constructor(readonly app: AppPage) {}

  /** With a wallet, at the home page. */
  static async open(app: AppPage): Promise<Browser> {
    await app.withWallet();
    await app.open('BrowserFlow');
    const browser = new Browser(app);
    await browser.expectPage('Lumacor', 'market.localhost');
    return browser;
  }

  /** A page of the local world under a host of its own. */
  url(name: string, path: string): string {
    return this.app.world.url.replace('localhost', `${name}.localhost`) + path;
  }

  /** The page in sight. */
  get page(): FrameLocator {
    return this.app.page.locator('iframe:visible').last().contentFrame();
  }

  get address(): Locator {
    return this.control('browser-address');
  }

  control(testID: string): Locator {
    return this.app.page.getByTestId(testID).filter({ visible: true }).last();
  }

  async saved(): Promise<any> {
    return (await this.app.state()).browser;
  }

  async enter(text: string): Promise<void> {
    await this.control('search-button').click();
    await this.control('url-input').fill(text);
    await this.control('url-input').press('Enter');
    await expect(this.app.page.getByTestId('url-input')).toHaveCount(0);
  }

  async choose(option: string): Promise<void> {
    await this.control('options-button').click();
    await this.app.page.getByRole('menuitem', { name: option }).click();
  }

  async expectPage(heading: string, host: string): Promise<void> {
    await expect(this.page.getByRole('heading', { level: 1 })).toHaveText(heading);
    await expect(this.address).toHaveText(host);
  }
}
