import { strings } from 'app/i18n/strings';
import { passwordRequirementsMet } from '../passwords';

/** What is wrong with a new password of an account; nothing when it will do. */
export function findPasswordFault(password: string): string | undefined {
  if (!passwordRequirementsMet(password)) return strings('kelda.wallet.min_passwrod_greater8');
  // Forms are sent unencoded, so the back end takes this sign for the password's end.
  return password.includes('&') ? strings('kelda.wallet.password_with_ampersand') : undefined;
}
