import type { Store } from 'redux';
import { Engine, type EngineState } from 'app/engine/Engine';
import { TextError } from 'app/engine/explainFailure';
import { strings } from 'app/i18n/strings';
import type { RootState } from './RootState';
import { initBackgroundState, updateBackgroundState } from './slices/engine';

/** These are not copied into the store: `ApprovalHost` listens to their events instead. */
const notMirrored = ['PersonalMessageManager', 'MessageManager'];

/** Creates the wallet engine, and keeps its controllers' states in the store. */
export const EngineStateSync = {
  engineInitialized: false,

  initalizeEngine(store: Store<RootState>, save?: () => Promise<void>): void {
    if (EngineStateSync.engineInitialized) return;
    Engine.init(store.getState().engine.backgroundState, () => store.getState().privacy);
    Engine.context.TransactionController.configure({
      save: async () => {
        await save?.().catch(() => {
          throw new TextError(strings('transaction.not_saved'));
        });
      },
    });
    const controllerState = (name: string) => Engine.state[name as keyof EngineState];
    for (const [name, controller] of Object.entries(Engine.context))
      if (!notMirrored.includes(name))
        controller.subscribe(() => store.dispatch(updateBackgroundState(name, controllerState(name))));
    // Dispatched synchronously, so that every controller's state is in the store before a screen selects from it.
    store.dispatch(initBackgroundState(Engine.state));
    EngineStateSync.engineInitialized = true;
  },
};
