/**
 * Where two pieces meet without a blank: at a line break, beside kana and the punctuation of Japanese and Chinese, and
 * between two of their characters.
 */
const TIGHT_JOINT = /\s|[\u3001-\u30ff\uff01-\uff1f]|[\u4e00-\u9fff]{2}/;

export const needsBlank = (before: string, after: string): boolean =>
  !TIGHT_JOINT.test(before.slice(-1) + after.charAt(0));

/** A label and its value, or other pieces of one text, with a blank between them where the language sets one. */
export const joinWords = (first: string, ...more: string[]): string =>
  more.reduce((text, piece) => (needsBlank(text, piece) ? `${text} ${piece}` : text + piece), first);
