import { strings } from 'app/i18n/strings';
import { keyValueStore } from 'platform/storage';
import { readLoginData } from './accountSession';
import type { HeaderPair } from './ServiceRequestHelper';

/** The token that a web page of the marketplace handed over. */
export const AUTH_TOKEN = 'auth_token';

/** Where the token of a sign-in by signature is kept. */
export const getAccessTokenKey = (address: string) => `AccessToken-${address}`;

/** The headers that tell the back end who asks, with which wallet, and in which language. */
export async function readAccessTokenHeader(address?: string): Promise<HeaderPair[]> {
  const language = (strings('kelda.lang') || 'en').toLowerCase().replace(/^zh-(cn|tw)$/, 'zh_$1');
  const token = await keyValueStore.getItem(AUTH_TOKEN);
  const session = await readLoginData();
  return [
    { key: 'Authorization', v: ` Bearer ${token}` },
    { key: 'x-connect-address', v: address },
    { key: 'lang', v: language },
    { key: 'x-language', v: language },
    ...(session
      ? [
          { key: 'ssid', v: session.data?.ssid ?? '' },
          { key: 'ticket', v: session.data?.ticket ?? '' },
        ]
      : []),
  ];
}
