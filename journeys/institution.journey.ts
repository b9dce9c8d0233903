import { randomUUID } from 'node:crypto';
import type { Locator } from '@playwright/test';
import { parseEther, zeroAddress, type Address } from 'viem';
import { contractAt } from '../sandbox/contracts/deploy';
import { PLEDGE } from '../sandbox/market/openMarket';
import { loseAnswer } from './account';
import { AppPage, expect, test } from './app';
import { becomeShopper, expectNotice, givePassword, pressIn } from './shopper';
import { isStored, picture, uploadFiles } from './uploads';

const button = (within: Locator, name: string | RegExp) => within.getByRole('button', { name });
const openPage = (app: AppPage, screen: string, params?: object) =>
  app.open('BorvikStack', { screen, params });
/** The world lists its requests newest first. */
const lastSent = ({ world }: AppPage, path: string) =>
  JSON.parse(world.seen('backend').find(one => one.method === 'POST' && one.path === path)!.body);

async function fillIn(form: Locator, texts: Record<string, string>) {
  for (const [label, text] of Object.entries(texts))
    await form.getByRole('textbox', { name: label }).fill(text);
}

async function fillCertification({ page }: AppPage, name: string) {
  const form = page.getByTestId('certification');
  await uploadFiles(button(form, "Upload your organization's logo"), picture('logo'));
  await uploadFiles(button(form, 'Business license'), picture('licence'));
  await fillIn(form, {
    'Account name': name,
    'Account profile': 'A small clinic by the sea',
    "Organization's full name": `${name} Ltd`,
    'Unified Social Credit Identifier': '91-4403',
    'Registered place of business': '1 Harbour Road',
    "Operator's name": 'Aoi Mori',
    'ID number': 'ID-77',
    'Mobile phone number': '090-1234\n',
  });
}

/** Submits a form without a connection, and then so that the answer alone is lost. */
async function submitTwice(app: AppPage, address: RegExp, form: Locator, success: string) {
  await app.page.route(address, route => route.abort(), { times: 1 });
  await expectNotice(app, button(form, 'Submit').click(), 'No answer yet');
  await expect(button(form, 'Submit')).toBeEnabled();
  await loseAnswer(app, address);
  await expectNotice(app, button(form, 'Submit').click(), success);
}

/** Opens the messages anew and gives the newest. The reviewer decides once "under review" has been seen. */
async function newestNotice(app: AppPage, text: string) {
  const messages = app.page.getByTestId('system-messages');
  if (await messages.isVisible()) await pressIn(app, 'system-messages', 'Back');
  await expect(messages).toHaveCount(0);
  await openPage(app, 'ViewMessage');
  const notice = messages.getByTestId('review-notice').first();
  await expect(notice).toContainText(text);
  return notice;
}

test('a clinic applies, pledges and publishes a product, and somebody else buys it', async ({
  app,
  page,
  world,
  browser,
  camera,
  appUrl,
}) => {
  test.slow();
  const clinic = await becomeShopper(app);
  const name = `Nagisa ${randomUUID().slice(0, 6)}`;

  await test.step('certification', async () => {
    await page.getByTestId('home-tab').getByRole('button', { name: /^Join/ }).click();
    await pressIn(app, 'entry-menu', 'Join our merchants');
    await expect(page.getByTestId('pledge-amount')).toContainText('1,000,000');
    await expectNotice(app, pressIn(app, 'certification', 'Submit'), 'business licenses');
    await fillCertification(app, name);
    await expectNotice(app, pressIn(app, 'certification', 'Submit'), 'has been successful');
    await expect(page.getByTestId('certification')).toHaveCount(0);
    const sent = lastSent(app, '/institution/add');
    expect(sent).toMatchObject({
      otherMaterials: '',
      institutionIdentity: 'hospital',
      idCard: 'ID-77',
      phoneNumber: '090-1234',
      insWalletAddress: clinic.address,
    });
    expect(await isStored(sent.businessLicense, picture('licence'))).toBe(true);
    await newestNotice(app, 'Under review');
    await (await newestNotice(app, 'Institutional review passed')).click();
  });

  const collection = await test.step('pledge', async () => {
    const before = await clinic.lmr();
    await pressIn(app, 'institution-approved', 'LMR staking');
    const pledge = page.getByTestId('pledge');
    await expect(pledge).toContainText(name);
    await expect(button(pledge, 'Lockup Address')).toContainText(clinic.address.slice(-4));
    await expect(pledge).toContainText('locked for 365 days');
    // What another account locks gives the clinic nothing.
    const other = await app.call('KeyringController', 'addNewAccount');
    await app.call('PreferencesController', 'setSelectedAddress', other);
    await expect(pledge).toContainText('The application named another account');
    await expect(button(pledge, 'Click to Lock Position')).toHaveCount(0);
    await expect(button(pledge, 'Lockup Address')).toContainText(clinic.address.slice(-4));
    await app.call('PreferencesController', 'setSelectedAddress', clinic.address);
    await button(pledge, 'Click to Lock Position').click();
    await givePassword(app);
    const address = (await page.getByTestId('pledge-collection').textContent({ timeout: 30_000 })) as Address;
    expect([before - (await clinic.lmr()), await clinic.sent()]).toEqual([PLEDGE, 2]);
    await expect(button(pledge, 'Click to Lock Position')).toHaveCount(0);
    await expect(page.getByTestId('pledge-balance')).toHaveText(/^50000/);
    await pressIn(app, 'pledge', 'Back');
    await pressIn(app, 'institution-approved', 'Back');
    await pressIn(app, 'system-messages', 'Back');
    return contractAt(clinic.chain, 'Collection', address);
  });

  await test.step('product', async () => {
    await openPage(app, 'Productlaunch');
    const form = page.getByTestId('product-launch');
    await fillIn(form, {
      'Product name': `${name} sauna`,
      Price: '120,50',
      'Product description': 'Two warm hours',
    });
    await form.getByRole('radio', { name: 'Family type' }).click();
    await expectNotice(app, pressIn(app, 'product-launch', 'Submit'), 'Please add all pictures');
    const fields = ['productLogo', 'productSpecification', 'productQualification', 'productIntroductionPic'];
    for (const [index, field] of fields.entries())
      await uploadFiles(form.getByTestId('upload-slot').nth(index), picture(field));
    await expectNotice(
      app,
      pressIn(app, 'product-launch', 'Submit'),
      'The product was not published. The price is invalid',
    );
    await fillIn(form, { Price: '120' });
    await submitTwice(app, /product\/publish/, form, 'awaits its review');
    await expect(form).toHaveCount(0);
    const sent = lastSent(app, '/product/publish');
    expect(sent).toMatchObject({ language: '2', packageLevel: '3', institutionId: expect.any(Number) });
    for (const field of fields) expect(await isStored(sent[field], picture(field)), field).toBe(true);
  });

  await test.step('publishing', async () => {
    const notice = await newestNotice(app, 'click to release products');
    await notice.click();
    const release = page.getByTestId('publish-good');
    await expect(release).toContainText('Two warm hours');
    await release.getByRole('textbox').fill('many');
    await expect(button(release, 'Submit')).toBeDisabled();
    await release.getByRole('textbox').fill('12abc');
    await button(release, '+').click();
    await submitTwice(app, /product\/comfirm/, release, 'The product was published');
    await expect(notice).toContainText('the number of products is13');
  });

  await test.step('purchase on another phone', async () => {
    const other = new AppPage(await browser.newPage({ viewport: page.viewportSize() }), world, camera);
    await other.page.goto(appUrl);
    await other.ready();
    await other.choose({ language: 'en' });
    const customer = await becomeShopper(other);
    const before = await clinic.lmr();
    await other.page.getByRole('tab', { name: 'Service', exact: true }).click();
    await button(other.page.getByTestId('market-tab'), name).first().click();
    await button(other.page.getByTestId('institution-page'), 'sauna').click();
    await expect(other.page.getByTestId('product-page')).toContainText('Inventory:13');
    await button(other.page.getByTestId('product-page'), '$120').click();
    await button(other.page.getByTestId('checkout'), 'NFT Purchase').click();
    await expectNotice(other, givePassword(other), 'Successfully purchased');
    expect(await customer.nfts(collection)).toHaveLength(1);
    expect((await clinic.lmr()) - before).toBe(parseEther('240'));
    await other.page.close();
  });
});

test('an application that does not get through keeps what was entered, and a refused one gives its reason', async ({
  app,
  page,
}) => {
  await becomeShopper(app);
  await openPage(app, 'Mechanism');
  await pressIn(app, 'institution-menu', 'Join as an organization');
  await button(page.getByTestId('kind-choice'), 'Industry category').click();
  await page.getByRole('radio', { name: 'Foundation' }).click();
  await pressIn(app, 'kind-choice', 'Next');
  const form = page.getByTestId('certification');
  await expect(form).toContainText('Organization identity verification');
  await fillCertification(app, 'Refuse me');
  const submit = () => pressIn(app, 'certification', 'Submit');

  await page.route(/institution\/add/, route => route.abort(), { times: 1 });
  await expectNotice(app, submit(), 'No answer yet');
  await expectNotice(app, submit(), 'has been successful');
  expect(lastSent(app, '/institution/add')).toMatchObject({
    institutionIdentity: 'foundation',
    idCard: 'ID-77',
  });
  await expect(form).toHaveCount(0);

  await pressIn(app, 'kind-choice', 'Next');
  await fillCertification(app, 'Second try');
  await expectNotice(app, submit(), 'application under review');
  await page.route(/getNotice/, route => route.abort(), { times: 1 });
  await openPage(app, 'ViewMessage');
  await expect(page.getByTestId('system-messages').getByTestId('load-failure')).toBeVisible();
  await newestNotice(app, 'Under review');
  await newestNotice(app, 'The documents cannot be read');
  await expect(button(page.getByTestId('system-messages'), 'The review has not')).toHaveCount(0);
});

test('who is no merchant is told so, and finds no button that takes LMR', async ({ app, page }) => {
  const ann = await becomeShopper(app);
  await ann.market.lmr.write('mint', ann.address, PLEDGE);
  const pledge = page.getByTestId('pledge');

  // While nobody knows whether this is a merchant, there is nothing to press.
  app.world.fault('backend', { mode: 'fail' });
  await openPage(app, 'ZhiYA');
  const retry = button(pledge.getByTestId('load-failure'), 'Try again');
  await expect(retry).toBeVisible();
  await expect(button(pledge, 'Click to Lock Position')).toHaveCount(0);
  app.world.fault('backend', { mode: 'ok' });
  await retry.click();
  await expect(pledge).toContainText('You are not logged in as a merchant');
  await expect(button(pledge, 'Click to Lock Position')).toHaveCount(0);
  expect(await ann.sent()).toBe(0);
});

test('who is not signed in finds the way to the log-in where their lists would be', async ({ app, page }) => {
  await becomeShopper(app);
  await page.evaluate(() => (globalThis as any).lumacor.values.removeItem('login_data'));
  for (const [screen, testId, stack = 'BorvikStack'] of [
    ['ViewMessage', 'system-messages'],
    ['MyOrder', 'order-list', 'KeldaStack'],
    ['myInvite', 'my-invitations'],
  ]) {
    await app.open(stack, { screen });
    await expect(page.getByTestId(testId).getByTestId('hurdle')).toContainText('Please login first!');
    await pressIn(app, testId, 'Back');
  }
});

test('a merchant pledges once, and only a receipt counts as success', async ({ app, page }) => {
  const ann = await becomeShopper(app);
  const { factory, lmr } = ann.market;
  const merchant = { institutionName: 'Aoi', insWalletAddress: ann.address };
  await page.route(/getInsId/, route => route.fulfill({ json: { success: true, data: merchant } }));
  const hasCollection = async () =>
    (await factory.read<Address[]>('ownerToCollection', ann.address))[0] !== zeroAddress;
  const lock = button(page.getByTestId('pledge'), 'Click to Lock Position');
  const pledge = (password?: string) => lock.click().then(() => givePassword(app, password));

  await openPage(app, 'ZhiYA');
  await expectNotice(app, pledge('wrong horse'), /failed to create collection.*password/s);
  await expectNotice(app, pledge(), /failed to create collection.*Insufficient amount of lmr/s);
  expect([await hasCollection(), await ann.sent()]).toEqual([false, 0]);

  await lmr.write('mint', ann.address, 2n * PLEDGE);
  // With the approval given, the pledge itself is the next thing that is sent.
  await lmr.send(ann.address, 'approve', factory.address, PLEDGE);
  const [before, sent] = [await ann.lmr(), await ann.sent()];
  await ann.chain.hold();
  try {
    await pledge();
    await expect.poll(() => ann.sent()).toBe(sent + 1);
    await expect(page.getByTestId('busy-sign')).toHaveText('Create Collection...');
    await lock.dispatchEvent('click');
    await expect(page.getByRole('alertdialog')).toHaveCount(0);
  } finally {
    await expectNotice(app, ann.chain.release(), 'success');
  }
  await expectNotice(app, pledge(), 'already pledged');
  expect([await hasCollection(), before - (await ann.lmr()), await ann.sent()]).toEqual([
    true,
    PLEDGE,
    sent + 1,
  ]);
});
