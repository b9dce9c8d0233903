import { legacy_createStore as createStore } from 'redux';
import { onAppState } from 'platform/appState';
import { Persistor } from './Persistor';
import { rootReducer } from './rootReducer';

/** The one store of the app. */
export const store = createStore(rootReducer);

/** Restores the store's state and saves it. The engine comes to life from what was restored. */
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
