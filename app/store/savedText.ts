import type { SavedState } from './restoreAction';
import type { RootState } from './RootState';
import { version } from './version';

/** Slices and controllers that begin anew with each start. */
const unsavedSlices = new Set([
  'alert',
  'GasFeeController',
  'mint',
  'modals',
  'navigation',
  'onboarding',
  'transaction',
  'wizard',
]);

/** What is found out or fetched again at each start, by slice or controller. */
const unsavedFields: Record<string, readonly string[] | undefined> = {
  user: ['initialScreen', 'isAuthChecked'],
  kelda: ['allowChangeNetwork'],
  TokenListController: ['tokenList', 'tokensChainCache'],
  SwapsController: [
    'aggregatorMetadata',
    'aggregatorMetadataLastFetched',
    'approvalReset',
    'approvalTransaction',
    'chainCache',
    'quotes',
    'quoteValues',
    'tokens',
    'tokensLastFetched',
    'topAssets',
    'topAssetsLastFetched',
  ],
  PhishingController: ['phishing', 'whitelist'],
};

/** Entries of long lists are written in blocks of so many. */
const BLOCK = 100;

/** JSON text in pieces. Unchanged pieces are reused, and all are joined only when they are written. */
export type Pieces = string[];

/** Caches the last serialised value at each path. State is immutable, so the same reference has the same JSON. */
const written = new Map<string, { value: unknown; pieces: Pieces }>();

/** JSON has no big integers: they are marked, so that they come back as what they were. */
const BIG_INTEGER = '$bigint';

function stringify(value: unknown): string | undefined {
  try {
    return JSON.stringify(value);
  } catch {
    return JSON.stringify(value, (_key, part) =>
      typeof part === 'bigint' ? { [BIG_INTEGER]: String(part) } : part,
    );
  }
}

/** Serialises only the blocks that contain a changed entry. */
function listPieces(path: string, list: readonly unknown[]): Pieces {
  const last = written.get(path);
  const lastList = Array.isArray(last?.value) && last.value.length > BLOCK ? last.value : [];
  const pieces: Pieces = [];
  for (let start = 0; start < list.length; start += BLOCK) {
    const block = list.slice(start, start + BLOCK);
    const lastLength = Math.min(BLOCK, lastList.length - start);
    const isSame = block.length === lastLength && block.every((entry, i) => entry === lastList[start + i]);
    pieces.push(
      isSame ? last!.pieces[start / BLOCK] : `${start ? ',' : '['}${stringify(block)!.slice(1, -1)}`,
    );
  }
  return [...pieces, ']'];
}

function fieldPieces(path: string, value: unknown): Pieces | undefined {
  const last = written.get(path);
  if (last && last.value === value) return last.pieces;
  const isLong = Array.isArray(value) && value.length > BLOCK;
  const text = isLong ? undefined : stringify(value);
  const pieces = isLong ? listPieces(path, value) : text === undefined ? undefined : [text];
  if (pieces) written.set(path, { value, pieces });
  return pieces;
}

function recordPieces(fields: [name: string, pieces: Pieces | undefined][]): Pieces {
  const pieces: Pieces = [];
  for (const [name, field] of fields)
    if (field) pieces.push(`${pieces.length ? ',' : '{'}${JSON.stringify(name)}:`, ...field);
  return pieces.length ? [...pieces, '}'] : ['{}'];
}

type Report = (error: unknown, name: string) => void;

/** Serialises one slice, or one controller's state. */
function partPieces(name: string, part: object, report: Report): Pieces | undefined {
  const last = written.get(name);
  if (last && last.value === part) return last.pieces;
  let pieces: Pieces | undefined;
  try {
    const fields = Object.entries(part).filter(([field]) => !unsavedFields[name]?.includes(field));
    pieces = Array.isArray(part)
      ? fieldPieces(`${name}.`, part)
      : recordPieces(fields.map(([field, value]) => [field, fieldPieces(`${name}.${field}`, value)]));
  } catch (error) {
    // One slice that holds something unwritable must not keep the vault from being saved.
    if (name === 'KeyringController') throw error;
    report(error, name);
    pieces = last?.pieces;
  }
  if (pieces) written.set(name, { value: part, pieces });
  return pieces;
}

/**
 * Serialises the state to JSON, reusing the text of unchanged parts. A part that cannot be serialised is passed to
 * `report` and keeps its previous text.
 */
export function toSavedText({ engine, ...slices }: RootState, report: Report): Pieces {
  const parts = (record: object) =>
    Object.entries(record)
      .filter(([name, part]) => part && !unsavedSlices.has(name))
      .map(([name, part]): [string, Pieces | undefined] => [name, partPieces(name, part, report)]);
  const mirror = recordPieces([['backgroundState', recordPieces(parts(engine.backgroundState))]]);
  const state = recordPieces([['engine', mirror], ...parts(slices)]);
  return [`{"version":${version},"state":`, ...state, '}'];
}

const revive = (_key: string, value: { [BIG_INTEGER]: string } | null) =>
  value && /^-?\d+$/.test(value[BIG_INTEGER]) && Object.keys(value).length === 1
    ? BigInt(value[BIG_INTEGER])
    : value;

/** Reads a saved text, and brings it to the present form. */
export async function fromSavedText(text: string): Promise<SavedState> {
  const saved = text.includes(`"${BIG_INTEGER}"`) ? JSON.parse(text, revive) : JSON.parse(text);
  if (typeof saved?.state !== 'object' || !saved.state) throw new Error('The saved state is damaged');
  const savedVersion: number = saved.version ?? -1;
  if (savedVersion > version) throw new Error('The saved state is from a newer version of the app');
  if (savedVersion === version) return saved.state;
  const { migrations } = await import('./migrations');
  let { state } = saved;
  for (let number = savedVersion + 1; number <= version; number++) state = migrations[number](state);
  return state;
}
