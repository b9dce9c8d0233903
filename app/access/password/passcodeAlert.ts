import { strings } from 'app/i18n/strings';
import { alert } from 'platform/alert';
import { PasscodeNotSetError } from 'platform/keychain';

/** Tells people whose phone has no screen lock to set one up. False for any other failure. */
export function alertMissingPasscode(error: unknown): boolean {
  if (!(error instanceof PasscodeNotSetError)) return false;
  alert(strings('choose_password.security_alert_title'), strings('choose_password.security_alert_message'));
  return true;
}
