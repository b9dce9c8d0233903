import { Engine } from './Engine';
import { getAddressAccountType, importAccountFromPrivateKey, isQRHardwareAccount } from './keyrings';

const ADDRESS = '0xf39Fd6e51aad88F6F4ce6aB8827279cffFb92266';

test('accounts by the keyring that holds them', async () => {
  const { KeyringController } = Engine.init({}).context;
  await KeyringController.createNewVaultAndKeychain('correct horse');
  const [first] = await KeyringController.getAccounts();
  const key = '0xac0974bec39a17e36ba4a6b4d238ff944bacb478cbed5efcae784d7bf4f2ff80';
  expect(await importAccountFromPrivateKey(key)).toBe(ADDRESS);
  expect([getAddressAccountType(first), getAddressAccountType(ADDRESS.toLowerCase())]).toEqual([
    'Vexel',
    'Imported',
  ]);
  expect(isQRHardwareAccount(ADDRESS)).toBe(false);
  expect(() => getAddressAccountType('0x1')).toThrow('The address: 0x1 is not imported');
  await expect(importAccountFromPrivateKey('0x12')).rejects.toThrow();
});
