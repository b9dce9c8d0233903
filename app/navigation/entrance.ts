import { Engine } from 'app/engine/Engine';

/** Where a way that replaces the whole navigation really leads: never into the app while its wallet is locked. */
export function entrance(name: string, params?: object): { name: string; params?: object } {
  const { KeyringController } = Engine.context;
  const isLocked = !!KeyringController.state.vault && !KeyringController.isUnlocked();
  return name === 'HomeNav' && isLocked ? { name: 'Login' } : { name, params };
}
