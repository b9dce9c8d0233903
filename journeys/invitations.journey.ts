import { readFileSync } from 'node:fs';
import { maxUint256 } from 'viem';
import { generatePrivateKey, privateKeyToAddress } from 'viem/accounts';
import { Customer } from '../sandbox/market/Customer';
import { giveMoney } from '../sandbox/settleChain';
import { askBackend, mailedCode, newEmail } from './account';
import { expect, PASSWORD, test, type AppPage } from './app';
import { becomeShopper, expectNotice, pressIn } from './shopper';

const openInvitations = (app: AppPage) => app.open('BorvikStack', { screen: 'myInvite' });

async function share(app: AppPage, action: string) {
  await pressIn(app, 'my-invitations', 'Copy to clipboard');
  await pressIn(app, 'invite-share', action);
  await expect(app.page.getByTestId('invite-share')).toHaveCount(0);
}

test('a friend who registers with the copied link shows among the invitations, and earns a rebate', async ({
  app,
  page,
  world,
}) => {
  await page.context().grantPermissions(['clipboard-read', 'clipboard-write']);
  await becomeShopper(app);
  await page.getByRole('tab', { name: 'Me', exact: true }).click();
  await pressIn(app, 'me-screen', 'My invitations');
  await expect(page.getByTestId('invitation-link')).toHaveText(/\/register\?code=\w+$/);
  await share(app, 'Copy to clipboard');
  const link = new URL(await page.evaluate(() => navigator.clipboard.readText()));
  await pressIn(app, 'my-invitations', 'Back');
  await expect(page.getByTestId('my-invitations')).toHaveCount(0);

  const email = newEmail();
  const friend = new Customer(world.chains[56], privateKeyToAddress(generatePrivateKey()));
  const { address, market } = friend;
  await Promise.all([askBackend(app, 'getCaptcha', { email }), giveMoney(address, world)]);
  const codes = { captcha: mailedCode(app, email), captchaCode: link.searchParams.get('code')! };
  await askBackend(app, 'register', { email, address, password: PASSWORD, ...codes });
  await market.lmr.send(address, 'approve', market.proxy.address, maxUint256);
  await market.proxy.send(address, 'mint', 1);
  const rebate = Number((await market.proxy.read<bigint>('priceOf', 1)) / 10n ** 18n) / 20;

  await pressIn(app, 'me-screen', 'My invitations');
  const figures = page.getByTestId('rebate-figure');
  await expect(figures).toHaveText(['1', '5', '5', rebate.toFixed(3), '0', String(rebate), '0']);
  await page.getByRole('tab', { name: 'Agent' }).click();
  await expect(figures).toHaveCount(4);

  await pressIn(app, 'my-invitations', 'Details');
  const rows = page.getByTestId('record-row');
  await expect(rows).toContainText([`${email}Invitation successfully made`]);
  await page.getByRole('tab', { name: 'affiliate history' }).click();
  await expect(rows).toContainText([`购买lm nft${rebate}lmr`, '邀请人注册奖励5usdt']);
  await pressIn(app, 'rebate-records', 'Back');

  await page.getByRole('button', { name: 'Apply to become an agent and' }).click();
  await pressIn(app, 'agent-programme', 'Apply to become an Agent now');
  await expect(page.frameLocator('iframe').getByText('/forms/agent-en')).toBeVisible();
});

test('Download saves the poster that is shown, and never an error page', async ({ app, page }) => {
  await openInvitations(await app.withWallet());
  const saved: string[] = [];
  page.on('download', download => saved.push(download.suggestedFilename()));
  for (const answer of [
    { status: 503 },
    { contentType: 'text/html', body: '<h1>Log in to this network</h1>' },
  ]) {
    const headers = { 'access-control-allow-origin': '*' };
    await page.route(/static\/images/, route => route.fulfill({ ...answer, headers }), { times: 1 });
    await expectNotice(app, share(app, 'Download'), /^Failed to download/);
    await expect(page.getByTestId('toast')).toBeHidden();
  }

  await pressIn(app, 'my-invitations', 'Copy to clipboard');
  const source = await page.getByTestId('invite-poster').locator('img').first().getAttribute('src');
  const shown = await (await page.request.get(new URL(source!, page.url()).href)).body();
  const download = page.waitForEvent('download');
  await expectNotice(app, pressIn(app, 'invite-share', 'Download'), 'Image saved successfully');
  expect(readFileSync(await (await download).path()).equals(shown)).toBe(true);
  expect(saved).toEqual(['invitebg-en.jpg']);
});
