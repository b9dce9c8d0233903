import { AppDefaults } from 'app/engine/AppDefaults';
import { Engine } from 'app/engine/Engine';
import { isFirstRun } from 'app/engine/isFirstRun';
import { setLocale } from 'app/i18n/strings';
import { navigate, navigationRef, resetTo } from 'app/navigation/navigation';
import { StorageKeys } from 'app/StorageKeys';
import { setLockTime } from 'app/store/slices/settings';
import { checkedAuth, logIn, passwordSet, seedphraseBackedUp, setAppTheme } from 'app/store/slices/user';
import { flush, persistor, store } from 'app/store/store';
import { sleep } from 'kit/controllers/sleep';
import { keyValueStore } from 'platform/storage';
import { skipStartPauses } from './startPause';
import { takeLink } from './takeLink';

interface Choices {
  theme?: 'os' | 'light' | 'dark';
  language?: string;
}

/** Creates and unlocks a wallet without going through onboarding. */
async function makeWallet(phrase: string, password: string): Promise<void> {
  await Engine.context.KeyringController.createNewVaultAndRestore(password, phrase);
  for (const action of [passwordSet(), seedphraseBackedUp(), logIn(), checkedAuth('login')])
    store.dispatch(action);
  store.dispatch(setLockTime(AppDefaults.DEFAULT_LOCK_TIMEOUT));
  await keyValueStore.setItem(StorageKeys.EXISTING_USER, 'true');
  await keyValueStore.setItem(StorageKeys.ENCRYPTION_LIB, StorageKeys.ORIGINAL);
  await flush();
  resetTo('HomeNav');
}

async function choose({ theme, language }: Choices): Promise<void> {
  if (theme) store.dispatch(setAppTheme(theme));
  if (language) await setLocale(language);
}

/**
 * Skips the splash and the delay before the first network is added, which would otherwise happen in the middle of a
 * test.
 */
async function skipSplash(): Promise<void> {
  skipStartPauses();
  await persistor.start();
  while (isFirstRun()) await sleep(20);
  await flush();
}

/** Exposes helpers for scripts and tests as `globalThis.lumacor`. They are absent from release builds. */
export function openTestDoors(): void {
  const navigationIsReady = async () => {
    while (!navigationRef.isReady()) await sleep(20);
  };
  Object.assign(globalThis, {
    lumacor: {
      open: navigate,
      state: store.getState,
      ready: persistor.start().then(navigationIsReady),
      makeWallet,
      flush,
      values: keyValueStore,
      dispatch: store.dispatch,
      controllers: () => Engine.context,
      link: (uri: string) => takeLink({ uri }),
      choose,
      skipSplash,
    },
  });
}
