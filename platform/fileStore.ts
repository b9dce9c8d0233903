import { Directory, File, Paths } from 'expo-file-system';
import { createHash } from 'react-native-quick-crypto';
import { phoneModule } from './phoneModule';
import type { TextStore } from './TextStore';

/**
 * Each key has two files that are written alternately. The first line of each holds a sequence number and a checksum of
 * the rest, and the newest intact file is read. So an interrupted write leaves the previous text readable.
 */
const sides = ['a', 'b'] as const;

interface Copy {
  number: number;
  text: string;
}

const folder = () => new Directory(Paths.document, 'texts');
const fileOf = (key: string, side: string) => new File(folder(), `${encodeURIComponent(key)}.${side}`);

function checksum(text: string) {
  const hash = createHash('sha256');
  hash.update(text, 'utf8');
  return hash.digest('hex');
}

async function readCopy(file: File): Promise<Copy | 'missing' | 'damaged'> {
  if (!file.exists) return 'missing';
  const content = await file.text();
  const end = content.indexOf('\n');
  const [number, sum] = content.slice(0, Math.max(end, 0)).split(' ');
  const text = content.slice(end + 1);
  return end > 0 && sum === checksum(text) ? { number: Number(number), text } : 'damaged';
}

async function readNewest(key: string): Promise<(Copy & { side: number }) | undefined> {
  const copies = await Promise.all(sides.map(side => readCopy(fileOf(key, side))));
  const whole = copies
    .map((copy, side) => (typeof copy === 'string' ? undefined : { ...copy, side }))
    .filter(copy => copy !== undefined)
    .sort((a, b) => b.number - a.number);
  // One damaged file and one missing file means that the very first write was interrupted: nothing was ever stored.
  if (whole.length === 0 && !copies.includes('missing')) {
    throw new Error(`Both files that hold "${key}" are damaged`);
  }
  return whole[0];
}

/** The newest copy's number and side, so that a write need not read the old text first. */
const newest = new Map<string, { number: number; side: number }>();

async function write(key: string, text: string) {
  const last = newest.get(key) ?? (await readNewest(key));
  const next = { number: (last?.number ?? 0) + 1, side: last ? 1 - last.side : 0 };
  folder().create({ intermediates: true, idempotent: true });
  const file = fileOf(key, sides[next.side]);
  file.write(`${next.number} ${checksum(text)}\n${text}`);
  await phoneModule?.syncFile(file.uri);
  newest.set(key, next);
}

async function remove(key: string) {
  const last = newest.get(key) ?? (await readNewest(key).catch(() => undefined));
  newest.delete(key);
  // The older file goes first: if the removal stops between the two, no older text comes back.
  const older = last ? 1 - last.side : 0;
  for (const side of [older, 1 - older]) {
    const file = fileOf(key, sides[side]);
    if (file.exists) file.delete();
  }
}

async function allKeys() {
  if (!folder().exists) return [];
  const names = folder()
    .list()
    .map(file => decodeURIComponent(file.name.replace(/\.[ab]$/, '')));
  return [...new Set(names)];
}

/** Reads and writes happen one after another, so that two writes never meet in one file. */
let queue: Promise<unknown> = Promise.resolve();
function inTurn<T>(work: () => Promise<T>): Promise<T> {
  const result = queue.then(work);
  queue = result.catch(() => undefined);
  return result;
}

export const fileStore: TextStore = {
  getItem: key => inTurn(async () => (await readNewest(key))?.text ?? null),
  setItem: (key, value) => inTurn(() => write(key, value)),
  removeItem: key => inTurn(() => remove(key)),
  clear: () =>
    inTurn(async () => {
      for (const key of await allKeys()) await remove(key);
    }),
  getAllKeys: () => inTurn(allKeys),
};
