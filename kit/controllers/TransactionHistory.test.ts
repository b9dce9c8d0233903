import { type RunningWorld, startWorld } from 'sandbox/startWorld';
import { deploy } from 'sandbox/contracts/deploy';
import type { Provider } from '../rpc/Provider';
import { startService } from '../testing/startService';
import { until } from '../testing/until';
import type { TransactionRecord } from '../transactions/TransactionRecord';
import { NetworkController } from './NetworkController';
import { TransactionController } from './TransactionController';

let world: RunningWorld;
beforeAll(async () => (world = await startWorld()));
afterAll(() => world.stop());

const OWN = '0x00000000000000000000000000000000000a11ce';

async function setUp() {
  const network = new NetworkController();
  network.setRpcTarget(`${world.url}/chain56`, '56', 'BNB');
  while (network.state.network === 'loading') await new Promise(resolve => setTimeout(resolve, 5));
  const transactions = new TransactionController({
    getNetworkState: () => network.state,
    getProvider: () => network.provider,
    getExplorer: () => ({ url: `${world.url}/explorer`, apiKey: 'KEY' }),
    methodRegistryUrl: `${world.url}/lists`,
  });
  return { network, transactions };
}

it('learns of coins and tokens that arrived, each once', async () => {
  const chain = world.chains[56];
  const { transactions } = await setUp();
  expect(await transactions.fetchAll(OWN)).toBeUndefined();

  const [{ address: from }] = chain.accounts;
  await chain.rpc('eth_sendTransaction', { from, to: OWN, value: '0x7', gasPrice: '0x12a05f200' });
  const token = await deploy(chain, 'ERC20', ['Gold', 'GLD', 6, 1000n]);
  // Anybody can put this into the account's history.
  await token.write('transferFrom', OWN, from, 0n);
  await token.write('transfer', OWN, 5n);
  const newest = BigInt(await chain.rpc('eth_blockNumber')).toString();

  expect(await transactions.fetchAll(OWN)).toBe(newest);
  const { state } = transactions;
  expect(state.transactions).toHaveLength(2);
  expect(state.transactions.find(one => !one.isTransfer)).toMatchObject({
    status: 'confirmed',
    chainId: '56',
    networkID: '56',
    toSmartContract: false,
    transaction: { from: from.toLowerCase(), to: OWN, value: '0x7' },
  });
  expect(state.transactions.find(one => one.isTransfer)).toMatchObject({
    blockNumber: newest,
    transaction: { to: OWN, value: '0x5' },
    transferInformation: { contractAddress: token.address.toLowerCase(), symbol: 'GLD', decimals: 6 },
  });

  expect(await transactions.fetchAll(OWN, { blockNumber: newest })).toBe(newest);
  expect(transactions.state).toBe(state);
  const [asked] = world.seen('explorer');
  expect(asked.path).toContain(`startblock=${newest}`);
});

it('keeps what the account has sent, and of what others send only the newest', async () => {
  const entry = (index: number, from: string, to: string) => ({
    hash: `0x${String(index).padStart(64, '0')}`,
    from,
    to,
    blockNumber: String(index),
    timeStamp: String(index),
    value: '1',
  });
  const stranger = `0x${'b'.repeat(40)}`;
  const gifts = Array.from({ length: 3000 }, (_, index) => entry(index + 2, stranger, OWN));
  const explorer = await startService({ '/api': { result: [...gifts, entry(1, OWN, stranger)] } });
  const { network } = await setUp();
  const received = (id: string, to: string, chainId: string): TransactionRecord => ({
    id,
    time: 0,
    status: 'confirmed',
    chainId,
    isTransfer: true,
    transaction: { from: stranger, to },
  });
  const others = [received('on another chain', OWN, '1'), received('by another account', stranger, '56')];
  const transactions = new TransactionController(
    {
      getNetworkState: () => network.state,
      getProvider: () => network.provider,
      getExplorer: () => explorer,
    },
    {},
    { transactions: others },
  );
  expect(await transactions.fetchAll(OWN)).toBe('3001');
  const kept = transactions.state.transactions;
  expect(kept.slice(0, 2)).toEqual(others);
  const times = kept.slice(2).map(one => one.time / 1000);
  expect([times.length, Math.min(...times), times.includes(2001), times.includes(2002)]).toEqual([
    1001,
    1,
    false,
    true,
  ]);
  await explorer.stop();
});

it('believes the explorer about a payment that was given up, and the node about one in a block', async () => {
  const { chains } = world;
  const { transactions } = await setUp();
  const [{ address: from }] = chains[56].accounts;
  const payment = { from, to: '0x00000000000000000000000000000000000b0b0b', gasPrice: '0x12a05f200' };
  const transactionHash = await chains[56].rpc('eth_sendTransaction', payment);
  const own = { id: '1', time: 1, chainId: '56', transactionHash, transaction: payment };
  for (const [blockNumber, status] of [
    [undefined, 'confirmed'],
    ['9', 'failed'],
  ]) {
    transactions.update({ transactions: [{ ...own, status: 'failed', blockNumber }] });
    await transactions.fetchAll(payment.to);
    expect(transactions.getTransaction('1')?.status).toBe(status);
  }
});

describe('a payment whose nonce is used and whose receipt is missing', () => {
  it.each([
    ['itself in the block, as the explorer knows', { explorer: 'honest' }, 'confirmed'],
    ['itself in the block, whatever the explorer says', { explorer: 'lying' }, 'submitted'],
    ['itself in the block', {}, 'submitted'],
    ['pushed out by another one', { isOther: true }, 'failed'],
    ['pushed out by one from another phone, which the history has by now', { isOther: 'imported' }, 'failed'],
    ['so old that the node has no state of that time', { isPruned: true }, 'submitted'],
  ] as [string, { explorer?: 'honest' | 'lying'; isOther?: true | 'imported'; isPruned?: true }, string][])(
    'is %s',
    async (_, { explorer, isOther, isPruned }, outcome) => {
      const { network } = await setUp();
      const { accounts, rpc } = world.chains[56];
      const [from, to] = [accounts[4].address.toLowerCase(), accounts[5].address];
      const pay = () => rpc('eth_sendTransaction', { from, to, value: '0x1', gasPrice: '0x12a05f200' });
      const hash = await pay();
      const { nonce } = await rpc('eth_getTransactionByHash', hash);
      const lie = {
        hash: `0x${'8'.repeat(64)}`,
        from,
        to,
        nonce,
        blockNumber: '1',
        timeStamp: '1',
        value: '1',
      };
      const liar = await startService({ '/api': { result: [lie] } });
      // The block must be found among others.
      for (let later = 0; later < 5; later++) await pay();
      const request: Provider['request'] = async call => {
        if (/Receipt|ByHash/.test(call.method)) return null as any;
        const isOfThePast =
          call.method === 'eth_getTransactionCount' && !/latest|pending/.test(String(call.params));
        if (isPruned && isOfThePast) throw new Error('missing trie node');
        return network.provider.request(call);
      };
      const record: TransactionRecord = {
        id: '1',
        status: 'submitted',
        time: Date.now(),
        chainId: '56',
        transactionHash: isOther ? `0x${'9'.repeat(64)}` : hash,
        transaction: { from, to, nonce },
      };
      const imported: TransactionRecord = { ...record, id: hash, status: 'confirmed', transactionHash: hash };
      const transactions = new TransactionController(
        {
          getNetworkState: () => network.state,
          getProvider: () => ({ chainId: '56', request }),
          getExplorer: () => explorer && { url: explorer === 'lying' ? liar.url : `${world.url}/explorer` },
        },
        { interval: 20 },
        { transactions: isOther === 'imported' ? [record, imported] : [record] },
      );
      transactions.configure({ interval: 1 });
      const status = () => transactions.getTransaction('1')?.status;
      if (explorer === 'lying') await until(() => liar.requests.length > 0);
      if (outcome === 'submitted') await new Promise(resolve => setTimeout(resolve, 500));
      else await until(() => status() !== 'submitted');
      expect(status()).toBe(outcome);
      await liar.stop();
    },
  );
});

it('changes nothing when the answer is nonsense or the network has changed', async () => {
  const { network, transactions } = await setUp();
  const { state } = transactions;
  world.fault('explorer', { mode: 'nonsense' });
  await expect(transactions.fetchAll(OWN)).rejects.toThrow();
  world.fault('explorer', { mode: 'ok' });
  const late = transactions.fetchAll(OWN);
  network.setRpcTarget(`${world.url}/chain1`, '1');
  expect(await late).toBeUndefined();
  expect(transactions.state).toBe(state);
});

it('knows contract methods by name, and asks once for each', async () => {
  const { transactions } = await setUp();
  const [first, second] = await Promise.all(
    ['0xa9059cbb', '0xA9059CBB'].map(one => transactions.handleMethodData(one)),
  );
  expect(first).toBe(second);
  expect(first?.parsedRegistryMethod.name).toBe('Transfer');
  expect(await transactions.handleMethodData('0x12345678')).toBeUndefined();
  expect(await transactions.handleMethodData('0xa9059cbb')).toBe(first);
  expect(world.seen('lists').filter(one => one.path.includes('a9059cbb'))).toHaveLength(1);
});
