import { concatBytes } from '@noble/hashes/utils';
import { numberToBytes } from 'viem/utils';
import { crc32 } from './crc32';

/** One word for each value of a byte (BCR-2020-012). */
const WORDS = `
  able acid also apex aqua arch atom aunt away axis back bald barn belt beta bias
  blue body brag brew bulb buzz calm cash cats chef city claw code cola cook cost
  crux curl cusp cyan dark data days deli dice diet door down draw drop drum dull
  duty each easy echo edge epic even exam exit eyes fact fair fern figs film fish
  fizz flap flew flux foxy free frog fuel fund gala game gear gems gift girl glow
  good gray grim guru gush gyro half hang hard hawk heat help high hill holy hope
  horn huts iced idea idle inch inky into iris iron item jade jazz join jolt jowl
  judo jugs jump junk jury keep keno kept keys kick kiln king kite kiwi knob lamb
  lava lazy leaf legs liar limp lion list logo loud love luau luck lung main many
  math maze memo menu meow mild mint miss monk nail navy need news next noon note
  numb obey oboe omit onyx open oval owls paid part peck play plus poem pool pose
  puff puma purr quad quiz race ramp real redo rich road rock roof ruby ruin runs
  rust safe saga scar sets silk skew slot soap solo song stub surf swan taco task
  taxi tent tied time tiny toil tomb toys trip tuna twin ugly undo unit urge user
  vast very veto vial vibe view visa void vows wall wand warm wasp wave waxy webs
  what when whiz wolf work yank yawn yell yoga yurt zaps zero zest zinc zone zoom`;

/** In a QR code a word is cut down to its first and last letter, which no two words share. */
const PAIRS = WORDS.match(/\w+/g)!.map(word => word[0] + word[3]);
const VALUES = new Map(PAIRS.map((pair, value) => [pair, value]));

/**
 * Bytes as letters, followed by their checksum.
 *
 * @example toBytewords(Uint8Array.of(0, 1, 2, 128, 255)) // 'aeadaolazmjendeoti'
 */
export const toBytewords = (bytes: Uint8Array): string =>
  Array.from(concatBytes(bytes, numberToBytes(crc32(bytes), { size: 4 })), byte => PAIRS[byte]).join('');

/** Fails for any text that `toBytewords` would not have written. */
export function fromBytewords(text: string): Uint8Array {
  const bytes = Uint8Array.from(text.match(/../g) ?? [], pair => VALUES.get(pair) ?? 0).slice(0, -4);
  if (toBytewords(bytes) !== text) throw new Error('The code is damaged');
  return bytes;
}
