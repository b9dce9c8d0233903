import { Engine } from 'app/engine/Engine';
import { rootStorage } from 'app/store/rootStorage';
import { seedphraseBackedUp } from 'app/store/slices/user';
import { persistor, store } from 'app/store/store';
import { keyValueStore } from 'platform/storage';
import { discoverFundedAccounts } from './discoverFundedAccounts';
import { importPhrase } from './importPhrase';
import { importPrivateKey } from './importPrivateKey';

const PHRASE = `${'test '.repeat(11)}junk`;
const ADDRESS = '0xf39Fd6e51aad88F6F4ce6aB8827279cffFb92266';
const entries = { phrase: PHRASE, password: 'password', confirmation: 'password' };

const accounts = () => Engine.context.KeyringController.getAccounts();
const signIn = () => keyValueStore.setItem('login_data', JSON.stringify({ data: { address: ADDRESS } }));

/** The node gives these balances, one after the other, and then fails, as it does at "lost". */
function answerBalances(balances: string[]) {
  jest.spyOn(Engine.context.NetworkController.provider, 'request').mockImplementation(async request => {
    if (request.method !== 'eth_getBalance' || !balances.length) throw new Error('No connection');
    const balance = balances.shift();
    if (balance === 'lost') throw new Error('No connection');
    return balance;
  });
}

beforeEach(async () => {
  await persistor.start();
  jest.spyOn(Engine.context.AccountTrackerController, 'refresh').mockResolvedValue(undefined);
  answerBalances([]);
  await Engine.context.KeyringController.createNewVaultAndKeychain('old password');
});
afterEach(() => jest.restoreAllMocks());

test.each([
  [['0x0'], 1, true],
  [['0x1', '0x1', '0x1', '0x0'], 4, true],
  [Array(30).fill('0x1'), 21, true],
  [['0x1', 'lost', '0x1', '0x0'], 3, true],
  [['0x1', '0x1'], 3, false],
])('the balances %j give %i accounts, each with a name', async (balances, count, succeeds) => {
  answerBalances([...balances]);
  const outcome = await discoverFundedAccounts().then(
    () => true,
    () => false,
  );
  expect(outcome).toBe(succeeds);
  expect(await accounts()).toHaveLength(count);
  expect(Object.keys(Engine.context.PreferencesController.state.identities)).toEqual(await accounts());
});

test('an import needs an account or the own phrase of the phone, and a password that will do', async () => {
  const before = await accounts();
  const kind = async (changes: object) =>
    (await importPhrase({ ...entries, ...changes }, async () => true)).kind;
  expect(await kind({})).toBe('signed out');
  const phrase = Engine.context.KeyringController.exportSeedPhrase('old password');
  await Engine.context.KeyringController.setLocked();
  expect(await kind({ phrase })).toBe('imported');
  await signIn();
  for (const changes of [
    { password: 'short', confirmation: 'short' },
    { confirmation: 'other' },
    { phrase: 'test' },
  ])
    expect(await kind(changes)).toBe('rule');
  expect(await accounts()).toEqual(before);
});

test('another phrase never takes the place of a wallet unasked, not even of one that is on paper', async () => {
  await signIn();
  store.dispatch(seedphraseBackedUp());
  expect(await importPhrase(entries, async () => false)).toEqual({ kind: 'declined' });
  expect(await importPhrase(entries, async () => true)).toEqual({ kind: 'imported' });
  expect(await accounts()).toEqual([ADDRESS]);
  expect(await importPhrase(entries, async () => false)).toEqual({ kind: 'imported' });
});

test('a log-in that waits for its phrase counts once the vault is replaced', async () => {
  const waiting = { email: 'a@example.org', reply: { status: 0, data: { address: ADDRESS } } };
  await importPhrase(entries, async () => false, waiting);
  expect(await keyValueStore.getItem('login_data')).toBeNull();
  await importPhrase(entries, async () => true, waiting);
  expect(await keyValueStore.getItem('login_data')).toContain(ADDRESS);
});

test('a key that cannot be saved is not imported, and can be tried again', async () => {
  const write = jest.spyOn(rootStorage, 'setItem').mockRejectedValue(new Error('Disk full'));
  await expect(importPrivateKey('46'.repeat(32))).rejects.toThrow('Disk full');
  write.mockRestore();
  const address = await importPrivateKey('46'.repeat(32));
  expect(await rootStorage.getItem('root')).toContain(address);
});
