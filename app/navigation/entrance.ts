import { Engine } from 'app/engine/Engine';

/** The route that a navigation reset really opens: `HomeNav` becomes `Login` while the wallet is locked. */
export function entrance(name: string, params?: object): { name: string; params?: object } {
  const { KeyringController } = Engine.context;
  const isLocked = !!KeyringController.state.vault && !KeyringController.isUnlocked();
  return name === 'HomeNav' && isLocked ? { name: 'Login' } : { name, params };
}
