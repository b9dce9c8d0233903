import { navigate, navigationRef } from 'app/shell/navigation/navigation';
import { persistor, store } from 'app/store/store';

/** For whoever tries the app by script. Missing in the build for real use. */
export function openTestDoors(): void {
  const navigationIsReady = async () => {
    while (!navigationRef.isReady()) await new Promise(resolve => setTimeout(resolve, 20));
  };
  Object.assign(globalThis, {
    lumacor: {
      open: navigate,
      state: store.getState,
      ready: persistor.start().then(navigationIsReady),
    },
  });
}
