import { strings } from 'app/i18n/strings';
import { lookAlikes } from './lookAlikes';

const zeroWidth = new Set(['\u200b', '\u200c', '\u200d', '\ufeff', '\u2028', '\u2029']);

let models: Map<string, string> | undefined;

/** What each character can be taken for. */
function readTable(): Map<string, string> {
  const table = new Map<string, string>();
  const decode = (digits: string) => parseInt(digits, 36);
  for (const line of lookAlikes.trim().split('\n')) {
    const [model, ...steps] = line.split(' ');
    const text = String.fromCodePoint(...model.split('+').map(decode));
    let code = 0;
    for (const step of steps) table.set(String.fromCodePoint((code += decode(step))), text);
  }
  return table;
}

/** Unicode lists "m" as confusable with "rn", but plain ASCII letters are never flagged. */
const isPlainLetter = (character: string) => /^[a-z]$/.test(character);

const modelOf = (character: string) =>
  isPlainLetter(character) ? undefined : (models ??= readTable()).get(character);

/** The characters of a name that can be taken for others, in its order. */
export function collectConfusables(name?: string | null): string[] {
  return [...(name ?? '')].filter(
    character => hasZeroWidthPoints(character) || modelOf(character) !== undefined,
  );
}

/** The same text for all names that look alike, whatever their characters, letter case and blanks. */
export const lookOf = (name: string): string =>
  [...name.normalize('NFKC').toLowerCase()]
    .map(character => modelOf(character) ?? character)
    .join('')
    .toLowerCase()
    .replace(/[^\p{L}\p{N}]/gu, '');

/** Whether a character cannot be seen at all. */
export function hasZeroWidthPoints(character: string): boolean {
  return zeroWidth.has(character);
}

/** One sentence for each distinct confusable character. */
export function getConfusablesExplanations(confusables: readonly string[]): string[] {
  const explain = (character: string) =>
    hasZeroWidthPoints(character)
      ? strings('transaction.contains_zero_width')
      : `'${character}' ${strings('transaction.similar_to')} '${modelOf(character)}'`;
  return [...new Set(confusables.map(explain))];
}
