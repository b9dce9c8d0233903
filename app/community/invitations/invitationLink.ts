import { settings } from 'app/buildSettings';
import type { LoginData } from 'app/service/accountSession';
import { isAccepted } from 'app/service/replies';

/** The registration page with the account's own code. Who is not signed in passes the page on without a code. */
export function invitationLink(session: LoginData | undefined): string {
  const page = `${settings.makerUrl}/register?code=`;
  if (!session || !isAccepted(session)) return page;
  const code = session.data?.captchaCode;
  return code ? page + encodeURIComponent(code) : '';
}
