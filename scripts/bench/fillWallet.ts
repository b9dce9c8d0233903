/*
 * Loads a running world and the app's page with the data of a heavily used wallet. The contracts
 * and their contents go onto chain 56 first, then the history and the lists of the page's
 * controllers are set, using the same addresses. The page must already offer `lumacor` and hold a
 * wallet with one account.
 */
import type { Page } from '@playwright/test';
import { getAddress, toHex } from 'viem';
import { contractAt, inOneBlock, placeCode, type Call } from 'sandbox/contracts/deploy';
import { manyTransactions } from 'sandbox/manyTransactions';
import type { RunningWorld } from 'sandbox/startWorld';
import { setTransactions } from './withApp';

const count = (length: number) => Array.from({ length }, (_, index) => index);

/** Makes the wallet that of a year: 30 accounts, 200 tokens, 300 NFTs, 5,000 transactions and 60 contacts. */
export async function fillWallet(page: Page, world: RunningWorld): Promise<void> {
  const chain = world.chains[56];
  const [{ address: owner }, { address: minter }] = chain.accounts;
  // The addresses are made from the index, 0x70000000 and up, filled to 20 bytes, so they are
  // known before any code lies there.
  const tokens = count(200).map(index =>
    contractAt(chain, 'ERC20', getAddress(toHex(0x7000_0000 + index, { size: 20 }))),
  );
  await Promise.all(tokens.map(({ address }) => placeCode(chain, 'ERC20', address)));
  const herons = contractAt(chain, 'ERC721', chain.collectibles[0].address);
  // The ids stay text because JSON, which carries them into the page, has no BigInt; minting
  // converts them.
  const nfts = count(300).map(index => ({
    address: herons.address,
    tokenId: `${1000 + index}`,
    name: `Heron ${index}`,
    image: `${world.url}/content/images/heron.svg`,
    standard: 'ERC721',
  }));
  // 200 set-ups and 300 mints make 500 calls, so the loop below sends five blocks of 100.
  const calls = [
    ...tokens.map((token, at): Call => [owner, token, 'init', `Token ${at}`, `T${at}`, 18, 10n ** 24n]),
    ...nfts.map(({ tokenId }): Call => [minter, herons, 'mint', owner, BigInt(tokenId), '']),
  ];
  // More would not fit into a block.
  while (calls.length) await inOneBlock(chain, calls.splice(0, 100));

  await setTransactions(page, manyTransactions(owner, 5000));
  // Each entry is spread into the arguments of `set`, so the order inside it matters.
  const contacts = count(60).map(index => [toHex(0x9000 + index, { size: 20 }), `Friend ${index}`, '56']);
  const listed = tokens.map(({ address }, at) => ({ address, symbol: `T${at}`, decimals: 18 }));
  const contract = { address: herons.address, name: 'Paper Herons', symbol: 'HERON' };
  await page.evaluate(`(async () => {
    const all = lumacor.controllers();
    for (let count = 1; count < 30; count++) await all.KeyringController.addNewAccount();
    for (const contact of ${JSON.stringify(contacts)}) all.AddressBookController.set(...contact);
    await all.TokensController.addTokens(${JSON.stringify(listed)});
    all.CollectiblesController.update({
      allCollectibles: { '${owner}': { 56: ${JSON.stringify(nfts)} } },
      allCollectibleContracts: { '${owner}': { 56: [${JSON.stringify(contract)}] } },
    });
  })()`);
}
