import type { Page } from '@playwright/test';
import { expect, type AppPage } from './app';

/** The local world's WalletConnect dapp, on a page beside the app's. */
export class Peer {
  private constructor(
    readonly page: Page,
    private readonly app: AppPage,
  ) {}

  static async open(app: AppPage): Promise<Peer> {
    const page = await app.page.context().newPage();
    await page.goto(`${app.world.url}/peer/`);
    return new Peer(page, app);
  }

  shown(what: 'account' | 'chain' | 'result' | 'link' | 'app-link') {
    return this.page.locator(`#${what}`);
  }

  async link(): Promise<string> {
    await expect(this.shown('link')).toHaveText(/^wc:.+key=\w{64}/);
    return this.shown('link').innerText();
  }

  /** Says yes in the wallet to a link that it has been given. */
  async approve(): Promise<void> {
    await this.app.page.getByTestId('connect-approve-button').click();
    await expect(this.shown('account')).toHaveText(/^0x/);
    await expect(this.app.page.getByTestId('approval-sheet')).toHaveCount(0);
  }

  press(name: string): Promise<void> {
    return this.page.getByRole('button', { name }).click();
  }

  /** The signature or hash that the last button has brought. */
  async outcome(): Promise<`0x${string}`> {
    await expect(this.shown('result')).toHaveText(/^0x/);
    await expect(this.app.page.getByTestId('approval-sheet')).toHaveCount(0);
    return (await this.shown('result').innerText()) as `0x${string}`;
  }
}
