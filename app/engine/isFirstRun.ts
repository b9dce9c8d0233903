import { Engine } from './Engine';

/**
 * True until the first network is saved, a few seconds into the very first run. A wallet without custom networks is one
 * whose user has removed them.
 */
export const isFirstRun = (): boolean =>
  !!Engine.context &&
  !Engine.context.PreferencesController.state.frequentRpcList.length &&
  !Engine.context.KeyringController.state.vault;
