import { strings } from 'app/i18n/strings';
import { cameraPermission } from 'platform/camera';

/** Whether the camera may be used. The user is asked only where that is not settled yet. */
export const askForCamera = (): Promise<boolean> =>
  cameraPermission({
    title: strings('qr_scanner.allow_camera_dialog_title'),
    message: strings('qr_scanner.allow_camera_dialog_message'),
    ok: strings('qr_scanner.ok'),
    cancel: strings('qr_scanner.cancel'),
  }).catch(() => false);
