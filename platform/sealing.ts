import { aesDecrypt, aesEncrypt, randomBytes } from './crypto';
import { fromHex, toHex } from './hex';
import { getPassword, setPassword } from './keychain';

/** Each name has its own key in the phone's keychain. It needs no prompt and survives a log-out. */
async function keyFor(name: string): Promise<Uint8Array> {
  const service = `com.vexel.${name}`;
  const kept = await getPassword({ service });
  if (kept) return fromHex(kept.password);
  const key = randomBytes(32);
  await setPassword(toHex(key), { service });
  return key;
}

const keys = new Map<string, Promise<Uint8Array>>();
function key(name: string) {
  const found = keys.get(name) ?? keyFor(name);
  keys.set(name, found);
  found.catch(() => keys.delete(name));
  return found;
}

/** Encrypts a text that is stored on this phone and must be readable without the user's password. */
export async function seal(name: string, text: string): Promise<string> {
  const iv = randomBytes(12);
  const sealed = await aesEncrypt('GCM', await key(name), iv, new TextEncoder().encode(text));
  return toHex(iv) + toHex(sealed);
}

/** Rejects when the text was changed or comes from another installation. */
export async function unseal(name: string, sealed: string): Promise<string> {
  const bytes = fromHex(sealed);
  const opened = await aesDecrypt('GCM', await key(name), bytes.slice(0, 12), bytes.slice(12));
  return new TextDecoder().decode(opened);
}
