import { english, generateMnemonic, mnemonicToAccount } from 'viem/accounts';
import { Customer } from '../sandbox/market/Customer';
import { giveMoney } from '../sandbox/settleChain';
import { askBackend, makeAccount } from './account';
import { AppPage, expect, PASSWORD } from './app';
import type { FakeCamera } from './FakeCamera';

interface Person {
  phrase: string;
  email: string;
  /** The back end's reply to the log-in. */
  session: string;
}

/** The person unlocks the wallet, and is signed in to the e-mail account. */
const openWallet = ({ page }: AppPage, person: Person) =>
  page.evaluate(
    async ([{ session, email, phrase }, password]) => {
      const { lumacor } = globalThis as any;
      await lumacor.values.setItem('login_data', session);
      await lumacor.values.setItem('login_email', email);
      await lumacor.makeWallet(phrase, password);
    },
    [person, PASSWORD] as const,
  );

/**
 * Opens the app on a wallet of its own with 25 BNB and 50,000 LMR, signed in to a new e-mail account. What this
 * person buys and sends shows to no other journey.
 */
export async function becomeShopper(app: AppPage): Promise<Customer> {
  const phrase = generateMnemonic(english);
  const { address } = mnemonicToAccount(phrase);
  const [email] = await Promise.all([makeAccount(app, address), giveMoney(address, app.world)]);
  const session = JSON.stringify(await askBackend(app, 'login', { email, passwd: PASSWORD }));
  await openWallet(app, { phrase, email, session });
  return new Customer(app.world.chains[56], address);
}

/** The same person on another phone, which knows nothing of the first. */
export async function openSecondPhone({ page, world }: AppPage, camera: FakeCamera): Promise<AppPage> {
  const person: Person = await page.evaluate(async password => {
    const { values, controllers } = (globalThis as any).lumacor;
    return {
      phrase: controllers().KeyringController.exportSeedPhrase(password),
      email: await values.getItem('login_email'),
      session: await values.getItem('login_data'),
    };
  }, PASSWORD);
  const context = await page.context().browser()!.newContext({ viewport: page.viewportSize() });
  const phone = new AppPage(await context.newPage(), world, camera);
  await phone.page.goto(new URL('/', page.url()).href);
  await phone.ready();
  await phone.choose({ language: 'en' });
  await openWallet(phone, person);
  await expect(phone.page.getByTestId('home-tab')).toBeVisible();
  return phone;
}

/** Waits until the app knows of so many NFTs, of both kinds together. */
export async function holds(app: AppPage, count: number): Promise<void> {
  await app.dispatch({ type: 'UPDATE_FLAG_DATA' });
  const known = async () => {
    const { nftData, factoryNftData } = (await app.state()).cell;
    return nftData.length + factoryNftData.length;
  };
  await expect.poll(known, { timeout: 20_000 }).toBe(count);
}

export const pressIn = ({ page }: AppPage, testId: string, name: string) =>
  page.getByTestId(testId).getByRole('button', { name, exact: true }).click();

/** Waits for the toast while the press is still under way, since it soon goes. No busy sign stays after it. */
export async function expectNotice({ page }: AppPage, press: Promise<unknown>, text: string | RegExp) {
  await Promise.all([
    page.getByTestId('toast').filter({ hasText: text }).waitFor({ timeout: 30_000 }),
    press,
  ]);
  await expect(page.getByTestId('busy-sign')).toBeHidden();
}

/** Answers the prompt that comes before the marketplace signs anything. */
export async function givePassword({ page }: AppPage, password = PASSWORD): Promise<void> {
  const prompt = page.getByRole('alertdialog').filter({ hasText: 'Input your wallet password' });
  await prompt.locator('input').fill(password);
  await prompt.getByRole('button', { name: 'OK' }).click();
}
