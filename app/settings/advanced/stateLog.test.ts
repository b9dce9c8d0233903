import { rootReducer } from 'app/store/rootReducer';
import { stateLog } from './stateLog';

const SECRET = 'TopSecret';
const SIGNED = `02f8${'ab'.repeat(100)}`;

function usedState(): any {
  const state: any = structuredClone(rootReducer(undefined, { type: 'none' }));
  const record = {
    origin: 'wc::dapp.test',
    rawTx: SIGNED,
    cancellation: { rawTx: SIGNED },
    error: { message: `Refused by https://node.test/${SECRET}\nRequest: 0x${SIGNED}` },
  };
  state.engine.backgroundState = {
    KeyringController: { vault: SECRET, keyrings: [{ type: 'HD Key Tree', accounts: ['0xA'] }] },
    NetworkController: { provider: { rpcTarget: `https://me:${SECRET}@node.test/v3/${SECRET}` } },
    TokensController: { tokens: [{ symbol: 'USDT' }] },
    TransactionController: { transactions: [{ ...record, fresh: { before: record } }] },
  };
  state.browser.history = [
    { url: `https://link.test?uri=wc:topic@1?key=${SECRET}`, name: 'Link' },
    { url: `wc:topic@1?key=${SECRET}`, name: 'Pair' },
  ];
  state.transaction.transaction = { value: 10n ** 20n };
  return state;
}

test('the log tells what the app holds, and no secret that stands beside it', () => {
  const state = usedState();
  const log = stateLog(state);
  expect(log).not.toMatch(new RegExp(`${SECRET}|${SIGNED}|topic`));
  const { engine, ...slices } = JSON.parse(log);
  expect(Object.keys(slices)).toHaveLength(Object.keys(state).length - 1);
  expect(slices).toMatchObject({
    browser: { history: [{ url: 'https://link.test', name: 'Link' }, { name: 'Pair' }] },
    transaction: { transaction: { value: '100000000000000000000' } },
  });
  const record = {
    origin: 'wc::dapp.test',
    error: { message: 'Refused by https://node.test\nRequest: [removed]' },
  };
  expect(engine.backgroundState).toEqual({
    KeyringController: { keyrings: [{ type: 'HD Key Tree', accounts: ['0xA'] }] },
    NetworkController: { provider: { rpcTarget: 'https://node.test' } },
    TransactionController: {
      transactions: [{ ...record, cancellation: {}, fresh: { before: { ...record, cancellation: {} } } }],
    },
  });
});
