/*
 * Makes the keychain refuse a password on a phone without a screen lock, then checks that this
 * failure raises the alert and that another error does not.
 */
import { setLocale } from 'app/i18n/strings';
import { ACCESS_CONTROL, setPassword } from 'platform/keychain';
import { shownAlerts } from 'platform/testing/alerts';
import { phone } from 'platform/testing/phone';
import { alertMissingPasscode } from './passcodeAlert';

test('a phone without a screen lock gets its own alert', async () => {
  await setLocale('en');
  phone.passcode = false;
  const options = { service: 'test', accessControl: ACCESS_CONTROL.DEVICE_PASSCODE };
  const failure = await setPassword('secret', options).catch(error => error);
  // The unrelated error goes first, so the empty list below can only mean that it showed nothing.
  expect(alertMissingPasscode(new Error('Disk full'))).toBe(false);
  expect(shownAlerts()).toEqual([]);
  expect(alertMissingPasscode(failure)).toBe(true);
  expect(shownAlerts()).toMatchObject([{ title: 'Security Alert' }]);
});
