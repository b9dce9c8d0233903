import { encode } from 'cborg';
import { toBytewords } from './bytewords';
import { chooseFragments } from './chooseFragments';
import { crc32 } from './crc32';
import type { UR } from './UR';
import { xor } from './xor';

/**
 * The texts of the QR codes that carry a resource: always the same one when it fits, else an endless series.
 *
 * @example new UREncoder({ type: 'bytes', cbor }, 400).frame(1) // 'ur:bytes/1-3/lpadax…'
 */
export class UREncoder {
  /** Into how many fragments the body is cut. */
  readonly count: number;
  #checksum: number;

  constructor(
    private readonly ur: UR,
    maxFragmentLength: number,
  ) {
    this.count = Math.ceil(ur.cbor.length / maxFragmentLength);
    this.#checksum = crc32(ur.cbor);
  }

  /** Frames are counted from 1. */
  frame(number: number): string {
    const { count } = this;
    const { type, cbor } = this.ur;
    if (count <= 1) return `ur:${type}/${toBytewords(cbor)}`;
    const size = Math.ceil(cbor.length / count);
    const data = chooseFragments(number, count, this.#checksum)
      .map(index => cbor.subarray(index * size, (index + 1) * size))
      .reduce(xor, new Uint8Array(size));
    const part = encode([number, count, cbor.length, this.#checksum, data]);
    return `ur:${type}/${number}-${count}/${toBytewords(part)}`;
  }
}
