/**
 * Writes the table of look-alike characters anew from Unicode's public data, which `unhomoglyph` carries:
 *
 *   npm update unhomoglyph && npx tsx scripts/lookAlikes.ts
 */
import { writeFileSync } from 'node:fs';
import lookAlikes from 'unhomoglyph/data.json';

const encode = (code: number) => code.toString(36);
/**
 * One model can have many look-alikes, so each is gathered here under what it imitates.
 */
const byModel = new Map<string, number[]>();
for (const [character, model] of Object.entries(lookAlikes as Record<string, string>))
  byModel.set(model, [...(byModel.get(model) ?? []), character.codePointAt(0)!]);

const lines = [...byModel].map(([model, characters]) => {
  // Ascending order keeps the distances from turning negative, so no minus sign gets into the
  // table.
  characters.sort((a, b) => a - b);
  // The first character has none before it and is written whole: 97 and 100 become `2p` and `3`.
  const steps = characters.map((code, index) => encode(code - (characters[index - 1] ?? 0)));
  // A model may be several characters: `rn` becomes `36+32`.
  return [[...model].map(part => encode(part.codePointAt(0)!)).join('+'), ...steps].join(' ');
});

writeFileSync(
  'app/send/recipient/lookAlikes.ts',
  `/**
 * Made by scripts/lookAlikes.ts from Unicode's table of confusable characters. Each line: what is imitated, then the
 * characters that look like it, each as its distance from the one before. All code points in base 36.
 */
export const lookAlikes = \`
${lines.join('\n')}\`;
`,
);
