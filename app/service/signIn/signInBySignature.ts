import { keyValueStore } from 'platform/storage';
import { getAccessTokenKey } from '../readAccessTokenHeader';
import { ServiceApi } from '../ServiceApi';
import { signPersonWithConfirm } from './signPersonWithConfirm';

/** The back end builds the same text, letter for letter, to find out who signed it. */
const signInMessage = (address: string, nonce: string) =>
  `\nWelcome to Lumacor!\n\nClick "Sign" to sign in. No password needed!\n\nWallet address:\n${address}\n\nNonce:\n${nonce}\n`;

/**
 * Proves to the back end that the wallet holds an account, and keeps the token that it gives for that.
 * The attempt is abandoned when no nonce comes or the user does not sign.
 */
export async function signInBySignature(address: string): Promise<'signed in' | 'failed' | 'abandoned'> {
  const header = [{ key: 'x-connect-address', v: address }];
  const { code, data: nonce } = await ServiceApi.getSignMessage(undefined, header);
  if (Number(code) !== 1 || !nonce) return 'abandoned';

  const signer = address.toLowerCase();
  const signature = await signPersonWithConfirm(signInMessage(signer, nonce), signer).catch(() => undefined);
  if (!signature) return 'abandoned';

  const { data: token } = await ServiceApi.verify({ nonce, signature }, header);
  if (!token) return 'failed';
  return keyValueStore.setItem(getAccessTokenKey(address), token).then(
    () => 'signed in',
    () => 'failed',
  );
}
