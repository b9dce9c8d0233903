/*
 * Takes one shopper through the outcomes of the signature log-in: a refused request, a signature
 * over a nonce given out for another address, a good one, and then the log-out. `signedIn` pairs
 * the app's state flag with the token stored under the shopper's address, while `tries` counts the
 * verify calls that reached the back end. The order matters, because each round starts from the
 * signed-out state that the one before it left.
 */
import { expect, test } from './app';
import { becomeShopper } from './shopper';

test('only the account’s own signature signs it in, and a log-out forgets the tokens', async ({
  app,
  page,
  world,
}) => {
  const { address } = await becomeShopper(app);
  const stored = (key: string) =>
    page.evaluate(name => (globalThis as any).lumacor.values.getItem(name), key);
  const signedIn = async () => [
    !!(await app.state()).kelda.signLoginedIn,
    !!(await stored(`AccessToken-${address}`)),
  ];
  const tries = () =>
    world
      .seen('backend')
      .filter(one => one.path.endsWith('/sign/verify') && one.headers['x-connect-address'] === address);

  async function answer(how: 'confirm' | 'cancel') {
    await page.getByRole('button', { name: 'Connect Wallet' }).click();
    await expect(page.getByTestId('request-origin-name')).toContainText('localhost');
    await expect(page.getByTestId('signature-request')).toContainText('Welcome to Lumacor!');
    await page.getByTestId(`request-signature-${how}-button`).click();
    await expect(page.getByTestId('signature-request')).toHaveCount(0);
  }

  await app.open('KeldaStack', { screen: 'KeldaConnect' });
  await answer('cancel');

  // The nonce is given out for another address, whose owner the signer is not.
  const headers = { 'x-connect-address': world.chains[56].accounts[3].address };
  await page.route(/sign\/nonce/, route => route.continue({ headers }), { times: 1 });
  await answer('confirm');
  await expect(page.getByRole('alertdialog')).toContainText('Singnature Login Failed');
  await page.getByRole('button', { name: 'OK' }).click();
  // The count spans both rounds so far: the cancelled request and the failed one together made a
  // single verify call.
  expect(tries()).toHaveLength(1);
  expect(await signedIn()).toEqual([false, false]);

  // The rewritten headers applied to one nonce request only, so this round gets a nonce for the
  // shopper's own address.
  await answer('confirm');
  await expect.poll(signedIn).toEqual([true, true]);

  // With a known value in place, the null at the end shows a removal and not a key that was never
  // set.
  await page.evaluate(() => (globalThis as any).lumacor.values.setItem('auth_token', 'from-the-web-app'));
  await app.open('Home', { screen: 'KeldaMe' });
  await page.getByTestId('session-button').click();
  await page.getByRole('button', { name: 'YES' }).click();
  await expect(page.getByTestId('onboarding-screen')).toBeVisible();
  expect([await stored('auth_token'), ...(await signedIn())]).toEqual([null, false, false]);
});
