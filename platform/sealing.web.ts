import { createStore, get, update } from 'idb-keyval';
import { fromHex, toHex } from './hex';

/** The keys are non-extractable: the browser uses them but never exposes them, even to the app. */
async function keyFor(name: string): Promise<CryptoKey> {
  const store = createStore('lumacor-keys', 'keys');
  const fresh = await crypto.subtle.generateKey({ name: 'AES-GCM', length: 256 }, false, [
    'encrypt',
    'decrypt',
  ]);
  // Two pages that start at once end up with one key.
  await update<CryptoKey>(name, kept => kept ?? fresh, store);
  return (await get<CryptoKey>(name, store))!;
}

const keys = new Map<string, Promise<CryptoKey>>();
function key(name: string) {
  const found = keys.get(name) ?? keyFor(name);
  keys.set(name, found);
  found.catch(() => keys.delete(name));
  return found;
}

export async function seal(name: string, text: string): Promise<string> {
  const iv = crypto.getRandomValues(new Uint8Array(12));
  const algorithm = { name: 'AES-GCM', iv };
  const sealed = await crypto.subtle.encrypt(algorithm, await key(name), new TextEncoder().encode(text));
  return toHex(iv) + toHex(new Uint8Array(sealed));
}

export async function unseal(name: string, sealed: string): Promise<string> {
  const bytes = fromHex(sealed);
  const algorithm = { name: 'AES-GCM', iv: bytes.slice(0, 12) };
  const opened = await crypto.subtle.decrypt(algorithm, await key(name), bytes.slice(12));
  return new TextDecoder().decode(opened);
}
