import type { Frame, Locator } from '@playwright/test';
import { type AppPage, expect } from './app';

export interface Answer {
  result?: any;
  error?: { code: number; message: string; data?: unknown };
}

/**
 * The local world's dapp in a tab of the app's browser. Its buttons are named in `sandbox/services/dapp/controls.js`.
 *
 * @example const dapp = await Dapp.open(app);
 *          await dapp.connect();
 *          await dapp.press('Send coins', { amount: '0.5' });
 *          await expect(dapp.result).toHaveText(/^error 4001/);
 */
export class Dapp {
  constructor(
    readonly app: AppPage,
    readonly frame: Frame,
  ) {}

  /** Each name is a site of its own. */
  static url({ world }: Pick<AppPage, 'world'>, name = 'dapp', path = ''): string {
    return `${world.url.replace('localhost', `${name}.localhost`)}/dapp/${path}`;
  }

  /** Opens the dapp in a new tab, without waiting for the wallet's first answer. */
  static async load(app: AppPage, name?: string, path?: string): Promise<Dapp> {
    const url = Dapp.url(app, name, path);
    const arrived = app.page.waitForEvent('framenavigated', frame => frame.url() === url);
    await app.open('BrowserFlow', {
      screen: 'BrowserView',
      params: { newTabUrl: url, timestamp: Date.now() },
    });
    const frame = await arrived;
    await frame.waitForLoadState();
    return new Dapp(app, frame);
  }

  static async open(app: AppPage, name?: string, path?: string): Promise<Dapp> {
    const dapp = await Dapp.load(app, name, path);
    await expect(dapp.chain).toHaveText(/^0x/);
    return dapp;
  }

  /** Of the last button: "waiting", the result as text or JSON, or "error CODE: message". */
  get result(): Locator {
    return this.frame.locator('#result');
  }

  get account(): Locator {
    return this.frame.locator('#account');
  }

  get chain(): Locator {
    return this.frame.locator('#chain');
  }

  /** One line for each event: its name, a blank and its value. */
  get events(): Locator {
    return this.frame.locator('#events li');
  }

  /** Fills fields (`message`, `to`, `amount`, `token`, `chainId`) and presses a button, also below a sheet. */
  async press(name: string, fields: Record<string, string> = {}): Promise<void> {
    for (const [field, value] of Object.entries(fields))
      await this.frame
        .locator(`#field-${field}`)
        .evaluate((input: HTMLInputElement, text) => void (input.value = text), value);
    await this.frame.getByRole('button', { name, exact: true }).dispatchEvent('click');
  }

  /** Waits until the last button has its answer. */
  async outcome(): Promise<string> {
    await expect(this.result).not.toHaveText('waiting');
    return (await this.result.textContent())!;
  }

  /** Any request through the page's provider. Await it only after answering its sheet. */
  request(method: string, params?: unknown): Promise<Answer> {
    return this.frame.evaluate(
      request =>
        (globalThis as any).ethereum.request(request).then(
          (result: unknown) => ({ result }),
          ({ code, message, data }: any) => ({ error: { code, message, data } }),
        ),
      { method, params },
    );
  }

  /** Connects through the sheet and gives the account. */
  async connect(): Promise<string> {
    await this.press('Connect');
    await this.app.page.getByTestId('connect-approve-button').click();
    await expect(this.result).toHaveText(/^0x[0-9a-fA-F]{40}$/);
    return this.outcome();
  }
}
