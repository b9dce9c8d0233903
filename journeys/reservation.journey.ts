import type { Page } from '@playwright/test';
import { expect, test, type AppPage } from './app';
import { becomeShopper, expectNotice, givePassword, holds, pressIn } from './shopper';

const ORDER_UPDATE = /officail\/update/;

/** The bodies of the requests to a path, from now on. */
function record(page: Page, path: RegExp): string[] {
  const bodies: string[] = [];
  page.on('request', request => {
    if (request.method() === 'POST' && path.test(request.url())) bodies.push(request.postData() ?? '');
  });
  return bodies;
}

async function openAppointment(app: AppPage) {
  await app.open('BorvikStack', { screen: 'KeldaZhiliao' });
  const doctor = app.page.getByTestId('doctor').filter({ hasText: 'Dr. Claire Aubrac' });
  await doctor.getByRole('button', { name: 'Reservation' }).click();
}

const choose = ({ page }: AppPage, row: 'own-nfts' | 'package-nfts', place = 0) =>
  page.getByTestId('appointment').getByTestId(row).getByTestId('nft-card').nth(place).click();
const confirm = (app: AppPage) => pressIn(app, 'appointment', 'Confirm');

async function pick({ page }: AppPage, mode: 'date' | 'time', value: string) {
  await page.getByTestId(`visit-${mode}`).click();
  await page.locator(`input[type=${mode}]`).fill(value);
  await page.getByRole('dialog').getByRole('button', { name: 'ok' }).last().click();
}

/** Acknowledges the alert, and gives the order's number from the page that follows. */
async function acknowledge({ page }: AppPage): Promise<string> {
  const alert = page.getByRole('alertdialog').filter({ hasText: 'Successful operation' });
  await alert.getByRole('button').click();
  await expect(page.getByTestId('order-number')).toHaveText(/\d+/);
  return page.getByTestId('order-number').innerText();
}

async function cancel(app: AppPage, password?: string) {
  await pressIn(app, 'order', 'Cancel');
  await pressIn(app, 'cancel-dialog', 'Cancel');
  await givePassword(app, password);
}

test('a visit is booked with an NFT, shows with its code, and is cancelled', async ({ app }) => {
  const { page } = app;
  const ann = await becomeShopper(app);
  const id = await ann.getNft(2);
  await holds(app, 1);
  const [created, updates] = [record(page, /order\/create/), record(page, ORDER_UPDATE)];
  await app.open('BorvikStack', { screen: 'KeldaZhiliao' });
  await page.getByTestId('doctor').filter({ hasText: 'Aubrac' }).getByRole('button').first().click();
  await expect(page.getByTestId('doctor-page')).toContainText("Dr. Claire AubracDoctor's introduction");
  await pressIn(app, 'doctor-page', 'Back');
  await openAppointment(app);
  await expectNotice(app, confirm(app), 'Please select an unused NFT card');

  await choose(app, 'own-nfts');
  await pick(app, 'time', '00:00');
  await expectNotice(app, confirm(app), 'That time has passed');
  await pick(app, 'date', '2031-03-04');
  await pick(app, 'time', '09:30');
  await confirm(app);
  await expectNotice(
    app,
    givePassword(app, 'wrong'),
    /Your reservation has failed, The password was not correct/,
  );
  expect([await ann.sent(), updates]).toEqual([0, []]);

  // Nobody hears of a success, and the sign stays, until the lock is in a block.
  await ann.chain.hold();
  try {
    await confirm(app);
    await givePassword(app);
    await expect.poll(() => ann.sent()).toBe(1);
    await expect(page.getByTestId('busy-sign')).toBeVisible();
    expect(updates).toEqual([]);
  } finally {
    await ann.chain.release();
  }
  const orderId = await acknowledge(app);
  await expect(page.getByTestId('reservation-done')).toContainText('2031-03-04 09:30:00');
  expect(created.at(-1)).toBe(
    `nftId=${id}&communityInvite=0&healthReport=0&medicalOrganization=Dr. Claire Aubrac` +
      '&office=Clinique du Lac Clair&period=1&stage=2&type=1&collection=&visitTime=2031-03-04 09:30:00',
  );
  expect(await ann.market.cell.read('orders', id)).toBe(BigInt(orderId));

  await pressIn(app, 'reservation-done', 'Back');
  await expect(page.getByTestId('appointment')).toContainText('Status:Reserved');
  await expect(page.getByTestId('chosen-nft')).toBeHidden();
  await choose(app, 'own-nfts');
  await expectNotice(app, confirm(app), 'has been reserved or used');
  expect(created).toHaveLength(2);
  await app.open('BorvikStack', { screen: 'myAssets' });
  await pressIn(app, 'assets-page', 'sell');
  await page.getByTestId('sell-price').fill('9000');
  await expectNotice(app, pressIn(app, 'sell-nft', 'bid pending order'), 'has been reserved or used');

  await app.open('KeldaStack', { screen: 'MyOrder' });
  await expect(page.getByTestId('order')).toContainText(`write-off code：${orderId}`);
  await expectNotice(app, cancel(app, 'wrong'), 'Cancellation error : The password');
  const second = await app.call('KeyringController', 'addNewAccount');
  await app.call('PreferencesController', 'setSelectedAddress', second);
  await expectNotice(app, cancel(app), 'belongs to another account (Account 1)');
  await app.call('PreferencesController', 'setSelectedAddress', ann.address);
  await expectNotice(app, cancel(app), 'Successfully cancelled');
  await expect(page.getByTestId('order')).toBeHidden();
  expect(await ann.nfts()).toMatchObject([{ status: 0 }]);
  expect(updates).toEqual([`orderId=${orderId}&status=1`, `orderId=${orderId}&status=0`]);
});

test("an institution's NFT alone reserves, and a second press finishes what the back end has missed", async ({
  app,
}) => {
  const { page, world } = app;
  const ann = await becomeShopper(app);
  const [other, collection] = [await ann.collection(0), await ann.collection(2)];
  await ann.buyPackage(other);
  const id = await ann.buyPackage(collection, 2);
  await holds(app, 2);
  const created = record(page, /order\/create/);
  await openAppointment(app);
  await choose(app, 'package-nfts', 1);
  await expect(page.getByTestId('chosen-nft')).toHaveCount(1);

  await page.route(ORDER_UPDATE, route => route.abort());
  await confirm(app);
  await expectNotice(app, givePassword(app), /^Order \d+ is settled on the chain/);
  await page.unroute(ORDER_UPDATE);
  let sent = await ann.sent();
  await confirm(app);
  const orderId = await acknowledge(app);
  expect(await collection.read('orders', id)).toBe(BigInt(orderId));
  expect(await ann.nfts(other)).toMatchObject([{ status: 0 }]);
  expect(created).toEqual([expect.stringContaining(`&type=2&collection=${collection.address}&`)]);
  expect(await ann.sent()).toBe(sent);

  await app.open('KeldaStack', { screen: 'MyOrder' });
  await page.route(ORDER_UPDATE, route => route.fulfill({ json: 'nonsense' }));
  await expectNotice(app, cancel(app), new RegExp(`^Order ${orderId} is settled`));
  expect(await ann.nfts(collection)).toMatchObject([{ status: 0 }]);
  sent = await ann.sent();
  // The page tells the back end by itself as soon as that answers.
  await page.unroute(ORDER_UPDATE);
  await expect(page.getByTestId('order')).toBeHidden();
  expect(await ann.sent()).toBe(sent);
  expect(world.seen('backend').map(({ path }) => path)).toEqual(
    expect.arrayContaining([`/stageorder/updateStatus/${id}/1`, `/stageorder/updateStatus/${id}/0`]),
  );
});

test('a reservation that a restart interrupts shows among the orders once its NFT is locked', async ({
  app,
}) => {
  const { page } = app;
  const ann = await becomeShopper(app);
  const id = await ann.getNft(2);
  await holds(app, 1);
  await openAppointment(app);
  await choose(app, 'own-nfts');
  await ann.chain.hold();
  try {
    await confirm(app);
    await givePassword(app);
    await expect.poll(() => ann.sent()).toBe(1);
    await app.restart();
  } finally {
    await ann.chain.release();
  }
  await app.logIn();
  await expect(page.getByTestId('home-tab')).toBeVisible();
  await app.open('KeldaStack', { screen: 'MyOrder' });
  await expect(page.getByTestId('order')).toContainText(String(await ann.market.cell.read('orders', id)));
  await expectNotice(app, cancel(app), 'Successfully cancelled');
  expect(await ann.nfts()).toMatchObject([{ status: 0 }]);
});

test('an NFT that is reserved for no visit stands among the orders, where its owner frees it', async ({
  app,
}) => {
  const { page } = app;
  const ann = await becomeShopper(app);
  const collection = await ann.collection(0);
  const [id, other] = [await ann.getNft(6), await ann.buyPackage(collection)];
  // The back end has never heard of these orders, or has forgotten them.
  await ann.market.cell.send(ann.address, 'lock', id, 999_999);
  await collection.send(ann.address, 'lock', other, 999_998);
  await holds(app, 2);
  await app.open('KeldaStack', { screen: 'MyOrder' });
  const left = page.getByTestId('without-visit');
  await expect(left).toHaveCount(2);
  for (const count of [1, 0]) {
    await left.first().getByRole('button', { name: 'Free the package' }).click();
    await expectNotice(app, givePassword(app), 'Successfully cancelled');
    await expect(left).toHaveCount(count);
  }
  expect([await ann.nfts(), await ann.nfts(collection)]).toMatchObject([[{ status: 0 }], [{ status: 0 }]]);
});

test('a back end or a node that fails gives its text, and a visit that took place stays', async ({ app }) => {
  const { page, world } = app;
  const ann = await becomeShopper(app);
  const id = await ann.getNft(1);
  await holds(app, 1);
  await openAppointment(app);
  await choose(app, 'own-nfts');
  try {
    for (const mode of ['fail', 'nonsense'] as const) {
      world.fault('backend', { mode });
      await expectNotice(app, confirm(app), 'Failed to create the order');
      await expect(page.getByTestId('toast')).toBeHidden();
    }
    world.fault('backend', { mode: 'ok' });
    await confirm(app);
    // The node is asked about the NFT before the password is.
    await page.getByRole('alertdialog').waitFor();
    world.fault('chain56', { mode: 'fail' });
    await expectNotice(app, givePassword(app), 'Your reservation has failed, The network cannot be reached');
  } finally {
    for (const service of ['backend', 'chain56']) world.fault(service, { mode: 'ok' });
  }
  await confirm(app);
  await givePassword(app);
  const orderId = await acknowledge(app);

  await ann.market.cell.write('use', id);
  await app.open('KeldaStack', { screen: 'MyOrder' });
  const order = page.getByTestId('order');
  await expect(order).toContainText(new RegExp(`Verified.*${orderId}`));
  await expect(order.getByRole('button')).toHaveCount(0);
  for (const json of [{ data: { resultList: 7 } }, { status: 1, message: 'The session has ended' }]) {
    await page.route(/order\/list/, route => route.fulfill({ json }));
    await page.waitForResponse(/order\/list/);
    await expect(order).toBeVisible();
  }
  await pressIn(app, 'order-list', 'Back');
  await expect(order).toHaveCount(0);
  await app.open('KeldaStack', { screen: 'MyOrder' });
  await expect(page.getByTestId('order-list')).toContainText('Please login first!');
});

test('the older page locks the NFT that it is given', async ({ app }) => {
  const ann = await becomeShopper(app);
  const nft = { nftId: await ann.getNft(1), status: 0, stage: 1 };
  await app.open('KeldaStack', { screen: 'Reserve', params: { nft } });
  const page = app.page.getByTestId('reserve');
  const reserve = async () => {
    await page.getByRole('button', { name: 'Reservation' }).first().click();
    await givePassword(app);
  };
  await reserve();
  await expect(page).toContainText('Already used');
  expect(await ann.nfts()).toMatchObject([{ status: 1 }]);
  await reserve();
  await expect(page.getByRole('alert')).toHaveText(/Something went wrong.*has been reserved or used/);
});
