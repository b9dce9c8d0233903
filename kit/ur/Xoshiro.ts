import { sha256 } from '@noble/hashes/sha2';
import { bytesToBigInt } from 'viem/utils';

const MASK = (1n << 64n) - 1n;
const rotate = (value: bigint, bits: bigint) => ((value << bits) | (value >> (64n - bits))) & MASK;

/** The generator xoshiro256**. Sender and reader draw the same numbers from it; it keeps no secret. */
export class Xoshiro {
  #state: bigint[];

  constructor(seed: Uint8Array) {
    const digest = sha256(seed);
    this.#state = [0, 8, 16, 24].map(at => bytesToBigInt(digest.subarray(at, at + 8)));
  }

  /** From 0 up to, but without, 1. */
  fraction(): number {
    const [a, b, c, d] = this.#state;
    this.#state = [a ^ b ^ d, a ^ b ^ c, a ^ c ^ ((b << 17n) & MASK), rotate(b ^ d, 45n)];
    return Number((rotate((b * 5n) & MASK, 7n) * 9n) & MASK) / 2 ** 64;
  }

  /** A whole number from 0 up to, but without, `limit`. */
  below(limit: number): number {
    return Math.floor(this.fraction() * limit);
  }
}
