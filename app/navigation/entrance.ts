import { Engine } from 'app/engine/Engine';

export function isWalletLocked(): boolean {
  const { KeyringController } = Engine.context;
  return !!KeyringController.state.vault && !KeyringController.isUnlocked();
}

/** The route that a navigation reset really opens: `HomeNav` becomes `Login` while the wallet is locked. */
export const entrance = (name: string, params?: object): { name: string; params?: object } =>
  name === 'HomeNav' && isWalletLocked() ? { name: 'Login' } : { name, params };
