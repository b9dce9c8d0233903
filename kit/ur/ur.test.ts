/*
 * Checks checksums, letters, fragment choice and whole frames against fixed values, then runs
 * encoder and decoder against each other. Messages come from a seeded generator, so every run sees
 * the same bytes and the same mixes. `frames` writes selected frames of a resource, and `read`
 * feeds them to a decoder until one completes it. The last table holds frames that must be
 * refused.
 */
import { encode } from 'cborg';
import { stringToBytes } from 'viem/utils';
import { fromBytewords, toBytewords } from './bytewords';
import { chooseFragments } from './chooseFragments';
import { crc32 } from './crc32';
import { URDecoder } from './URDecoder';
import { UREncoder } from './UREncoder';
import { Xoshiro } from './Xoshiro';

/** The published vectors make their messages like this. */
function message(length: number, seed = 'Wolf'): Uint8Array {
  const random = new Xoshiro(stringToBytes(seed));
  return Uint8Array.from({ length }, () => random.below(256));
}
/**
 * CBOR puts a short head before the message, so the body is longer than `length`: 52 bytes for 50,
 * and 259 for 256.
 */
const resource = (length: number, seed?: string) => ({
  type: 'bytes',
  cbor: Uint8Array.from(encode(message(length, seed))),
});
/**
 * The second argument is a count, not an end: `range(12, 13)` runs from 12 to 24.
 */
const range = (from: number, length: number) => Array.from({ length }, (_, index) => from + index);

function read(frames: string[], decoder = new URDecoder()) {
  for (const frame of frames) {
    // Stops at the first complete resource, because the decoder then drops its fragments and a
    // further frame would start collecting anew.
    const ur = decoder.receive(frame);
    if (ur) return ur;
  }
  return undefined;
}

describe('published vectors', () => {
  test('checksum and bytewords', () => {
    expect(crc32(stringToBytes('Hello, world!'))).toBe(0xebe6c6e6);
    expect(crc32(stringToBytes('Wolf'))).toBe(0x598c84dc);
    expect(toBytewords(Uint8Array.of(0, 1, 2, 128, 255))).toBe('aeadaolazmjendeoti');
  });

  test('the fragments that frames 12 to 24 mix, of eleven', () => {
    const checksum = crc32(message(1024));
    // Fragments are drawn in random order, which XOR does not care about, so they are sorted
    // before comparing.
    expect(range(12, 13).map(number => chooseFragments(number, 11, checksum).sort((a, b) => a - b))).toEqual([
      [9], [2, 5, 6, 8, 9, 10], [8], [1, 5], [1], [0, 2, 4, 5, 8, 10], [5], [2], [2],
      [0, 1, 3, 4, 5, 7, 9, 10], [0, 1, 2, 3, 5, 6, 8, 9, 10], [0, 2, 4, 5, 7, 8, 9, 10], [3, 5],
    ]); // prettier-ignore
  });

  test('a resource in one frame', () => {
    // 52 bytes fit into one fragment of 400, so the frame number has no effect and does not appear
    // in the text.
    expect(new UREncoder(resource(50), 400).frame(7)).toBe(
      'ur:bytes/hdeymejtswhhylkepmykhhtsytsnoyoyaxaedsuttydmmhhpktpmsrjtgwdpfnsboxgwlbaawzuefywkdplrsrjynbvygabwjldapfcsdwkbrkch',
    );
  });

  // 259 bytes at 30 each make nine fragments. Frames 1 and 2 are plain; from 10 on the random
  // choice decides, so these also pin the order of its draws.
  test.each([
    [1, 'lpadascfadaxcywenbpljkhdcahkadaemejtswhhylkepmykhhtsytsnoyoyaxaedsuttydmmhhpktpmsrjtdkgslpgh'],
    [2, 'lpaoascfadaxcywenbpljkhdcagwdpfnsboxgwlbaawzuefywkdplrsrjynbvygabwjldapfcsgmghhkhstlrdcxaefz'],
    [10, 'lpbkascfadaxcywenbpljkhdcahkadaemejtswhhylkepmykhhtsytsnoyoyaxaedsuttydmmhhpktpmsrjtwdkiplzs'],
    [11, 'lpbdascfadaxcywenbpljkhdcahelbknlkuejnbadmssfhfrdpsbiegecpasvssovlgeykssjykklronvsjkvetiiapk'],
    [12, 'lpbnascfadaxcywenbpljkhdcarllaluzmdmgstospeyiefmwejlwtpedamktksrvlcygmzemovovllarodtmtbnptrs'],
    [13, 'lpbtascfadaxcywenbpljkhdcamtkgtpknghchchyketwsvwgwfdhpgmgtylctotzopdrpayoschcmhplffziachrfgd'],
  ])('frame %i of a resource in nine fragments', (number, words) => {
    expect(new UREncoder(resource(256), 30).frame(number)).toBe(`ur:bytes/${number}-9/${words}`);
  });
});

// If two words shared their pair of letters, one value would come back as the other.
test('every value of a byte comes back from its letters', () => {
  const all = Uint8Array.from(range(0, 256));
  expect(fromBytewords(toBytewords(all))).toEqual(all);
});

/**
 * 5003 bytes and a head of 3 make 5006, which at 400 each are the 13 fragments counted on below.
 */
const long = resource(5003);
const frames = (numbers: number[], ur = long) => {
  const encoder = new UREncoder(ur, 400);
  // Capitals suit the compact alphanumeric mode of QR codes; the decoder has to accept them.
  return numbers.map(number => encoder.frame(number).toUpperCase());
};

// The second row includes just four plain frames (3, 6, 9 and 12), the third none. In the last, 31
// is prime, so the products visit 1 to 30 once each and never give the invalid frame 0.
test.each([
  ['in order', range(1, 13)],
  ['with two of three lost', range(1, 30).map(number => number * 3)],
  ['after the plain ones have passed', range(500, 30)],
  ['repeated', range(1, 13).flatMap(number => [number, number, 1])],
  ['shuffled', range(1, 30).map(number => (number * 17) % 31)],
])('a resource is put together from frames %s', (_, numbers) => {
  expect(read(frames(numbers))).toEqual(long);
});

test('progress counts only what is new, and starts again with another resource', () => {
  const decoder = new URDecoder();
  expect(read(frames([1, 2, 2, 1, 3]), decoder)).toBeUndefined();
  expect(decoder.progress).toBe(3 / 13);
  // Type, count and length equal those of `long`, so the checksum alone tells the two series
  // apart.
  const other = resource(5003, 'Fox');
  read(frames([4], other), decoder);
  expect(decoder.progress).toBe(1 / 13);
  expect(read(frames(range(1, 13), other), decoder)).toEqual(other);
});

/**
 * The letters carry a valid checksum, so a refusal comes from the checks on the fields. `place` is
 * separate so that it can contradict them.
 */
const part = (place: string, fields: unknown) => `ur:bytes/${place}/${toBytewords(encode(fields))}`;
const TWO = Uint8Array.of(1, 2);

// An odd last letter is lost in pairing, and only writing the bytes again reveals it. Four
// thousand million still fits 32 bits, so the limit on fragments must stop it. Two fragments of
// two bytes hold 4, hence a length of 5 is too much.
test.each([
  ['a foreign code', 'https://example.org'],
  ['a wrong letter', 'ur:bytes/aeadaolazmjendeota'],
  ['half a word more', 'ur:bytes/aeadaolazmjendeotia'],
  ['no checksum', 'ur:bytes/ae'],
  ['a number that its body contradicts', part('1-2', [2, 2, 4, 0, TWO])],
  ['frame 0', part('0-2', [0, 2, 4, 0, TWO])],
  ['four thousand million fragments', part('4000000001-4000000000', [4000000001, 4000000000, 4, 0, TWO])],
  ['more length than its fragments hold', part('1-2', [1, 2, 5, 0, TWO])],
  ['a body that is no list', part('1-2', 7)],
  ['a wrong checksum of the whole', part('1-1', [1, 1, 2, 0, TWO])],
])('%s is refused', (_, frame) => {
  // Matching the decoder's own messages keeps an accidental TypeError from passing as a refusal.
  expect(() => new URDecoder().receive(frame)).toThrow(/uniform resource|damaged|do not fit/);
});
