import { strings } from 'app/i18n/strings';
import { cameraPermission } from 'platform/camera';

let openQuestions = 0;

/** The system's question sends the app to the background for a moment, although the user has not left it. */
export const isAskingForCamera = (): boolean => openQuestions > 0;

/** Whether the camera may be used. The user is asked only where that is not settled yet. */
export function askForCamera(): Promise<boolean> {
  openQuestions++;
  return cameraPermission({
    title: strings('qr_scanner.allow_camera_dialog_title'),
    message: strings('qr_scanner.allow_camera_dialog_message'),
    ok: strings('qr_scanner.ok'),
    cancel: strings('qr_scanner.cancel'),
  })
    .catch(() => false)
    .finally(() => openQuestions--);
}
