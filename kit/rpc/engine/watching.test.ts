import { type Contract, deploy } from 'sandbox/contracts/deploy';
import { type Chain, startChain } from 'sandbox/startChain';
import { until } from '../../testing/until';
import { BlockTracker } from '../BlockTracker';
import { HttpNode } from '../HttpNode';
import type { Provider } from '../Provider';
import { createFilterMiddleware } from './createFilterMiddleware';
import { createSubscriptionManager } from './createSubscriptionManager';
import { JsonRpcEngine } from './JsonRpcEngine';

const SOMEBODY = '0x70997970C51812dc3A010C7d01b50e0d17dc79C8';
let chain: Chain;
let other: Chain;
let token: Contract;

beforeAll(async () => {
  [chain, other] = await Promise.all([startChain(), startChain({ chainId: 97 })]);
  token = await deploy(chain, 'ERC20', ['Token', 'TKN', 0, 1000n]);
});
afterAll(() => Promise.all([chain.stop(), other.stop()]));

function start() {
  const network = { node: new HttpNode(chain.url, '56') as Provider };
  const provider: Provider = {
    get chainId() {
      return network.node.chainId;
    },
    request: request => network.node.request(request),
  };
  const tracker = new BlockTracker(provider, 10);
  const news: any[] = [];
  const manager = createSubscriptionManager(provider, tracker, ({ params }) => news.push(params));
  const engine = new JsonRpcEngine([createFilterMiddleware(provider), manager.middleware]);
  const ask = async (method: string, ...params: unknown[]) => {
    const answer: any = await engine.handle({ id: 1, method, params });
    return answer.error?.code ?? answer.result;
  };
  return { network, tracker, news, manager, ask };
}

const amounts = (logs: { data: string }[]) => logs.map(log => Number(log.data));

test('a log filter tells each log once, also when asked twice at once or after the node was away', async () => {
  const { ask, network } = start();
  await token.write('transfer', SOMEBODY, 1n);
  const filter = await ask('eth_newFilter', { address: token.address, fromBlock: '0x0' });
  const foreign = await ask('eth_newFilter', { address: SOMEBODY });
  await token.write('transfer', SOMEBODY, 2n);
  await token.write('transfer', SOMEBODY, 3n);

  const { node } = network;
  network.node = {
    chainId: '56',
    request: request =>
      request.method === 'eth_getLogs' ? Promise.reject(new Error()) : node.request(request),
  };
  expect(await ask('eth_getFilterChanges', filter)).toBe(-32603);
  network.node = node;

  const twice = await Promise.all([1, 2].map(() => ask('eth_getFilterChanges', filter)));
  expect(twice.map(amounts)).toEqual([[2, 3], []]);
  expect(await ask('eth_getFilterChanges', foreign)).toEqual([]);
  expect(amounts(await ask('eth_getFilterLogs', filter)).slice(-3)).toEqual([1, 2, 3]);
  expect(await ask('eth_uninstallFilter', filter)).toBe(true);
  expect(await ask('eth_getFilterChanges', filter)).toBe(-32000);
});

test('filters of blocks and transactions go on from the head of another chain', async () => {
  const { ask, network } = start();
  const [blocks, transactions] = [
    await ask('eth_newBlockFilter'),
    await ask('eth_newPendingTransactionFilter'),
  ];
  await token.write('transfer', SOMEBODY, 1n);
  const block = await chain.rpc('eth_getBlockByNumber', 'latest', false);
  expect(await ask('eth_getFilterChanges', blocks)).toEqual([block.hash]);
  expect(await ask('eth_getFilterChanges', transactions)).toEqual(block.transactions);

  network.node = new HttpNode(other.url, '97');
  expect(await ask('eth_getFilterChanges', blocks)).toEqual([]);
  await other.rpc('evm_mine');
  expect(await ask('eth_getFilterChanges', blocks)).toHaveLength(1);
});

test('subscriptions tell of every block and log, and the node is left alone afterwards', async () => {
  const { ask, news, tracker, manager } = start();
  const heads = await ask('eth_subscribe', 'newHeads');
  const logs = await ask('eth_subscribe', 'logs', { address: token.address });
  expect(await ask('eth_subscribe', 'syncing')).toBe(-32602);
  await token.write('transfer', SOMEBODY, 5n);
  await chain.rpc('anvil_mine', 2);
  await until(() => news.length === 4);
  const of = (id: string) => news.filter(one => one.subscription === id).map(one => one.result);
  const head = Number(await chain.rpc('eth_blockNumber'));
  expect(of(heads).map(block => Number(block.number))).toEqual([head - 2, head - 1, head]);
  expect(amounts(of(logs))).toEqual([5]);

  expect([await ask('eth_unsubscribe', heads), await ask('eth_unsubscribe', heads)]).toEqual([true, false]);
  expect(tracker.isRunning()).toBe(true);
  const late = ask('eth_subscribe', 'newHeads');
  manager.destroy();
  await late;
  expect(tracker.isRunning()).toBe(false);
});

test('a burst opens no more filters than the limit', async () => {
  const { ask } = start();
  const answers = await Promise.all(Array.from({ length: 120 }, () => ask('eth_newBlockFilter')));
  expect(answers.filter(answer => answer === -32005)).toHaveLength(20);
});
