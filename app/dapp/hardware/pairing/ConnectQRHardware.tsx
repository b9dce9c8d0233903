/*
 * Walks the user through pairing: instructions first, a scanner while the controller is reading a
 * sync code, then a picker once accounts have arrived. A scanned code is only handed to the
 * controller; the accounts reach the screen through the promise of `connectQRHardware`, which
 * fills `page`. Unlocking and forgetting both run through `changeAndLeave`, which blocks the
 * screen, flushes the store and goes back.
 */
import { bytesToHex } from '@noble/hashes/utils';
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';
import { track } from 'app/analytics/track';
import { useBottomRoom } from 'app/components/hooks/useBottomRoom';
import { useBusy } from 'app/components/hooks/useBusy';
import { IconButton } from 'app/components/UI/buttons/IconButton';
import { Icon } from 'app/components/UI/pictures/Icon';
import { showToast } from 'app/components/UI/sheets/Toast';
import { AppLogger } from 'app/engine/AppLogger';
import { Engine } from 'app/engine/Engine';
import { explainFailure } from 'app/engine/explainFailure';
import { strings } from 'app/i18n/strings';
import type { ScreenProps } from 'app/navigation/routeTypes';
import { flush } from 'app/store/store';
import { space } from 'app/theme/scale';
import { useTheme } from 'app/theme/theme';
import { withQRKeyringState, type QRKeyringProps } from 'app/transactions/withQRKeyringState';
import type { QRAccount } from 'kit/keyrings/VexelKeyring';
import type { UR } from 'kit/ur/UR';
import { ErrorBanner } from '../ErrorBanner';
import { SUPPORTED_UR_TYPE } from '../scanPurposes';
import { trackHardwareError } from '../trackHardwareError';
import { URScannerModal } from '../URScannerModal';
import { BlockingLoader } from './BlockingLoader';
import { QRAccountPicker } from './QRAccountPicker';
import { QRConnectInstructions } from './QRConnectInstructions';

type Props = ScreenProps<'ConnectQRHardware'>;

/**
 * Goes along with the analytics events for starting a pairing and for its success.
 */
const DEVICE = { device_type: 'QR Hardware' };

/** Pairs a hardware wallet that speaks through QR codes, and adds the accounts of it that the user picks. */
export const ConnectQRHardware = withQRKeyringState<Props>(function ConnectQRHardware({
  navigation,
  QRState: { sync },
}: Props & QRKeyringProps) {
  const { KeyringController, PreferencesController } = Engine.context;
  const { colors } = useTheme();
  const bottom = useBottomRoom();
  // Empty until the first accounts arrive. Its length alone chooses between the instructions and
  // the picker.
  const [page, setPage] = useState<QRAccount[]>([]);
  const [error, setError] = useState('');
  const [isBusy, run] = useBusy();
  // The pairing request stays pending after the scanner is closed. The scanner reopens when a new request replaces
  // `sync`.
  const [closedAt, setClosedAt] = useState<typeof sync>();
  // Keeps the request object itself and not a flag, so the comparison by identity further down
  // needs no reset when `sync` is replaced.
  const hideScanner = () => setClosedAt(sync);
  // The effect does nothing but return its cleanup, so the controller's QR state is reset when the
  // screen goes away, by whichever way it is left.
  useEffect(() => () => void KeyringController.resetQRKeyringState(), [KeyringController]);

  // The step is 0 from the instructions and -1 or 1 from the picker's links. A failure leaves
  // `page` as it was, so the user stays where they were and reads the reason in the banner.
  const turnPage = (step: number) => {
    setError('');
    KeyringController.connectQRHardware(step).then(setPage, failure => setError(explainFailure(failure)));
  };
  const connect = () => {
    track('CONTINUE_QR_HARDWARE_WALLET', DEVICE);
    turnPage(0);
  };
  // The scanner has to close as well, because the message appears in the banner of the screen
  // beneath it.
  const onScanError = (message: string) => {
    hideScanner();
    setError(message);
  };
  const pair = ({ type, cbor }: UR) => {
    hideScanner();
    // Whatever is not 'crypto-hdkey' goes to the account method. That holds because the 'sync'
    // entry of `scanPurposes` lists just one other type, 'crypto-account'.
    const submit = type === SUPPORTED_UR_TYPE.CRYPTO_HDKEY ? 'submitQRCryptoHDKey' : 'submitQRCryptoAccount';
    // Success sets no state here, as the accounts come by way of `turnPage`. On failure analytics
    // gets the original message, while the user gets a general text about the code.
    KeyringController[submit](bytesToHex(cbor)).then(
      () => track('CONNECT_HARDWARE_WALLET_SUCCESS', DEVICE),
      (failure: Error) => {
        trackHardwareError({ purpose: 'sync', error: failure.message });
        setError(strings('transaction.invalid_qr_code_sync'));
      },
    );
  };

  /** What was done before a failure stays done. */
  const changeAndLeave = (change: () => Promise<void>) =>
    void run(async () => {
      setError('');
      try {
        // `finally` flushes after a failure too, so that accounts unlocked before the failing one
        // are not left out, and the failure still reaches the `catch`.
        await change().finally(flush);
      } catch (failure) {
        void AppLogger.log('Error: Connecting QR hardware wallet', failure);
        // A toast and not the banner, since the screen that holds the banner closes right after,
        // on failure as on success.
        showToast(explainFailure(failure), { type: 'error' });
      }
      navigation.goBack();
    });
  const unlock = (indexes: number[]) =>
    changeAndLeave(async () => {
      // One at a time and in the order given: with [3, 1], account 3 is unlocked and selected,
      // then account 1, which stays selected. If account 1 fails, 3 remains unlocked and selected.
      for (const index of indexes)
        PreferencesController.setSelectedAddress(
          await KeyringController.unlockQRHardwareWalletAccount(index),
        );
    });
  const forget = () => changeAndLeave(() => KeyringController.forgetQRDevice());

  // Both steps get this same element, so an error shows on whichever of them is up.
  const banner = <ErrorBanner text={error} onPress={() => setError('')} />;
  return (
    <SafeAreaView
      testID="connect-hardware-screen"
      edges={['top', 'left', 'right']}
      style={[styles.screen, { backgroundColor: colors.background.default, paddingBottom: bottom }]}
    >
      <View style={styles.header}>
        <Icon name="qrcode" size={28} color={colors.text.default} />
        <IconButton name="close" label={strings('navigation.close')} onPress={() => navigation.goBack()} />
      </View>
      {page.length ? (
        <QRAccountPicker
          accounts={page}
          banner={banner}
          turnPage={turnPage}
          onUnlock={unlock}
          onForget={forget}
        />
      ) : (
        <QRConnectInstructions banner={banner} onConnect={connect} />
      )}
      <URScannerModal
        visible={sync.reading && sync !== closedAt}
        purpose="sync"
        onScanSuccess={pair}
        onScanError={onScanError}
        hideModal={hideScanner}
      />
      <BlockingLoader modalVisible={isBusy} text={strings('connect_qr_hardware.please_wait')} />
    </SafeAreaView>
  );
});

const styles = StyleSheet.create({
  screen: { flex: 1 },
  header: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    paddingLeft: space.xl,
    paddingRight: space.m,
    paddingVertical: space.s,
  },
});
