import { Engine } from 'app/engine/Engine';
import { KeyringTypes } from 'kit/keyrings/KeyringTypes';

interface Keyring {
  type: string;
  accounts: readonly string[];
}

function findKeyring(address: string): Keyring | undefined {
  const wanted = address.toLowerCase();
  const keyrings: readonly Keyring[] = Engine.context.KeyringController.state.keyrings;
  return keyrings.find(keyring => keyring.accounts.some(account => account.toLowerCase() === wanted));
}

export function isQRHardwareAccount(address: string): boolean {
  const wanted = address.toLowerCase();
  const keyrings: readonly Keyring[] = Engine.context.KeyringController.state.keyrings;
  return keyrings.some(
    ({ type, accounts }) =>
      type === KeyringTypes.qr && accounts.some(account => account.toLowerCase() === wanted),
  );
}

/** How reports name the kind of an account. */
export function getAddressAccountType(address: string): 'QR' | 'Imported' | 'Vexel' {
  const keyring = findKeyring(address);
  if (!keyring) throw new Error(`The address: ${address} is not imported`);
  if (keyring.type === KeyringTypes.qr) return 'QR';
  return keyring.type === KeyringTypes.simple ? 'Imported' : 'Vexel';
}

export function importAccountFromPrivateKey(privateKey: string) {
  const key = privateKey.length === 66 && privateKey.startsWith('0x') ? privateKey.slice(2) : privateKey;
  return Engine.context.KeyringController.importAccountWithStrategy('privateKey', [key]);
}
