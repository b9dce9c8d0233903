import { strings } from 'app/i18n/strings';
import type { Registration } from './emailAccount';
import { findPasswordFault } from './findPasswordFault';

const emailPattern =
  /^[a-z0-9.!#$%&'*+/=?^_`{|}~-]+@[a-z0-9](?:[a-z0-9-]{0,61}[a-z0-9])?(?:\.[a-z0-9](?:[a-z0-9-]{0,61}[a-z0-9])?)*$/i;

/** What is wrong with an e-mail address; nothing when it can be one. */
export function findEmailFault(email: string): string | undefined {
  if (!email.trim()) return strings('kelda.wallet.email_is_empty');
  return emailPattern.test(email.trim()) ? undefined : strings('kelda.wallet.email_invaild');
}

export function findRegistrationFault({ password, confirmation, code }: Registration): string | undefined {
  if (!code) return strings('kelda.wallet.verify_code_empty');
  if (!password) return strings('kelda.wallet.password_is_empty');
  if (!confirmation) return strings('kelda.wallet.confirm_password_is_empty');
  if (confirmation !== password) return strings('kelda.wallet.two_password_inconsistent');
  return findPasswordFault(password);
}
