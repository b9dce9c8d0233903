import { Engine } from './Engine';

/** True until the first network is saved, a few seconds into the very first run or one after the last was removed. */
export const isFirstRun = (): boolean =>
  !!Engine.context && !Engine.context.PreferencesController.state.frequentRpcList.length;
