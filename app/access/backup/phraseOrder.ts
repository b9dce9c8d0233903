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

/** Empties a slot, which is the next one to fill. */
export const tapSlot = ({ slots }: PhraseOrder, index: number): PhraseOrder => ({
  slots: slots.map((held, place) => (place === index ? undefined : held)),
  currentIndex: index,
});

/** Puts a chip into the current slot, or takes it back out of its own. The lowest empty slot comes next. */
export function tapChip(order: PhraseOrder, chip: number): PhraseOrder {
  const placed = order.slots.indexOf(chip);
  if (placed >= 0) return tapSlot(order, placed);
  const slots = order.slots.map((held, place) => (place === order.currentIndex ? chip : held));
  return { slots, currentIndex: slots.indexOf(undefined) };
}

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
