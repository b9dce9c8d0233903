import { LAST_INCOMING_TX_BLOCK_INFO } from 'app/StorageKeys';
import { keyValueStore } from 'platform/storage';
import { Engine } from './Engine';
import { TransactionNotifier } from './TransactionNotifier';

const ME = '0xf39Fd6e51aad88F6F4ce6aB8827279cffFb92266';

test('each chain is asked in its turn, and only news are told', async () => {
  const { NetworkController, PreferencesController, TransactionController } = Engine.init({}).context;
  PreferencesController.update({ identities: { [ME]: { address: ME, name: 'Mine' } }, selectedAddress: ME });
  const useChain = (chainId: string) =>
    NetworkController.update({ provider: { type: 'rpc', chainId, rpcTarget: 'http://127.0.0.1:9' } });
  const fetchAll = jest.spyOn(TransactionController, 'fetchAll').mockResolvedValue('2000');
  const told = jest.spyOn(TransactionNotifier, 'gotIncomingTransaction').mockResolvedValue(undefined);
  const now = jest.spyOn(Date, 'now').mockReturnValue(1_000_000_000);
  const later = () => now.mockReturnValue(Date.now() + 120_000);
  const askedFrom = () => fetchAll.mock.lastCall?.[1]?.blockNumber;

  useChain('56');
  expect(await Engine.refreshTransactionHistory()).toBeUndefined();
  expect(told).not.toHaveBeenCalled();
  expect(await Engine.refreshTransactionHistory()).toBe(false);
  expect(fetchAll).toHaveBeenCalledTimes(1);

  later();
  await Engine.refreshTransactionHistory();
  expect(askedFrom()).toBeUndefined();
  expect(told).toHaveBeenCalledWith('2000');

  // The throttle and the last seen block are kept separately for each chain.
  useChain('97');
  await Engine.refreshTransactionHistory();
  expect(fetchAll).toHaveBeenCalledTimes(3);
  useChain('56');
  later();
  await Engine.refreshTransactionHistory();
  // Some blocks again: the explorer may have listed tokens late.
  expect(askedFrom()).toBe('1800');
  expect(told).toHaveBeenCalledTimes(1);

  // Once the clock is set back, what arrives must not stay unseen until it is there again.
  now.mockReturnValue(1000);
  expect(await Engine.refreshTransactionHistory()).toBeUndefined();

  // An import of the same phrase empties the history. All of it is fetched again at once, and none of it is news.
  await Engine.resetState();
  await Engine.refreshTransactionHistory();
  expect(askedFrom()).toBeUndefined();
  expect(told).toHaveBeenCalledTimes(1);

  fetchAll.mockRejectedValue(new Error('The explorer is away'));
  const before = await keyValueStore.getItem(LAST_INCOMING_TX_BLOCK_INFO);
  expect(await Engine.refreshTransactionHistory(true)).toBeUndefined();
  expect(await keyValueStore.getItem(LAST_INCOMING_TX_BLOCK_INFO)).toBe(before);
});
