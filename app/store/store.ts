import { legacy_createStore as createStore } from 'redux';
import { onAppState } from 'platform/appState';
import { Persistor } from './Persistor';
import { rootReducer } from './rootReducer';

/** The one store of the app. */
export const store = createStore(rootReducer);

/** Restores and saves the store's state. The engine is built from the restored state. */
export const persistor = new Persistor(store, async () => {
  const { EngineStateSync } = await import('./EngineStateSync');
  return EngineStateSync.initalizeEngine;
});

/** Resolves when all that the store holds now is on disk, and rejects when it could not be written. */
export const flush = persistor.flush;

// The system may end the app at any time once it has left the screen.
onAppState(state => {
  if (state === 'background' && persistor.getStatus() === 'ready') flush().catch(() => {});
});
