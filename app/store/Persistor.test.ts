import { legacy_createStore as createStore } from 'redux';
import { fileStore, keyValueStore } from 'platform/storage';
import { Persistor } from './Persistor';
import { rootReducer } from './rootReducer';
import { initBackgroundState, updateBackgroundState } from './slices/engine';
import { setCurrentRoute } from './slices/navigation';
import { addRecent } from './slices/recents';
import { setLockTime } from './slices/settings';
import { newAssetTransaction } from './slices/transaction';
import { checkedAuth, passwordSet } from './slices/user';
import { version } from './version';

/** A start of the app, with what lies on the disk. */
function launch(next = () => {}) {
  const store = createStore(rootReducer);
  return { store, persistor: new Persistor(store, async () => next) };
}

const vault = (text: string) => updateBackgroundState('KeyringController', { vault: text });
const savedVault = async () =>
  JSON.parse((await fileStore.getItem('root')) ?? 'null')?.state.engine.backgroundState.KeyringController
    ?.vault;

async function withVault(text = 'the vault') {
  const { store, persistor } = launch();
  await persistor.start();
  store.dispatch(vault(text));
  await persistor.flush();
}

// An app that a test has started must not save into the next test's disk.
beforeEach(() => jest.useFakeTimers());
afterEach(() => {
  jest.clearAllTimers();
  jest.restoreAllMocks();
  jest.useRealTimers();
});

test('what was saved is there after a restart', async () => {
  const first = launch();
  await first.persistor.start();
  const transactions = Array.from({ length: 150 }, (_, i) => ({
    id: String(i),
    value: BigInt(i) * 10n ** 30n,
  }));
  first.store.dispatch(
    initBackgroundState({
      TransactionController: { transactions },
      TokenListController: { tokenList: { a: 1 }, preventPollingOnNetworkRestart: true },
      PhishingController: { phishing: [1], whitelist: ['w'] },
    } as never),
  );
  first.store.dispatch(setLockTime(30000));
  first.store.dispatch(addRecent('0xb'));
  first.store.dispatch(checkedAuth('login'));
  await first.persistor.flush();
  first.store.dispatch(
    updateBackgroundState('TransactionController', {
      transactions: transactions.map(record => (record.id === '7' ? { ...record, status: 'sent' } : record)),
    }),
  );
  await first.persistor.flush();

  const second = launch();
  await second.persistor.start();
  const state = second.store.getState();
  expect(state.settings.lockTime).toBe(30000);
  expect(state.recents).toEqual(['0xb', null, null]);
  expect(state.user).toMatchObject({ isAuthChecked: false, initialScreen: '' });
  const { TransactionController, ...others } = state.engine.backgroundState;
  expect(TransactionController.transactions[7]).toEqual({ id: '7', value: 7n * 10n ** 30n, status: 'sent' });
  expect(TransactionController.transactions[8]).toEqual(transactions[8]);
  expect(others).toEqual({
    TokenListController: { preventPollingOnNetworkRestart: true },
    PhishingController: {},
  });
});

test('a text of an old version is found in the old place, brought up to date, and saved in the new one', async () => {
  const backgroundState = { PreferencesController: { openSeaEnabled: true }, TokensController: {} };
  await keyValueStore.setItem('root', JSON.stringify({ version: 8, state: { engine: { backgroundState } } }));
  const { store, persistor } = launch();
  await persistor.flush();
  const preferences = { useStaticTokenList: true, useCollectibleDetection: false, openSeaEnabled: false };
  expect(store.getState().engine.backgroundState.PreferencesController).toEqual(preferences);
  expect(JSON.parse((await fileStore.getItem('root'))!)).toMatchObject({
    version,
    state: { engine: { backgroundState: { PreferencesController: preferences } } },
  });
});

describe('the saved text is never written over after', () => {
  const works = () => {};
  const fails = () => {
    throw new Error('no engine');
  };
  const failures: [string, () => unknown, () => void][] = [
    ['a failed read', () => jest.spyOn(fileStore, 'getItem').mockRejectedValueOnce(new Error('busy')), works],
    ['a damaged text', () => fileStore.setItem('root', `{"version":${version},"sta`), works],
    ['a failing migration', () => fileStore.setItem('root', '{"version":3,"state":{"engine":{}}}'), works],
    ['a newer version', () => fileStore.setItem('root', `{"version":${version + 1},"state":{}}`), works],
    ['a failing engine', works, fails],
  ];
  test.each(failures)('%s', async (_title, spoil, next) => {
    await withVault();
    await spoil();
    const write = jest.spyOn(fileStore, 'setItem');
    const { store, persistor } = launch(next);
    const statuses: string[] = [];
    await new Promise<void>(resolve =>
      persistor.subscribe(() => {
        statuses.push(persistor.getStatus());
        resolve();
      }),
    );
    store.dispatch(passwordSet());
    await jest.advanceTimersByTimeAsync(60_000);
    await expect(persistor.flush()).rejects.toThrow();
    expect(statuses).toEqual(['failed']);
    expect(write).not.toHaveBeenCalled();
  });

  test('a read that takes too long, even if it ends later', async () => {
    await withVault();
    let answer!: (text: string) => void;
    jest.spyOn(fileStore, 'getItem').mockReturnValueOnce(new Promise(resolve => (answer = resolve)));
    const { store, persistor } = launch();
    const started = expect(persistor.start()).rejects.toThrow('too long');
    await jest.advanceTimersByTimeAsync(40_000);
    await started;
    const before = store.getState();
    answer(`{"version":${version},"state":{"user":{"passwordSet":true}}}`);
    await jest.advanceTimersByTimeAsync(60_000);
    expect(store.getState()).toBe(before);
    expect(await savedVault()).toBe('the vault');
  });
});

test('another try after a failed read brings the vault back', async () => {
  await withVault();
  jest.spyOn(fileStore, 'getItem').mockRejectedValueOnce(new Error('busy'));
  const { store, persistor } = launch();
  await expect(persistor.start()).rejects.toThrow('Failed async storage');
  await persistor.retry();
  expect(persistor.getStatus()).toBe('ready');
  expect(store.getState().engine.backgroundState.KeyringController).toEqual({ vault: 'the vault' });
});

test('whoever waits for a write hears of its failure, and the next write comes by itself', async () => {
  await withVault('old');
  const { store, persistor } = launch();
  await persistor.start();
  store.dispatch(vault('new'));
  jest.spyOn(fileStore, 'setItem').mockRejectedValueOnce(new Error('disk full'));
  await expect(persistor.flush()).rejects.toThrow('disk full');
  expect(await savedVault()).toBe('old');
  await jest.advanceTimersByTimeAsync(5000);
  expect(await savedVault()).toBe('new');
});

test('changes are written together, shortly after them, and never two at a time', async () => {
  const { store, persistor } = launch();
  await persistor.flush();
  let running = 0;
  let most = 0;
  const original = fileStore.setItem;
  const write = jest.spyOn(fileStore, 'setItem').mockImplementation(async (key, text) => {
    most = Math.max(most, ++running);
    await new Promise(resolve => setTimeout(resolve, 2000));
    await original(key, text);
    running--;
  });
  for (const text of ['a', 'b', 'c']) store.dispatch(vault(text));
  await jest.advanceTimersByTimeAsync(1000);
  expect(write).toHaveBeenCalledTimes(1);
  store.dispatch(vault('d'));
  const flushed = persistor.flush();
  await jest.advanceTimersByTimeAsync(10_000);
  await flushed;
  expect(await savedVault()).toBe('d');
  expect([write.mock.calls.length, most]).toEqual([2, 1]);
});

test('what begins anew with each start, and what stays the same, is not written', async () => {
  await withVault('old');
  const { store, persistor } = launch();
  await persistor.flush();
  const write = jest.spyOn(fileStore, 'setItem');
  store.dispatch(setCurrentRoute('Asset'));
  store.dispatch(newAssetTransaction({ isETH: true }));
  store.dispatch(updateBackgroundState('GasFeeController', { gasEstimateType: 'eth_gasPrice' }));
  store.dispatch(vault('old'));
  await jest.advanceTimersByTimeAsync(1000);
  expect(write).not.toHaveBeenCalled();

  // Nobody knows what a failed write has left.
  const original = write.getMockImplementation()!;
  store.dispatch(vault('new'));
  write.mockImplementationOnce(async (key, text) => {
    await original(key, text);
    throw new Error('ended late');
  });
  await expect(persistor.flush()).rejects.toThrow('ended late');
  store.dispatch(vault('old'));
  await persistor.flush();
  expect(await savedVault()).toBe('old');
});

test('a slice that has no text does not keep the vault from being saved', async () => {
  const { store, persistor } = launch();
  await persistor.start();
  const event: Record<string, unknown> = {};
  event.target = event;
  store.dispatch(addRecent(event as never));
  store.dispatch(vault('safe'));
  await persistor.flush();
  expect(await savedVault()).toBe('safe');
});
