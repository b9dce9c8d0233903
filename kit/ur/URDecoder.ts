import { concatBytes } from '@noble/hashes/utils';
import { decode } from 'cborg';
import { fromBytewords } from './bytewords';
import { chooseFragments } from './chooseFragments';
import { crc32 } from './crc32';
import type { UR } from './UR';
import { xor } from './xor';

/** Anybody can hold a code before the camera, so the work that one frame may cause is limited. */
const MAX_FRAGMENTS = 2000;

/** The XOR of some fragments. Bit n of `fragments` is set if fragment n is included. */
interface Mix {
  fragments: bigint;
  data: Uint8Array;
}

const holds = ({ fragments }: Mix, index: number) => ((fragments >> BigInt(index)) & 1n) === 1n;
const combine = (a: Mix, b: Mix): Mix => ({
  fragments: a.fragments ^ b.fragments,
  data: xor(a.data, b.data),
});

/** Puts a resource together from the frames that a camera reads, in any order and with any of them missing. */
export class URDecoder {
  /** From 0 to 1. */
  progress = 0;
  /** What all frames of the present resource have in common. */
  #series = '';
  /** Keyed by a pivot fragment that no other mix contains. Once every fragment has an entry, all are decoded. */
  #mixes = new Map<number, Mix>();

  /**
   * Returns the resource once it is complete. Throws for an invalid frame. A frame of another resource restarts
   * decoding.
   */
  receive(frame: string): UR | undefined {
    const [, type, place, words] =
      /^ur:([a-z0-9-]+)\/(?:(\d+-\d+)\/)?([a-z]+)$/.exec(frame.toLowerCase()) ?? [];
    if (!type) throw new Error('This code is no uniform resource');
    const body = fromBytewords(words);
    if (!place) return { type, cbor: body };

    const { number, count, length, checksum, data } = readPart(body, place);
    const series = [type, count, length, checksum, data.length].join();
    if (series !== this.#series) this.#mixes.clear();
    this.#series = series;
    const fragments = chooseFragments(number, count, checksum).reduce(
      (bits, n) => bits | (1n << BigInt(n)),
      0n,
    );
    this.#add({ fragments, data });
    this.progress = this.#mixes.size / count;
    if (this.#mixes.size < count) return undefined;

    const pieces = Array.from({ length: count }, (_, index) => this.#mixes.get(index)!.data);
    const cbor = concatBytes(...pieces).slice(0, length);
    this.#mixes.clear();
    if (crc32(cbor) !== checksum) throw new Error('The frames do not fit together');
    return { type, cbor };
  }

  /** One step of Gaussian elimination. A frame that tells nothing new comes out empty. */
  #add(frame: Mix): void {
    let mix = frame;
    for (const [index, known] of this.#mixes) if (holds(mix, index)) mix = combine(mix, known);
    if (!mix.fragments) return;
    const own = mix.fragments.toString(2).length - 1;
    for (const [index, known] of this.#mixes)
      if (holds(known, own)) this.#mixes.set(index, combine(known, mix));
    this.#mixes.set(own, mix);
  }
}

function readPart(body: Uint8Array, place: string) {
  const part: unknown = decode(body);
  const [number, count, length, checksum, data] = (Array.isArray(part) ? part : []) as [
    number,
    number,
    number,
    number,
    unknown,
  ];
  const isSound =
    [number, count, length, checksum].every(one => typeof one === 'number' && one === one >>> 0) &&
    data instanceof Uint8Array &&
    place === `${number}-${count}` &&
    number > 0 &&
    count <= MAX_FRAGMENTS &&
    length > 0 &&
    length <= count * data.length;
  if (!isSound) throw new Error('The frame is damaged');
  return { number, count, length, checksum, data };
}
