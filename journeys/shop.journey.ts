import type { Locator, Page } from '@playwright/test';
import { concat, keccak256, parseEther, toHex, type Hex } from 'viem';
import type { Customer } from '../sandbox/market/Customer';
import { expect, test, type AppPage } from './app';
import { becomeShopper, expectNotice, givePassword } from './shopper';

const button = (within: Page | Locator, name: string | RegExp) => within.getByRole('button', { name });
const tile = (within: Locator, text: string) => within.getByTestId('shop-tile').filter({ hasText: text });
const openPage = (app: AppPage, screen: string, params?: object) =>
  app.open('BorvikStack', { screen, params });
const cell = async (app: AppPage) => (await app.state()).cell;
const reload = (app: AppPage) => app.dispatch({ type: 'UPDATE_FLAG_DATA' });

test.afterEach(async ({ world }) => {
  for (const service of ['backend', 'content', 'chain56']) world.fault(service, { mode: 'ok' });
  await world.chains[56].release();
});

test('a package is bought with LMR, and counts as bought only once it is in a block', async ({
  app,
  page,
  world,
}) => {
  const ann = await becomeShopper(app);
  const before = await ann.lmr();
  const home = page.getByTestId('home-tab');
  await expect(home.getByText('No NFT available')).toBeVisible();

  await button(tile(home, 'Package A2'), 'Package A2').click();
  const details = page.getByTestId('package-page');
  await button(details, 'Is the treatment safe?').click();
  await expect(details.getByText('Every medical treatment has risks')).toBeVisible();
  await button(details, 'NFT Purchase').click();

  const checkout = page.getByTestId('checkout');
  const buy = button(checkout, 'NFT Purchase');
  await checkout.getByRole('tab', { name: 'cash' }).click();
  await expect(buy).toBeDisabled();
  await checkout.getByRole('tab', { name: 'LMR' }).click();
  await expect(checkout.getByText('Balance:50000.000')).toBeVisible();

  await buy.click();
  await givePassword(app, 'not the password');
  await expect(page.getByTestId('toast')).toContainText('The password was not correct');
  expect(await ann.sent()).toBe(0);

  await world.chains[56].hold();
  await buy.click();
  await givePassword(app);
  await expect.poll(() => ann.sent()).toBe(1);
  await expect(page.getByTestId('busy-sign')).toHaveText('Allowance...');
  // The keyboard still reaches the button under the busy sign.
  await buy.press('Enter');
  await world.chains[56].rpc('evm_mine');
  await expect.poll(() => ann.sent()).toBe(2);
  await expect(page.getByTestId('busy-sign')).toHaveText('Mint...');
  await expect(page.getByRole('alertdialog')).toHaveCount(0);

  await world.chains[56].release();
  const result = page.getByTestId('purchase-result');
  await expect(result).toContainText(/Successfully purchased.*A2.*9000 LMR/);
  await button(result, 'Back').click();
  await expect(page.getByTestId('checkout')).toHaveCount(0);
  const nfts = await ann.nfts();
  expect(nfts).toMatchObject([{ stage: 2, status: 0 }]);
  expect([before - (await ann.lmr()), await ann.sent()]).toEqual([parseEther('9000'), 2]);

  await app.open('Home');
  await expect(home.getByTestId('nft-card')).toContainText(`A2${nfts[0].id.padStart(4, '0')}`);
  await expect
    .poll(async () => (await app.state()).engine.backgroundState.CollectiblesController.collectibles)
    .toMatchObject([{ tokenId: nfts[0].id }]);
});

test('the service tab leads through an institution to its product, which is bought from its collection', async ({
  app,
  page,
  world,
}) => {
  const ann = await becomeShopper(app);
  const before = await ann.lmr();
  await page.getByRole('tab', { name: 'Service', exact: true }).click();
  const market = page.getByTestId('market-tab');
  await market.getByRole('tab', { name: 'Transaction market' }).click();
  await expect(tile(market, 'Package A1')).toContainText(/\d\.\d/);
  await expect(tile(market, 'Package C1')).toContainText('--');

  await market.getByRole('tab', { name: 'Merchant services' }).click();
  await button(market, 'Clinique du Lac Clair').click();
  const institution = page.getByTestId('institution-page');
  const product = page.getByTestId('product-page');
  await button(institution, 'sleep retreat').click();
  await expect(product.getByText('Sold out')).toBeVisible();
  await expect(button(product, 'LMR (50% off)')).toBeDisabled();
  await button(product, 'Back').click();

  await button(institution, 'Genetic health profile').click();
  await expect(product.getByText('$900')).toBeVisible();
  await expect(button(product, 'Cash (20% off)')).toContainText('$720');
  await button(product, '$450').click();
  await expect(page.getByTestId('to-pay')).toHaveText('≈ 900.00 LMR ($450)');
  await button(page.getByTestId('checkout'), 'NFT Purchase').click();
  await givePassword(app);
  await expect(page.getByTestId('purchase-result')).toContainText('Genetic health profile');

  const collection = await ann.collection(1);
  const [bought] = await ann.nfts(collection);
  // One LMR is worth half a dollar.
  expect([bought.stage, before - (await ann.lmr())]).toEqual([2, parseEther('900')]);
  await openPage(app, 'myAssets');
  await expect(page.getByTestId('assets-page').getByTestId('nft-card')).toContainText('Merchant Package');
  await expect(page.getByTestId('balance-LMR')).toContainText('49100.000');
  expect((await cell(app)).factoryNftData).toMatchObject([{ nftId: bought.id, address: collection.address }]);
  const asked = world
    .seen('backend')
    .find(({ path, body }) => path === '/stageorder/list' && body.includes(ann.address))!;
  expect(JSON.parse(asked.body)).toEqual({
    selectedAddress: ann.address,
    come: ann.address,
    current: 1,
    size: 10_000_000,
  });
});

test('a purchase that cannot be made says why and costs nothing', async ({ app, page, world }) => {
  const ann = await becomeShopper(app);
  const toast = page.getByTestId('toast');
  async function buy(screen: string, params: object) {
    await openPage(app, screen, params);
    await button(page.getByTestId('checkout'), 'NFT Purchase').click();
    await givePassword(app);
  }
  async function leave() {
    await expect(page.getByTestId('busy-sign')).toHaveCount(0);
    await button(page.getByTestId('checkout'), 'Back').click();
    await expect(page.getByTestId('checkout')).toHaveCount(0);
  }
  await expect(page.getByTestId('home-tab')).toBeVisible();

  // Without a price there is nothing to buy.
  world.fault('chain56', { mode: 'fail' });
  await openPage(app, 'buyThings', { topItem: {}, item: { stage: 1 } });
  const checkout = page.getByTestId('checkout');
  await expect(button(checkout, 'Try again')).toBeVisible();
  await expect(button(checkout, 'NFT Purchase')).toBeDisabled();
  world.fault('chain56', { mode: 'ok' });
  await button(checkout, 'Try again').click();
  await expect(page.getByTestId('to-pay')).toHaveText(/^\d+ LMR$/);
  world.fault('chain56', { mode: 'fail' });
  await button(checkout, 'NFT Purchase').click();
  await givePassword(app);
  await expect(toast).toContainText('The network cannot be reached');
  world.fault('chain56', { mode: 'ok' });
  await leave();

  await ann.market.lmr.send(ann.address, 'transfer', ann.market.proxy.address, parseEther('20000'));
  await buy('buyThings', { topItem: {}, item: { stage: 6 } });
  await expect(toast).toHaveText('Warning: Insufficient balance');
  await leave();
  expect(await ann.sent()).toBe(1);

  // The back end may still offer what the chain has sold out.
  const insCollectionAddr = (await ann.collection(1)).address;
  await buy('buyPackage', {
    item: {
      product: { productId: 3, stage: 1, productPrice: 1400 },
      institutionEntity: { insCollectionAddr },
    },
  });
  await expect(toast).toContainText('Your purchase has failed');
  await leave();
  expect(await ann.lmr()).toBe(parseEther('30000'));
});

test('after a product has become dearer, its new price is shown, and the next try pays it', async ({
  app,
  page,
}) => {
  const ann = await becomeShopper(app);
  await expect(page.getByTestId('home-tab')).toBeVisible();
  const collection = await ann.collection(1);
  const checkout = page.getByTestId('checkout');
  const buy = () => button(checkout, 'NFT Purchase').click();

  // The back end still names 440 dollars when the chain takes 450 already.
  await page.route(/getProductById\/4/, async route => {
    const reply = await (await route.fetch()).json();
    reply.data.product.productPrice = 440;
    await route.fulfill({ json: reply });
  });
  await openPage(app, 'buyPackage', {
    item: {
      product: { productId: 4, stage: 2, productPrice: 440 },
      institutionEntity: { insCollectionAddr: collection.address },
    },
  });
  await expect(page.getByTestId('to-pay')).toContainText('880');
  await buy();
  await page.unroute(/getProductById\/4/);
  await expectNotice(app, givePassword(app), 'The price has changed');
  await expect(page.getByTestId('to-pay')).toContainText('900');
  await buy();
  await givePassword(app);
  await expect(page.getByTestId('purchase-result')).toContainText('900 LMR');
  expect([await ann.lmr(), (await ann.nfts(collection)).length]).toEqual([parseEther('49100'), 1]);
});

test('a package costs what the page shows of the chain, not what it has risen to since', async ({
  app,
  page,
}) => {
  const ann = await becomeShopper(app);
  await expect(page.getByTestId('home-tab')).toBeVisible();
  await openPage(app, 'buyThings', { topItem: {}, item: { stage: 3, lmrPrice2_en: '1 LMR' } });
  const toPay = page.getByTestId('to-pay');
  await expect(toPay).toHaveText('4800 LMR');
  await button(page.getByTestId('checkout'), 'NFT Purchase').click();

  const { proxy } = ann.market;
  const code = await ann.chain.rpc('eth_getCode', proxy.address, 'latest');
  // This code answers every call with 5000 LMR.
  const dearer = `0x7f${toHex(parseEther('5000'), { size: 32 }).slice(2)}60005260206000f3`;
  await ann.chain.rpc('anvil_setCode', proxy.address, dearer);
  try {
    await expectNotice(app, givePassword(app), 'The price has changed');
    await expect(toPay).toHaveText('5000 LMR');
  } finally {
    await ann.chain.rpc('anvil_setCode', proxy.address, code);
  }
  expect(await ann.sent()).toBe(0);
});

test('a purchase that the lock interrupts says afterwards how it ended', async ({ app, page }) => {
  const ann = await becomeShopper(app);
  const collection = await ann.collection(0);
  const product = { productId: 1, stage: 1, productPrice: 600 };
  const item = { product, institutionEntity: { insCollectionAddr: collection.address } };
  await app.dispatch({ type: 'SET_LOCK_TIME', lockTime: 50 });
  await expect(page.getByTestId('home-tab')).toBeVisible();
  await openPage(app, 'buyPackage', { item });

  // The first time the approval is under way, the second time the payment. The page survives the lock between them.
  for (const [sent, notice] of [
    [1, 'The wallet was locked'],
    [2, 'Successfully purchased'],
  ] as const) {
    await ann.chain.hold();
    await button(page.getByTestId('checkout'), 'NFT Purchase').click();
    await givePassword(app);
    await expect.poll(() => ann.sent()).toBe(sent);
    await app.setVisible(false);
    await expect(page.getByTestId('lock-screen')).toBeVisible();
    await ann.chain.release();
    await expect(page.getByTestId('busy-sign')).toHaveCount(0, { timeout: 20_000 });
    await app.setVisible(true);
    await expectNotice(app, app.logIn(), notice);
  }
  expect([await ann.sent(), (await ann.nfts(collection)).length]).toEqual([2, 1]);
});

test('a payment whose answer was lost is not made again after a restart', async ({ app, page }) => {
  const ann = await becomeShopper(app);
  await ann.market.lmr.send(ann.address, 'approve', ann.market.proxy.address, parseEther('4848'));
  // Enough for one: the second try must not stop at the balance that the first has lowered.
  await ann.market.lmr.send(ann.address, 'transfer', ann.market.proxy.address, parseEther('45000'));
  async function buy() {
    await expect(page.getByTestId('home-tab')).toBeVisible();
    await openPage(app, 'buyThings', { topItem: {}, item: { stage: 3 } });
    await button(page.getByTestId('checkout'), 'NFT Purchase').click();
  }
  const states = async () =>
    (await app.state()).engine.backgroundState.TransactionController.transactions
      .filter(({ silent }: any) => silent)
      .map(({ status }: any) => status);

  await ann.chain.hold();
  await buy();
  await givePassword(app);
  await expect.poll(states).toEqual(['submitted']);
  await app.restart();
  await ann.chain.release();
  await app.logIn();
  await expect.poll(states, { timeout: 20_000 }).toEqual(['confirmed']);
  await expectNotice(app, buy(), 'Your earlier purchase has succeeded');
  // It may have cost something else than the next one would.
  await expect(page.getByTestId('purchase-result')).not.toContainText('LMR');
  expect([(await ann.nfts()).length, await ann.lmr()]).toEqual([1, parseEther('200')]);
});

test('a purchase whose page was left is told all the same', async ({ app, page }) => {
  const ann = await becomeShopper(app);
  await expect(page.getByTestId('home-tab')).toBeVisible();
  await openPage(app, 'buyThings', { topItem: { name_en: 'Family' }, item: { stage: 3 } });
  const checkout = page.getByTestId('checkout');
  await ann.chain.hold();
  await button(checkout, 'NFT Purchase').click();
  await givePassword(app);
  await expect.poll(() => ann.sent()).toBe(1);
  await button(checkout, 'Back').click();
  await expectNotice(app, ann.chain.release(), 'Successfully purchased: Family');
  await expect(page.getByTestId('purchase-result')).toHaveCount(0);
});

test('whoever leaves a purchase that takes long and presses again buys once, and is asked for one password', async ({
  app,
  page,
}) => {
  const ann = await becomeShopper(app);
  await expect(page.getByTestId('home-tab')).toBeVisible();
  const checkout = page.getByTestId('checkout');
  async function press() {
    await openPage(app, 'buyThings', { topItem: {}, item: { stage: 3 } });
    await button(checkout, 'NFT Purchase').click();
  }
  await ann.chain.hold();
  await press();
  await givePassword(app);
  // The approval waits for its block, and the payment is still to come.
  await expect.poll(() => ann.sent()).toBe(1);
  await button(checkout, 'Back').click();
  await press();
  await expect(page.getByTestId('busy-sign')).toBeVisible();
  await ann.chain.release();
  await expect(page.getByTestId('purchase-result')).toBeVisible();
  await expect(page.getByRole('alertdialog')).toHaveCount(0);
  expect([(await ann.nfts()).length, await ann.lmr()]).toEqual([1, parseEther('45200')]);
});

test('whoever has left a purchase for good is not asked for its password when an earlier try fails', async ({
  app,
  page,
}) => {
  const ann = await becomeShopper(app);
  await expect(page.getByTestId('home-tab')).toBeVisible();
  const checkout = page.getByTestId('checkout');
  async function press() {
    await openPage(app, 'buyThings', { topItem: {}, item: { stage: 3 } });
    await button(checkout, 'NFT Purchase').click();
  }
  await ann.chain.hold();
  await press();
  await givePassword(app);
  await expect.poll(() => ann.sent()).toBe(1);
  await button(checkout, 'Back').click();
  await press();
  await expect(page.getByTestId('busy-sign')).toBeVisible();
  await button(checkout, 'Back').click();
  // Meanwhile the money goes elsewhere.
  const spent = ann.market.lmr.send(ann.address, 'transfer', ann.market.lmr.address, parseEther('49000'));
  await ann.chain.release();
  await spent;
  await expect(page.getByTestId('toast')).toContainText('Failed');
  // The question came at once.
  await page.waitForTimeout(1000);
  await expect(page.getByRole('alertdialog')).toHaveCount(0);
  expect(await ann.nfts()).toHaveLength(0);
});

/** Where the service NFTs' contract keeps what one of stage 1 costs in points. */
async function placeOfCost({ chain, market }: Customer): Promise<Hex> {
  for (let slot = 0; slot < 50; slot++) {
    const record = BigInt(keccak256(concat([toHex(1, { size: 32 }), toHex(slot, { size: 32 })])));
    const place = toHex(record + 2n, { size: 32 });
    if (Number(await chain.rpc('eth_getStorageAt', market.cell.address, place, 'latest')) === 6) return place;
  }
  throw new Error('The cost is nowhere');
}

test('a stage is bought at the price of the chain, and the points that it earns buy another NFT', async ({
  app,
  page,
}) => {
  const ann = await becomeShopper(app);
  await expect(page.getByTestId('home-tab')).toBeVisible();
  await openPage(app, 'myAssets');
  const assets = page.getByTestId('assets-page');
  const toast = page.getByTestId('toast');
  async function exchange() {
    await button(assets, 'Exchange').click();
    await button(page, 'anti-aging').click();
  }
  await exchange();
  await expect(toast).toContainText('current credits:0');
  const total = page.getByTestId('total-value');
  // The total is zero until the prices have come.
  await expect(total).toHaveText(/^[1-9]\d*\.\d{5}$/);
  const worth = Number(await total.textContent());

  await openPage(app, 'BuyNft', { buyType: 1, STAGE: '6' });
  const checkout = page.getByTestId('stage-checkout');
  await expect(checkout).toContainText(/72000 LMR.*36000 LMR/);
  await button(checkout, 'NFT Purchase').click();
  await givePassword(app);
  await button(page.getByTestId('purchase-result'), 'My assets').click();
  await expect(checkout).toHaveCount(0);
  await expect(assets.getByText('Current credits:6')).toBeVisible();
  expect(worth - Number(await total.textContent())).toBeCloseTo(18_000, -1);

  // It costs what the contract says, which may change.
  const place = await placeOfCost(ann);
  const setCost = (points: number) =>
    ann.chain.rpc('anvil_setStorageAt', ann.market.cell.address, place, toHex(points, { size: 32 }));
  await setCost(7);
  try {
    await exchange();
    await expect(toast).toContainText('current credits:6');
    await setCost(5);
    await exchange();
    await expect(page.getByRole('alertdialog')).toContainText('5 credits');
    await setCost(6);
    await expectNotice(app, givePassword(app), 'The price has changed');
  } finally {
    await setCost(6);
  }
  await exchange();
  await expect(page.getByRole('alertdialog')).toContainText('6 credits');
  await givePassword(app);
  await expect(page.getByRole('alertdialog')).toContainText('Congratulations');
  expect((await ann.nfts()).map(({ stage }) => stage)).toEqual([6, 1]);
  expect(await ann.lmr()).toBe(parseEther('14000'));
});

test('the home tab keeps its last good content through failures, and holds only what is the account’s', async ({
  app,
  page,
  world,
}) => {
  const ann = await becomeShopper(app);
  const id = await ann.getNft(1);
  const home = page.getByTestId('home-tab');
  const cards = home.getByTestId('nft-card');
  await reload(app);
  await expect(cards).toHaveCount(1);
  await expect(home.getByTestId('shop-tile')).toHaveCount(6);
  const saleKey = `sale/${ann.address.toLowerCase()}/${id}`;
  const listing = () => page.evaluate(key => (globalThis as any).lumacor.values.getItem(key), saleKey);
  await page.evaluate(key => (globalThis as any).lumacor.values.setItem(key, '"5"'), saleKey);
  await reload(app);
  await expect
    .poll(async () => (await cell(app)).nftData)
    .toMatchObject([{ nftId: id, isSell: 1, price: '5' }]);

  for (const mode of ['fail', 'nonsense'] as const) {
    for (const service of ['backend', 'chain56']) world.fault(service, { mode });
    await reload(app);
    await (await page.waitForResponse(/lumacor-tc\.json/)).finished();
    await expect(cards).toHaveCount(1);
    await expect(home.getByTestId('shop-tile')).toHaveCount(6);
    expect([(await cell(app)).coinBalance.lmr, await listing()]).toEqual(['50000.000', '"5"']);
  }

  // Even while nothing can be read, another account does not inherit what the first one holds.
  await app.call('KeyringController', 'addNewAccount');
  const [, second] = await app.call('KeyringController', 'getAccounts');
  await app.call('PreferencesController', 'setSelectedAddress', second);
  await expect(cards).toHaveCount(0);
  expect((await cell(app)).coinBalance).toEqual({});

  for (const service of ['backend', 'chain56']) world.fault(service, { mode: 'ok' });
  await app.call('PreferencesController', 'setSelectedAddress', ann.address);
  await expect(cards).toHaveCount(1);
  const tokens = async () =>
    (await app.state()).engine.backgroundState.TokensController.tokens
      .map(({ symbol }: any) => symbol)
      .sort();
  await expect.poll(tokens).toEqual(['BUSD', 'LMR', 'USDT']);
  await app.call('TokensController', 'removeAndIgnoreToken', ann.market.lmr.address);
  await ann.market.cell.send(ann.address, 'transferFrom', ann.address, second, id);
  await reload(app);
  await expect(home.getByText('No NFT available')).toBeVisible();
  expect([await tokens(), await listing()]).toEqual([['BUSD', 'USDT'], null]);
});

test('a visitor who wants to buy is told what is missing', async ({ app, page }) => {
  await app.open('HomeNav');
  await button(page.getByTestId('shop-tile').first(), 'Purchase with LMR').click();
  const press = button(page.getByTestId('checkout'), 'NFT Purchase').click();
  await expectNotice(app, press, 'Not logged in, unable to purchase');
});

test('the product pages stand a back end that is down or sends broken records', async ({
  app,
  page,
  world,
}) => {
  await app.withWallet();
  await expect(page.getByTestId('home-tab')).toBeVisible();
  world.fault('backend', { mode: 'fail' });
  for (const [screen, testID] of [
    ['NftSellDetail', 'order-book'],
    ['AllPackage', 'product-list'],
    ['MechanismD', 'institution-page'],
    ['MechanismDetail', 'product-page'],
  ]) {
    const item = { productId: 1, institutionEntity: { id: 1 } };
    await openPage(app, screen, { item, selectedNFT: { stage: 1 } });
    await expect(page.getByTestId(testID).getByText('Failed to load')).toBeVisible();
    await expect(page.getByTestId('busy-sign')).toHaveCount(0);
  }

  const product = {
    productId: 1,
    productNameEn: { text: 'Odd' },
    productPrice: '3',
    inventory: 'many',
    productIntroductionPic: 7,
    productSpecifications: '[{"specificationName":"Size","specificationParams":["L",{}]},null]',
    personalizeLabel: '[{',
  };
  await page.route(/getProductById/, route =>
    route.fulfill({
      json: { data: { product, institutionEntity: [] } },
      headers: { 'access-control-allow-origin': '*' },
    }),
  );
  const shown = page.getByTestId('product-page');
  await button(shown, 'Try again').click();
  await expect(button(shown, 'Cash (20% off)')).toHaveText('$4.8Cash (20% off)');
  await expect(shown.getByRole('checkbox')).toHaveText(['L']);
  await expect(shown).not.toContainText(/undefined|NaN|object/);
  await button(shown, 'LMR (50% off)').click();
  await button(page.getByTestId('checkout'), 'NFT Purchase').click();
  await expect(page.getByRole('alertdialog')).toContainText('Package parameters missing');
});

test('the product list appends page after page', async ({ app, page }) => {
  const all = Array.from({ length: 27 }, (_, productId) => ({
    product: { productId, productNameEn: `Cure ${productId}`, inventory: 1 },
  }));
  await page.route(/getAllProduct\?currentPage=\d+&pageSize=20/, route => {
    const start = 20 * Number(new URL(route.request().url()).searchParams.get('currentPage'));
    return route.fulfill({
      json: { data: all.slice(start, start + 20) },
      headers: { 'access-control-allow-origin': '*' },
    });
  });
  await app.withWallet();
  await page.getByRole('tab', { name: 'Institutional Package' }).click();
  await button(page, 'See all').click();
  const tiles = page.getByTestId('product-list').getByTestId('shop-tile');
  await expect(tiles).toHaveCount(20);
  await expect(async () => {
    await tiles.last().scrollIntoViewIfNeeded();
    await expect(page.getByTestId('toast')).toHaveText('No results', { timeout: 1000 });
  }).toPass();
  await expect(tiles).toHaveCount(27);
});

test('the chosen node serves the marketplace, and its polling rests in the background', async ({
  app,
  page,
}) => {
  await page.clock.install();
  await app.withWallet();
  await expect(page.getByTestId('home-tab')).toBeVisible();
  await openPage(app, 'nodeSettings');
  const nodes = page.getByTestId('node-choice').getByRole('radio');
  await expect(nodes).toHaveText([/Harbour|Lighthouse/, /Harbour|Lighthouse/, /Slow Barge/]);
  await nodes.filter({ hasText: 'Lighthouse' }).click();
  await expect(nodes.filter({ hasText: 'Lighthouse' })).toBeChecked();
  await page.waitForRequest(
    request => request.url().endsWith('/lighthouse') && /eth_call/.test(request.postData() ?? ''),
  );

  let refreshes = 0;
  page.on('request', request => void (refreshes += Number(request.url().includes('/banner/app/list'))));
  await (await page.waitForResponse(/banner\/app\/list/)).finished();
  await app.setVisible(false);
  const resting = refreshes;
  await page.clock.runFor(20_000);
  expect(refreshes).toBe(resting);
  await app.setVisible(true);
  await expect.poll(() => refreshes).toBeGreaterThan(resting);
});

test('the home tab leads to notices and to the wallet, and reminds of a wallet that is not the account’s', async ({
  app,
  page,
}) => {
  await page.evaluate(async () => {
    const { values } = (globalThis as any).lumacor;
    await values.setItem('login_email', 'ann@example.org');
    await values.setItem(
      'login_data',
      JSON.stringify({ status: 0, data: { address: `0x${'1'.repeat(40)}` } }),
    );
  });
  await app.withWallet();
  await button(page.getByRole('alertdialog').filter({ hasText: 'mnemonics' }), 'Ignore').click();

  const notice = page.getByTestId('notice-bar');
  await expect(notice).not.toHaveText((await notice.textContent())!);
  await notice.click();
  await expect(page.locator('iframe')).toHaveAttribute('src', /^http/);
  await app.open('Home');
  await page.getByTestId('open-wallet').click();
  await expect(page.getByTestId('wallet-screen')).toBeVisible();
});
