import { createServer, type Server } from 'node:http';
import { type Chain, DEV_PHRASE, startChain } from 'sandbox/startChain';
import { deploy } from 'sandbox/contracts/deploy';
import { SigningCancelledError } from '../keyrings/QRExchange';
import { HttpNode } from '../rpc/HttpNode';
import { KeyringController } from './KeyringController';
import { NetworkController } from './NetworkController';
import { TransactionController } from './TransactionController';
import { until } from '../testing/until';
import type { TransactionRecord } from '../transactions/TransactionRecord';

const FROM = '0xf39fd6e51aad88f6f4ce6ab8827279cfffb92266';
const TO = '0x00000000000000000000000000000000000000aa';
const GWEI = 10n ** 9n;
const hex = (value: bigint | number) => `0x${value.toString(16)}`;

const encryptor = {
  encrypt: async (_password: string, value: unknown) => JSON.stringify(value),
  decrypt: async (_password: string, text: string) => JSON.parse(text),
};

let chain: Chain;
beforeAll(async () => {
  chain = await startChain({ chainId: 56 });
});
afterAll(() => chain.stop());

/** The controllers as the app has them, on a node that may be reached through `address`. */
async function setUp(address = chain.url, chainId = 56, save?: () => Promise<void>) {
  const keyring = new KeyringController({}, { encryptor });
  await keyring.createNewVaultAndRestore('secret', DEV_PHRASE);
  const network = new NetworkController();
  network.setRpcTarget(address, String(chainId), 'BNB', 'Test');
  await until(() => network.state.network === String(chainId));
  const transactions = new TransactionController(
    {
      getNetworkState: () => network.state,
      onNetworkStateChange: listener => void network.subscribe(listener),
      getProvider: () => network.provider,
    },
    { interval: 50, save, sign: (transaction, from) => keyring.signTransaction(transaction, from) },
  );
  const statuses = (id: string) => transactions.getTransaction(id)?.status;
  return { keyring, network, transactions, statuses };
}

const plain = { from: FROM, to: TO, value: hex(10n ** 15n), gas: '0x5208', gasPrice: hex(5n * GWEI) };
const balanceOf = async (address: string) => BigInt(await chain.rpc('eth_getBalance', address, 'latest'));

it('sends coins and tells of every step', async () => {
  const { transactions, statuses } = await setUp();
  const told: string[] = [];
  transactions.hub.on('unapprovedTransaction', (record: TransactionRecord) => told.push(record.status));
  const before = await balanceOf(TO);
  const { result, transactionMeta } = await transactions.addTransaction(
    plain,
    'Vexel Mobile',
    'vexel_mobile',
  );
  const { id } = transactionMeta;
  transactions.hub.once(`${id}:finished`, (record: TransactionRecord) => told.push(record.status));
  transactions.hub.once(`${id}:confirmed`, (record: TransactionRecord) => told.push(record.status));
  expect(transactionMeta).toMatchObject({ status: 'unapproved', chainId: '56', networkID: '56' });

  // A second tap on the button sends nothing more.
  await Promise.all([transactions.approveTransaction(id), transactions.approveTransaction(id)]);
  const hash = await result;
  await until(() => statuses(id) === 'confirmed');
  expect(told).toEqual(['unapproved', 'submitted', 'confirmed']);
  expect((await balanceOf(TO)) - before).toBe(10n ** 15n);
  const mined = await chain.rpc('eth_getTransactionByHash', hash);
  expect(mined).toMatchObject({ gasPrice: plain.gasPrice, from: FROM, to: TO });
  expect(transactions.getTransaction(id)).toMatchObject({
    transactionHash: hash,
    blockNumber: BigInt(mined.blockNumber).toString(),
    transaction: { nonce: mined.nonce, gasUsed: '0x5208' },
  });
  await expect(transactions.approveTransaction(id)).rejects.toThrow('already');
  expect(() => transactions.updateTransaction({ ...transactionMeta })).toThrow('already');
});

it('gives two sends at once two nonces, and follows them after a restart', async () => {
  const { transactions, statuses } = await setUp();
  await chain.hold();
  const added = await Promise.all([1, 2].map(() => transactions.addTransaction(plain, 'Vexel Mobile')));
  const ids = added.map(one => one.transactionMeta.id);
  await Promise.all(ids.map(id => transactions.approveTransaction(id)));
  const nonces = ids.map(id => Number(transactions.getTransaction(id)?.transaction.nonce));
  expect(Math.abs(nonces[0] - nonces[1])).toBe(1);
  expect(ids.map(statuses)).toEqual(['submitted', 'submitted']);

  const restarted = (await setUp()).transactions;
  restarted.update(JSON.parse(JSON.stringify(transactions.state)));
  restarted.configure({});
  await chain.release();
  await until(() => ids.every(id => restarted.getTransaction(id)?.status === 'confirmed'));
});

it('speeds up with the same nonce and a price raised by a tenth', async () => {
  const { transactions, statuses } = await setUp();
  await chain.hold();
  const before = await balanceOf(TO);
  const { transactionMeta } = await transactions.addTransaction({ ...plain, gasPrice: hex(5n * GWEI + 1n) });
  const { id } = transactionMeta;
  await transactions.approveTransaction(id);
  const { transaction: first } = transactions.getTransaction(id)!;
  const spedUp = new Promise<any>(resolve => transactions.hub.once(`${id}:speedup`, resolve));
  await transactions.speedUpTransaction(id);
  const { transaction: faster } = await spedUp;
  expect(faster).toEqual({ ...first, gasPrice: hex(5_500_000_002n) });
  // The node has dropped the first one; that is no reason to send it again or to give it up.
  await new Promise(resolve => setTimeout(resolve, 400));
  expect(statuses(id)).toBe('submitted');
  await chain.release();
  await until(() => statuses(id) === 'confirmed');
  expect((await balanceOf(TO)) - before).toBe(10n ** 15n);
});

it('tells a payment as made when a speed-up that was refused is mined after all', async () => {
  let save = async () => {};
  const { transactions, statuses } = await setUp(chain.url, 56, () => save());
  await chain.hold();
  const { id } = (await transactions.addTransaction(plain)).transactionMeta;
  await transactions.approveTransaction(id);
  // The polling hands it to another machine behind the node's address meanwhile.
  save = async () => {
    await chain.rpc('eth_sendRawTransaction', transactions.getTransaction(id)?.rawTx);
    throw new Error('refused');
  };
  await expect(transactions.speedUpTransaction(id)).rejects.toThrow('refused');
  await chain.release();
  await until(() => statuses(id) !== 'submitted');
  expect(statuses(id)).toBe('confirmed');
});

it('cancels with a transaction that moves nothing', async () => {
  const { transactions, statuses } = await setUp();
  await chain.hold();
  const before = await balanceOf(TO);
  const { transactionMeta } = await transactions.addTransaction(plain);
  const { id } = transactionMeta;
  await transactions.approveTransaction(id);
  const finished = new Promise<any>(resolve => transactions.hub.once(`${id}:finished`, resolve));
  await transactions.stopTransaction(id);
  expect(statuses(id)).toBe('submitted');
  await chain.release();
  expect((await finished).status).toBe('cancelled');
  expect(await balanceOf(TO)).toBe(before);
  await expect(transactions.speedUpTransaction(id)).rejects.toThrow('under way');
});

it('hands a node that has forgotten all only the cancellation, not the payment that it took the place of', async () => {
  const { transactions } = await setUp();
  transactions.configure({ interval: 60_000 });
  await chain.hold();
  const before = await balanceOf(TO);
  const { transactionMeta } = await transactions.addTransaction(plain);
  await transactions.approveTransaction(transactionMeta.id);
  await transactions.speedUpTransaction(transactionMeta.id);
  await transactions.stopTransaction(transactions.state.transactions.at(-1)!.id);
  await chain.rpc('anvil_dropAllTransactions');
  await chain.release();
  const next = await transactions.nextNonce(FROM);
  while ((await chain.rpc('eth_getTransactionCount', FROM, 'latest')) !== next)
    await new Promise(resolve => setTimeout(resolve, 5));
  expect(await balanceOf(TO)).toBe(before);
});

it('tells that a transaction lost its place to another one', async () => {
  const { transactions, statuses } = await setUp();
  await chain.hold();
  const first = (await transactions.addTransaction(plain)).transactionMeta.id;
  await transactions.approveTransaction(first);
  const finished = new Promise<any>(resolve => transactions.hub.once(`${first}:finished`, resolve));
  const { nonce } = transactions.getTransaction(first)!.transaction;
  const other = { ...plain, nonce, value: '0x1', gasPrice: hex(9n * GWEI) };
  const second = (await transactions.addTransaction(other)).transactionMeta.id;
  await transactions.approveTransaction(second);
  await chain.release();
  expect(await finished).toMatchObject({ status: 'failed', error: { message: expect.any(String) } });
  expect(statuses(second)).toBe('confirmed');
});

it.each([false, true])('pays once when the app is killed around sending (it had left: %s)', async hasLeft => {
  let saved = '';
  const { transactions } = await setUp(chain.url, 56, async () => {
    saved ||= JSON.stringify(transactions.state);
    if (!hasLeft) throw new Error('killed');
  });
  const before = await balanceOf(TO);
  const { id } = (await transactions.addTransaction(plain)).transactionMeta;
  await transactions.approveTransaction(id).catch(() => undefined);
  const restarted = await setUp();
  restarted.transactions.update(JSON.parse(saved));
  // Whoever empties the history, by a reset or an import, leaves what is under way.
  restarted.transactions.wipeTransactions(true);
  restarted.transactions.update({ transactions: [] });
  restarted.transactions.configure({});
  await until(() => restarted.statuses(id) === 'confirmed');
  expect((await balanceOf(TO)) - before).toBe(10n ** 15n);
});

it('knows of what was sent when a refused import brings the earlier history back', async () => {
  const { transactions, statuses } = await setUp(chain.url, 56, async () => transactions.update(earlier));
  const { id } = (await transactions.addTransaction(plain)).transactionMeta;
  const earlier = transactions.state;
  await transactions.approveTransaction(id);
  await until(() => statuses(id) === 'confirmed');
});

it('offers no purchase once more that was killed before its signature and made again since', async () => {
  const purchase = { purchase: 'mint/3', acceptFee: async () => undefined };
  const { keyring, transactions } = await setUp();
  const signing = jest.spyOn(keyring, 'signTransaction').mockReturnValue(new Promise(() => {}));
  void transactions.sendDirectly(new HttpNode(chain.url, '56'), plain, purchase);
  await until(() => signing.mock.calls.length > 0);

  const restarted = (await setUp()).transactions;
  restarted.update(JSON.parse(JSON.stringify(transactions.state)));
  expect(restarted.state.transactions).toMatchObject([{ status: 'approved' }]);
  const { id } = await restarted.sendDirectly(new HttpNode(chain.url, '56'), plain, purchase);
  expect(restarted.state.transactions).toMatchObject([{ id }]);
});

describe('a payment that was saved and never left', () => {
  async function restartAfter(minutes: number) {
    let saved = '';
    const { transactions } = await setUp(chain.url, 56, async () => {
      saved ||= JSON.stringify(transactions.state);
      throw new Error('killed');
    });
    const { id } = (await transactions.addTransaction(plain)).transactionMeta;
    await transactions.approveTransaction(id).catch(() => undefined);
    const restarted = await setUp();
    const [record] = JSON.parse(saved).transactions;
    const time = Date.now() - minutes * 60_000;
    restarted.transactions.update({ transactions: [{ ...record, time }] });
    restarted.transactions.configure({});
    return { ...restarted, id };
  }

  it('leaves by itself only while its user may expect it, and later when they say so', async () => {
    const soon = await restartAfter(5);
    await until(() => soon.statuses(soon.id) === 'confirmed');

    const before = await balanceOf(TO);
    const late = await restartAfter(15);
    await until(() => late.transactions.getTransaction(late.id)?.delivery === 'stopped');
    await new Promise(resolve => setTimeout(resolve, 300));
    expect(await balanceOf(TO)).toBe(before);
    await late.transactions.sendAgain(late.id);
    await until(() => late.statuses(late.id) === 'confirmed');
    expect((await balanceOf(TO)) - before).toBe(10n ** 15n);
  });

  it('does not leave long after the tap because the clock was set back', async () => {
    const { id, transactions } = await restartAfter(-60);
    await until(() => transactions.getTransaction(id)?.delivery === 'stopped');
  });

  it('gives its number to the next payment, so that only one of the two can be made', async () => {
    const { id, statuses, transactions } = await restartAfter(15);
    await until(() => transactions.getTransaction(id)?.delivery === 'stopped');
    const next = (await transactions.addTransaction({ ...plain, value: '0x1' })).transactionMeta.id;
    await transactions.approveTransaction(next);
    await until(() => statuses(next) === 'confirmed' && statuses(id) === 'failed');
    const [first, second] = [id, next].map(one => transactions.getTransaction(one)?.transaction.nonce);
    expect(second).toBe(first);
  });

  it('is no longer called unsent when a block has it after all', async () => {
    const { id, statuses, transactions } = await restartAfter(15);
    await until(() => transactions.getTransaction(id)?.delivery === 'stopped');
    await chain.rpc('eth_sendRawTransaction', transactions.getTransaction(id)?.rawTx);
    await until(() => statuses(id) === 'confirmed');
    expect(transactions.getTransaction(id)?.delivery).toBeUndefined();
  });

  it('cannot push out the payment that has its number now', async () => {
    const { id, statuses, transactions } = await restartAfter(15);
    await until(() => transactions.getTransaction(id)?.delivery === 'stopped');
    await chain.hold();
    const next = (await transactions.addTransaction({ ...plain, value: '0x1', gasPrice: hex(4n * GWEI) }))
      .transactionMeta.id;
    await transactions.approveTransaction(next);
    await expect(transactions.stopTransaction(id)).rejects.toThrow('place');
    await expect(transactions.sendAgain(id)).rejects.toThrow('place');
    await chain.release();
    await until(() => statuses(next) === 'confirmed' && statuses(id) === 'failed');
  });

  it('is expected from the tap on, however long it was thought over', async () => {
    const { transactions } = await setUp();
    const { id } = (await transactions.addTransaction(plain)).transactionMeta;
    const now = Date.now();
    jest.spyOn(Date, 'now').mockReturnValue(now + 15 * 60_000);
    await transactions.approveTransaction(id);
    expect(transactions.getTransaction(id)?.time).toBe(now + 15 * 60_000);
    jest.restoreAllMocks();
  });
});

it('reminds a node that has forgotten a transaction', async () => {
  const { transactions, statuses } = await setUp();
  await chain.hold();
  const { result, transactionMeta } = await transactions.addTransaction(plain);
  await transactions.approveTransaction(transactionMeta.id);
  const hash = await result;
  await chain.rpc('anvil_dropTransaction', hash);
  expect(await chain.rpc('eth_getTransactionByHash', hash)).toBeNull();
  await new Promise(resolve => setTimeout(resolve, 300));
  expect(await chain.rpc('eth_getTransactionByHash', hash)).not.toBeNull();
  await chain.release();
  await until(() => statuses(transactionMeta.id) === 'confirmed');
});

it('calls a reverted transaction failed, and refuses one that cannot succeed', async () => {
  const { transactions } = await setUp();
  const token = await deploy(chain, 'ERC20', ['Token', 'TKN', 18, 1n]);
  // transfer(TO, 2^255)
  const data = `0xa9059cbb${TO.slice(2).padStart(64, '0')}8${'0'.repeat(63)}`;
  const call = { from: FROM, to: token.address, data };
  const before = transactions.state;
  await expect(transactions.addTransaction(call)).rejects.toThrow(/revert/i);
  await expect(transactions.estimateGas(call)).rejects.toThrow(/revert/i);
  expect(transactions.state).toBe(before);

  // Whoever asks on another's behalf leaves that to the one who is asked.
  const asked = await transactions.addTransaction(call, 'shop.test');
  expect(asked.transactionMeta.transaction.gas).toBeUndefined();
  transactions.cancelTransaction(asked.transactionMeta.id);

  const { transactionMeta } = await transactions.addTransaction({ ...call, gas: hex(100_000) });
  expect(transactionMeta.toSmartContract).toBe(true);
  await transactions.approveTransaction(transactionMeta.id);
  const failed = await new Promise<any>(resolve =>
    transactions.hub.once(`${transactionMeta.id}:finished`, resolve),
  );
  expect(failed).toMatchObject({ status: 'failed', error: { message: expect.stringContaining('reversed') } });
});

it("lets nobody call the account's own code, and takes a note to oneself for what it is", async () => {
  const { transactions } = await setUp();
  const ask = () => transactions.addTransaction({ from: FROM, to: FROM, data: '0xe9ae5c53' }, 'shop.test');
  transactions.cancelTransaction((await ask()).transactionMeta.id);
  await chain.rpc('anvil_setCode', FROM, `0xef0100${'12'.repeat(20)}`);
  await expect(ask()).rejects.toMatchObject({ code: -32602 });
  await chain.rpc('anvil_setCode', FROM, '0x');
});

it('estimates plain sends exactly and contract calls generously', async () => {
  const { transactions } = await setUp();
  const token = await deploy(chain, 'ERC20', ['Token', 'TKN', 18, 1000n]);
  const data = `0xa9059cbb${TO.slice(2).padStart(64, '0')}${'1'.padStart(64, '0')}`;
  const call = { from: FROM, to: token.address, data };
  expect((await transactions.estimateGas({ from: FROM, to: TO, amount: 1n })).gas).toBe('0x5208');
  const needed = BigInt(await chain.rpc('eth_estimateGas', call));
  const { gas, gasPrice } = await transactions.estimateGas(call);
  expect(BigInt(gas)).toBe((needed * 5n) / 4n);
  expect(BigInt(gasPrice!)).toBeGreaterThan(0n);
});

it('leaves no trace of what the user declines', async () => {
  const { transactions } = await setUp();
  const { result, transactionMeta } = await transactions.addTransaction(plain, 'shop.test');
  transactions.cancelTransaction(transactionMeta.id);
  await expect(result).rejects.toMatchObject({ code: 4001 });
  expect(transactions.state.transactions).toEqual([]);
  await expect(transactions.approveTransaction(transactionMeta.id)).rejects.toThrow('rejected');

  transactions.configure({ sign: () => Promise.reject(new SigningCancelledError()) });
  const onDevice = await transactions.addTransaction(plain, 'shop.test');
  onDevice.result.catch(() => undefined);
  await expect(transactions.approveTransaction(onDevice.transactionMeta.id)).rejects.toThrow('Tx_canceled');
  await expect(onDevice.result).rejects.toMatchObject({ code: 4001 });
  expect(transactions.state.transactions).toEqual([]);
});

it.each([
  ['a sender that is none', { from: '0x12' }, 'from'],
  ['a recipient that is none', { to: 'bob' }, 'to'],
  ['no recipient', { to: undefined }, 'recipient'],
  ['an amount that may be decimal', { value: '1000' }, 'value'],
  ['a negative amount', { value: -1n }, 'value'],
  ['an amount with too many digits', { value: `0x1${'0'.repeat(64)}` }, 'value'],
  ['data that is no data', { data: '0x123' }, 'data'],
])('refuses %s', async (_case, change, message) => {
  const { transactions } = await setUp();
  await expect(transactions.addTransaction({ ...plain, ...change })).rejects.toThrow(message);
  expect(transactions.state.transactions).toEqual([]);
});

it('tells the node’s reason when sending fails, and uses the number again', async () => {
  const { transactions, statuses } = await setUp();
  const rich = await transactions.addTransaction({ ...plain, value: hex(10n ** 30n) });
  await expect(transactions.approveTransaction(rich.transactionMeta.id)).rejects.toThrow(/funds/i);
  await expect(rich.result).rejects.toThrow(/funds/i);
  expect(statuses(rich.transactionMeta.id)).toBe('failed');
  const next = await transactions.addTransaction(plain);
  await transactions.approveTransaction(next.transactionMeta.id);
  await until(() => statuses(next.transactionMeta.id) === 'confirmed');
});

it('refuses to send on another network than the one it was made for', async () => {
  const { network, transactions } = await setUp();
  const { transactionMeta } = await transactions.addTransaction(plain);
  network.setRpcTarget(chain.url, '57');
  await expect(transactions.approveTransaction(transactionMeta.id)).rejects.toThrow('another network');
});

describe('behind a node whose answers get lost', () => {
  let gate: Server;
  let lost: (method: string) => boolean = () => false;
  let answer = '';
  let address: string;
  beforeAll(async () => {
    gate = createServer(async (request, response) => {
      const chunks: Buffer[] = [];
      for await (const chunk of request) chunks.push(chunk as Buffer);
      const body = Buffer.concat(chunks).toString();
      const headers = { 'content-type': 'application/json' };
      const truth = await fetch(chain.url, { method: 'POST', headers, body }).then(one => one.text());
      response.end(lost(JSON.parse(body).method) ? answer : truth);
    });
    await new Promise<void>(resolve => gate.listen(0, '127.0.0.1', resolve));
    address = `http://127.0.0.1:${(gate.address() as { port: number }).port}`;
  });
  afterAll(() => {
    gate.close();
    gate.closeAllConnections();
  });

  it('takes no number twice when the node is a block behind', async () => {
    const { transactions, statuses } = await setUp(address);
    const count = await chain.rpc('eth_getTransactionCount', FROM, 'latest');
    for (const behind of [false, true]) {
      answer = JSON.stringify({ result: count });
      lost = method => behind && method === 'eth_getTransactionCount';
      const { id } = (await transactions.addTransaction(plain)).transactionMeta;
      await transactions.approveTransaction(id);
      await until(() => statuses(id) === 'confirmed');
    }
    lost = () => false;
  });

  const error = (code: number, message: string) => JSON.stringify({ error: { code, message } });
  it("asks about a page's call that the node cannot estimate at the moment", async () => {
    const { transactions } = await setUp(address);
    const token = await deploy(chain, 'ERC20', ['Token', 'TKN', 18, 1n]);
    const call = { from: FROM, to: token.address, data: '0x18160ddd' };
    answer = '<html>Bad gateway</html>';
    lost = method => method === 'eth_estimateGas';
    await expect(transactions.addTransaction(call)).rejects.toThrow();
    const { transactionMeta } = await transactions.addTransaction(call, 'shop.test');
    expect(transactionMeta.transaction.gas).toBeUndefined();
    transactions.cancelTransaction(transactionMeta.id);
    lost = () => false;
  });

  it.each([
    ['nothing', '<html>Bad gateway</html>'],
    ['a time-out', error(-32002, 'request timed out')],
    ['a limit', error(-32005, 'limit exceeded')],
    ['its own nonce', error(-32000, 'nonce too low')],
  ])('pays once, and the next payment too, when the answer is %s', async (_what, said) => {
    const { transactions, statuses } = await setUp(address);
    await chain.hold();
    const before = await balanceOf(TO);
    const send = async () => {
      const { id } = (await transactions.addTransaction(plain)).transactionMeta;
      await transactions.approveTransaction(id);
      return id;
    };
    answer = said;
    lost = method => method === 'eth_sendRawTransaction' || method === 'eth_getTransactionByHash';
    const first = await send();
    expect(statuses(first)).toBe('submitted');
    lost = () => false;
    const second = await send();
    await chain.release();
    await until(() => [first, second].every(id => statuses(id) === 'confirmed'));
    expect((await balanceOf(TO)) - before).toBe(2n * 10n ** 15n);
  });
});

it('sends with a maximum fee where blocks have a base fee, and with a price elsewhere', async () => {
  const ethereum = await startChain({ chainId: 1 });
  try {
    const fees = { gasPrice: undefined, maxFeePerGas: hex(30n * GWEI), maxPriorityFeePerGas: hex(2n * GWEI) };
    for (const [node, expected] of [
      [
        ethereum,
        { type: '0x2', maxFeePerGas: fees.maxFeePerGas, maxPriorityFeePerGas: fees.maxPriorityFeePerGas },
      ],
      [chain, { type: '0x0', gasPrice: fees.maxFeePerGas }],
    ] as const) {
      const { transactions, statuses } = await setUp(node.url, node.chainId);
      const { result, transactionMeta } = await transactions.addTransaction({ ...plain, ...fees });
      await transactions.approveTransaction(transactionMeta.id);
      expect(await node.rpc('eth_getTransactionByHash', await result)).toMatchObject(expected);
      await until(() => statuses(transactionMeta.id) === 'confirmed');
    }
  } finally {
    await ethereum.stop();
  }
});
