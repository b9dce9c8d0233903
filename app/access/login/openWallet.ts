import { Engine } from 'app/engine/Engine';
import { resetTo } from 'app/navigation/navigation';
import { StorageKeys } from 'app/StorageKeys';
import { logIn } from 'app/store/slices/user';
import { setOnboardingWizardStep } from 'app/store/slices/wizard';
import { store } from 'app/store/store';
import { defaultPreferences, keyValueStore } from 'platform/storage';
import { recreateVaultWithSamePassword, vaultExists } from '../vault';

/** The phone has no wallet of its own yet, only an account of the marketplace. */
export const hasNoWallet = (): boolean =>
  !vaultExists() && !Engine.context.PreferencesController.state.selectedAddress;

/** Brings a vault of an older form to the present one. */
async function convertVault(password: string): Promise<void> {
  const { PreferencesController } = Engine.context;
  if ((await keyValueStore.getItem(StorageKeys.ENCRYPTION_LIB)) === StorageKeys.ORIGINAL) return;
  await recreateVaultWithSamePassword(password, PreferencesController.state.selectedAddress);
  await keyValueStore.setItem(StorageKeys.ENCRYPTION_LIB, StorageKeys.ORIGINAL);
}

/** Unlocks the wallet and does `then`. Whoever is told of a failure leaves no open wallet behind. */
export async function unlock(password: string, then?: () => Promise<void>): Promise<void> {
  const { KeyringController } = Engine.context;
  await KeyringController.submitPassword(password);
  try {
    await convertVault(password);
    await then?.();
  } catch (error) {
    await KeyringController.setLocked();
    throw error;
  }
}

/** Opens the app behind the log-in. Whoever has not seen the tour of the wallet gets it now. */
export async function enter(): Promise<void> {
  store.dispatch(logIn());
  if (!(await defaultPreferences.getItem(StorageKeys.ONBOARDING_WIZARD)))
    store.dispatch(setOnboardingWizardStep(1));
  resetTo('HomeNav');
}

/** The log-in of a phone without a wallet: there is nothing to unlock. */
export function enterWithoutWallet(): void {
  store.dispatch(setOnboardingWizardStep(1));
  resetTo('HomeNav');
}
