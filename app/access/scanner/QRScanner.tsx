/*
 * Shows the camera once access is granted and acts on the first code it reports. `take` has the
 * code read, closes the screen and then calls back or shows an alert, while the close button and
 * camera errors go through `giveUp`. These paths share the `open` ref, so the first one to finish
 * shuts out the others.
 */
import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { askForCamera } from 'app/components/askForCamera';
import { AppDefaults } from 'app/engine/AppDefaults';
import { Engine } from 'app/engine/Engine';
import { strings } from 'app/i18n/strings';
import { afterInteractions } from 'app/navigation/afterInteractions';
import { openLink } from 'app/navigation/openLink';
import type { ScreenProps } from 'app/navigation/routeTypes';
import { alert } from 'platform/alert';
import { CodeCamera } from 'platform/camera';
import type { PairingCode } from './QrScanResult';
import { readCode } from './readCode';
import { Viewfinder } from './Viewfinder';

const text = (name: string) => strings(`qr_scanner.${name}`);

/** Waits for one QR code and gives it to the screen that asked; links are opened at once. */
export function QRScanner({ navigation, route }: ScreenProps<'QRScanner'>) {
  const { onScanSuccess, onScanError, onStartScan, onClosed } = route.params ?? {};
  const [allowed, setAllowed] = useState(false);
  // A ref changes at once, so a second report is refused even before the next render.
  const open = useRef(true);
  // The camera reports the same code repeatedly, even while this screen is closing or covered.
  const isWaiting = () => open.current && navigation.isFocused();

  const leave = (screens = 1) => {
    if (isWaiting()) navigation.pop(screens);
    open.current = false;
  };

  const pair = (code: PairingCode) => {
    if (!onStartScan) return alert(text('error'), text('attempting_sync_from_wallet_error'));
    // The screen is closed by now; success is passed on only after the pairing itself has worked.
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
          // If this runs while the code is still being read, two screens close and the `leave()`
          // below does nothing. If it runs later, that call came first and this one does nothing.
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

  // As an effect event it sees the current `leave`, though the effect below runs only once.
  const answered = useEffectEvent((granted: boolean) => {
    setAllowed(granted);
    if (granted) return;
    alert(text('not_allowed_error_title'), text('not_allowed_error_desc'), [{ text: text('ok') }]);
    leave();
  });
  useEffect(() => void askForCamera().then(granted => answered(granted)), []);

  // As a cleanup this covers each way of leaving. It also runs when `onClosed` changes, so callers
  // should pass a stable function.
  useEffect(() => () => void (onClosed && afterInteractions(onClosed)), [onClosed]);

  return (
    <Viewfinder testID="qr-scanner" onClose={() => giveUp('USER_CANCELLED')}>
      {allowed ? <CodeCamera onCode={take} onError={error => giveUp(error.message)} /> : null}
    </Viewfinder>
  );
}
