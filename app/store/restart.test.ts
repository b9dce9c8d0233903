import { until } from 'kit/testing/until';
import { type Chain, DEV_PHRASE, startChain } from 'sandbox/startChain';

const PASSWORD = 'correct horse';

let chain: Chain;
beforeAll(async () => {
  chain = await startChain({ chainId: 56 });
});
afterAll(() => chain.stop());

function freeze(value: unknown): void {
  if (typeof value !== 'object' || !value || Object.isFrozen(value)) return;
  Object.values(Object.freeze(value)).forEach(freeze);
}

const phoneFiles = () =>
  (require('platform/testing/phone') as typeof import('platform/testing/phone')).phone.files;

/** Starts the app from what is on disk. States are frozen, so that a mutation throws. */
async function startApp() {
  const disk = [...phoneFiles()];
  jest.resetModules();
  for (const [name, text] of disk) phoneFiles().set(name, text);
  const { store, persistor }: typeof import('./store') = require('./store');
  const { Engine }: typeof import('app/engine/Engine') = require('app/engine/Engine');
  store.subscribe(() => freeze(store.getState()));
  await persistor.start();
  return { Engine, controllers: () => store.getState().engine.backgroundState };
}

test('a wallet with a transaction under way survives the end of the app', async () => {
  const first = await startApp();
  const { KeyringController, NetworkController, TransactionController } = first.Engine.context;
  expect(first.controllers().PreferencesController.selectedAddress).toBe('');
  await KeyringController.createNewVaultAndRestore(PASSWORD, DEV_PHRASE);
  await KeyringController.addNewAccount();
  NetworkController.setRpcTarget(chain.url, '56', 'BNB');
  await until(() => first.controllers().NetworkController.network === '56');
  const { selectedAddress: from, identities } = first.controllers().PreferencesController;

  await chain.hold();
  const transaction = { from, to: Object.keys(identities)[1], value: '0x1' };
  const { result, transactionMeta } = await TransactionController.addTransaction(transaction, 'Vexel Mobile');
  await TransactionController.approveTransaction(transactionMeta.id);
  const hash = await result;
  const { vault } = first.controllers().KeyringController;

  const second = await startApp();
  expect(second.Engine.context.KeyringController.isUnlocked()).toBe(false);
  expect(second.controllers().PreferencesController).toMatchObject({ selectedAddress: from, identities });
  expect(second.controllers().TransactionController.transactions).toMatchObject([
    { transactionHash: hash, status: 'submitted' },
  ]);
  await expect(second.Engine.context.KeyringController.submitPassword('wrong')).rejects.toThrow();
  expect(second.controllers().KeyringController.vault).toBe(vault);
  await second.Engine.context.KeyringController.submitPassword(PASSWORD);
  expect(second.controllers().KeyringController.keyrings[0].accounts).toHaveLength(2);

  await chain.release();
  await until(() => second.controllers().TransactionController.transactions[0].status === 'confirmed');
  await until(() => [...phoneFiles().values()].some(text => text.includes('"status":"confirmed"')));
  const third = await startApp();
  expect(third.controllers().TransactionController.transactions[0].status).toBe('confirmed');
});
