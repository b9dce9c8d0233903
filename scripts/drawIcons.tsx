/**
 * Draws the app's icons into `assets/` from the same shapes as the logo in the app. Run it when they change:
 *
 *   npx tsx scripts/drawIcons.tsx
 */
import { writeFileSync } from 'node:fs';
import path from 'node:path';
import { Resvg } from '@resvg/resvg-js';
import type { ReactElement, ReactNode } from 'react';
import { lightPicture as colors } from 'app/images/colors';
import { renderToStaticMarkup } from './drawOutsideApp';

const { HeronBust } = require('app/images/HeronBust') as typeof import('app/images/HeronBust');

const Sky = () => (
  <linearGradient id="sky" x1="0" y1="0" x2="1" y2="1">
    <stop offset="0" stopColor={colors.sky} />
    <stop offset="1" stopColor={colors.skyShade} />
  </linearGradient>
);

const Rim = ({ children }: { children: ReactNode }) => (
  <>
    <clipPath id="rim">
      <circle cx={48} cy={48} r={48} />
    </clipPath>
    <g clipPath="url(#rim)">{children}</g>
  </>
);

const white = Object.fromEntries(Object.keys(colors).map(name => [name, '#FFFFFF'])) as typeof colors;

/** One colour, for places where the system paints it: gaps take the part of lines. */
const Silhouette = () => (
  <>
    <mask id="gaps">
      <rect width={96} height={96} fill="#FFFFFF" />
      <circle cx={54.3} cy={27} r={3} fill="#000000" />
      <path
        d="M59.500 18C62.500 26 62.500 31 59 40M49 16C51 20 47 23.500 42 25.700C37 28 32 31 26 37"
        fill="none"
        stroke="#000000"
        strokeWidth={2.4}
      />
      <path d="M0 83C12 77 26 78 42 83C60 88.500 78 88 96 80V96H0z" fill="#000000" />
    </mask>
    <g mask="url(#gaps)">
      <HeronBust colors={{ ...white, water: 'none' }} fine={false} />
    </g>
  </>
);

/** Launchers cut adaptive icons to a shape of their own: two thirds of the middle are sure to be seen. */
const adaptive = '-28 -28 152 152';

const icons: Record<string, [size: number, viewBox: string, picture: ReactElement]> = {
  icon: [
    1024,
    '-4 -4 104 104',
    <>
      <Sky />
      <rect x={-4} y={-4} width={104} height={104} fill="url(#sky)" />
      <HeronBust colors={colors} />
    </>,
  ],
  'icon-front': [1024, adaptive, <HeronBust key="" colors={colors} />],
  'icon-back': [
    432,
    adaptive,
    <>
      <Sky />
      <rect x={-28} y={-28} width={152} height={152} fill="url(#sky)" />
    </>,
  ],
  'icon-mono': [1024, adaptive, <Silhouette key="" />],
  'icon-small': [
    64,
    '0 0 96 96',
    <Rim key="">
      <Sky />
      <rect width={96} height={96} fill="url(#sky)" />
      <HeronBust colors={colors} fine={false} />
    </Rim>,
  ],
  notice: [96, '7 6 88 88', <Silhouette key="" />],
  splash: [
    640,
    '0 0 96 96',
    <Rim key="">
      <rect width={96} height={96} fill={colors.sun} />
      <HeronBust colors={{ ...colors, sun: 'none' }} />
    </Rim>,
  ],
};

for (const [name, [size, viewBox, picture]] of Object.entries(icons)) {
  const svg = renderToStaticMarkup(
    <svg xmlns="http://www.w3.org/2000/svg" viewBox={viewBox}>
      {picture}
    </svg>,
  );
  const file = path.join(__dirname, '../assets', `${name}.png`);
  writeFileSync(file, new Resvg(svg, { fitTo: { mode: 'width', value: size } }).render().asPng());
  console.log(path.relative(process.cwd(), file));
}
