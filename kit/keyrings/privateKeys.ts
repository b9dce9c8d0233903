import { secp256k1 } from '@noble/curves/secp256k1';
import { bytesToHex, getAddress, keccak256 } from 'viem/utils';

// The curve's table is made with the first key. The usual one has eight times as many points: that would hold a phone up
// for over a second, and hardly speeds up a signature.
secp256k1.ProjectivePoint.BASE._setWindowSize(4);

/** Reads a private key as 64 hexadecimal digits, with or without `0x`. */
export function readPrivateKey(text: string): string {
  const key = String(text).trim().replace(/^0x/i, '').toLowerCase();
  if (!/^[0-9a-f]{64}$/.test(key) || !secp256k1.utils.isValidPrivateKey(key))
    throw new Error('This is not a private key');
  return key;
}

export function addressOfKey(privateKey: string | Uint8Array): string {
  const publicKey = secp256k1.getPublicKey(privateKey, false);
  return addressOfPublicKey(publicKey);
}

/** The address of a public key, be it compressed or in its long form of 65 bytes. */
export function addressOfPublicKey(publicKey: Uint8Array): string {
  const long =
    publicKey.length === 65 ? publicKey : secp256k1.ProjectivePoint.fromHex(publicKey).toRawBytes(false);
  return getAddress(`0x${keccak256(bytesToHex(long.subarray(1))).slice(-40)}`);
}
