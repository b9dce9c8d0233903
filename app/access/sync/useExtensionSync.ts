import { useEffect, useRef } from 'react';
import { useDispatch } from 'react-redux';
import { AppLogger } from 'app/engine/AppLogger';
import { Engine } from 'app/engine/Engine';
import { strings } from 'app/i18n/strings';
import type { ScreenNavigation } from 'app/navigation/routeTypes';
import { loadingSet, loadingUnset } from 'app/store/slices/user';
import { alert } from 'platform/alert';
import { recordOnboardingEvent } from '../onboarding/onboardingEvents';
import type { PairingCode, QrScannerParams } from '../scanner/QrScanResult';
import { PAIRING_PREFIX } from '../scanner/readCode';
import { importSyncedWallet, type ExtensionWallet } from './importSyncedWallet';
import { PairingChannel, SYNC_TIMEOUT } from './PairingChannel';

const text = (name: string) => strings(`sync_with_extension.${name}`);

/** From a scanned pairing code to the extension's wallet on this phone. Gives what the scanner is opened with. */
export function useExtensionSync(navigation: ScreenNavigation): QrScannerParams {
  const dispatch = useDispatch();
  const channel = useRef<PairingChannel>(undefined);

  useEffect(() => {
    // The loading flag is persisted, so it may still be set if the app was killed during a sync.
    dispatch(loadingUnset());
    return () => {
      channel.current?.disconnectWebsockets();
      channel.current = undefined;
      dispatch(loadingUnset());
    };
  }, [dispatch]);

  const fail = (reason: string, title = 'error_title', message = 'error_message') => {
    dispatch(loadingUnset());
    alert(text(title), text(message));
    void recordOnboardingEvent('WALLET_SETUP_FAILURE', async () => ({
      wallet_setup_type: 'sync',
      error_type: reason,
    }));
  };

  const finish = async (wallet: ExtensionWallet) => {
    try {
      await importSyncedWallet(wallet);
    } catch (error) {
      void AppLogger.error(error, 'Sync::disconnect');
      fail(String(error));
      if (navigation.isFocused() && navigation.canGoBack()) navigation.goBack();
      return;
    }
    void recordOnboardingEvent('WALLET_SYNC_SUCCESSFUL');
    void recordOnboardingEvent('WALLET_SETUP_COMPLETED', async () => ({
      wallet_setup_type: 'sync',
      new_wallet: false,
    }));
    navigation.push('SyncWithExtensionSuccess');
    dispatch(loadingUnset());
  };

  const connect = async ({ content }: PairingCode) => {
    const [name, cipherKey = ''] = content.replace(PAIRING_PREFIX, '').split('|@|');
    dispatch(loadingSet(text('please_wait')));
    const opened = (channel.current = new PairingChannel(name, cipherKey));
    await opened.establishConnection(Engine.context.PreferencesController.state.selectedAddress);
    // The screen was left meanwhile.
    if (channel.current !== opened) opened.disconnectWebsockets();
  };

  const start = async () => {
    const opened = channel.current;
    if (!opened) return;
    opened.addMessageListener(
      () => fail('onErrorSync'),
      wallet => opened.endSync(() => void finish(wallet as ExtensionWallet)),
    );
    opened.subscribe();
    await opened.startSync();
  };

  const notStarted = (reason: string) => {
    channel.current?.disconnectWebsockets();
    void AppLogger.error(new Error(reason), { message: 'Sync::startSync', firstAttempt: true });
    const name = reason === SYNC_TIMEOUT ? 'outdated_qr_code' : 'something_wrong';
    fail(reason, name, `${name}_desc`);
  };

  return {
    onStartScan: connect,
    onScanSuccess(result) {
      if (typeof result === 'object' && 'content' in result)
        start().catch(error => notStarted(error.message));
      else notStarted('No pairing code');
    },
    onScanError: reason => reason !== 'USER_CANCELLED' && notStarted(reason),
  };
}
