import { getAddress, parseEther, parseGwei, parseUnits } from 'viem';
import { deploy } from '../sandbox/contracts/deploy';
import { SWAPS_CONTRACT } from '../sandbox/contracts/swaps';
import { expect, test, type AppPage } from './app';
import { stranger } from './SendFlow';
import { restartAndLogIn } from './settingsSteps';
import { SwapFlow } from './SwapFlow';

const press = ({ page }: AppPage, name: string) => page.getByRole('button', { name, exact: true }).click();
const follow = ({ page }: AppPage, name: string | RegExp) => page.getByRole('link', { name }).click();
const openCoin = (app: AppPage) => app.open('Asset', { isETH: true, symbol: 'BNB', address: '' });

test('as shipped, nothing of swaps shows, loads or asks', async ({ app, page }) => {
  const asked: string[] = [];
  page.on('request', request => asked.push(request.url()));
  await app.withWallet();
  await app.restart();
  await app.logIn();
  await expect(page.getByTestId('open-wallet')).toBeVisible();
  await openCoin(app);
  await expect(page.getByRole('button', { name: 'Receive' }).last()).toBeVisible();
  await expect(page.getByText(/^[\d.]+ BNB$/).last()).toBeVisible();
  await expect(page.getByRole('button', { name: 'Swap', exact: true })).toHaveCount(0);
  expect(asked.filter(url => /swaps/i.test(url))).toEqual([]);
});

test.describe('with the switch on', () => {
  test.use({ settings: { SWAPS_ACTIVE: 'true' } });

  test('coins for tokens: from the asset page, at the quote that leaves most after gas', async ({
    app,
    page,
  }) => {
    const flow = await new SwapFlow(app).begin();
    await expect.poll(async () => (await app.state()).swaps[56]?.isLive).toBe(true);
    await openCoin(app);
    await press(app, 'Swap');
    await press(app, 'Start swapping');
    await expect(flow.byId('swap-amount-note')).toHaveText('10 BNB available to swap.');
    await flow.choose('destination', 'LMR');
    await press(app, 'Max slippage 3%');
    await flow.byId('slippage-sheet').getByRole('slider').press('ArrowLeft');
    await page.keyboard.press('Escape');
    await flow.type('0.1');
    await expect(flow.byId('swap-amount-note')).toHaveText('~$30.00');
    await flow.getQuotes();

    // The other source pays more, but not enough more for its gas.
    await follow(app, /View details/);
    await expect(page.getByTestId('quote-row')).toHaveText([/^~59\.278.*Best/, /^~59\.397.*-\$0\.1/]);
    await page.getByTestId('quote-row').last().click();
    await expect(flow.byId('quote-list')).toContainText(
      /Max slippage2%Guaranteed amount58\.2.*comes from an aggregator/,
    );
    await page.keyboard.press('Escape');
    await expect(page.getByText('Quotes overview')).toBeVisible();
    await page.keyboard.press('Escape');
    await expect(page.getByTestId('quote-list')).toHaveCount(0);

    await flow.byId('edit-swap-fee').click();
    await press(app, 'Advanced options');
    await flow.byId('swap-fee-sheet').getByRole('textbox').first().fill('250000');
    await flow.byId('swap-fee-sheet').getByRole('textbox').last().fill('8');
    await press(app, 'Save');
    await expect(flow.byId('edit-swap-fee')).toHaveText('0.002 BNB');
    await expect(page.getByTestId('swap-fee-sheet')).toHaveCount(0);

    const quote = await flow.best();
    await flow.swipe();
    const { sent, fees } = await flow.confirmed(1);
    expect([BigInt(sent[0].gas), BigInt(sent[0].gasPrice)]).toEqual([250_000n, parseGwei('8')]);
    expect(await flow.held('LMR')).toBe(BigInt(quote.destinationAmount));
    expect(await flow.coins()).toBe(parseEther('9.9') - fees);
    await expect(page.getByTestId('swap-form')).toHaveCount(0);
    await expect(page.getByText('Swap BNB to LMR')).toBeVisible();
  });

  test('tokens for tokens on a fee market, with an edited limit; the next swap needs no approval', async ({
    app,
    page,
  }) => {
    const flow = await new SwapFlow(app, 1).begin('1', { USDC: parseUnits('100', 6) });
    await flow.openForm('USDC');
    await flow.choose('destination', 'DAI');
    await flow.type('1.1234567');
    await expect(flow.byId('swap-amount-note')).toHaveText('USDC allows up to 6 decimals');
    await expect(flow.byId('get-quotes-button')).toBeDisabled();
    await flow.type('40');
    await flow.getQuotes();

    await follow(app, 'Edit limit');
    await flow.byId('spend-limit-input').fill('39');
    await expect(flow.byId('spend-limit-error')).toHaveText('Must be at least 40');
    await flow.byId('spend-limit-input').fill('100');
    await flow.byId('spend-limit-set-button').click();
    await expect(page.getByTestId('spend-limit-editor')).toHaveCount(0);
    const quote = await flow.best();
    await flow.swipe();
    const { sent, fees } = await flow.confirmed(2);
    expect(sent.map(one => BigInt(one.maxPriorityFeePerGas))).toEqual([parseGwei('2'), parseGwei('2')]);
    expect(
      await Promise.all([flow.held('USDC'), flow.allowance('USDC'), flow.held('DAI'), flow.coins()]),
    ).toEqual([
      parseUnits('60', 6),
      parseUnits('60', 6),
      BigInt(quote.destinationAmount),
      parseEther('1') - fees,
    ]);
    await expect
      .poll(async () => Object.values((await flow.engine()).TransactionController.swapsTransactions))
      .toMatchObject([
        { action: 'approval', upTo: '100000000' },
        { action: 'swap', receivedDestinationAmount: quote.destinationAmount },
      ]);

    await flow.openForm('USDC');
    await follow(app, 'Use max');
    await flow.choose('destination', 'ETH');
    await flow.getQuotes();
    await expect(flow.slider).toBeEnabled();
    await expect(page.getByText('Edit limit')).toHaveCount(0);
    const [before, second] = [await flow.coins(), await flow.best()];
    await flow.untilTaken(async () => {
      for (let step = 0; step < 4; step++) await flow.slider.press('ArrowRight', { timeout: 10_000 });
    });
    const all = await flow.confirmed(3);
    expect(await flow.held('USDC')).toBe(0n);
    expect(await flow.coins()).toBe(before + BigInt(second.destinationAmount) - (all.fees - fees));
  });

  test('a pasted token has to be imported and acknowledged, and so has its unknown price', async ({
    app,
    page,
  }) => {
    const flow = await new SwapFlow(app).begin();
    const odd = await deploy(flow.chain, 'ERC20', ['Oddment', 'ODD', 8, 0n], { from: stranger() });
    await flow.openForm();
    await flow.type('1');
    const picker = await flow.search('destination', stranger());
    await expect(picker).toContainText('Invalid token contract address.');
    await picker.getByRole('textbox').fill(odd.address);
    await press(app, 'Import');
    await flow.byId('unknown-token-sheet').getByRole('button', { name: 'Import' }).click();
    await expect(flow.byId('token-alert')).toContainText('This token has been added manually.');
    await expect(flow.byId('get-quotes-button')).toBeDisabled();
    await press(app, 'Continue');
    await flow.getQuotes();

    await expect(flow.byId('price-alert')).toContainText('Check your rate before proceeding');
    await expect(flow.slider).toBeDisabled();
    await press(app, 'I understand');
    const quote = await flow.best();
    await flow.swipe();
    await flow.confirmed(1);
    expect(await odd.read('balanceOf', flow.me)).toBe(BigInt(quote.destinationAmount));
    expect((await flow.engine()).TokensController.tokens).toContainEqual(
      expect.objectContaining({ symbol: 'ODD' }),
    );
    await expect(page.getByTestId('swap-form')).toHaveCount(0);

    // No list knows the token, and the explorer tells of its arrival once more.
    await app.call('TransactionController', 'fetchAll', flow.me);
    await restartAndLogIn(app);
    await app.open('Asset', { address: getAddress(odd.address), symbol: 'ODD', decimals: 8 });
    await expect(page.getByText('Swap BNB to ODD')).toBeVisible();
    await expect(page.getByText('Received ODD')).toHaveCount(0);
  });

  test('a token that refuses to replace what is left of an allowance is swapped all the same', async ({
    app,
    page,
  }) => {
    const flow = await new SwapFlow(app).begin();
    const old = await deploy(flow.chain, 'StubbornERC20', ['Old Coin', 'OLD', 18, 0n], { from: stranger() });
    await old.send(stranger(), 'mint', flow.me, parseEther('100'));
    await old.send(flow.me, 'approve', SWAPS_CONTRACT, parseEther('1'));
    await app.call('TokensController', 'addToken', old.address, 'OLD', 18);
    await app.open('Swaps', { screen: 'SwapsAmountView', params: { sourceToken: old.address } });
    await press(app, 'Start swapping');
    await flow.choose('destination', 'LMR');
    await flow.type('80');
    await flow.getQuotes();
    await press(app, 'I understand');
    const fee = await flow.byId('edit-swap-fee').textContent();
    await flow.byId('edit-swap-fee').click();
    await expect(flow.byId('swap-fee-sheet')).toContainText(fee!);
    await page.keyboard.press('Escape');
    const quote = await flow.best();
    await flow.swipe();
    await flow.confirmed(3);
    expect(await old.read('balanceOf', flow.me)).toBe(parseEther('20'));
    expect(await flow.held('LMR')).toBe(BigInt(quote.destinationAmount));
  });

  test('no quotes, a failing service, too few coins, and quotes that expire: nothing is sent', async ({
    app,
    page,
    world,
  }) => {
    const flow = await new SwapFlow(app).begin('1');
    await flow.openForm();
    await flow.choose('destination', 'USDT');
    await flow.type('0.000001');
    await flow.getQuotes();
    await expect(page.getByText('Quotes not available')).toBeVisible();
    await press(app, 'Try again');

    await flow.type('1');
    try {
      world.fault('swaps', { mode: 'nonsense' });
      await flow.getQuotes();
      await expect(page.getByText('Error fetching quote')).toBeVisible();
    } finally {
      world.fault('swaps', { mode: 'ok' });
    }
    await press(app, 'Try again');

    await page.clock.install();
    await flow.getQuotes();
    await expect(flow.byId('balance-alert')).toContainText(/You need 0\.00\d+ BNB more for gas/);
    await expect(flow.slider).toBeDisabled();
    await flow.letQuotesExpire();
    await press(app, 'Get new quotes');
    await expect(flow.byId('quote-timer')).toContainText('New quotes in');
    expect([await flow.coins(), await flow.held('USDT')]).toEqual([parseEther('1'), 0n]);
  });

  test('a wrong row of the service changes neither what is sold nor the list of the wallet', async ({
    app,
    page,
  }) => {
    await page.route('**/swaps/networks/56/tokens*', async route => {
      const response = await route.fetch();
      const json = (await response.json()).map((token: object) => ({ ...token, decimals: 20 }));
      await route.fulfill({ response, json });
    });
    const flow = await new SwapFlow(app).begin();
    await flow.toQuotesWithApproval();
    expect((await flow.best()).sourceAmount).toBe(String(parseEther('10')));
    await expect(page.getByTestId('swap-quotes')).toContainText('10USDT');
    expect((await flow.engine()).TokensController.tokens).toContainEqual(
      expect.objectContaining({ symbol: 'USDT', decimals: 18 }),
    );
  });

  test('a service that is not live closes the flow, and the button then says why', async ({ app, page }) => {
    await new SwapFlow(app).begin();
    await expect.poll(async () => (await app.state()).swaps[56]?.isLive).toBe(true);
    await page.route('**/swaps/status*', route =>
      route.fulfill({
        json: { 56: { mobile_active: false } },
        headers: { 'access-control-allow-origin': '*' },
      }),
    );
    await openCoin(app);
    await press(app, 'Swap');
    await expect.poll(async () => (await app.state()).swaps[56].isLive).toBe(false);
    await expect(page.getByText('Start swapping')).toHaveCount(0);
    await press(app, 'Swap');
    await expect(page.getByText('Temporarily unavailable')).toBeVisible();
  });
});
