export const LONGEST_NAME = 100;
export const LONGEST_SYMBOL = 24;

/** Control characters, line breaks, and bidirectional marks, which can reorder text and disguise an amount. */
const CONTROLS = /[\p{Cc}\u061c\u200e\u200f\u2028-\u202e\u2066-\u2069]/gu;

/** Reduces an untrusted name or symbol to one short line that is safe to store and display. */
export function clipLabel(text: string, longest = LONGEST_NAME): string {
  const letters = Array.from(text.slice(0, longest * 4).replace(CONTROLS, ''));
  return letters.length > longest ? `${letters.slice(0, longest - 1).join('')}…` : letters.join('');
}
