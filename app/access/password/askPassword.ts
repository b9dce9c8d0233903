import { strings } from 'app/i18n/strings';
import { prompt } from 'platform/alert';

/** Asks for a second password in a dialog. Null if the user presses the other button, whose label is `otherWay`. */
export const askPassword = (message: string, otherWay: string): Promise<string | null> =>
  prompt(strings('enter_password.title'), message, {
    secure: true,
    placeholder: strings('enter_password.password'),
    ok: strings('navigation.ok'),
    cancel: otherWay,
  });
