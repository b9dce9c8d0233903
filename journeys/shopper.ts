import { english, generateMnemonic, mnemonicToAccount } from 'viem/accounts';
import { Customer } from '../sandbox/market/Customer';
import { giveMoney } from '../sandbox/settleChain';
import { askBackend, makeAccount } from './account';
import { PASSWORD, type AppPage } from './app';

/**
 * Opens the app on a wallet of its own with 25 BNB and 50,000 LMR, signed in to a new e-mail account. What this
 * person buys and sends shows to no other journey.
 */
export async function becomeShopper(app: AppPage): Promise<Customer> {
  const phrase = generateMnemonic(english);
  const { address } = mnemonicToAccount(phrase);
  const [email] = await Promise.all([makeAccount(app, address), giveMoney(address, app.world)]);
  const session = JSON.stringify(await askBackend(app, 'login', { email, passwd: PASSWORD }));
  await app.page.evaluate(
    async given => {
      const { lumacor } = globalThis as any;
      await lumacor.values.setItem('login_data', given.session);
      await lumacor.values.setItem('login_email', given.email);
      await lumacor.makeWallet(given.phrase, given.password);
    },
    { session, email, phrase, password: PASSWORD },
  );
  return new Customer(app.world.chains[56], address);
}

/** Answers the prompt that comes before the marketplace signs anything. */
export async function givePassword({ page }: AppPage, password = PASSWORD): Promise<void> {
  const prompt = page.getByRole('alertdialog').filter({ hasText: 'Input your wallet password' });
  await prompt.locator('input').fill(password);
  await prompt.getByRole('button', { name: 'OK' }).click();
}
