import { Engine } from 'app/engine/Engine';
import { rootStorage } from 'app/store/rootStorage';
import { persistor } from 'app/store/store';
import { addAccount } from './addAccount';

test('a new account that cannot be saved is not there, and the selected one stays', async () => {
  await persistor.start();
  const { KeyringController, PreferencesController } = Engine.context;
  await KeyringController.createNewVaultAndKeychain('correct horse');
  const [first] = await KeyringController.getAccounts();
  const write = jest.spyOn(rootStorage, 'setItem').mockRejectedValue(new Error('Disk full'));
  expect(await addAccount()).toBeUndefined();
  write.mockRestore();
  expect(await KeyringController.getAccounts()).toEqual([first]);
  expect(PreferencesController.state.selectedAddress).toBe(first);

  const second = await addAccount();
  expect(await KeyringController.getAccounts()).toEqual([first, second]);
  expect(await rootStorage.getItem('root')).toContain(second);
});
