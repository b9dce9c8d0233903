const removed = '[removed]';
const secretNames = 'password|mnemonic|seed|phrase|private_?key|access_?token|authorization|ticket';
const secretName = new RegExp(`(${secretNames})`, 'i');

/** What must never leave the phone, however it got into a text. */
const secrets: [RegExp, string][] = [
  // Both passwords travel in the address of this request.
  [/\S*updatePassword[^\s"']*/gi, removed],
  // Private keys. Transaction hashes look the same, and identify the user too.
  [/\b(?:0x)?[0-9a-f]{64,}\b/gi, removed],
  // Twelve and more words without a very short one: a recovery phrase, hardly ever a sentence.
  [/\b[a-z]{3,8}(?:[\s,"']+[a-z]{3,8}){11,}\b/gi, removed],
  [new RegExp(`("[^"]*(?:${secretNames})[^"]*"\\s*:\\s*)"(?:[^"\\\\]|\\\\.)*"`, 'gi'), `$1"${removed}"`],
];

export const scrubText = (text: string): string =>
  secrets.reduce((rest, [secret, instead]) => rest.replace(secret, instead), text);

/** A copy of a value as plain JSON, without secrets. */
export function scrub(value: unknown): unknown {
  const parents: object[] = [];
  const copy = (part: unknown, name: string): unknown => {
    if (secretName.test(name) && part) return removed;
    if (typeof part === 'string') return scrubText(part);
    if (typeof part === 'bigint') return String(part);
    if (typeof part !== 'object' || part === null) return typeof part === 'function' ? undefined : part;
    if (parents.includes(part) || parents.length > 8) return '[…]';
    parents.push(part);
    const fields = part instanceof Error ? { ...part, name: part.name, message: part.message } : part;
    const isPhrase = Array.isArray(part) && scrubText(part.join(' ')) === removed;
    const result = isPhrase
      ? removed
      : Array.isArray(part)
        ? part.map(each => copy(each, ''))
        : Object.fromEntries(Object.entries(fields).map(([key, each]) => [key, copy(each, key)]));
    parents.pop();
    return result;
  };
  return copy(value, '');
}
