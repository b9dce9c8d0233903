import { glyphOf } from '../pictures';

export interface Scene {
  backdrop: keyof typeof backdrops;
  /** Name in the icon set. */
  icon: string;
  /** Degrees on the colour wheel. */
  hue: number;
}

const SIDE = 720;
const MIDDLE = SIDE / 2;
const times = (count: number, draw: (index: number) => string) =>
  Array.from({ length: count }, (_, index) => draw(index)).join('');
const circle = (x: number, y: number, radius: number, paint: string) =>
  `<circle cx="${x.toFixed(1)}" cy="${y.toFixed(1)}" r="${radius.toFixed(1)}" ${paint}/>`;

/** Each is drawn in white around the middle of a square of `SIDE`, and may reach beyond it. */
const backdrops = {
  helix: () =>
    `<g transform="rotate(-38 ${MIDDLE} ${MIDDLE})">${times(44, index => {
      const x = -280 + index * 30;
      const [swing, depth] = [Math.sin(index * 0.3) * 135, Math.cos(index * 0.3)];
      const bead = (side: number) =>
        circle(
          x,
          MIDDLE + side * swing,
          11 + side * depth * 4,
          `fill="#fff" opacity="${0.55 + side * depth * 0.3}"`,
        );
      return `<path d="M${x} ${MIDDLE - swing}V${MIDDLE + swing}" stroke="#fff" stroke-width="4" opacity=".25"/>${bead(1)}${bead(-1)}`;
    })}</g>`,

  cells: () =>
    times(17, index => {
      // The golden angle spreads them evenly without a visible pattern.
      const [angle, reach, size] = [index * 2.4, 215 + index * 15, 26 + ((index * 37) % 58)];
      const [x, y] = [MIDDLE + Math.cos(angle) * reach, MIDDLE + Math.sin(angle) * reach];
      return (
        circle(x, y, size, 'fill="url(#bubble)" stroke="#fff" stroke-opacity=".5" stroke-width="2"') +
        circle(x + size * 0.18, y + size * 0.12, size * 0.3, 'fill="#fff" opacity=".42"')
      );
    }),

  waves: () =>
    times(6, index => {
      const y = 300 + index * 72;
      const bend = index % 2 ? 90 : -90;
      return `<path d="M-360 ${y}q180 ${bend} 360 0t360 0t360 0t360 0V900H-360Z" fill="#fff" opacity=".12"/>`;
    }) +
    times(14, index =>
      circle((index * 173) % SIDE, 30 + ((index * 67) % 220), 2 + (index % 4), 'fill="#fff" opacity=".6"'),
    ),

  rings: () =>
    times(7, index => {
      const dashes = index % 2 ? 'stroke-dasharray="3 15" stroke-width="10"' : 'stroke-width="2.5"';
      return circle(
        MIDDLE,
        MIDDLE,
        185 + index * 48,
        `fill="none" stroke="#fff" ${dashes} opacity="${0.55 - index * 0.06}"`,
      );
    }),
};

/** The colours and the backdrop of a scene, which banners use too. `shift` moves the backdrop to the right. */
export function drawGround({ backdrop, hue }: Omit<Scene, 'icon'>, width: number, shift = 0): string {
  const color = (turn: number, light: number) => `hsl(${(hue + turn + 360) % 360}, 46%, ${light}%)`;
  return `<defs>
<linearGradient id="ground" x1="0" y1="1" x2="1" y2="0"><stop offset="0" stop-color="${color(6, 36)}"/><stop offset=".55" stop-color="${color(0, 52)}"/><stop offset="1" stop-color="${color(-8, 74)}"/></linearGradient>
<radialGradient id="bubble" cx=".4" cy=".35" r=".7"><stop offset="0" stop-color="#fff" stop-opacity=".04"/><stop offset="1" stop-color="#fff" stop-opacity=".34"/></radialGradient>
<radialGradient id="pearl" cx=".35" cy=".28" r=".85"><stop offset="0" stop-color="#fff"/><stop offset="1" stop-color="${color(0, 88)}"/></radialGradient>
</defs>
<rect width="${width}" height="${SIDE}" fill="url(#ground)"/>
<g transform="translate(${shift} 0)">${backdrops[backdrop]()}</g>`;
}

/** The picture of a package or a product. Its subject stands in the middle, so that any crop keeps it. */
export const drawScene = (scene: Scene): string =>
  `<svg xmlns="http://www.w3.org/2000/svg" width="${SIDE}" height="${SIDE}">
${drawGround(scene, SIDE)}
${circle(MIDDLE, MIDDLE, 158, 'fill="#fff" opacity=".2"')}${circle(MIDDLE, MIDDLE, 134, 'fill="url(#pearl)"')}
<text x="${MIDDLE}" y="${MIDDLE + 58}" font-family="Material Design Icons" font-size="156" fill="hsl(${scene.hue}, 50%, 36%)" text-anchor="middle">${glyphOf(scene.icon)}</text>
</svg>`;
