import { AppLogger } from 'app/engine/AppLogger';
import { Engine } from 'app/engine/Engine';
import { resetTo } from 'app/navigation/navigation';
import { StorageKeys } from 'app/StorageKeys';
import { logIn } from 'app/store/slices/user';
import { setOnboardingWizardStep } from 'app/store/slices/wizard';
import { store } from 'app/store/store';
import { WrongPasswordError } from 'kit/keyrings/vaultErrors';
import { defaultPreferences, keyValueStore } from 'platform/storage';
import { readChange } from '../password/unsettledChange';
import { markWallet, recreateVault, recreateVaultWithSamePassword } from '../vault';

/**
 * Unlocks the vault. The new password of an interrupted password change is accepted too, and then becomes the vault's.
 */
async function openVault(password: string): Promise<void> {
  const { KeyringController, PreferencesController } = Engine.context;
  try {
    await KeyringController.submitPassword(password);
  } catch (error) {
    const change = error instanceof WrongPasswordError ? await readChange(password) : undefined;
    if (change?.newPassword !== password) throw error;
    await recreateVault(change.password, password, PreferencesController.state.selectedAddress);
    await KeyringController.submitPassword(password);
  }
}

/** Brings a vault of an older form to the present one. If that fails, as on a full disk, the next unlock does it. */
async function convertVault(password: string): Promise<void> {
  const { PreferencesController } = Engine.context;
  if ((await keyValueStore.getItem(StorageKeys.ENCRYPTION_LIB)) === StorageKeys.ORIGINAL) return;
  await recreateVaultWithSamePassword(password, PreferencesController.state.selectedAddress);
  await keyValueStore.setItem(StorageKeys.ENCRYPTION_LIB, StorageKeys.ORIGINAL);
}

/** Unlocks the wallet and runs `then`. If anything fails, the wallet is locked again. */
export async function unlock(password: string, then?: () => Promise<void>): Promise<void> {
  await openVault(password);
  try {
    await convertVault(password).catch(AppLogger.error);
    // Earlier versions saved the vault before `passwordSet` and the lock time, so an app kill could leave those unset.
    if (!store.getState().user.passwordSet) markWallet({ phraseBackedUp: false });
    await then?.();
  } catch (error) {
    await Engine.context.KeyringController.setLocked();
    throw error;
  }
  // Not awaited: unlocking must not wait for the back end.
  import('../account/finishLooseEnds').then(m => m.finishLooseEnds(password)).catch(AppLogger.error);
}

/** Opens the app behind the log-in. Whoever has not seen the tour of the wallet gets it now. */
export async function enter(): Promise<void> {
  store.dispatch(logIn());
  if (!(await defaultPreferences.getItem(StorageKeys.ONBOARDING_WIZARD)))
    store.dispatch(setOnboardingWizardStep(1));
  resetTo('HomeNav');
}

/** Opens the app on a phone that has an account and no wallet. */
export function enterWithoutWallet(): void {
  store.dispatch(setOnboardingWizardStep(1));
  resetTo('HomeNav');
}
