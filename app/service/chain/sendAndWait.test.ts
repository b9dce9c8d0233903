import { concat, keccak256, maxUint256, parseEther, toHex, type Hex } from 'viem';
import { english, generateMnemonic, mnemonicToAccount } from 'viem/accounts';
import { NodeUnreachableError, RpcError } from 'kit/rpc/errors';
import { HttpNode } from 'kit/rpc/HttpNode';
import { until } from 'kit/testing/until';
import { dialogs } from 'platform/alerts/dialogs';
import { keyValueStore } from 'platform/storage';
import { deploy, type Contract } from 'sandbox/contracts/deploy';
import { Customer } from 'sandbox/market/Customer';
import { giveMoney } from 'sandbox/settleChain';
import { startWorld, type RunningWorld } from 'sandbox/startWorld';

const PASSWORD = 'correct horse';
const request = HttpNode.prototype.request;

/** The build settings are read once, so the app's modules come after the world. */
const loadApp = () => ({
  ...(require('app/engine/Engine') as typeof import('app/engine/Engine')),
  ...(require('app/i18n/strings') as typeof import('app/i18n/strings')),
  ...(require('../holdings/saleKeys') as typeof import('../holdings/saleKeys')),
  ...(require('./calcelSellNFT') as typeof import('./calcelSellNFT')),
  ...(require('./ContractSdk') as typeof import('./ContractSdk')),
  ...(require('./createCollection') as typeof import('./createCollection')),
  ...(require('./doBuyProduct') as typeof import('./doBuyProduct')),
  ...(require('./doSellNFT') as typeof import('./doSellNFT')),
  ...(require('./failureText') as typeof import('./failureText')),
  ...(require('./fillSellOrder') as typeof import('./fillSellOrder')),
  ...(require('./getNftList') as typeof import('./getNftList')),
  ...(require('./purchaseOnce') as typeof import('./purchaseOnce')),
  ...(require('./lockCollection') as typeof import('./lockCollection')),
  ...(require('./setProductAmount') as typeof import('./setProductAmount')),
  ...(require('./setProductPrice') as typeof import('./setProductPrice')),
  ...(require('./tellFailure') as typeof import('./tellFailure')),
  ...(require('app/marketplace/purchase/mintStage') as typeof import('app/marketplace/purchase/mintStage')),
  ...(require('app/marketplace/holdings/readHoldings') as typeof import('app/marketplace/holdings/readHoldings')),
});

const mockTold = jest.fn();
jest.mock('../texts/notices', () => ({
  infoToast: mockTold,
  failureToast: mockTold,
  successToast: mockTold,
}));

let world: RunningWorld;
let app: ReturnType<typeof loadApp>;
let ann: Customer;

beforeAll(async () => {
  world = await startWorld();
  process.env.LUMACOR_WORLD_URL = world.url;
  app = loadApp();
  const { KeyringController, NetworkController } = app.Engine.init({}).context;
  await app.setLocale('en');
  const phrase = generateMnemonic(english);
  await KeyringController.createNewVaultAndRestore(PASSWORD, phrase);
  ann = new Customer(world.chains[56], mnemonicToAccount(phrase).address);
  await giveMoney(ann.address, world);
  await ann.market.lmr.write('mint', ann.address, parseEther('2000000'));
  // The wallet is on another network than the marketplace, unless a test says otherwise.
  await until(() => NetworkController.state.network === '1');
  await (await sdk()).getLMRContract().approveProxy(maxUint256);
}, 60_000);
afterEach(async () => {
  jest.restoreAllMocks();
  await keyValueStore.removeItem('CURRENT_NODE_URL_KEY');
  await ann.chain.release();
});
afterAll(() => world.stop());

const sdk = () => app.getSDK(PASSWORD, ann.address);
const mint = async () => (await sdk()).getProxyContract().mint(3);
const count = async () => (await ann.nfts()).length;
const untilSent = async (total: number) => {
  while ((await ann.sent()) < total) await new Promise(resolve => setTimeout(resolve, 20));
};

/**
 * Makes the node unreachable from the next send on, and speeds up the clock so that time-outs pass quickly. It may also be
 * set back by a day meanwhile.
 */
function loseNode({ arrives, isSetBack }: { arrives: boolean; isSetBack?: boolean }) {
  const now = Date.now;
  let silences = 0;
  jest
    .spyOn(Date, 'now')
    .mockImplementation(() => now() + silences * 10_000 - (isSetBack && silences > 1 ? 24 * 60 * 60_000 : 0));
  jest.spyOn(HttpNode.prototype, 'request').mockImplementation(async function (this: HttpNode, asked) {
    const isSending = asked.method === 'eth_sendRawTransaction';
    if (this.chainId !== '56' || (!silences && !isSending)) return request.call(this, asked);
    if (!silences++ && arrives) await request.call(this, asked);
    throw new NodeUnreachableError('The node cannot be reached');
  });
}

test.each([{ arrives: true }, { arrives: false }, { arrives: true, isSetBack: true }])(
  'after a lost answer a second try pays once: %j',
  async loss => {
    const [nfts, money] = [await count(), await ann.lmr()];
    loseNode(loss);
    await expect(mint()).rejects.toThrow('will not pay twice');
    await expect(mint()).rejects.toThrow('will not pay twice');
    jest.restoreAllMocks();
    await mint();
    expect([await count(), money - (await ann.lmr())]).toEqual([nfts + 1, parseEther('4800')]);
    // Once the user has been told the outcome, the same call is a new purchase.
    await mint();
    expect(await count()).toBe(nfts + 2);
  },
);

test('a payment that never left is not sent before its buyer was asked again', async () => {
  const [nfts, sent] = [await count(), await ann.sent()];
  loseNode({ arrives: false });
  await expect(mint()).rejects.toThrow('will not pay twice');
  jest.restoreAllMocks();
  laterThatDay();
  const press = (answer: () => Promise<boolean>) =>
    app.purchaseOnce(ann.address, app.purchases.package(3), answer);
  expect([await press(async () => false), await ann.sent()]).toEqual([undefined, sent]);
  expect([await press(async () => !!(await mint())), await ann.sent()]).toEqual(['bought', sent + 1]);
  expect(await count()).toBe(nfts + 1);
});

test('a payment with a lost answer is not forgotten over another job', async () => {
  const [nfts, money] = [await count(), await ann.lmr()];
  loseNode({ arrives: true });
  await expect(mint()).rejects.toThrow('will not pay twice');
  jest.restoreAllMocks();
  // The wallet's own watch finds the receipt, and tells nobody.
  const { TransactionController } = app.Engine.context;
  const node = new HttpNode(`${world.url}/chain56`, '56');
  await ann.chain.rpc('evm_mine');
  await TransactionController.lookUp(node, TransactionController.state.transactions.at(-1)!);
  await (await sdk()).getLMRContract().approveProxy(maxUint256);
  await mint();
  expect([await count(), money - (await ann.lmr())]).toEqual([nfts + 1, parseEther('4800')]);
});

test('an old unlock with a lost answer does not pass for the unlock of a new reservation', async () => {
  const id = await ann.getNft(1);
  const cell = (await sdk()).getCellContract();
  await cell.lock(id, 1);
  loseNode({ arrives: true });
  await expect(cell.unLock(id)).rejects.toThrow('has not confirmed');
  jest.restoreAllMocks();
  await ann.chain.rpc('evm_mine');
  await cell.lock(id, 2);
  await cell.unLock(id);
  expect(await ann.nfts()).toContainEqual({ id, stage: 1, status: 0 });
});

/** The phone is taken up again so much later that nobody expects what has not left by then. */
function laterThatDay() {
  const now = Date.now;
  jest.spyOn(Date, 'now').mockImplementation(() => now() + 11 * 60_000);
}

test.each(['at once', 'later that day'])(
  'an offer that never left is published neither by its cancel nor by another price (%s)',
  async when => {
    const nft = { nftId: await ann.getNft(5), owner: ann.address };
    const sell = (price: string) => app.doSellNFT(() => {}, PASSWORD, price, ann.address, nft);
    const cancel = () => app.calcelSellNFT(() => {}, PASSWORD, ann.address, nft);
    const offers = async () => {
      const asks = await ann.market.ask.read<{ tokenId: bigint; price: bigint }[]>('allAsks');
      return asks.filter(({ tokenId }) => String(tokenId) === nft.nftId).map(({ price }) => price);
    };
    const mistype = async () => {
      jest.restoreAllMocks();
      loseNode({ arrives: false });
      await expect(sell('70')).rejects.toThrow('has not confirmed');
      jest.restoreAllMocks();
      await ann.chain.rpc('evm_mine');
      if (when !== 'at once') laterThatDay();
    };
    // With the approvals given, the offer itself is the next thing that is sent.
    await sell('1');
    await cancel();
    const sent = await ann.sent();
    await mistype();
    expect([await cancel(), await offers(), await ann.sent()]).toMatchObject([{ isSell: 0 }, [], sent]);
    await mistype();
    await sell('7000');
    expect([await offers(), await ann.sent()]).toEqual([[parseEther('7000')], sent + 1]);
    await cancel();
  },
);

test('a purchase in the order book that never left is not made in place of the next one', async () => {
  const seller = new Customer(world.chains[56], world.chains[56].accounts[3].address);
  const buy = async (tokenId: string) =>
    app.purchaseOnce(ann.address, app.purchases.offer(5), async () => {
      await app.fillSellOrder(() => {}, PASSWORD, { tokenId, stage: 5 }, ann.address, parseEther('7'));
      return true;
    });
  const ids = [await seller.getNft(5), await seller.getNft(5), await seller.getNft(5)];
  for (const id of ids) await seller.offer(id, parseEther('7'));
  // The approvals come with the first.
  await buy(ids[0]);
  await ann.market.lmr.send(ann.address, 'approve', ann.market.erc20Helper.address, parseEther('7'));
  loseNode({ arrives: false });
  await expect(buy(ids[1])).rejects.toThrow('has not confirmed');
  jest.restoreAllMocks();
  laterThatDay();
  const money = await ann.lmr();
  await buy(ids[2]);
  const held = (await ann.nfts()).map(({ id }) => id);
  expect([held.includes(ids[1]), held.includes(ids[2]), money - (await ann.lmr())]).toEqual([
    false,
    true,
    parseEther('7'),
  ]);
});

test('a transaction that reverts in its block is a failure', async () => {
  const sent = await ann.sent();
  await ann.chain.hold();
  const outcome = mint().catch(app.failureText);
  await untilSent(sent + 1);
  const code = await ann.chain.rpc('eth_getCode', ann.market.proxy.address, 'latest');
  await ann.chain.rpc('anvil_setCode', ann.market.proxy.address, '0x600080fd');
  await ann.chain.release();
  await ann.chain.rpc('anvil_setCode', ann.market.proxy.address, code);
  expect(await outcome).toBe('The transaction was not carried out.');
});

test('a purchase outlasts a reset of the history', async () => {
  const [nfts, sent] = [await count(), await ann.sent()];
  await ann.chain.hold();
  const purchase = mint();
  await untilSent(sent + 1);
  app.Engine.context.TransactionController.wipeTransactions(true);
  await ann.chain.release();
  await purchase;
  expect(await count()).toBe(nfts + 1);
});

test('a transfer and purchases at one moment take a nonce each, and a purchase can be sped up', async () => {
  const { NetworkController, TransactionController } = app.Engine.context;
  NetworkController.setRpcTarget(`${world.url}/chain56`, '56', 'BNB', 'BSC Main Network');
  await until(() => NetworkController.state.network === '56');
  const [nfts, sent] = [await count(), await ann.sent()];
  const to = world.chains[56].accounts[5].address;
  const { transactionMeta } = await TransactionController.addTransaction({
    from: ann.address,
    to,
    value: '0x1',
  });

  await ann.chain.hold();
  const purchases = Promise.all([mint(), mint()]);
  await TransactionController.approveTransaction(transactionMeta.id);
  await untilSent(sent + 2);
  const pending = () => TransactionController.state.transactions.filter(one => one.status === 'submitted');
  await until(() => pending().length === 2);
  await TransactionController.speedUpTransaction(pending().find(one => one.transaction.data)!.id);
  await ann.chain.release();

  const [first, second] = await purchases;
  expect(second).toEqual(first);
  expect(await ann.chain.rpc('eth_getTransactionReceipt', first.hash)).toMatchObject({ status: '0x1' });
  expect([await count(), await ann.sent()]).toEqual([nfts + 1, sent + 2]);
});

test('an unusual fee is paid only after the user has agreed, whoever tells what is usual', async () => {
  const sent = await ann.sent();
  jest.spyOn(HttpNode.prototype, 'request').mockImplementation(function (this: HttpNode, asked) {
    return asked.method === 'eth_gasPrice' ? Promise.resolve('0x174876e800') : request.call(this, asked);
  });
  const answer = async (index: number) => {
    await until(() => dialogs.list().length === 1);
    const [{ id, message, buttons }] = dialogs.list();
    dialogs.remove(id);
    buttons[index].onPress!('');
    return message;
  };
  for (const mode of ['ok', 'fail'] as const) {
    world.fault('gas', { mode });
    const refused = mint().catch(app.failureText);
    expect(await answer(0)).toMatch(/unusually high gas fee: up to 0\.0\d+ BNB/);
    expect([await refused, await ann.sent()]).toEqual(['The transaction was not carried out.', sent]);
  }
  world.fault('gas', { mode: 'ok' });
  const paid = mint();
  await answer(1);
  await paid;
  expect(await ann.sent()).toBe(sent + 1);
});

test('a collection that the factory does not know gets no allowance', async () => {
  const { address } = await deploy(ann.chain, 'Collection', ['Fake', 'FAKE', '']);
  const sent = await ann.sent();
  await expect(app.lockCollection(PASSWORD, ann.address, address, 1, 1, () => {})).rejects.toThrow(
    'does not know this collection',
  );
  expect(await ann.sent()).toBe(sent);
});

/** Where the proxy keeps the price of stage 3. */
const stageThree = keccak256(concat([toHex(3, { size: 32 }), toHex(3, { size: 32 })]));
const setAmount = ({ address }: Contract, slot: Hex, amount: string) =>
  ann.chain.rpc('anvil_setStorageAt', address, slot, toHex(parseEther(amount), { size: 32 }));

test('a price that has fallen is told as it was paid', async () => {
  const { proxy, lmr } = ann.market;
  await setAmount(proxy, stageThree, '2400');
  const cost = { price: parseEther('4800'), most: parseEther('4848') };
  const money = await ann.lmr();
  const paid = await (await sdk()).getProxyContract().buy(3, cost, () => {});
  await setAmount(proxy, stageThree, '4800');
  expect([paid, money - (await ann.lmr())]).toEqual([parseEther('2400'), parseEther('2400')]);
  await lmr.send(ann.address, 'approve', proxy.address, maxUint256);
});

test('a price that has risen since it was shown is not paid', async () => {
  const { proxy, factory, lmr } = ann.market;
  const money = await ann.lmr();
  // It rises while the approval waits for its block, and then while the payment does.
  for (const blocks of [0, 1]) {
    await lmr.send(ann.address, 'approve', proxy.address, maxUint256);
    const sent = await ann.sent();
    await ann.chain.hold();
    const outcome = app.mintStage(await sdk(), 3, '4800', () => {});
    await untilSent(sent + 1);
    if (blocks) {
      await ann.chain.rpc('evm_mine');
      await untilSent(sent + 2);
    }
    await setAmount(proxy, stageThree, '40000');
    await ann.chain.release();
    expect(await outcome).toBe('costsMore');
    await setAmount(proxy, stageThree, '4800');
    expect(await ann.lmr()).toBe(money);
  }

  const sent = await ann.sent();
  await setAmount(factory, toHex(3), '5000000');
  await expect(app.createCollection(PASSWORD, ann.address, parseEther('1000000'), () => {})).rejects.toThrow(
    'The price has changed',
  );
  await setAmount(factory, toHex(3), '1000000');
  expect(await ann.sent()).toBe(sent);
  await lmr.send(ann.address, 'approve', proxy.address, maxUint256);
});

test('a merchant pledges once, however often they try, stocks a product, and it can be bought', async () => {
  const say = () => {};
  const pledge = (password = PASSWORD) =>
    app
      .purchaseOnce(ann.address, app.purchases.pledge(), async () => {
        await app.createCollection(password, ann.address, parseEther('1000000'), say);
        return true;
      })
      .catch(failure => {
        app.tellFailure('failed: ', failure);
        return mockTold.mock.lastCall[0];
      });
  // With the approval given, the pledge itself is the next thing that is sent.
  await ann.market.lmr.send(ann.address, 'approve', ann.market.factory.address, parseEther('1000000'));
  const [money, sent] = [await ann.lmr(), await ann.sent()];
  expect(await pledge('wrong')).toMatch(/^failed: .*password/);
  loseNode({ arrives: true });
  expect(await pledge()).toMatch(/^The network has not confirmed/);
  jest.restoreAllMocks();
  expect(await pledge()).toBe('boughtBefore');
  expect(await pledge()).toMatch(/^This account has already pledged/);
  expect([money - (await ann.lmr()), await ann.sent()]).toEqual([parseEther('1000000'), sent + 1]);

  const [collection] = await ann.market.factory.read('ownerToCollection', ann.address);
  const buy = (price = 1_000_000_000n) =>
    app
      .doBuyProduct(PASSWORD, ann.address, 1, collection, { price, most: price }, say)
      .catch(app.failureText);
  await app.setProductPrice(PASSWORD, ann.address, collection, say);
  expect(await app.stakeStage(PASSWORD, ann.address, 1, collection, 0, say)).toBe(false);
  expect(await app.stakeStage(PASSWORD, ann.address, 1, collection, 1, say)).toBe(true);
  expect(await buy(999_999_999n)).toMatch('The price has changed');
  expect([await buy(), await buy()]).toEqual([1_000_000_000n, 'Sold out']);
});

test('behind a node of several machines, payments follow their approvals, and each other', async () => {
  await keyValueStore.setItem('CURRENT_NODE_URL_KEY', `${world.url}/chain56/lighthouse`);
  const collections = [await ann.collection(0), await ann.collection(2)];
  const held = () => Promise.all([undefined, ...collections].map(async one => (await ann.nfts(one)).length));
  const [nfts, cost] = [await held(), { price: parseEther('4800'), most: parseEther('4848') }];
  const buy = ({ address }: Contract) =>
    app.purchaseOnce(ann.address, app.purchases.product(address, 1), async () => {
      await app.doBuyProduct(PASSWORD, ann.address, 1, address, cost, () => {});
      return true;
    });
  await Promise.all([
    ...collections.map(buy),
    // Its page was left and opened again.
    buy(collections[0]),
    (await sdk()).getProxyContract().buy(3, cost, () => {}),
  ]);
  expect(await held()).toEqual(nfts.map(count => count + 1));
}, 60_000);

test('a node whose machines are 6 seconds apart sells packages, one after the other', async () => {
  // Each block reaches the machine that answers 6 seconds late.
  const born = new Map<number, number>();
  const ask = async (node: HttpNode, asked: Parameters<typeof request>[0]) => {
    const head = Number(await request.call(node, { method: 'eth_blockNumber' }));
    if (!born.has(head)) born.set(head, Date.now());
    const late = [...born].filter(([, since]) => Date.now() - since < 6000).map(([block]) => block);
    const known = Math.min(head, ...late.map(block => block - 1));
    if (asked.method === 'eth_blockNumber') return toHex(known);
    const [call, block] = (asked.params ?? []) as [unknown, Hex?];
    if (!/^eth_(call|estimateGas)$/.test(asked.method)) return request.call(node, asked);
    if (block?.startsWith('0x') && Number(block) > known) throw new RpcError('header not found', -32000);
    return request.call(node, {
      ...asked,
      params: [call, block?.startsWith('0x') ? block : toHex(known)],
    });
  };
  const nfts = await count();
  const cost = { price: parseEther('4800'), most: parseEther('4848') };
  born.set(Number(await ann.chain.rpc('eth_blockNumber')), 0);
  jest.spyOn(HttpNode.prototype, 'request').mockImplementation(function (this: HttpNode, asked) {
    return this.chainId === '56' ? ask(this, asked) : request.call(this, asked);
  });
  const buy = async () => (await sdk()).getProxyContract().buy(3, cost, () => {});
  expect([await buy(), await buy()]).toEqual([parseEther('4800'), parseEther('4800')]);
  expect(await count()).toBe(nfts + 2);
}, 90_000);

test('an offer is forgotten when its NFT is sold, but not by a node that is behind', async () => {
  const before = await ann.chain.rpc('eth_blockNumber');
  const nft = { nftId: await ann.getNft(5), owner: ann.address };
  await app.doSellNFT(() => {}, PASSWORD, '1.5', ann.address, nft);
  const listed = async () => (await app.saleKeys.read(ann.address)).has(nft.nftId);
  const read = async () => (await app.readOwnNfts(ann.address))!.find(({ nftId }) => nftId === nft.nftId);
  jest.spyOn(HttpNode.prototype, 'request').mockImplementation(function (this: HttpNode, asked) {
    const [call, block] = (asked.params ?? []) as unknown[];
    return request.call(this, block === 'latest' ? { ...asked, params: [call, before] } : asked);
  });
  expect([await read(), await listed()]).toEqual([undefined, true]);
  jest.restoreAllMocks();
  expect(await read()).toMatchObject({ isSell: 1, price: String(parseEther('1.5')) });

  const buyer = new Customer(world.chains[56], world.chains[56].accounts[5].address);
  const { lmr, cell, manager, ask, erc20Helper } = ann.market;
  await lmr.write('mint', buyer.address, parseEther('2'));
  await lmr.send(buyer.address, 'approve', erc20Helper.address, parseEther('2'));
  await manager.send(buyer.address, 'setApprovalForModule', ask.address, true);
  await ask.send(buyer.address, 'fillAsk', cell.address, nft.nftId, lmr.address, parseEther('1.5'));
  const cancelled = await app.calcelSellNFT(() => {}, PASSWORD, ann.address, nft);
  expect([cancelled, mockTold.mock.lastCall[0]]).toEqual([
    expect.objectContaining({ isSell: 0, owner: undefined }),
    'This NFT has been sold meanwhile.',
  ]);
  expect([await read(), await listed()]).toEqual([undefined, false]);
});

test('an NFT that is worth less than the back end says is not paid', async () => {
  const seller = new Customer(world.chains[56], world.chains[56].accounts[3].address);
  const tokenId = await seller.getNft(1);
  await seller.offer(tokenId, parseEther('12'));
  const [money, sent] = [await ann.lmr(), await ann.sent()];
  const buy = (stage: 1 | 5) =>
    app.fillSellOrder(() => {}, PASSWORD, { tokenId, stage }, ann.address, parseEther('12'));
  await expect(buy(5)).rejects.toThrow(app.strings('borvik.not_as_offered'));
  expect([await ann.lmr(), await ann.sent()]).toEqual([money, sent]);
  await buy(1);
  expect(money - (await ann.lmr())).toBe(parseEther('12'));
});

test('a listing is forgotten only when the chain has none', async () => {
  const nft = { nftId: await ann.getNft(5) };
  const cancel = (password: string) => app.calcelSellNFT(() => {}, password, ann.address, nft);
  const listed = async () => (await app.saleKeys.read(ann.address)).get(nft.nftId);
  await app.doSellNFT(() => {}, PASSWORD, '1.5', ann.address, nft);
  await expect(cancel('wrong')).rejects.toThrow('password');
  expect(await listed()).toMatchObject({ price: '1500000000000000000' });
  await ann.market.ask.send(ann.address, 'cancelAsk', ann.market.cell.address, nft.nftId);
  expect(await cancel(PASSWORD)).toMatchObject({ isSell: 0, price: 0 });
  expect(await listed()).toBeUndefined();
});

test('an offer whose answer was lost is remembered and can be taken back; a refused one is not', async () => {
  const nft = { nftId: await ann.getNft(5) };
  const sell = (one = nft) => app.doSellNFT(() => {}, PASSWORD, '2', ann.address, one);
  const cancel = () => app.calcelSellNFT(() => {}, PASSWORD, ann.address, nft);
  const listed = async () => [...(await app.saleKeys.read(ann.address)).keys()];
  // With the approvals given, the offer itself is the next thing that is sent.
  await sell();
  await cancel();
  await expect(sell({ nftId: '999999' })).rejects.toThrow();
  expect(await listed()).toEqual([]);

  await ann.chain.hold();
  loseNode({ arrives: true });
  await expect(sell()).rejects.toThrow('has not confirmed');
  jest.restoreAllMocks();
  expect(await listed()).toEqual([nft.nftId]);

  const asked = jest.spyOn(HttpNode.prototype, 'request');
  const cancelling = cancel();
  await until(() => asked.mock.calls.some(([{ method }]) => method === 'eth_getTransactionReceipt'));
  await ann.chain.release();
  expect(await cancelling).toMatchObject({ isSell: 0 });
  expect(await ann.market.ask.read('allAsks')).not.toContainEqual(
    expect.objectContaining({ seller: ann.address }),
  );
});

test('a list of NFTs costs three requests, and a failed read is not an empty list', async () => {
  const id = await ann.getNft(6);
  await ann.getNft(1);
  const asked = jest.spyOn(HttpNode.prototype, 'request');
  const list = await app.getNftList(ann.address);
  expect(list).toHaveLength(await count());
  expect(list).toContainEqual(expect.objectContaining({ nftId: id, stage: 6, status: 0 }));
  const cell = ann.market.cell.address.slice(2).toLowerCase();
  expect(asked.mock.calls.filter(call => JSON.stringify(call).toLowerCase().includes(cell))).toHaveLength(3);

  expect(await app.getNftList(world.chains[56].accounts[9].address)).toEqual([]);
  for (const mode of ['fail', 'nonsense'] as const) {
    world.fault('chain56', { mode });
    expect(await app.getNftList(ann.address)).toBeNull();
  }
  world.fault('chain56', { mode: 'ok' });
});
