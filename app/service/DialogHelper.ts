import { strings } from 'app/i18n/strings';
import { alert } from 'platform/alert';

const firm = { cancelable: false };

/** Short ways to the system alert. */
export const DialogHelper = {
  showTip: (text: string) => alert(text),

  showConfirm: (title: string, button: string, message: string, action: () => void) =>
    alert(title, message, [{ text: button, onPress: action }], firm),

  showWarning: (title: string, message: string, ok: string, cancel: string, action: () => void) =>
    alert(
      title,
      message,
      [
        { text: ok, onPress: action },
        { text: cancel, style: 'cancel' },
      ],
      firm,
    ),

  showAlert: () =>
    alert(
      strings('borvik.alerttitle'),
      strings('borvik.alertdes'),
      [
        { text: strings('borvik.button1') },
        { text: strings('borvik.cancel'), style: 'cancel' },
        { text: strings('borvik.confirm') },
      ],
      firm,
    ),
};
