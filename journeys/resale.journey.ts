import { parseEther } from 'viem';
import { generatePrivateKey, privateKeyToAddress } from 'viem/accounts';
import { Customer } from '../sandbox/market/Customer';
import { AppPage, expect, test } from './app';
import { SendFlow, stranger } from './SendFlow';
import { becomeShopper, expectNotice, givePassword, holds, openSecondPhone, pressIn } from './shopper';

/** The first stock offers nothing of this stage, and each journey takes back or sells what it has offered. */
const STAGE = 5;

const openBook = (app: AppPage) =>
  app.open('BorvikStack', { screen: 'NftSellDetail', params: { selectedNFT: { stage: STAGE } } });
const buy = (app: AppPage) => pressIn(app, 'order-book', 'NFT Purchase');

async function sell(app: AppPage, price: string) {
  await app.page.getByTestId('sell-price').fill(price);
  await pressIn(app, 'sell-nft', 'bid pending order');
}

test('one person offers an NFT, takes it back and offers it again; another buys it', async ({
  app,
  browser,
  appUrl,
  camera,
}) => {
  const ann = await becomeShopper(app);
  const id = await ann.getNft(STAGE);
  await holds(app, 1);
  const held = async () => (await app.state()).cell.nftData;
  await app.open('BorvikStack', { screen: 'myAssets' });
  await app.page.getByRole('button', { name: 'sell', exact: true }).click();

  for (const price of ['', '0', '-3', 'abc']) {
    await expectNotice(app, sell(app, price), 'data is invalid or empty');
    await expect(app.page.getByRole('alertdialog')).toBeHidden();
  }
  await expectNotice(app, sell(app, '1,2500'), 'Write the amount without a comma');
  await sell(app, '9000');
  await expectNotice(app, givePassword(app, 'wrong'), 'Sell failed ! The password');
  expect(await ann.sent()).toBe(0);
  await sell(app, '9000');
  await expectNotice(app, givePassword(app), 'Success');
  await expect.poll(held).toMatchObject([{ isSell: 1, price: String(parseEther('9000')) }]);

  await pressIn(app, 'sell-nft', 'Cancel the sale');
  await expectNotice(app, givePassword(app, 'wrong'), 'Cancellation error');
  await expect(app.page.getByTestId('offer-price')).toHaveText('9000 LMR');
  await pressIn(app, 'sell-nft', 'Cancel the sale');
  await expectNotice(app, givePassword(app), 'Cancel success');
  expect(await ann.market.ask.read('allAsks')).not.toContainEqual(
    expect.objectContaining({ seller: ann.address }),
  );
  await sell(app, '8750.5');
  await givePassword(app);
  await expect(app.page.getByTestId('offer-price')).toHaveText('8750.5 LMR');
  await openBook(app);
  await expect(app.page.getByTestId('order-book')).toContainText('This is your own offer');
  await expect(app.page.getByRole('button', { name: 'NFT Purchase' })).toHaveCount(0);

  const phone = await browser.newContext();
  const second = new AppPage(await phone.newPage(), app.world, camera);
  await second.page.goto(appUrl);
  await second.ready();
  await second.choose({ language: 'en' });
  await second.page.getByRole('button', { name: 'Take a look around' }).click();
  await openBook(second);
  await expectNotice(second, buy(second), 'Not logged in');
  const bob = await becomeShopper(second);
  await openBook(second);
  await expect(second.page.getByTestId('ask')).toContainText(`B2${id.padStart(4, '0')}8750.5 LMR`);
  await buy(second);
  await expectNotice(second, givePassword(second), 'Buy success');
  await expect(second.page.getByTestId('ask')).toBeHidden();
  await phone.close();

  expect(await bob.nfts()).toMatchObject([{ id }]);
  expect([await ann.lmr(), await bob.lmr()]).toEqual([parseEther('58750.5'), parseEther('41249.5')]);
  await holds(app, 0);
});

test('an offer of one phone is on offer on the other, which neither books with it nor sends it, but takes it back', async ({
  app,
  camera,
}) => {
  const ann = await becomeShopper(app);
  const tokenId = await ann.getNft(STAGE);
  await holds(app, 1);
  const second = await openSecondPhone(app, camera);
  await app.open('BorvikStack', { screen: 'myAssets' });
  await app.page.getByRole('button', { name: 'sell', exact: true }).click();
  await sell(app, '70');
  await expectNotice(app, givePassword(app), 'Success');

  // The second phone's list is some seconds old.
  await second.open('BorvikStack', { screen: 'yuyue', params: { doctor: { nickName: 'Dr. Aubrac' } } });
  await second.page.getByTestId('appointment').getByTestId('nft-card').click();
  await expectNotice(second, pressIn(second, 'appointment', 'Confirm'), 'This NFT is on offer');
  await second.open('BorvikStack', { screen: 'myAssets' });
  const takeBack = second.page.getByRole('button', { name: 'Cancel the sale' });
  await expect(takeBack).toBeVisible();
  const { address } = ann.market.cell;
  await second.open('NftDetail', { item: { address, tokenId, name: 'Package', standard: 'ERC721' } });
  await second.page.getByTestId('nft-send-button').click();
  const flow = new SendFlow(second);
  await flow.byId('txn-to-address-input').fill(stranger());
  await flow.toAmount();
  await flow.next();
  await expect(flow.byId('amount-screen')).toContainText('This NFT is on offer');
  await second.open('BorvikStack', { screen: 'myAssets' });
  await takeBack.click();
  await expect(second.page.getByTestId('offer-price')).toHaveText('70 LMR');
  await pressIn(second, 'sell-nft', 'Cancel the sale');
  await expectNotice(second, givePassword(second), 'Cancel success');
  expect(await ann.market.ask.read('allAsks')).not.toContainEqual(
    expect.objectContaining({ seller: ann.address }),
  );
  await second.page.context().close();
});

test('whoever is given an NFT that is on offer takes the offer back, and books with it', async ({
  app,
  page,
  world,
}) => {
  const ann = await becomeShopper(app);
  const giver = new Customer(world.chains[56], privateKeyToAddress(generatePrivateKey()));
  const id = await giver.getNft(STAGE);
  await giver.offer(id, parseEther('700'));
  await ann.market.cell.send(giver.address, 'transferFrom', giver.address, ann.address, id);
  await holds(app, 1);
  const book = async () => {
    await app.open('BorvikStack', { screen: 'yuyue', params: { doctor: { nickName: 'Dr. Aubrac' } } });
    await page.getByTestId('appointment').getByTestId('nft-card').click();
    await pressIn(app, 'appointment', 'Confirm');
  };
  await expectNotice(app, book(), 'This NFT is on offer');
  await app.open('BorvikStack', { screen: 'myAssets' });
  await page.getByRole('button', { name: 'Cancel the sale' }).click();
  await pressIn(app, 'sell-nft', 'Cancel the sale');
  await expectNotice(app, givePassword(app), 'Cancel success');
  await book();
  await givePassword(app);
  await expect.poll(async () => (await ann.nfts())[0].status).toBe(1);
});

test('an offer that takes more than it shows, or is gone, costs nothing; a lost answer costs once', async ({
  app,
}) => {
  const { page, world } = app;
  const ann = await becomeShopper(app);
  const seller = new Customer(world.chains[56], privateKeyToAddress(generatePrivateKey()));
  const [gone, id] = [await seller.getNft(STAGE), await seller.getNft(STAGE)];
  await seller.offer(id, parseEther('700'));
  const priceRaw = String(parseEther('700'));
  const show = async (ask: object, serial: string) => {
    const records = [null, { stage: '5', tokenId: 1 }, { stage: STAGE, priceRaw, chainTime: 1e30, ...ask }];
    await page.route(/orderBook/, route => route.fulfill({ json: { data: { records } } }));
    await openBook(app);
    await expect(page.getByTestId('nft-serial')).toContainText(serial, { timeout: 15_000 });
  };

  await show({ tokenId: id, price: 7 }, id);
  await expect(page.getByTestId('ask')).toHaveCount(1);
  await expectNotice(app, buy(app), 'data is invalid or empty');
  expect(await ann.sent()).toBe(0);

  await show({ tokenId: gone, price: 700 }, gone);
  await buy(app);
  await page.unroute(/orderBook/);
  await expectNotice(app, givePassword(app), /^Buy error , please retry ! This offer is no longer available/);
  await expect(page.getByTestId('nft-serial')).toContainText(id);

  await buy(app);
  await page.route(/chain56/, async route => {
    if (!route.request().postData()?.includes('eth_sendRawTransaction')) return route.fallback();
    await route.fetch();
    await route.abort();
  });
  await expectNotice(app, givePassword(app), 'Buy success');
  expect([await ann.lmr(), await ann.nfts()]).toMatchObject([parseEther('49300'), [{ id }]]);
});

test('after an unknown outcome, trying again does not buy the next offer as well', async ({ app }) => {
  const { page, world } = app;
  await page.clock.install();
  const ann = await becomeShopper(app);
  const seller = new Customer(world.chains[56], privateKeyToAddress(generatePrivateKey()));
  const [cheap, next] = [await seller.getNft(STAGE), await seller.getNft(STAGE)];
  await seller.offer(cheap, parseEther('700'));
  await seller.offer(next, parseEther('800'));
  // The approvals are given, so that the purchase is the one transaction.
  const { lmr, cell, manager, ask, erc20Helper, erc721Helper } = ann.market;
  await lmr.send(ann.address, 'approve', erc20Helper.address, parseEther('700'));
  await cell.send(ann.address, 'setApprovalForAll', erc721Helper.address, true);
  await manager.send(ann.address, 'setApprovalForModule', ask.address, true);
  try {
    await expect(page.getByTestId('home-tab')).toBeVisible();
    await openBook(app);
    await expect(page.getByTestId('offer-price')).toHaveText('700 LMR');
    await ann.chain.hold();
    await buy(app);
    await givePassword(app);
    await expect.poll(() => ann.sent()).toBe(4);
    await expect(async () => {
      await page.clock.fastForward(130_000);
      await expect(page.getByRole('alertdialog')).toContainText('will not pay twice', { timeout: 2000 });
    }).toPass();
    await page.getByRole('alertdialog').getByRole('button', { name: 'Transactions' }).click();
    await expect(page.getByRole('button', { name: 'Speed up' }).first()).toBeVisible();
    await openBook(app);
    await ann.chain.release();
    await expect(page.getByTestId('ask')).toHaveCount(1, { timeout: 15_000 });

    await expectNotice(app, buy(app), 'Your earlier purchase has succeeded');
    await expect(page.getByTestId('purchase-result')).toContainText('Pathological treatment-B2');
    expect([await ann.lmr(), await ann.nfts()]).toMatchObject([parseEther('49300'), [{ id: cheap }]]);
  } finally {
    await ann.chain.release();
    await ask.send(seller.address, 'cancelAsk', cell.address, next);
  }
});
