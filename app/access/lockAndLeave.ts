import { Engine } from 'app/engine/Engine';
import { resetTo } from 'app/navigation/navigation';
import { logOut } from 'app/store/slices/user';
import { store } from 'app/store/store';
import { hasPassword } from './login/findEntryRoute';
import { PasswordKeychain } from './PasswordKeychain';

/** Locks the wallet on the user's wish, and leaves for the log-in, or for onboarding when there is no password. */
export async function lockAndLeave(): Promise<void> {
  await PasswordKeychain.resetGenericPassword();
  await Engine.context.KeyringController.setLocked();
  if (await hasPassword()) {
    resetTo('Login');
    store.dispatch(logOut());
  } else resetTo('OnboardingRootNav', { screen: 'OnboardingNav', params: { screen: 'Onboarding' } });
}
