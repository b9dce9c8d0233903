/*
 * Tries the marketplace from outside, through the HTTP answers and the contracts of one world that
 * the tests share. What a test does to the chain stays for the later ones, so those that buy take
 * new customers. The asks made here keep to stages 5 and 6, for which the stock has none of its
 * own, so the expected order book holds nothing else.
 */
import { parseEther, type Address } from 'viem';
import { generatePrivateKey, privateKeyToAddress } from 'viem/accounts';
import { giveMoney } from '../settleChain';
import { startWorld, type RunningWorld } from '../startWorld';
import { Customer } from './Customer';

let world: RunningWorld;
beforeAll(async () => (world = await startWorld()));
afterAll(() => world.stop());

async function newCustomer(chainId = 56) {
  const address = privateKeyToAddress(generatePrivateKey());
  await giveMoney(address, world);
  return new Customer(world.chains[chainId], address);
}

const ask = async (path: string, init?: RequestInit) =>
  (await (await fetch(world.url + path, init)).json()).data;

test.each([
  [56, 'backend'],
  [97, 'backend97'],
])('on chain %i a purchase costs what the catalogue says, and lowers the stock', async (chainId, backend) => {
  const ann = await newCustomer(chainId);
  const entry = () => ask(`/${backend}/product/getProductById/1?`);
  const before = await entry();
  const collection = await ann.collection();
  expect(before.institutionEntity.insCollectionAddr).toBe(collection.address);

  const id = await ann.buyPackage(collection, before.product.stage);
  // Reckoned in whole LMR and then scaled by 10^18. A productPrice of 1,200 would leave 50,000 -
  // 2,400 = 47,600.
  expect(await ann.lmr()).toBe(parseEther(String(50_000 - 2 * before.product.productPrice)));
  expect((await entry()).product.inventory).toBe(before.product.inventory - 1);

  await collection.send(ann.address, 'lock', id, 77);
  const body = JSON.stringify({ come: ann.address });
  // The match also demands the array's length, so the new customer must have exactly this one
  // order.
  expect(await ask(`/${backend}/stageorder/list`, { method: 'POST', body })).toMatchObject([
    { tokenId: Number(id), status: 1, collection: collection.address, come: ann.address },
  ]);
});

test('the contracts refuse what must not be', async () => {
  const [ann, bob] = [await newCustomer(), await newCustomer()];
  const { lmr, cell, proxy, factory, ask: asks, erc20Helper } = ann.market;
  const [free, locked] = [await ann.getNft(5), await ann.getNft(5)];
  await ann.offer(free, 5n);
  await cell.send(ann.address, 'lock', locked, 1);
  // This allowance covers the asking price of 5, so the last case is left to fail on the module's
  // approval instead.
  await lmr.send(bob.address, 'approve', erc20Helper.address, 5n);
  const soldOut: Address = (await ann.collection(1)).address;

  const cases = [
    ['insufficient allowance', bob, proxy, 'mint', 1],
    ['not enough points', bob, proxy, 'mintWithPoints', 1],
    ['not a proxyer', bob, cell, 'mint', bob.address, 1],
    ['sold out', bob, factory, 'mint', soldOut, 1],
    ['unknown collection', bob, factory, 'mint', cell.address, 1],
    ["not the token's owner", bob, cell, 'lock', free, 2],
    ['locked or used', ann, cell, 'lock', locked, 2],
    ['locked or used', ann, cell, 'transferFrom', ann.address, bob.address, locked],
    ['not locked', ann, cell, 'unlock', free],
    ["cancelAsk ask doesn't exist", ann, asks, 'cancelAsk', cell.address, locked],
    ['must be token owner', bob, asks, 'cancelAsk', cell.address, free],
    ['currency and price', bob, asks, 'fillAsk', cell.address, free, lmr.address, 4n],
    ['module has not been approved', bob, asks, 'fillAsk', cell.address, free, lmr.address, 5n],
  ] as const;
  // The cases run one after another against the same state. A refused call changes nothing on the
  // chain, so they do not disturb each other. The reason need only be a part of the error's
  // message.
  for (const [reason, who, contract, name, ...args] of cases)
    await expect(contract.send(who.address, name, ...args)).rejects.toThrow(reason);
});

test('the order book has the asks that can be filled, cheapest first', async () => {
  const ann = await newCustomer();
  // The dear one is offered first, so the order of creation cannot pass for the order of price.
  const [dear, cheap] = [await ann.getNft(6), await ann.getNft(6)];
  await ann.offer(dear, parseEther('20'));
  await ann.offer(cheap, parseEther('1.5'));
  const prices = async () =>
    (await ask('/backend/v2/blockchain/orderBook?state=1&stage=6')).records.map((one: any) => one.price);
  expect(await prices()).toEqual(['1.5', '20']);
  expect(await ask('/backend/v2/blockchain/getMinPriceByStage')).toContainEqual({ stage: 6, price: '1.5' });
  // The ask is not cancelled; locking its token is enough to take it out of the book.
  await ann.market.cell.send(ann.address, 'lock', cheap, 1);
  expect(await prices()).toEqual(['20']);
});

test('every picture that the shop names is there', async () => {
  const documents = ['/institution/service', '/apps/static/json/lumacor-tc.json'];
  const texts = await Promise.all(
    documents.map(async path => (await fetch(`${world.url}/backend${path}`)).text()),
  );
  // Takes each address from http up to the next quote or comma; the set drops repeats.
  const pictures = new Set(texts.join().match(/http[^",]+/g));
  // Without this, a pattern that finds nothing would let the loop below pass unnoticed.
  expect(pictures.size).toBeGreaterThan(6);
  for (const picture of pictures) expect([picture, (await fetch(picture)).status]).toEqual([picture, 200]);
});
