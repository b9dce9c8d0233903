const LETTERS = '_abcdefghijklmnopqrstuvwxyz';
const DIGITS = '0123456789';

const pick = (characters: string) => characters[Math.floor(Math.random() * characters.length)];

/** A name that the factory takes for a collection or its symbol. It never begins with a digit, and is no secret. */
export function generateRandomString(length: number): string {
  let name = pick(LETTERS);
  while (name.length < length) name += pick(Math.random() < 0.5 ? DIGITS : LETTERS);
  return name;
}
