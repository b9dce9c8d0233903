import { emptyOrder, tapChip, tapSlot } from './phraseOrder';

const placed = [0, 1, 2, 3].reduce(tapChip, emptyOrder(4));

test.each([
  ['up', [1, 2, 3]],
  ['down', [3, 2, 1]],
])('after clearing slots going %s, the next words fill them in order', (_, cleared) => {
  const left = cleared.reduce(tapSlot, placed);
  expect([3, 2, 1].reduce(tapChip, left).slots).toEqual([0, 3, 2, 1]);
});

test('an empty slot that is tapped is the next to fill', () => {
  expect(tapChip(tapSlot(emptyOrder(3), 2), 0)).toEqual({
    slots: [undefined, undefined, 0],
    currentIndex: 0,
  });
});
