import { parseEther, toHex, type Hex } from 'viem';
import { contractAt } from '../sandbox/contracts/deploy';
import { stayAway } from './account';
import { expect, test, type AppPage } from './app';
import { SendFlow, stranger } from './SendFlow';

const GERMANY = { id: '/regions/de', name: 'Germany', emoji: '🇩🇪' };

/** Somebody with an account of their own on the purchase screens. */
class Buyer extends SendFlow {
  account!: Hex;

  static async arrive(app: AppPage, chainId?: number) {
    const buyer = await new Buyer(app, chainId).prepare();
    buyer.account = await buyer.asNewAccount(0n);
    return buyer;
  }

  text(text: string | RegExp) {
    return this.app.page.getByText(text).filter({ visible: true }).last();
  }

  press(name: string | RegExp) {
    return this.app.page.getByRole('button', { name }).last().click();
  }

  /** As on a later visit: past the introduction, and with a region. */
  async openFlow(region: object = GERMANY) {
    await this.app.dispatch({ type: 'FIAT_SET_GETSTARTED_AGG', payload: true });
    await this.app.dispatch({ type: 'FIAT_SET_REGION_AGG', payload: region });
    await this.app.open('FiatOnRampAggregator');
  }

  async continueToAmount() {
    await this.byId('onramp-region-continue').click();
    await this.byId('onramp-method-continue').click();
  }

  async keys(digits: string) {
    for (const digit of digits) await this.byId(`keypad-${digit === '<' ? 'delete' : digit}`).click();
  }

  async askQuotes(digits: string) {
    await this.byId('onramp-amount').click();
    await this.keys(digits);
    await this.byId('onramp-keypad-done').click();
    await this.byId('onramp-get-quotes').click();
  }

  onPage(name: 'Pay' | 'Hold' | 'Leave') {
    return this.byId('provider-page').frameLocator('iframe').getByRole('button', { name });
  }

  async orders() {
    return (await this.app.state()).fiatOrders.orders;
  }

  async tokens(): Promise<string[]> {
    return (await this.engine()).TokensController.tokens.map(({ symbol }: any) => symbol);
  }

  async settle(service: string, status = 'COMPLETED') {
    const [{ id }] = await this.orders();
    const body = JSON.stringify({ id, status });
    expect((await fetch(`${this.app.world.url}/${service}/settle`, { method: 'POST', body })).ok).toBe(true);
  }
}

test.afterEach(({ world }) => world.fault('onramp', { mode: 'ok' }));

test('who lacks the coin buys it, and the order settles after a restart', async ({ app, page }) => {
  // So small that the keypad would cover the amount.
  await page.setViewportSize({ width: 360, height: 600 });
  const buyer = await Buyer.arrive(app);
  await app.dispatch({ type: 'NEW_ASSET_TRANSACTION', selectedAsset: { isETH: true, symbol: 'BNB' } });
  await app.dispatch({ type: 'SET_RECIPIENT', from: buyer.account, to: stranger() });
  const transaction = { from: buyer.account, to: stranger(), value: toHex(parseEther('0.1')) };
  await app.dispatch({ type: 'PREPARE_TRANSACTION', transaction });
  await app.open('SendFlowView', { screen: 'Confirm' });
  await buyer.text('Buy more').click();
  await buyer.byId('onramp-get-started').click();

  await expect(buyer.byId('onramp-region-continue')).toBeDisabled();
  await buyer.byId('onramp-region').click();
  await page.getByPlaceholder('Search by country').fill('united sta');
  await buyer.press(/United States/);
  await expect(page.getByPlaceholder('Search by state')).toHaveValue('');
  await buyer.press(/New York/);
  await expect(buyer.text('Region Not Supported')).toBeVisible();
  await buyer.press('Close');
  await buyer.press(/Texas/);
  await buyer.byId('onramp-region-continue').click();

  await expect(buyer.byId('method /payments/debit-credit-card')).toContainText(
    '5 - 10 mins • $$$ lowest limit',
  );
  await expect(page.getByText('Apple Pay')).toHaveCount(0);
  await buyer.byId('onramp-method-continue').click();

  await buyer.byId('onramp-amount').click();
  await buyer.keys('10');
  await expect(buyer.byId('onramp-limit')).toHaveText('Minimum deposit is $20');
  await expect(buyer.byId('onramp-limit')).toBeInViewport();
  await buyer.keys('01');
  await buyer.byId('onramp-keypad-done').click();
  await expect(buyer.byId('onramp-limit')).toHaveText('Maximum deposit is $1000');
  await expect(buyer.byId('onramp-get-quotes')).toBeDisabled();
  await buyer.askQuotes('<');

  await expect(page.getByTestId('quote')).toContainText(['0.32333 BNB', '0.31667 BNB', '0.31167 BNB']);
  await expect(buyer.byId('quote-buy')).toHaveText('Buy with Reed Exchange');
  await page.getByTestId('quote').nth(1).click();
  await buyer.press('Buy with Harbour Pay');

  // The bank's own app wants a confirmation. Meanwhile the wallet locks, and the payment page must not begin anew.
  await buyer.onPage('Hold').evaluate(one => one.setAttribute('data-half', 'paid'));
  await stayAway(app);
  await app.logIn();
  await expect(page.getByTestId('lock-screen')).toHaveCount(0);
  await expect(buyer.onPage('Hold')).toHaveAttribute('data-half', 'paid');
  await buyer.onPage('Hold').click();
  await expect(buyer.text('Processing your purchase of BNB')).toBeVisible();
  await expect(buyer.byId('confirm-error')).toBeVisible();
  expect(await buyer.orders()).toMatchObject([
    { account: buyer.account, network: '56', state: 'PENDING', fee: 5 },
  ]);

  await app.restart();
  await app.logIn();
  await expect(page.getByTestId('login-password-input')).toHaveCount(0);
  await app.open('TransactionsHomeModal');
  await page.getByRole('tab', { name: 'Purchases' }).click();
  await buyer.press('Harbour Pay: Purchased BNB');
  await expect(buyer.text('Credit/Debit purchases typically take a few minutes')).toBeVisible();
  await buyer.settle('onramp');
  await expect(buyer.text('Order Successful!')).toBeVisible({ timeout: 30_000 });
  await expect(buyer.byId('order-card')).toContainText(
    'Token Amount0.31667 BNBExchange Rate1 BNB @ $300 USDUSD Amount$95 USDTotal Fees$5 USDPurchase Amount Total$100 USD',
  );
  expect(await buyer.coinsOf(buyer.account)).toBe(parseEther('0.316667'));

  await buyer.press('Make another purchase');
  await expect(buyer.byId('onramp-region')).toContainText('Texas');
});

test('the choices follow the region, and a bought token joins the wallet', async ({ app, page, world }) => {
  const buyer = await Buyer.arrive(app);
  await app.dispatch({ type: 'FIAT_SET_PAYMENT_METHOD_AGG', payload: '/payments/sepa-bank-transfer' });
  await buyer.openFlow();
  await buyer.continueToAmount();
  await expect(buyer.byId('onramp-method')).toHaveText('SEPA Bank Transfer');
  await buyer.byId('onramp-amount').click();
  await buyer.press('€250');
  await expect(buyer.byId('onramp-amount')).toHaveText('€250');

  await buyer.byId('onramp-flag').click();
  await buyer.press(/Iceland/);
  await expect(buyer.byId('onramp-error')).toContainText(
    'available to purchase on BNB Smart Chain in Iceland',
  );
  await buyer.press('Try a different region');
  await buyer.press(/Japan/);
  await expect(buyer.byId('onramp-amount')).toHaveText('¥0');
  await expect(buyer.byId('onramp-method')).toHaveText('Debit or Credit');

  await buyer.byId('onramp-currency').click();
  await buyer.press(/US Dollar/);
  await buyer.byId('onramp-flag').click();
  await buyer.press(/United Kingdom/);
  await expect(buyer.byId('onramp-flag')).toHaveText('🇬🇧');
  await expect(buyer.byId('onramp-amount')).toHaveText('$0');

  await buyer.byId('onramp-token').click();
  await page.getByPlaceholder('Search by cryptocurrency').fill('qqq');
  await expect(buyer.text('No tokens match “qqq”')).toBeVisible();
  await page.getByPlaceholder('Search by cryptocurrency').fill('six cent');
  await buyer.press(/SIX/);
  await buyer.askQuotes('50');
  expect(await buyer.tokens()).not.toContain('SIX');
  await buyer.byId('quote-buy').click();

  // The service fails just when the buyer has paid. Nobody is led to pay again, and giving up loses no order.
  await page.route('**/order-id?*', route => route.abort());
  await buyer.onPage('Hold').click();
  await buyer.press('Try again');
  await expect(buyer.byId('onramp-error')).toBeVisible();
  await buyer.press('Cancel');
  await app.restart();
  expect(await buyer.orders()).toEqual([]);
  await page.unroute('**/order-id?*');
  await app.logIn();
  await expect.poll(() => buyer.tokens(), { timeout: 30_000 }).toContain('SIX');
  await buyer.settle('onramp');
  const { address } = buyer.chain.tokens.find(({ symbol }) => symbol === 'SIX')!;
  expect(await contractAt(world.chains[56], 'ERC20', address).read('balanceOf', buyer.account)).toBe(
    48_000_000n,
  );
});

test('a failing service can be tried again, and leaving the provider buys nothing', async ({
  app,
  page,
  world,
}) => {
  const buyer = await Buyer.arrive(app);
  world.fault('onramp', { mode: 'fail' });
  await buyer.openFlow();
  await buyer.press('Return to Home Screen');
  await expect(page.getByText('Buy Crypto Tokens')).toHaveCount(0);

  world.fault('onramp', { mode: 'nonsense' });
  await buyer.openFlow({ id: '/regions/us-ny', name: 'New York' });
  await expect(buyer.byId('onramp-error')).toContainText('something went wrong');
  world.fault('onramp', { mode: 'ok' });
  await buyer.press('Try again');
  await expect(buyer.text('Region Not Supported')).toBeVisible();
  await buyer.press('Close');
  await buyer.byId('onramp-region').click();
  await buyer.press(/Germany/);
  await buyer.byId('onramp-region-continue').click();

  async function recoversFrom(mode: 'fail' | 'nonsense', step: () => Promise<void>) {
    world.fault('onramp', { mode });
    await step();
    await expect(buyer.byId('onramp-error')).toBeVisible();
    world.fault('onramp', { mode: 'ok' });
    await buyer.press('Try again');
  }
  await expect(buyer.byId('onramp-method-continue')).toBeEnabled();
  await recoversFrom('fail', () => buyer.byId('onramp-method-continue').click());
  await expect(buyer.byId('onramp-amount')).toBeVisible();
  await recoversFrom('nonsense', () => buyer.askQuotes('999'));
  await expect(buyer.text('No providers available')).toBeVisible();
  await buyer.press('Try again');

  // Picking the same region again leaves the flow with a currency.
  await buyer.byId('onramp-flag').click();
  await buyer.byId('region-sheet').getByText('Germany').click();
  await buyer.askQuotes('99');
  await buyer.byId('quote-buy').click();
  await buyer.onPage('Leave').click();
  await expect(page.getByText('Select a Quote')).toHaveCount(0);
  expect(await buyer.orders()).toEqual([]);
});

test('a region without payment methods says so, and quotes name the coin of a new network', async ({
  app,
  page,
}) => {
  const buyer = await Buyer.arrive(app);
  await page.route('**/payment-methods?*', route =>
    route.request().url().includes('jp')
      ? route.fulfill({ json: [], headers: { 'access-control-allow-origin': '*' } })
      : route.fallback(),
  );
  await buyer.openFlow({ id: '/regions/jp', name: 'Japan' });
  await buyer.byId('onramp-region-continue').click();
  await expect(buyer.byId('onramp-error')).toContainText('BNB Smart Chain in Japan');
  await buyer.press('Try a different region');
  await buyer.byId('onramp-region').click();
  await buyer.press(/Germany/);
  await buyer.continueToAmount();
  await buyer.askQuotes('99');
  await expect(buyer.text(/^To buy BNB/)).toBeVisible();
  await app.call('NetworkController', 'setProviderType', 'mainnet');
  await expect(buyer.text(/^To buy ETH/)).toBeVisible();
});

test('a purchase that ends after its screens were closed leaves those that were opened since', async ({
  app,
  page,
}) => {
  const buyer = await Buyer.arrive(app);
  await buyer.openFlow();
  await buyer.continueToAmount();
  await buyer.askQuotes('99');
  await buyer.byId('quote-buy').click();
  let answer = () => {};
  const held = new Promise<void>(resolve => (answer = resolve));
  await page.route('**/order-id?*', async route => {
    await held;
    await route.fallback();
  });
  await buyer.onPage('Hold').click();
  await expect(page.getByTestId('provider-page')).toHaveCount(0);
  await buyer.press('Cancel');
  await expect(page.getByText('Select a Quote')).toHaveCount(0);
  await buyer.openFlow();
  await expect(buyer.byId('onramp-region-continue')).toBeEnabled();
  answer();
  await expect(buyer.text('Processing your purchase of BNB')).toBeVisible();
  await buyer.continueToAmount();
  await expect(buyer.byId('onramp-amount')).toBeVisible();
});

test('Transak and MoonPay sell by their own pages', async ({ app, page }) => {
  const buyer = await Buyer.arrive(app, 1);
  expect(await buyer.tokens()).not.toContain('DAI');
  await app.open('FiatOnRamp');
  await buyer.byId('provider Transak').click();
  await expect(buyer.byId('carousel-screen-1')).toHaveText('Before you purchase ETH, understand gas fees');
  await expect(buyer.text(/Current average gas fee: \$\d+\.\d\d/)).toBeVisible();
  await buyer.byId('gas-education-fiat-on-ramp-start').click();
  await buyer.onPage('Hold').click();
  await expect(buyer.text('Processing your purchase of DAI')).toBeVisible();
  await expect.poll(() => buyer.tokens()).toContain('DAI');
  await buyer.settle('transak');
  await expect(buyer.text('Your purchase of 95.5 DAI was successful!')).toBeVisible({ timeout: 30_000 });

  for (const choice of ['Leave', 'Hold'] as const) {
    await app.open('FiatOnRamp');
    await buyer.byId('provider MoonPay').click();
    await expect(buyer.byId('provider-page').locator('iframe')).toHaveAttribute('src', /&signature=local$/);
    await buyer.onPage(choice).click();
    await expect(page.getByText('Purchase Method')).toHaveCount(0);
  }
  const common = { account: buyer.account, network: '1', amount: 100, fee: 4.5, cryptocurrency: 'DAI' };
  expect(await buyer.orders()).toMatchObject([
    { ...common, provider: 'MOONPAY', state: 'PENDING' },
    { ...common, provider: 'TRANSAK', state: 'COMPLETED' },
  ]);
});

test("Wyre's amount screen keeps to the limits of the country", async ({ app, page }) => {
  const buyer = await Buyer.arrive(app, 1);
  await app.open('FiatOnRamp', { screen: 'PaymentMethodApplePay' });
  const description = buyer.byId('wyre-description');
  await expect(description).toHaveText('$2,000.00 ≈ 1 ETH');
  await buyer.keys('4');
  await expect(description).toHaveText('Minimum deposit is $50');
  await buyer.keys('019');
  await expect(description).toHaveText('Maximum deposit is $400');
  await expect(buyer.byId('wyre-amount')).toHaveText('$401');
  await expect(buyer.byId('apple-pay-button')).toBeDisabled();

  await buyer.press('$100');
  await expect(buyer.byId('wyre-fee')).toHaveText('Plus a $7.00 fee');
  await expect(description).toHaveText('Estimated 0.05000 ETH');
  await buyer.byId('apple-pay-button').click();
  await expect(buyer.text('Apple Pay is not available on this device')).toBeVisible();

  await buyer.byId('wyre-country').click();
  await page.getByPlaceholder('Search for a country').fill('jpy');
  await buyer.press(/Japan/);
  await expect(buyer.byId('wyre-amount')).toHaveText('¥0');
  await expect(buyer.text('¥7353')).toBeVisible();
});
