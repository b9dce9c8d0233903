import type { Locator } from '@playwright/test';
import { parseEther } from 'viem';
import { deploy } from '../sandbox/contracts/deploy';
import { LARGE_ID } from '../sandbox/settleChain';
import { expect, test, type AppPage } from './app';
import { SendFlow, stranger } from './SendFlow';
import { button } from './settingsSteps';

test.use({ permissions: ['clipboard-read', 'clipboard-write'], ignoreHTTPSErrors: true });

const expectPicture = (within: Locator) =>
  expect
    .poll(() =>
      within
        .locator('img')
        .last()
        .evaluate((picture: HTMLImageElement) => picture.naturalWidth),
    )
    .toBeGreaterThan(0);

/** A new account with collectibles of a contract of its own. */
async function ownCranes(app: AppPage, ids: bigint[]) {
  const flow = await new SendFlow(app).prepare();
  const me = await flow.asNewAccount(parseEther('1'));
  const cranes = await deploy(flow.chain, 'ERC721', ['Cranes', 'CRANE'], { from: stranger() });
  for (const id of ids) await cranes.write('mint', me, id, `${app.world.url}/content/nft/${id}.json`);
  const expectSent = async (id: bigint) => {
    const to = stranger();
    await flow.byId('txn-to-address-input').fill(to);
    await flow.toAmount();
    await flow.next();
    await flow.send();
    await expect.poll(() => flow.read(cranes.address, 'ownerOf', id)).toBe(to);
  };
  return { address: cranes.address, expectSent };
}

test('from the wallet to a collection, to one of its pieces, and with that to the chain', async ({
  app,
  page,
}) => {
  const { expectSent } = await ownCranes(app, [1n, 2n, LARGE_ID]);
  await app.open('WalletView');
  await page.getByTestId('collectible-contract').filter({ hasText: 'Cranes3' }).click();
  const cards = page.getByTestId('nft-card');
  await expect(cards).toHaveCount(3);
  for (const card of await cards.all()) await expectPicture(card);
  await page.getByRole('tab', { name: 'Info' }).click();
  await expect(page.getByTestId('nft-collection')).toContainText(/chainId56symbol.*standardERC721/i);
  await page.getByRole('tab', { name: 'Nfts', exact: true }).click();

  await cards.filter({ hasText: 'great flock' }).click();
  await expectPicture(page.getByTestId('nft-detail'));
  await expect(page.getByTestId('nft-detail')).toContainText(String(LARGE_ID));
  await page.getByTestId('nft-send-button').click();
  await expectSent(LARGE_ID);
  await expect(cards).toHaveCount(2);
});

test('an edition plays its video and offers no Send', async ({ app, page }) => {
  await app.withWallet();
  await app.open('WalletView');
  await page.getByTestId('collectible-contract').filter({ hasText: 'Seed Packets' }).click();
  await page.getByTestId('nft-card').click();
  const detail = page.getByTestId('nft-detail');
  await expect(detail.locator('video')).toHaveAttribute('src', /heron\.mp4$/);
  await expect(detail).toContainText(/1155/);
  await expect(page.getByTestId('nft-send-button')).toHaveCount(0);
});

test('the sheet of a collectible unfolds, shares, marks, opens only web links, and sends', async ({
  app,
  page,
  world,
}) => {
  const { address, expectSent } = await ownCranes(app, [0n]);
  const externalLink = `${world.url}/pages/cranes`;
  const imageOriginal = 'javascript:alert(1)';
  const collectible = {
    address,
    tokenId: '0',
    name: 'Crane',
    standard: 'ERC721',
    externalLink,
    imageOriginal,
  };
  const sheet = page.getByTestId('collectible-details');
  const open = async (given: object) => {
    await expect(sheet).toHaveCount(0);
    await app.open('CollectiblesDetails', { collectible: given, contractName: 'Cranes' });
  };

  await open({ ...collectible, standard: 'ERC1155' });
  await sheet.getByRole('switch').click();
  await button(app, 'Share').click();
  await expect
    .poll(() => page.evaluate(() => navigator.clipboard.readText()))
    .toMatch(new RegExp(`^Check out my NFT! ${externalLink}\nShared via http`));
  await expect(sheet.getByRole('button', { name: 'Send' })).toHaveCount(0);

  await expect(sheet.getByText('Asset contract')).not.toBeInViewport();
  await sheet.getByText('#0', { exact: true }).last().hover();
  await page.mouse.down();
  await page.mouse.move(150, 300, { steps: 10 });
  await page.mouse.up();
  await expect(sheet.getByText('Asset contract')).toBeInViewport();
  await expect(sheet).toContainText(imageOriginal);
  const opened = page.waitForRequest(externalLink);
  // Fails as well when there is more than this one link.
  await sheet.getByRole('link').click();
  await opened;

  await open(collectible);
  await expect(sheet.getByRole('switch')).toBeChecked();
  await sheet.getByRole('button', { name: 'Send' }).click();
  await expectSent(0n);
});

test('the dapp list opens a dapp and remembers it, and opens nothing that is no web address', async ({
  app,
  page,
}) => {
  await page.route('**/menu/app*', async route => {
    const response = await route.fetch();
    const json = await response.json();
    json.data.newList = [{ name: 'Trap', img: json.data.hotList[0].img, url: 'file:///data/root' }];
    await route.fulfill({ response, json });
  });
  await app.withWallet();
  await app.open('DappListPage');
  const rows = page.getByTestId('dapp-row');
  await expect(rows).toHaveText([/Harbour SwapTrade tokens/, /Heron Market/, /Trap/]);
  await rows.last().click();
  await rows.first().click();
  await expect(page.locator('iframe:visible').contentFrame().locator('body')).toContainText('harbour-swap');
  await app.open('DappListPage');
  await expect(page.getByTestId('dapp-tile')).toHaveText(['Harbour Swap']);
});

test("a shortcut of the dapp list opens the maker's page", async ({ app, page }) => {
  await app.withWallet();
  await app.open('DappListPage');
  await page.getByRole('button', { name: /airdrop/i }).click();
  await expect(page.locator('iframe:visible').contentFrame().locator('body')).toContainText('maker/ino');
});
