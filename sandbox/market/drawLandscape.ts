/*
 * Draws a landscape as SVG text from a name, a light and a shape. The name is hashed, and the
 * bytes of the hash serve in turn as the random numbers for shore, sun, hills and pines. Since
 * they are taken from one running counter, the order in which the parts are drawn decides the
 * picture: adding, removing or moving a draw changes the landscapes of all names.
 */
import { createHash } from 'node:crypto';

/** The sky above, the sky at the horizon, the sun, and the hue of the land. */
const lights = {
  dawn: ['#8FB4D9', '#FBD9C0', '#FFF6E0', 222],
  noon: ['#4FA8DC', '#DDF2F7', '#FFFFFF', 168],
  spring: ['#F3B9CD', '#FDF1E7', '#FFFFFF', 140],
  autumn: ['#E9A66B', '#FBEBC8', '#FFFBEE', 16],
  dusk: ['#54509B', '#F7A27E', '#FFE7B8', 268],
  night: ['#101F45', '#48699E', '#F5F2DC', 216],
} as const;

const shapes = { wide: [720, 480], square: [560, 560], tall: [480, 720], panorama: [960, 360] } as const;

export interface Landscape {
  light: keyof typeof lights;
  shape: keyof typeof shapes;
}

/** What somebody might have photographed on a walk: hills behind a lake. The same name gives the same hills. */
export function drawLandscape(name: string, { light, shape }: Landscape): string {
  const [width, height] = shapes[shape];
  const [above, horizon, sun, hue] = lights[light];
  const bytes = createHash('sha512').update(name).digest();
  let used = 0;
  // From 0 to 1, both included. One picture takes 27 of the 64 bytes: 1 for the shore, 2 for the
  // sun, 6 for the ridges and 18 for the pines. Beyond 64 the values would repeat.
  const chance = () => bytes[used++ % bytes.length] / 255;
  const land = (lightness: number) =>
    `hsl(${hue}, 30%, ${light === 'night' ? lightness * 0.55 : lightness}%)`;
  const shore = height * (0.66 + chance() * 0.08);

  // Depth 0 is the farthest ridge, high and pale; depth 2 is the nearest, low and dark, with
  // lightness 70, 53 and 36. The swell shrinks with depth too, so even the lowest dip of the
  // nearest ridge stays above the shore.
  const ridge = (depth: number) => {
    const [phase, pace] = [chance() * 20, 3 + chance() * 4];
    const points = Array.from({ length: 61 }, (_, step) => {
      const x = step / 60;
      const swell =
        Math.sin(x * pace + phase) +
        Math.sin(x * pace * 2.3 + phase * 2) * 0.4 +
        Math.sin(x * 31 + phase) * 0.06;
      return `${x * width},${shore - height * (0.25 - depth * 0.095 + swell * (0.07 - depth * 0.018))}`;
    });
    return `<polygon points="0,${shore} ${points.join(' ')} ${width},${shore}" fill="${land(70 - depth * 17)}"/>`;
  };
  // Odd ones stand in the right 28% of the width and even ones in the left, which keeps the middle
  // open.
  const pine = (index: number) => {
    const x = (index % 2 ? 0.72 + chance() * 0.28 : chance() * 0.28) * width;
    const tall = height * (0.1 + chance() * 0.14);
    const tier = (top: number, reach: number) =>
      `M${x} ${height - tall * top}l${tall * reach} ${tall * 0.55}h${-2 * tall * reach}z`;
    return `<path d="${tier(1, 0.16)}${tier(0.75, 0.21)}${tier(0.5, 0.26)}" fill="${land(17)}"/>`;
  };

  const disc = `cx="${width * (0.3 + chance() * 0.4)}" cy="${height * (0.2 + chance() * 0.12)}" fill="${sun}"`;
  // Used twice, the second time flipped as the reflection. There y becomes 1.6 × shore − 0.6 × y,
  // so the shore stays in place and the top of the sky lands at 1.6 × shore, at least 1.05 times
  // the height: the lake is covered to the lower edge.
  const view = `<rect width="${width}" height="${shore}" fill="url(#sky)"/><circle ${disc} r="74" opacity=".2"/><circle ${disc} r="44"/>${[0, 1, 2].map(ridge).join('')}`;
  return `<svg xmlns="http://www.w3.org/2000/svg" width="${width}" height="${height}">
<defs><linearGradient id="sky" x2="0" y2="1"><stop stop-color="${above}"/><stop offset=".8" stop-color="${horizon}"/></linearGradient></defs>
<rect width="${width}" height="${height}" fill="${above}"/>${view}
<g opacity=".55" transform="translate(0 ${shore * 1.6}) scale(1 -.6)">${view}</g>
${Array.from({ length: 9 }, (_, index) => pine(index)).join('')}
</svg>`;
}
