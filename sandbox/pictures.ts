/*
 * Draws small SVG pictures and turns SVG text into PNG. Colours and the places of the two pale
 * circles come from a hash of the name, so equal input gives an equal string, and that string is
 * the key under which `toPng` keeps the finished image. `toPng` also takes SVG drawn elsewhere,
 * which should name the font families loaded here.
 */
import { Resvg } from '@resvg/resvg-js';
import { createHash } from 'node:crypto';
import path from 'node:path';

const icons: Record<
  string,
  number
> = require('@expo/vector-icons/build/vendor/react-native-vector-icons/glyphmaps/MaterialCommunityIcons.json');
const iconFont = path.join(
  path.dirname(require.resolve('@expo/vector-icons/package.json')),
  'build/vendor/react-native-vector-icons/Fonts/MaterialCommunityIcons.ttf',
);
const textFonts = ['Regular', 'Bold'].map(face => path.join(__dirname, `../app/fonts/AppSans-${face}.ttf`));

interface Drawing {
  /** The same name always gives the same colours. */
  name: string;
  width: number;
  height: number;
  /** Name in the icon set. */
  icon?: string;
  text?: string;
  round?: boolean;
  /** Degrees on the colour wheel; from the name if missing. */
  hue?: number;
}

/**
 * The ampersand goes first; the other way round, the one in a fresh '&lt;' would be escaped again.
 * Quotes stay as they are, so the result belongs between tags and not in an attribute.
 */
export const escapeText = (text: string) => text.replace(/&/g, '&amp;').replace(/</g, '&lt;');

/** The letter that draws an icon in the font "Material Design Icons". */
export const glyphOf = (icon = '') => (icons[icon] ? String.fromCodePoint(icons[icon]) : '');

/** A quiet picture: a slope of colour, two hills of light, an icon and perhaps a line of text. */
export function drawSvg({ name, width, height, icon, text, round, hue }: Drawing): string {
  const seed = createHash('sha256').update(name).digest();
  // `??` keeps a given hue of 0. Otherwise a first byte of 64 gives 64 / 256 × 360 = 90 degrees.
  const tone = hue ?? (seed[0] / 256) * 360;
  // Wraps round the wheel: tone 340 turned by 38 is 378, which becomes 18.
  const color = (turn: number, light: number) => `hsl(${Math.round(tone + turn) % 360}, 58%, ${light}%)`;
  const unit = Math.min(width, height);
  const [x, y] = [seed[1] / 256, seed[2] / 256];
  const middle = text && icon ? height * 0.42 : height / 2;
  const glyph = glyphOf(icon);
  const iconSize = unit * (round ? 0.56 : 0.38);
  // In a round picture without an icon, one or two letters keep 0.46 of the side. From three on
  // they shrink: four get 0.46 / 1.68, about 0.27.
  const textSize = icon
    ? unit * 0.085
    : unit * (round ? 0.46 / Math.max(1, (text?.length ?? 1) * 0.42) : 0.12);
  const textTop = icon ? height * 0.42 + unit * 0.33 : height / 2 + textSize * 0.35;
  return `<svg xmlns="http://www.w3.org/2000/svg" width="${width}" height="${height}" viewBox="0 0 ${width} ${height}">
<defs>
<linearGradient id="g" x1="0" y1="0" x2="1" y2="1"><stop offset="0" stop-color="${color(0, 46)}"/><stop offset="1" stop-color="${color(38, 30)}"/></linearGradient>
<clipPath id="c">${
    round
      ? `<circle cx="${width / 2}" cy="${height / 2}" r="${unit / 2}"/>`
      : `<rect width="${width}" height="${height}"/>`
  }</clipPath>
</defs>
<g clip-path="url(#c)">
<rect width="${width}" height="${height}" fill="url(#g)"/>
<circle cx="${width * (0.1 + x * 0.3)}" cy="${height * 1.1}" r="${unit * 0.7}" fill="#fff" opacity=".09"/>
<circle cx="${width * (0.65 + y * 0.3)}" cy="${height * 0.05}" r="${unit * 0.55}" fill="#fff" opacity=".1"/>
${glyph && `<text x="${width / 2}" y="${middle + iconSize * 0.36}" font-family="Material Design Icons" font-size="${iconSize}" fill="#fff" text-anchor="middle">${glyph}</text>`}
${text ? `<text x="${width / 2}" y="${textTop}" font-family="Manrope" font-weight="bold" font-size="${textSize}" fill="#fff" text-anchor="middle">${escapeText(text)}</text>` : ''}
</g>
</svg>`;
}

/**
 * Kept for the life of the process and handed out without copying, so a caller must not write into
 * the buffer.
 */
const drawn = new Map<string, Buffer>();

export function toPng(svg: string): Buffer {
  const known = drawn.get(svg);
  if (known) return known;
  // System fonts stay out, so the result does not depend on what the machine has installed.
  const font = { fontFiles: [iconFont, ...textFonts], loadSystemFonts: false, defaultFontFamily: 'Manrope' };
  const png = new Resvg(svg, { font }).render().asPng();
  drawn.set(svg, png);
  return png;
}

export const drawPng = (drawing: Drawing): Buffer => toPng(drawSvg(drawing));
