/**
 * The state of the word-order check. The words are shown as shuffled chips; a filled slot holds the index of its chip.
 */
interface PhraseOrder {
  slots: readonly (number | undefined)[];
  /** The slot that the next chip goes to; -1 when all are filled. */
  currentIndex: number;
}

export const emptyOrder = (count: number): PhraseOrder => ({
  slots: Array.from({ length: count }, () => undefined),
  currentIndex: count ? 0 : -1,
});

/** Puts a chip into a slot or empties it. The lowest empty slot is the next one to fill. */
function fill(slots: PhraseOrder['slots'], index: number, chip?: number): PhraseOrder {
  const next = slots.map((held, place) => (place === index ? chip : held));
  return { slots: next, currentIndex: next.indexOf(undefined) };
}

/** Puts a chip into the current slot, or takes it back out of its own. */
export function tapChip({ slots, currentIndex }: PhraseOrder, chip: number): PhraseOrder {
  const placed = slots.indexOf(chip);
  return placed >= 0 ? fill(slots, placed) : fill(slots, currentIndex, chip);
}

/** Empties a slot. An empty one becomes the current one. */
export const tapSlot = ({ slots }: PhraseOrder, index: number): PhraseOrder =>
  slots[index] === undefined ? { slots, currentIndex: index } : fill(slots, index);

export const isFilled = ({ slots }: PhraseOrder): boolean => slots.every(chip => chip !== undefined);

/** Compares words and not chips, so that duplicate words are interchangeable. */
export const isInOrder = (
  { slots }: PhraseOrder,
  chips: readonly string[],
  words: readonly string[],
): boolean =>
  words.length > 0 &&
  words.every((word, index) => slots[index] !== undefined && chips[slots[index]] === word);

export function shuffle<T>(items: readonly T[]): T[] {
  const mixed = [...items];
  for (let last = mixed.length - 1; last > 0; last--) {
    const other = Math.floor(Math.random() * (last + 1));
    [mixed[last], mixed[other]] = [mixed[other], mixed[last]];
  }
  return mixed;
}
