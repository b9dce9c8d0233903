import { emptyOrder, tapChip, tapSlot } from './phraseOrder';

const placed = [0, 1, 2, 3].reduce(tapChip, emptyOrder(4));

test('the slot that was cleared last is filled first, then the lowest one', () => {
  const left = [1, 3, 2].reduce(tapSlot, placed);
  expect([3, 2, 1].reduce(tapChip, left).slots).toEqual([0, 2, 3, 1]);
});

test('an empty slot that is tapped is the next to fill', () => {
  expect(tapChip(tapSlot(emptyOrder(3), 2), 0)).toEqual({
    slots: [undefined, undefined, 0],
    currentIndex: 0,
  });
});
