import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';
import { IconButton } from 'app/components/UI/buttons/IconButton';
import { AppDefaults } from 'app/engine/AppDefaults';
import { Engine } from 'app/engine/Engine';
import { strings } from 'app/i18n/strings';
import { ScanFramePicture } from 'app/images/ScanFramePicture';
import { afterInteractions } from 'app/navigation/afterInteractions';
import { openLink } from 'app/navigation/openLink';
import type { ScreenProps } from 'app/navigation/routeTypes';
import { radius, space, typography } from 'app/theme/scale';
import { alert } from 'platform/alert';
import { cameraPermission, CodeCamera } from 'platform/camera';
import type { PairingCode } from './QrScanResult';
import { readCode } from './readCode';

const FRAME = 250;

const text = (name: string) => strings(`qr_scanner.${name}`);

const askForCamera = () =>
  cameraPermission({
    title: text('allow_camera_dialog_title'),
    message: text('allow_camera_dialog_message'),
    ok: text('ok'),
    cancel: text('cancel'),
  }).catch(() => false);

/** Waits for one QR code and gives it to the screen that asked; links are opened at once. */
export function QRScanner({ navigation, route }: ScreenProps<'QRScanner'>) {
  const { onScanSuccess, onScanError, onStartScan, onClosed } = route.params ?? {};
  const [allowed, setAllowed] = useState(false);
  const open = useRef(true);
  // The camera tells a code many times, also while the screen slides away or lies under another one.
  const isWaiting = () => open.current && navigation.isFocused();

  const leave = (screens = 1) => {
    if (isWaiting()) navigation.pop(screens);
    open.current = false;
  };

  const pair = (code: PairingCode) => {
    if (!onStartScan) return alert(text('error'), text('attempting_sync_from_wallet_error'));
    onStartScan(code).then(
      () => onScanSuccess?.(code),
      error => onScanError?.(error.message),
    );
  };

  const take = (code: string) => {
    if (!code || !isWaiting()) return;
    const { KeyringController, NetworkController } = Engine.context;
    const reading = readCode(code, {
      unlocked: KeyringController.isUnlocked(),
      chainId: NetworkController.state.provider.chainId ?? '',
      openLink: link =>
        openLink(link, {
          origin: AppDefaults.DEEPLINKS.ORIGIN_QR_CODE,
          onHandled: () => leave(2),
        }),
    });
    leave();
    if (reading.kind === 'result') onScanSuccess?.(reading.result, reading.text);
    else if (reading.kind === 'pairing') pair(reading.code);
    else if (reading.kind === 'locked') alert(text('error'), text('attempting_to_scan_with_wallet_locked'));
  };

  const giveUp = (reason: string) => {
    if (!isWaiting()) return;
    leave();
    afterInteractions(() => onScanError?.(reason));
  };

  const answered = useEffectEvent((granted: boolean) => {
    setAllowed(granted);
    if (granted) return;
    alert(text('not_allowed_error_title'), text('not_allowed_error_desc'), [{ text: text('ok') }]);
    leave();
  });
  useEffect(() => void askForCamera().then(granted => answered(granted)), []);

  useEffect(() => () => void (onClosed && afterInteractions(onClosed)), [onClosed]);

  return (
    <View testID="qr-scanner" style={styles.screen}>
      {allowed ? <CodeCamera onCode={take} onError={error => giveUp(error.message)} /> : null}
      <SafeAreaView style={styles.above}>
        <IconButton
          name="close"
          size={28}
          color="#FFFFFF"
          label={strings('navigation.close')}
          onPress={() => giveUp('USER_CANCELLED')}
          style={styles.close}
        />
        <View style={styles.aim}>
          <View>
            <View style={styles.window} />
            <View>
              <ScanFramePicture size={FRAME} />
            </View>
          </View>
          <Text accessibilityLiveRegion="polite" style={[typography.body, styles.status]}>
            {text('scanning')}
          </Text>
        </View>
      </SafeAreaView>
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: '#000000', overflow: 'hidden' },
  above: { flex: 1 },
  close: { alignSelf: 'flex-end', margin: space.l, zIndex: 1 },
  aim: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: space.xxl, paddingBottom: space.l },
  // All around the frame is dimmed, so that white stays readable on whatever the camera sees.
  window: {
    position: 'absolute',
    inset: 7,
    borderRadius: radius.xl,
    boxShadow: '0 0 0 1500px rgba(0, 0, 0, 0.55)',
  },
  status: { color: '#FFFFFF' },
});
