import { Engine } from 'app/engine/Engine';

/** Makes the next account of the recovery phrase and selects it. */
export async function addAccount(): Promise<void> {
  const { KeyringController, PreferencesController } = Engine.context;
  PreferencesController.setSelectedAddress(await KeyringController.addNewAccount());
}
