import { useEffect, useState } from 'react';
import { useDispatch } from 'react-redux';
import { findEntryRoute } from 'app/access/login/findEntryRoute';
import { StorageKeys } from 'app/StorageKeys';
import { checkedAuth } from 'app/store/slices/user';
import { keyValueStore } from 'platform/storage';
import { forgetKeptPassword, launchChores } from './launchChores';

/** Does the chores of a launch, and tells where the app begins: at the log-in or at onboarding. */
export function useFirstRoute(): 'Login' | 'OnboardingRootNav' | undefined {
  const dispatch = useDispatch();
  const [route, setRoute] = useState<'Login' | 'OnboardingRootNav'>();
  useEffect(() => {
    const begin = async () => {
      // First, or the log-in could still find the password of the last run.
      await forgetKeptPassword();
      void launchChores(Boolean(await keyValueStore.getItem(StorageKeys.EXISTING_USER)));
      const entry = await findEntryRoute();
      setRoute(entry);
      if (entry !== 'Login') dispatch(checkedAuth('onboarding'));
    };
    // Rethrown into the error boundary. Falling back to onboarding could overwrite an existing wallet.
    begin().catch(error =>
      setRoute(() => {
        throw error;
      }),
    );
  }, [dispatch]);
  return route;
}
