/*
 * Puts swaps through events that come between the quotes and the trade: a refusal, a change of
 * network or account, a lock, a dead node, a cancel, new quotes, a restart. Each test begins a
 * `SwapFlow` and brings it to the quotes; several then hold back a reply, cause the event while
 * the app waits, and call the returned function to let it go on. Results are read from the chain,
 * as nonces and balances, and not just from the screen, so a trade sent without any message would
 * still show. Where the clock is moved, it is installed before the quotes concerned are fetched,
 * so that their timers follow it.
 */
import { formatEther, parseEther, toHex } from 'viem';
import { rememberPassword } from './account';
import { expect, test } from './app';
import { HardwareWallet } from './HardwareWallet';
import { ROUND_SECONDS, SwapFlow } from './SwapFlow';

test.use({ settings: { SWAPS_ACTIVE: 'true' } });

test('a hardware wallet: no to the approval sends nothing, and slow signing gets the quote that was swiped', async ({
  app,
  page,
}) => {
  test.slow();
  const flow = await new SwapFlow(app).begin();
  const device = new HardwareWallet(app);
  // The flow's `me` becomes the device's account, so the nonces read below are those of that
  // account.
  flow.me = await device.pair();
  await flow.toQuotesWithApproval();
  await flow.swipe();
  await device.reject();
  await expect(page.getByTestId('swap-form')).toHaveCount(0);
  // No record and a nonce of 0 mean that the refusal stopped the approval itself, not just the
  // trade after it.
  expect([await flow.statuses(), await flow.nonceOf(flow.me)]).toEqual([[], 0]);

  await page.clock.install();
  await flow.toQuotesWithApproval();
  // Both are read before the swipe, because a whole round of quotes passes before the device
  // signs. The last balance check holds the trade to this quote's amount and not to that of a
  // later one.
  const [quote, before] = [await flow.best(), await flow.held('LMR')];
  await flow.swipe();
  await device.readRequest();
  await page.clock.fastForward(ROUND_SECONDS * 1000);
  await expect(flow.byId('quote-timer')).toHaveText('...');
  // The two sheets look alike, so the second one waits until the first has gone.
  const answer = await flow.delay('eth_sendRawTransaction');
  await device.sign();
  await expect(device.sheet).toHaveCount(0);
  answer();
  await expect(page.getByTestId('swap-form')).toHaveCount(0);
  // The first signature was for the approval and this one is for the trade, hence the two
  // confirmations awaited next.
  await device.sign();
  await flow.confirmed(2);
  expect(await flow.held('LMR')).toBe(before + BigInt(quote.destinationAmount));

  await app.open(
    'Asset',
    flow.chain.tokens.find(token => token.symbol === 'USDT'),
  );
  await expect(page.getByText('Approve USDT for swaps: Up to Unlimited')).toBeVisible();
});

test('another network between approval and trade gets no trade, and the form gets its tokens', async ({
  app,
  page,
}) => {
  const flow = await new SwapFlow(app).begin();
  await flow.toQuotesWithApproval();
  const answer = await flow.swipeAndHold();
  await app.call('NetworkController', 'setProviderType', 'mainnet');
  await expect(page.getByTestId('swap-quotes')).toHaveCount(0);
  answer();
  await expect(page.getByText('The network has changed. Nothing was swapped.')).toBeVisible();
  // The single record is the approval, which had been swiped on chain 56; the switch to mainnet
  // added none.
  expect((await flow.ownRecords()).map(one => one.chainId)).toEqual(['56']);
  await expect
    .poll(async () => (await flow.engine()).SwapsController.tokens)
    .toContainEqual(expect.objectContaining({ symbol: 'DAI' }));
});

test('another account gets quotes of its own, and a swap under way stays with the one that swiped', async ({
  app,
  page,
}) => {
  const flow = await new SwapFlow(app).begin();
  await flow.toQuotesWithApproval();
  const other = await flow.asNewAccount(parseEther('1'));
  // The new account holds no USDT, so the shortfall is the whole 10 on sale.
  await expect(flow.byId('balance-alert')).toContainText('You need 10 USDT more');
  expect((await flow.best()).trade.from).toBe(other.toLowerCase());

  await app.call('PreferencesController', 'setSelectedAddress', flow.me);
  await expect(page.getByRole('link', { name: 'Edit limit' })).toBeVisible();
  const answer = await flow.swipeAndHold();
  await app.call('PreferencesController', 'setSelectedAddress', other);
  answer();
  await flow.confirmed(2);
  await expect(page.getByTestId('swap-form')).toHaveCount(0);
  // The 10 USDT have left the account that swiped, and the one selected during the swap has sent
  // nothing.
  expect([await flow.held('USDT'), await flow.nonceOf(other)]).toEqual([0n, 0]);
});

test('the lock between approval and trade sends no trade; afterwards that is said, and the flow is closed', async ({
  app,
  page,
}) => {
  // No log-in step follows when the app is shown again below; the remembered password takes its
  // place.
  await rememberPassword(app);
  const flow = await new SwapFlow(app).begin();
  await flow.toQuotesWithApproval();
  const answer = await flow.swipeAndHold();
  // With a lock time of 0, hiding the page is enough to lock the app while the approval is still
  // held.
  await app.dispatch({ type: 'SET_LOCK_TIME', lockTime: 0 });
  await app.setVisible(false);
  await expect(page.getByTestId('lock-screen')).toBeVisible();
  answer();
  // Entry 0 is the approval and entry 1 the trade.
  await expect.poll(async () => (await flow.statuses())[1]).toBe('failed');
  await app.setVisible(true);
  await expect(page.getByText('Transaction error')).toBeVisible();
  await expect(page.getByTestId('swap-form')).toHaveCount(0);
  // The nonce of 1 is the approval's; the 10 USDT that the trade would have taken are still there.
  expect([await flow.held('USDT'), await flow.nonceOf(flow.me)]).toEqual([parseEther('10'), 1]);
});

test('an edited limit is kept when the quotes expire and new ones are fetched', async ({ app, page }) => {
  const flow = await new SwapFlow(app).begin();
  await page.clock.install();
  await flow.toQuotesWithApproval();
  await page.getByRole('link', { name: 'Edit limit' }).click();
  await flow.byId('spend-limit-input').fill('25');
  await flow.byId('spend-limit-set-button').click();
  await expect(page.getByTestId('spend-limit-editor')).toHaveCount(0);
  await flow.letQuotesExpire();
  await page.getByRole('button', { name: 'Get new quotes' }).click();
  await flow.swipe();
  await flow.confirmed(2);
  // The trade takes 10 of the 25 that were approved, which leaves 15. Any other remainder would
  // mean that the edited limit was lost with the old quotes.
  expect(await flow.allowance('USDT')).toBe(parseEther('15'));
});

test('with the node down a swipe ends in a message, and no trade follows the approval', async ({
  app,
  page,
}) => {
  const flow = await new SwapFlow(app).begin();
  await flow.toQuotesWithApproval();
  await expect(flow.slider).toBeEnabled();
  // The node goes away only once the slider is enabled, so the quotes are complete and the failure
  // falls on the swipe. The route cuts off this page's requests alone.
  await page.route('**/chain56**', route => route.abort());
  await flow.swipe();
  await expect(page.getByText('Transaction error')).toBeVisible({ timeout: 30_000 });
  await expect(page.getByTestId('swap-form')).toHaveCount(0);
  expect([await flow.statuses(), await flow.nonceOf(flow.me)]).toEqual([['failed'], 0]);
});

test('a swap that is closed before its turn is not sent', async ({ app, page }) => {
  const flow = await new SwapFlow(app).begin();
  await flow.toQuotesWithApproval();
  const approve = await flow.swipeAndHold();
  await page.getByRole('button', { name: 'Cancel', exact: true }).last().click();
  await expect(page.getByTestId('swap-quotes')).toHaveCount(0);
  // The approval was already under way when the swap was cancelled, so it still goes through; what
  // must not follow is the trade.
  approve();
  await flow.confirmed(1);

  await flow.openForm();
  await flow.choose('destination', 'LMR');
  await flow.type('1');
  await flow.getQuotes();
  await expect(flow.slider).toBeEnabled();
  // The approval from the first half still stands, so this swipe has just a trade to send. Holding
  // this reply leaves time to go back before the trade is sent.
  const prepare = await flow.delay('eth_getCode');
  await flow.swipe();
  await page.getByRole('button', { name: 'Back', exact: true }).last().click();
  await expect(page.getByTestId('swap-quotes')).toHaveCount(0);
  prepare();
  // A swap that went on would have been sent by the time of the next quotes.
  await flow.getQuotes();
  await expect(flow.slider).toBeEnabled();
  await expect(page.getByText('Transaction error')).toHaveCount(0);
  expect(await flow.statuses()).toEqual(['confirmed']);
  expect([await flow.held('USDT'), await flow.nonceOf(flow.me)]).toEqual([parseEther('10'), 1]);
});

test('a charge that rises under the thumb is not paid, and a high one is asked about', async ({
  app,
  page,
}) => {
  const flow = await new SwapFlow(app).begin();
  let charge = 0n;
  // The handler reads `charge` for each reply, so a change shows from the next fetch on.
  // `refreshSeconds` makes the app's round as long as the step by which the clock is moved.
  await page.route('**/swaps/networks/*/quotes?*', async route => {
    const reply = await (await route.fetch()).json();
    // The sale is 1 BNB, so a charge of 0.5 makes the trade's value 1.5, and the 0.5 is what the
    // buyer pays beyond the sale.
    for (const { trade } of reply.quotes) trade.value = toHex(parseEther('1') + charge);
    await route.fulfill({
      json: { ...reply, refreshSeconds: ROUND_SECONDS },
      headers: { 'access-control-allow-origin': '*' },
    });
  });
  await page.clock.install();
  await flow.openForm();
  await flow.choose('destination', 'LMR');
  await flow.type('1');
  await flow.getQuotes();
  await expect(flow.slider).toBeEnabled();

  charge = parseEther('0.5');
  await flow.slider.hover();
  const track = (await flow.byId('swap-slider').boundingBox())!;
  // The button stays down until the new quotes are in, so the charge rises between the start of
  // the swipe and its release.
  await page.mouse.down();
  await page.mouse.move(track.x + track.width - 10, track.y + track.height / 2, { steps: 6 });
  await page.clock.fastForward(ROUND_SECONDS * 1000);
  await expect(flow.byId('quote-summary')).toContainText('0.50');
  await expect(flow.slider).toBeEnabled();
  await page.mouse.up();
  // The release came after the change, so the thumb goes back to 0 and nothing is swapped.
  await expect(flow.slider).toHaveAttribute('aria-valuenow', '0');

  await flow.swipe();
  await expect(page.getByText(/costs up to 0\.50\d+ BNB beside what you sell/)).toBeVisible();
  await page.getByRole('button', { name: 'Cancel', exact: true }).last().click();
  await expect(flow.slider).toBeEnabled();
  // All 10 BNB are left, so not even a network fee was paid.
  expect([await flow.statuses(), await flow.coins()]).toEqual([[], parseEther('10')]);
});

test('a gas limit that was typed for one quote does not stay for the next, which needs more', async ({
  app,
  page,
}) => {
  const flow = await new SwapFlow(app).begin();
  let gasEstimate = 140_000;
  await page.route('**/swaps/networks/*/quotes?*', async route => {
    const reply = await (await route.fetch()).json();
    for (const quote of reply.quotes) Object.assign(quote, { gasEstimate, gasMultiplier: 1.5 });
    await route.fulfill({
      json: { ...reply, refreshSeconds: ROUND_SECONDS },
      headers: { 'access-control-allow-origin': '*' },
    });
  });
  await page.clock.install();
  await flow.openForm();
  await flow.choose('destination', 'LMR');
  await flow.type('1');
  await flow.getQuotes();
  await flow.byId('edit-swap-fee').click();
  await page.getByRole('button', { name: 'Advanced options' }).click();
  const limit = page.getByRole('textbox', { name: 'Gas limit' });
  const save = page.getByTestId('swap-fee-sheet').getByRole('button', { name: 'Save' });
  // 100000 lies below the estimate of 140000 and cannot be saved; 180000 lies above it and can.
  await limit.fill('100000');
  await expect(page.getByText('Estimated gas limit is 140000')).toBeVisible();
  await expect(save).toBeDisabled();
  await limit.fill('180000');
  await save.click();
  await expect(page.getByTestId('swap-fee-sheet')).toHaveCount(0);

  // The typed 180000 was enough for the first estimate but falls short of this one.
  gasEstimate = 260_000;
  await page.clock.fastForward(ROUND_SECONDS * 1000);
  // The swipe has to wait for the new quote, or it would still act on the old one with the typed
  // limit.
  await expect.poll(async () => (await flow.best()).gasEstimate).toBe(260_000);
  await flow.swipe();
  const { sent } = await flow.confirmed(1);
  // The new quote's own limit is 260000 × 1.5 = 390000; a limit that had stayed would read 180000.
  expect(Number(sent[0].gas)).toBe(390_000);
});

test('a swap that was confirmed while the app was closed names what came, not the quote', async ({
  app,
  page,
}) => {
  const flow = await new SwapFlow(app).begin();
  await page.route('**/swaps/networks/*/quotes?*', async route => {
    const reply = await (await route.fetch()).json();
    // A digit is put in front of the amount, so 250 becomes 1250. The quote then promises far more
    // than the trade brings, and the two cannot be mixed up on the screen.
    for (const quote of reply.quotes) quote.destinationAmount = `1${quote.destinationAmount}`;
    await route.fulfill({ json: reply, headers: { 'access-control-allow-origin': '*' } });
  });
  await flow.openForm();
  await flow.choose('destination', 'LMR');
  await flow.type('0.1');
  await flow.getQuotes();
  await flow.chain.hold();
  try {
    await flow.swipe();
    // A nonce of 1 shows that the swap has reached the node, so the restart cannot come before it
    // was sent.
    await expect.poll(() => flow.nonceOf(flow.me)).toBe(1);
    await app.restart();
  } finally {
    // The release stands in `finally` so that a failed step does not leave the chain held.
    await flow.chain.release();
  }
  await app.logIn();
  const came = await flow.held('LMR');
  await app.open(
    'Asset',
    flow.chain.tokens.find(token => token.symbol === 'LMR'),
  );
  // The amount is cut to 8 characters, not rounded: 12.3456789 gives 12.34567.
  await expect(page.getByText(`+${formatEther(came).slice(0, 8)} LMR`)).toBeVisible();
});

test('a trade whose answer was lost counts as sent, and a further try meanwhile swaps nothing twice', async ({
  app,
  page,
}) => {
  const flow = await new SwapFlow(app).begin();
  const swapOne = async () => {
    await flow.openForm();
    await flow.choose('destination', 'LMR');
    await flow.type('1');
    await flow.getQuotes();
    await flow.swipe();
    await expect(page.getByTestId('swap-quotes')).toHaveCount(0);
  };
  const bringBack = await flow.loseNode();
  await swapOne();
  await expect(page.getByText('Transaction error')).toHaveCount(0);
  // The first trade has no answer yet at this point, so the second try meets a swap whose outcome
  // is open and ends in a dialog.
  await swapOne();
  await page.getByRole('button', { name: 'OK' }).click();
  bringBack();
  const { fees } = await flow.confirmed(1);
  // Of the 10 BNB one was sold, which leaves 9 less the fees. A second trade would have left 8 and
  // a nonce of 2.
  expect([await flow.coins(), await flow.nonceOf(flow.me)]).toEqual([parseEther('9') - fees, 1]);
});
