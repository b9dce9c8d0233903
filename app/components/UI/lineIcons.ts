/**
 * Builds SVG path strings for a 512 by 512 square, joined from hand-written strokes and the
 * circles made here. A circle starts at its leftmost point and returns there in two half arcs,
 * since a single arc that ends where it began draws nothing: `circle(256, 256, 192)` starts at 64
 * 256, runs 384 to the right, then 384 back. Each piece opens with an absolute `M`, so pieces can
 * be joined without a separator and in any order. The finished strings are looked up by icon name,
 * and a name without an entry gives `undefined`.
 */
const circle = (x: number, y: number, r: number) =>
  `M${x - r} ${y}a${r} ${r} 0 1 0 ${2 * r} 0a${r} ${r} 0 1 0 ${-2 * r} 0`;

/**
 * Each centre becomes a closed circle of radius 14, so three centres give one path with three
 * separate rings.
 */
const dots = (...centres: [number, number][]) => centres.map(([x, y]) => circle(x, y, 14)).join('');

/**
 * Shared by three icons: `eye-off` adds a slash to it and `iris` a smaller inner circle, so a
 * change here shows in all of them.
 */
const eye =
  'M256 112c-78 0-158 45-221 135a16 16 0 0 0 0 18C83 341 162 400 256 400c93 0 173-59 222-135a16 16 0 0 0 0-18C429 172 348 112 256 112z' +
  circle(256, 256, 80);
const share =
  circle(128, 256, 48) + circle(384, 112, 48) + circle(384, 400, 48) + 'M170 280l172 96M342 136l-172 96';
const scan =
  'M336 448h56a56 56 0 0 0 56-56v-56M448 176v-56a56 56 0 0 0-56-56h-56M176 448h-56a56 56 0 0 1-56-56v-56M64 176v-56a56 56 0 0 1 56-56h56';
const lock =
  'M336 208v-95a80 80 0 0 0-160 0v95M144 208h224a48 48 0 0 1 48 48v160a48 48 0 0 1-48 48H144a48 48 0 0 1-48-48V256a48 48 0 0 1 48-48z';

/**
 * Strokes of the icons that stand on almost every screen, in a square of 512.
 * They are there with the first frame, where a font of some hundred kilobytes would still be loading.
 */
export const lineIcons: Partial<Record<string, string>> = {
  add: 'M256 112v288M400 256H112',
  'alert-circle': circle(256, 256, 192) + 'M256 160v116M256 348v.1',
  'arrow-back': 'M244 400L100 256l144-144M120 256h292',
  'arrow-forward': 'M268 112l144 144-144 144M392 256H100',
  checkmark: 'M416 128L192 384l-96-96',
  'checkmark-circle': circle(256, 256, 192) + 'M352 184L224 336l-64-64',
  'chevron-back': 'M328 112L184 256l144 144',
  'chevron-down': 'M112 184l144 144 144-144',
  'chevron-forward': 'M184 112l144 144-144 144',
  'chevron-up': 'M112 328l144-144 144 144',
  close: 'M378 378L134 134M378 134L134 378',
  'ios-close': 'M340 340L172 172M340 172L172 340',
  copy: 'M184 128h224a56 56 0 0 1 56 56v224a56 56 0 0 1-56 56H184a56 56 0 0 1-56-56V184a56 56 0 0 1 56-56zM384 128v-24a56 56 0 0 0-56-56H112a64 64 0 0 0-64 64v216a56 56 0 0 0 56 56h24',
  'ellipsis-horizontal': dots([256, 256], [416, 256], [96, 256]),
  'ellipsis-vertical': dots([256, 256], [256, 416], [256, 96]),
  eye,
  'eye-off': eye + 'M432 448L80 64',
  face: scan + 'M184 200v24M328 200v24M256 200v72h-20M192 320q64 56 128 0',
  information: circle(256, 256, 192) + 'M256 240v120M256 168v.1',
  iris: eye + circle(256, 256, 24),
  'lock-closed': lock,
  menu: 'M80 160h352M80 256h352M80 352h352',
  refresh: 'M320 146s24-12-64-12a160 160 0 1 0 160 160M256 58l80 80-80 80',
  scan,
  search: circle(221, 221, 157) + 'M338 338l110 110',
  share,
};
