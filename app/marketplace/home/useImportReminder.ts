import { useEffect } from 'react';
import { ownsAddress } from 'app/access/vault';
import { AppLogger } from 'app/engine/AppLogger';
import { Engine } from 'app/engine/Engine';
import { strings } from 'app/i18n/strings';
import type { Navigation } from 'app/navigation/routeTypes';
import { LOGIN_EMAIL, readLoginData } from 'app/service/accountSession';
import { store } from 'app/store/store';
import { confirm } from 'platform/alert';
import { keyValueStore } from 'platform/storage';

const REMIND_AFTER = 5000;

async function isImportDue(): Promise<boolean> {
  if (!(await keyValueStore.getItem(LOGIN_EMAIL))) return false;
  const { selectedAddress } = Engine.context.PreferencesController.state;
  const session = await readLoginData();
  return !selectedAddress || (!!session && !ownsAddress(session.data?.address));
}

async function remind(navigation: Navigation, isDue: Promise<boolean>) {
  if (!(await isDue)) return;
  // The user may have gone to the import meanwhile, and needs no reminder over that very form.
  if (store.getState().navigation.currentRoute === 'ImportFromSeed') return;
  const answers = { ok: strings('borvik.toimport'), cancel: strings('borvik.ignore') };
  if (await confirm(strings('borvik.hint'), strings('borvik.import'), answers))
    navigation.navigate('KeldaStack', { screen: 'ImportFromSeed' });
}

/** Tells a signed-in user once that the account of the e-mail account is not in this wallet. */
export function useImportReminder(navigation: Navigation): void {
  useEffect(() => {
    const isDue = isImportDue().catch(() => false);
    const timer = setTimeout(() => remind(navigation, isDue).catch(AppLogger.error), REMIND_AFTER);
    return () => clearTimeout(timer);
  }, [navigation]);
}
