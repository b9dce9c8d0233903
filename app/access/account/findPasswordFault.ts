import { strings } from 'app/i18n/strings';
import { passwordRequirementsMet } from '../passwords';

/** What is wrong with a new password of an account; nothing when it will do. */
export function findPasswordFault(password: string): string | undefined {
  if (!passwordRequirementsMet(password)) return strings('kelda.wallet.min_passwrod_greater8');
  // Forms are sent without URL encoding, so the back end would cut the password off at an "&".
  return password.includes('&') ? strings('kelda.wallet.password_with_ampersand') : undefined;
}
