export const LONGEST_NAME = 100;
export const LONGEST_SYMBOL = 24;

/** Line breaks, and the marks that turn the direction of the text around them and so can disguise a figure. */
const CONTROLS = /[\p{Cc}\u200e\u200f\u2028-\u202e\u2066-\u2069]/gu;

/** A name or symbol that a stranger chose, as one short line that can be kept and drawn. */
export function clipLabel(text: string, longest = LONGEST_NAME): string {
  const letters = Array.from(text.slice(0, longest * 4).replace(CONTROLS, ''));
  return letters.length > longest ? `${letters.slice(0, longest - 1).join('')}…` : letters.join('');
}
