/*
 * Runs the network and account tracker controllers against real local chains, and against a small
 * HTTP server where a test must decide the answers itself. The two chains start once and are
 * shared, while each test builds its own controllers. Switching networks changes the state at once
 * but asks the node in the background, so the tests check `loading` right after a call and use
 * `until` for what arrives later.
 */
import { createServer } from 'node:http';
import { type Chain, DEV_PHRASE, startChain } from 'sandbox/startChain';
import { mnemonicToAccount } from 'viem/accounts';
import { query } from '../rpc/query';
import { AccountTrackerController } from './AccountTrackerController';
import { NetworkController } from './NetworkController';
import { PreferencesController } from './PreferencesController';
import { until } from '../testing/until';

let bsc: Chain;
let ethereum: Chain;
// The two chains also differ in their blocks: the tests below expect a base fee on chain 1 and
// none on chain 56.
beforeAll(async () => {
  [bsc, ethereum] = await Promise.all([startChain({ chainId: 56 }), startChain({ chainId: 1 })]);
});
afterAll(() => Promise.all([bsc.stop(), ethereum.stop()]));

/**
 * The tracker's state is looked up by these exact spellings, so letter case matters here.
 */
const [rich, poor] = [mnemonicToAccount(DEV_PHRASE).address, '0x00000000000000000000000000000000000000AA'];

/** A node under the test's control, with what it was asked. */
async function serve(answer: (method: string) => Promise<unknown> | unknown) {
  // Filled before the answer is computed, so a request counts as asked even while its response is
  // still pending.
  const asked: { method: string; authorization?: string }[] = [];
  const server = createServer(async (request, response) => {
    let body = '';
    for await (const chunk of request) body += chunk;
    const { id, method } = JSON.parse(body);
    asked.push({ method, authorization: request.headers.authorization });
    const result = await answer(method);
    // Only a string becomes a proper JSON-RPC result. Anything else, such as undefined or false,
    // sends a body that is not JSON.
    response.end(typeof result === 'string' ? JSON.stringify({ id, jsonrpc: '2.0', result }) : '<nonsense>');
  });
  // Port 0 lets the system pick a free port, which is known only once the server listens.
  await new Promise<void>(resolve => server.listen(0, '127.0.0.1', resolve));
  const { port } = server.address() as { port: number };
  // The host comes without a scheme so that a test can put a name and password in front of it.
  // `close` alone would leave open connections running, hence the second call.
  return { host: `127.0.0.1:${port}`, asked, stop: () => (server.close(), server.closeAllConnections()) };
}

it('is loading until the node has told its network, and speaks to the new one at once', async () => {
  const network = new NetworkController({
    relvoProjectId: 'abc',
    nodeUrl: (type, projectId) => `${ethereum.url}?${type}=${projectId}`,
  });
  const { provider } = network;
  const seen: string[] = [];
  network.subscribe(state => seen.push(`${state.provider.chainId} ${state.network}`));
  // Construction alone asks nothing; this call sends the first `net_version`.
  network.refreshNetwork();
  await until(() => network.state.network === '1');
  expect(await network.getEIP1559Compatibility()).toBe(true);

  network.setRpcTarget(bsc.url, '56', 'BNB', 'Smart Chain');
  expect(network.state).toMatchObject({ network: 'loading', isCustomNetwork: true, properties: {} });
  // The chain id 56 is 3 * 16 + 8, so 0x38 in hex.
  expect(await query(provider, 'chainId')).toBe('0x38');
  await until(() => network.state.network === '56');
  expect(await network.getEIP1559Compatibility()).toBe(false);
  // Repeats in a row are dropped, because storing the EIP-1559 result updates the state too
  // without changing the chain id or the network.
  expect(seen.filter((one, index) => one !== seen[index - 1])).toEqual([
    '1 loading',
    '1 1',
    '56 loading',
    '56 56',
  ]);
  // The provider object outlives a switch, since it looks up the current node through a function.
  // Whoever holds it need not fetch it again.
  expect(network.provider).toBe(provider);

  // A late response from the previous network must be ignored.
  network.setProviderType('mainnet');
  // Both calls start a lookup. The second raises the attempt number, so the answer to the first,
  // which would be 1, no longer matches and is discarded.
  network.setRpcTarget(bsc.url, '56');
  await until(() => network.state.network !== 'loading');
  // Gives the outdated answer time to arrive; without the wait the check could pass before it had
  // a chance to do harm.
  await new Promise(resolve => setTimeout(resolve, 100));
  expect(network.state.network).toBe('56');
});

it('refuses addresses and types that are none, and stays where it is', () => {
  const network = new NetworkController();
  const before = network.state;
  // This text already fails in the `URL` constructor, whereas the `file:` address below parses and
  // is refused for its protocol.
  expect(() => network.setRpcTarget('no address', '5')).toThrow();
  expect(() => network.setRpcTarget('file:///etc/passwd', '5')).toThrow('node');
  // Every plain object inherits `constructor`, so this passes only if the lookup counts own keys
  // alone.
  expect(() => network.setProviderType('constructor' as 'mainnet')).toThrow('no network');
  // Comparing by identity shows that no update took place: both setters check their input before
  // they switch.
  expect(network.state).toBe(before);
});

it('asks a node that answers nonsense until it comes to its senses', async () => {
  let isConfused = true;
  // Once the node is no longer confused it answers `net_version` alone; other methods get false
  // and therefore still nonsense.
  const node = await serve(method => (isConfused ? undefined : method === 'net_version' && '77'));
  const network = new NetworkController();
  network.setRpcTarget(`http://${node.host}`, '77');
  await until(() => node.asked.length === 1);
  expect(network.state.network).toBe('loading');
  await expect(query(network.provider, 'blockNumber')).rejects.toThrow('no answer');
  isConfused = false;
  // The retry is due 1000 ms after the failed lookup, so this wait takes about a second.
  await until(() => network.state.network === '77');
  node.stop();
});

it('sends name and password of an address as a header', async () => {
  const node = await serve(() => '7');
  const network = new NetworkController();
  // `%40` stands for @ and `%C3%A4` for the two UTF-8 bytes of ä. Both must be decoded before the
  // pair is put into Base64, or the header would differ from the expected one.
  network.setRpcTarget(`http://us%40er:p%C3%A4ss@${node.host}/path`, '7');
  await until(() => network.state.network === '7');
  expect(node.asked[0].authorization).toBe(`Basic ${Buffer.from('us@er:päss').toString('base64')}`);
  node.stop();
});

it('answers itself what belongs to the wallet', async () => {
  const asked: unknown[] = [];
  const network = new NetworkController({
    providerConfig: {
      static: {
        eth_sendTransaction: async ({ origin, params }, _next, end) => {
          asked.push([origin, params]);
          // A request with params succeeds and one without them fails. The result is passed in
          // both cases, so the second also shows that an error takes precedence.
          end(params?.length ? undefined : new Error('No'), '0xhash');
        },
      },
      getAccounts: (end, { hostname }) => end(undefined, hostname === 'shop.test' ? [rich] : []),
    },
  });
  network.setRpcTarget(bsc.url, '56');
  const { provider } = network;
  // Resolves with all arguments of the callback, so index 1 is the response. A refused request
  // does not reject here; its error is read from the response.
  const send = (request: Parameters<typeof provider.sendAsync>[0]) =>
    new Promise<any[]>(resolve => provider.sendAsync(request, (...answer) => resolve(answer)));

  expect(await send({ id: 3, method: 'eth_sendTransaction', origin: 'shop.test', params: [1] })).toEqual([
    null,
    { id: 3, jsonrpc: '2.0', result: '0xhash' },
  ]);
  expect(asked).toEqual([['shop.test', [1]]]);
  expect((await send({ id: 4, method: 'eth_sendTransaction' }))[1].error).toMatchObject({ message: 'No' });
  expect((await send({ method: 'eth_accounts', hostname: 'shop.test' }))[1].result).toEqual([rich]);
  expect((await send({ method: 'eth_accounts', hostname: 'other.test' }))[1].result).toEqual([]);
  expect((await send({ method: 'eth_chainId' }))[1].result).toBe('0x38');
  // -32601 is the JSON-RPC code for a method that does not exist.
  expect((await send({ method: 'eth_nonsense' }))[1].error.code).toBe(-32601);
});

it('tells of new blocks while somebody listens', async () => {
  const network = new NetworkController();
  network.setRpcTarget(bsc.url, '56');
  const { _blockTracker } = network.provider;
  expect(_blockTracker.isRunning()).toBe(false);
  // `once` removes its listener after the first block, which leaves nobody listening and stops the
  // tracker.
  const block = await new Promise(resolve => _blockTracker.once('latest', resolve));
  expect(block).toBe(await bsc.rpc('eth_blockNumber'));
  expect(_blockTracker.isRunning()).toBe(false);
});

describe('account tracker', () => {
  it('follows the accounts and their balances on the current chain', async () => {
    const preferences = new PreferencesController();
    const network = new NetworkController();
    network.setRpcTarget(bsc.url, '56');
    const tracker = new AccountTrackerController(
      {
        // The tracker knows the other controllers only through these functions, so their updates
        // reach it as soon as they are made.
        onPreferencesStateChange: listener => void preferences.subscribe(listener),
        onNetworkStateChange: listener => void network.subscribe(listener),
        getIdentities: () => preferences.state.identities,
      },
      { interval: 50 },
    );
    preferences.updateIdentities([rich, poor]);
    // The accounts are listed before there is a provider, with empty entries until a balance is
    // known.
    expect(tracker.state.accounts).toEqual({ [rich]: {}, [poor]: {} });
    tracker.configure({ provider: network.provider });
    await tracker.refresh();
    expect(tracker.state.accounts[rich].balance).toBe(await bsc.rpc('eth_getBalance', rich, 'latest'));

    const { accounts } = tracker.state;
    // Sets the balance without a refresh by hand, so only the 50 ms poll can find it.
    await bsc.rpc('anvil_setBalance', poor, '0x5');
    await until(() => tracker.state.accounts[poor].balance === '0x5');
    // An account whose balance stayed the same keeps its very object, so a comparison by identity
    // tells what changed.
    expect(tracker.state.accounts[rich]).toBe(accounts[rich]);

    // A late response from the previous network is dropped, and an unreachable node does not show the old chain's
    // balances.
    const late = tracker.refresh();
    network.setRpcTarget('http://127.0.0.1:9', '9');
    // The old balance goes at the switch itself, before any answer from the new node.
    expect(tracker.state.accounts[poor].balance).toBeUndefined();
    await late;
    await tracker.refresh();
    expect(tracker.state.accounts[poor]).toEqual({ balanceError: true });
    preferences.removeIdentity(poor);
    expect(Object.keys(tracker.state.accounts)).toEqual([rich]);
    tracker.stop();
  });
});
