import { cbc } from '@noble/ciphers/aes';
import { bytesToUtf8, equalBytes } from '@noble/ciphers/utils';
import { hmac } from '@noble/hashes/hmac';
import { sha256 } from '@noble/hashes/sha2';
import { bytesToHex, concatBytes, hexToBytes, randomBytes, utf8ToBytes } from '@noble/hashes/utils';

const checksum = (key: Uint8Array, data: Uint8Array, iv: Uint8Array) =>
  hmac(sha256, key, concatBytes(data, iv));

/** A message as it travels through the relay: AES-256-CBC, then HMAC-SHA256 with the same key. */
export function sealEnvelope(key: string, message: object): string {
  const secret = hexToBytes(key);
  const iv = randomBytes(16);
  const data = cbc(secret, iv).encrypt(utf8ToBytes(JSON.stringify(message)));
  return JSON.stringify({
    data: bytesToHex(data),
    hmac: bytesToHex(checksum(secret, data, iv)),
    iv: bytesToHex(iv),
  });
}

/** Returns the decrypted message and its HMAC, which identifies the envelope, or undefined if verification fails. */
export function openEnvelope(key: string, payload: string): { message: unknown; hmac: string } | undefined {
  try {
    const envelope = JSON.parse(payload) as Record<string, string>;
    const [secret, data, iv] = [key, envelope.data, envelope.iv].map(hexToBytes);
    const expected = checksum(secret, data, iv);
    if (!equalBytes(expected, hexToBytes(envelope.hmac))) return undefined;
    return { message: JSON.parse(bytesToUtf8(cbc(secret, iv).decrypt(data))), hmac: bytesToHex(expected) };
  } catch {
    return undefined;
  }
}
