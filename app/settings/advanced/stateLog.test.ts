import { rootReducer } from 'app/store/rootReducer';
import { stateLog } from './stateLog';

const SECRET = 'TopSecret';
const KEY = 'ab'.repeat(32);

function usedState(): any {
  const state: any = structuredClone(rootReducer(undefined, { type: 'none' }));
  state.engine.backgroundState = {
    KeyringController: {
      vault: SECRET,
      keyrings: [{ type: 'HD Key Tree', accounts: ['0xA'], mnemonic: SECRET }],
    },
    NetworkController: {
      provider: { chainId: '56', rpcTarget: `https://me:${SECRET}@node.test/v3/${SECRET}` },
    },
    AddressBookController: { addressBook: { 56: { '0xB': { name: 'Bob', memo: SECRET } } } },
    PersonalMessageManager: { unapprovedMessages: { 1: { data: SECRET } }, unapprovedMessagesCount: 1 },
    TokensController: { tokens: [{ symbol: SECRET }] },
    TransactionController: {
      transactions: [
        {
          origin: 'wc::dapp.test',
          rawTx: SECRET,
          transaction: { nonce: '0x7' },
          error: { message: `Refused by https://node.test/${SECRET} for 0x${KEY}\nRequest: ${SECRET}` },
        },
      ],
    },
  };
  state.browser.history = [
    { url: `https://link.test/wc?uri=wc:topic@1?key=${KEY}`, name: SECRET },
    { url: `wc:topic@1?key=${KEY}` },
  ];
  state.cell = { ...state.cell, loginEmail: SECRET, userInfo: { ticket: SECRET } };
  state.alert.data = { msg: SECRET };
  state.transaction.transaction = { value: 10n ** 20n };
  return state;
}

test('the log tells what support needs, and no secret that stands beside it', () => {
  const log = stateLog(usedState());
  expect(log).not.toMatch(new RegExp(`${SECRET}|${KEY}|wc:topic`));
  expect(JSON.parse(log)).toMatchObject({
    settings: { searchEngine: 'Google', lockTime: -1 },
    browser: { history: [{ url: 'https://link.test' }, {}] },
    transaction: { transaction: { value: '100000000000000000000' } },
    engine: {
      backgroundState: {
        KeyringController: { keyrings: [{ type: 'HD Key Tree', accounts: ['0xA'] }] },
        NetworkController: { provider: { chainId: '56', rpcTarget: 'https://node.test' } },
        TransactionController: {
          transactions: [
            {
              origin: 'wc::dapp.test',
              transaction: { nonce: '0x7' },
              error: { message: 'Refused by https://node.test for ...' },
            },
          ],
        },
      },
    },
  });
});

test('what the store learns to hold later stays out, at whatever depth', () => {
  const withSessions = (value: any): any => {
    if (Array.isArray(value)) return value.map(withSessions);
    if (typeof value !== 'object' || !value) return value;
    const fields = Object.entries(value).map(([name, field]) => [name, withSessions(field)]);
    return { ...Object.fromEntries(fields), walletConnect: { key: SECRET } };
  };
  const state = withSessions(usedState());
  state.user.password = SECRET;
  state.user.appTheme = { key: SECRET };
  expect(stateLog(state)).not.toContain(SECRET);
});
