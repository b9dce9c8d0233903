import { readSignedInEmail } from 'app/service/accountSession';
import { isAccepted, isRefused } from 'app/service/replies';
import { ServiceApi } from 'app/service/ServiceApi';

export type Answer = 'yes' | 'no' | 'unknown';

/** Asks the back end whether this is the password of the account that is signed in. */
export async function accountHasPassword(passwd: string): Promise<Answer> {
  const email = await readSignedInEmail();
  if (!email) return 'unknown';
  const reply = await ServiceApi.userLogin({ email, passwd });
  if (isAccepted(reply)) return 'yes';
  return isRefused(reply) ? 'no' : 'unknown';
}
