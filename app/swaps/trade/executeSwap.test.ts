/*
 * Runs `executeSwap` against fake controllers and checks which transactions are handed in, what is
 * recorded about them and which tokens are added to the wallet. `start` installs a new set of
 * controllers for each test and can make the transaction to one address go wrong in a chosen way.
 * The order is shared by all tests and has one approval followed by the trade.
 */
import { Engine } from 'app/engine/Engine';
import { generateApproveData } from 'app/engine/transactionData';
import { strings } from 'app/i18n/strings';
import type { SwapsTransaction } from 'kit/swaps/Quote';
import { executeSwap, type SwapOrder } from './executeSwap';

// `executeSwap` reads `Engine.context` when it runs, not on import, so `start` can fill this empty
// object later.
jest.mock('app/engine/Engine', () => ({ Engine: {} }));

/**
 * Each address is one digit repeated forty times, so `gold` is all threes.
 */
const [me, contract, gold, silver] = [...'1234'].map(digit => `0x${digit.repeat(40)}`);
/**
 * The gas values differ so that a mix-up shows: the approval keeps its own 0xc350, while the
 * trade's 0x1 must give way to 0x15f90 from `fee`. The allowance ff is 255, which the record must
 * hold as decimal text.
 */
const order: SwapOrder = {
  trade: {
    sourceToken: { address: gold, symbol: 'GLD', decimals: 18 },
    destinationToken: { address: silver, symbol: 'SLV', decimals: 6 },
    ...{ sourceAmount: '100', slippage: 3, walletAddress: me, chainId: '56' },
  },
  quote: {
    ...{ aggregator: 'one', sourceAmount: '100', destinationAmount: '7', maxGas: 90_000, priceSlippage: {} },
    trade: { from: me, to: contract, data: '0x12', gas: '0x1' },
  },
  approvals: [
    {
      from: me,
      to: gold,
      data: generateApproveData({ spender: contract, value: 'ff' }),
      gas: '0xc350',
    },
  ],
  fee: { gas: '0x15f90', gasPrice: '0x5' },
  coins: 1n,
  analytics: {},
  hasLeft: () => false,
};

/** Controllers with a node that is down, where a transaction to one address goes wrong in one way. */
function start(failing?: string, how?: 'adding' | 'sending' | 'switching') {
  const provider = { chainId: '56' };
  const added: SwapsTransaction[] = [];
  const controller = {
    state: { swapsTransactions: { old: {} } as Record<string, object> },
    update: (change: object) => (controller.state = { ...controller.state, ...change }),
    ethQuery: { request: () => Promise.reject(new Error('Down')) },
    // A refused transaction throws before it is counted in `added`. One that cannot be sent is
    // still added, and only its `result` rejects. A switch of network comes after the adding, so
    // it is the next check of the chain that notices it.
    async addTransaction(transaction: SwapsTransaction) {
      const fails = transaction.to === failing;
      if (fails && how === 'adding') throw new Error('Refused');
      // Others write to the map while a swap is under way.
      controller.update({
        swapsTransactions: { ...controller.state.swapsTransactions, [`other${added.length}`]: {} },
      });
      added.push(transaction);
      if (fails && how === 'switching') provider.chainId = '1';
      const result =
        fails && how === 'sending' ? Promise.reject(new Error('Not sent')) : Promise.resolve('0xhash');
      // The recipient doubles as the id, which lets the tests look up records by address.
      return { result, transactionMeta: { id: transaction.to, transaction } };
    },
  };
  const TokensController = { addToken: jest.fn() };
  Object.assign(Engine, {
    context: {
      TransactionController: controller,
      TokensController,
      NetworkController: { state: { provider } },
      PreferencesController: { state: { selectedAddress: me } },
    },
  });
  return { added, records: () => controller.state.swapsTransactions, addToken: TokensController.addToken };
}

test('both records join what the map holds by then, also when the node tells no block', async () => {
  const { added, records, addToken } = start();
  await executeSwap(order);
  expect(added).toMatchObject([
    { to: gold, gas: '0xc350', gasPrice: '0x5' },
    { to: contract, gas: '0x15f90', gasPrice: '0x5' },
  ]);
  // `other0` and `other1` are written while the approval and the trade are being added. They would
  // be lost if `remember` spread a copy of the map taken earlier.
  expect(records()).toMatchObject({
    ...{ old: {}, other0: {}, other1: {} },
    [gold]: { action: 'approval', upTo: '255' },
    [contract]: {
      action: 'swap',
      destinationAmount: '7',
      paramsForAnalytics: { approvalIds: [gold] },
    },
  });
  expect(addToken.mock.calls).toEqual([
    [silver, 'SLV'],
    [gold, 'GLD'],
  ]);
});

// The network changes while the trade itself is added, so the swap completes and only the token
// list is left alone.
test('the tokens are not put into the list of another network', async () => {
  const { addToken } = start(contract, 'switching');
  await executeSwap(order);
  expect(addToken).not.toHaveBeenCalled();
});

// Each row gives the title, the address that fails, the way it fails, the transactions expected to
// be added, and the expected message. A failed sending has no message, because `executeSwap` then
// resolves without a value.
test.each([
  ['the approval cannot be added', gold, 'adding', [], 'Refused'],
  ['the approval cannot be sent', gold, 'sending', [gold], undefined],
  ['the network changes after the approval', gold, 'switching', [gold], strings('swaps.network_changed')],
  ['the trade cannot be added', contract, 'adding', [gold], 'Refused'],
] as const)('no trade is left when %s', async (_, failing, how, handedIn, reason) => {
  const { added, records } = start(failing, how);
  expect(await executeSwap(order).catch(error => error.message)).toBe(reason);
  expect(added.map(one => one.to)).toEqual(handedIn);
  // Records must exist for exactly the transactions that were added: when the trade is refused,
  // `gold` has one and `contract` has none.
  expect([gold, contract].filter(id => id in records())).toEqual(handedIn);
});
