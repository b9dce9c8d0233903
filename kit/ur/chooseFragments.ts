import { concatBytes } from '@noble/hashes/utils';
import { numberToBytes } from 'viem/utils';
import { Xoshiro } from './Xoshiro';

/**
 * Which of a message's `count` fragments the frame with this number mixes (BCR-2024-001). The first frames hold one
 * fragment each; every later one a random choice, so that almost any frame makes up for one that the camera missed.
 */
export function chooseFragments(number: number, count: number, checksum: number): number[] {
  if (number <= count) return [number - 1];
  const random = new Xoshiro(concatBytes(...[number, checksum].map(one => numberToBytes(one, { size: 4 }))));
  const left = Array.from({ length: count }, (_, index) => index);
  return Array.from(
    { length: chooseDegree(count, random) },
    () => left.splice(random.below(left.length), 1)[0],
  );
}

/**
 * How many fragments to mix: n of them with a chance in proportion to 1/n, drawn by the alias method. The order of
 * every step is part of the format, since the other side must come to the same number.
 */
function chooseDegree(count: number, random: Xoshiro): number {
  const weights = Array.from({ length: count }, (_, index) => 1 / (index + 1));
  const total = weights.reduce((sum, weight) => sum + weight);
  const shares = weights.map(weight => (weight * count) / total);
  const small: number[] = [];
  const large: number[] = [];
  const sort = (index: number) => (shares[index] < 1 ? small : large).push(index);
  for (let index = count - 1; index >= 0; index--) sort(index);

  const aliases = shares.map((_, index) => index);
  while (small.length && large.length) {
    const [poor, rich] = [small.pop()!, large.pop()!];
    aliases[poor] = rich;
    shares[rich] += shares[poor] - 1;
    sort(rich);
  }
  const column = random.below(count);
  return (random.fraction() < shares[column] ? column : aliases[column]) + 1;
}
