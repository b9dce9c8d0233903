/*
 * Checks `blockie` for one known address by drawing its cells as text and comparing the hues.
 */
import { blockie } from './blockie';

test('an account looks as it does in other wallets', () => {
  const { background, color, spot, colorCells, spotCells } = blockie(
    '0xd8dA6BF26964aF9D7eEd9e03E53415D37aA96045',
  );
  const rows = Array.from({ length: 8 }, () => Array(8).fill('.'));
  for (const [x, y] of colorCells) rows[y][x] = '#';
  for (const [x, y] of spotCells) rows[y][x] = 'o';
  expect(rows.map(row => row.join(''))).toEqual([
    '.######.',
    '#o.oo.o#',
    '###oo###',
    '.#....#.',
    '.#....#.',
    '.##..##.',
    '........',
    '.o####o.',
  ]);
  // The first number in each `hsl()` text is the hue; saturation and lightness are not compared.
  expect([background, color, spot].map(hsl => hsl.match(/\d+/g)![0])).toEqual(['325', '240', '155']);
});
