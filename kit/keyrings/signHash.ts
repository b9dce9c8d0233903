import { secp256k1 } from '@noble/curves/secp256k1';
import type { Hex } from 'viem';
import { bytesToHex, hexToBytes } from 'viem/utils';

export interface HashSignature {
  r: Hex;
  s: Hex;
  yParity: 0 | 1;
}

/** Signs a 32-byte hash deterministically, with a low `s` value as EIP-2 requires. */
export function signHash(hash: Hex, privateKey: string): HashSignature {
  const signature = secp256k1.sign(hexToBytes(hash), privateKey, { lowS: true });
  const bytes = signature.toCompactRawBytes();
  return {
    r: bytesToHex(bytes.subarray(0, 32)),
    s: bytesToHex(bytes.subarray(32)),
    yParity: signature.recovery as 0 | 1,
  };
}

/** The signature as one text of 65 bytes, as messages carry it. */
export const joinSignature = ({ r, s, yParity }: HashSignature): Hex =>
  `0x${r.slice(2)}${s.slice(2)}${yParity ? '1c' : '1b'}`;
