/*
 * Draws a 720 by 720 sheet as an SVG string: a tinted ground, a white card, an icon in a disc, two
 * centred headings and a table. One hue tints the ground, the card's border, the disc and the
 * title.
 */
import { escapeText, glyphOf } from '../pictures';

interface Sheet {
  title: string;
  subtitle: string;
  icon: string;
  hue: number;
  rows: [label: string, value: string][];
}

/** A printed page with a table: the facts of a product, or an institution's certificate. */
export function drawSheet({ title, subtitle, icon, hue, rows }: Sheet): string {
  const ink = `hsl(${hue}, 55%, 30%)`;
  // The words are escaped, but `style` goes in as raw attributes.
  const text = (x: number, y: number, size: number, words: string, style: string) =>
    `<text x="${x}" y="${y}" font-size="${size}" ${style}>${escapeText(words)}</text>`;
  const lines = rows.map(([label, value], index) => {
    // The first baseline is at 410 with its rule at 370, and each row adds 64. Index 4 lands at
    // 666, just inside the card's edge at 670; index 5 would land at 730, off the sheet.
    const y = 410 + index * 64;
    return `<path d="M100 ${y - 40}H620" stroke="#dbe4e7" stroke-width="2"/>
${text(100, y, 23, label, 'fill="#64767d"')}${text(620, y, 23, value, 'fill="#1b2b34" font-weight="bold" text-anchor="end"')}`;
  });
  return `<svg xmlns="http://www.w3.org/2000/svg" width="720" height="720" font-family="Manrope">
<rect width="720" height="720" fill="hsl(${hue}, 45%, 93%)"/>
<rect x="50" y="50" width="620" height="620" rx="22" fill="#fff" stroke="hsl(${hue}, 40%, 80%)" stroke-width="2"/>
<circle cx="360" cy="160" r="58" fill="${ink}"/>
${text(360, 185, 68, glyphOf(icon), 'font-family="Material Design Icons" fill="#fff" text-anchor="middle"')}
${text(360, 280, 34, title, `fill="${ink}" font-weight="bold" text-anchor="middle"`)}
${text(360, 322, 23, subtitle, 'fill="#64767d" text-anchor="middle"')}
${lines.join('')}
</svg>`;
}
