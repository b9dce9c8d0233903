import { mediaRatio } from './mediaRatio';

test.each([
  ['no size is known', [], 1],
  ['a picture would fill the screen', [[1000, 2000]], 0.65],
  [
    'the tallest decides',
    [
      [800, 600],
      [600, 900],
    ],
    600 / 900,
  ],
  [
    'the first of equally tall ones decides',
    [
      [900, 600],
      [600, 600],
    ],
    1.5,
  ],
  ['a picture has no height', [[300, 0]], 1],
])('the room for pictures when %s', (_, sizes, ratio) => {
  const pictures = sizes.map(([width, height]) => ({ width, height }));
  expect(mediaRatio(pictures, { width: 1080, height: 2400 })).toBeCloseTo(ratio);
});
