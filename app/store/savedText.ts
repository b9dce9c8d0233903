import { AppLogger } from 'app/engine/AppLogger';
import type { SavedState } from './restoreAction';
import type { RootState } from './RootState';
import { version } from './version';

/** Slices that begin anew with each start. */
const unsavedSlices = new Set(['onboarding', 'mint']);

/** What is found out or fetched again at each start, by slice or controller. */
const unsavedFields: Record<string, readonly string[] | undefined> = {
  user: ['initialScreen', 'isAuthChecked'],
  TokenListController: ['tokenList', 'tokensChainCache'],
  SwapsController: [
    'aggregatorMetadata',
    'aggregatorMetadataLastFetched',
    'chainCache',
    'tokens',
    'tokensLastFetched',
    'topAssets',
    'topAssetsLastFetched',
  ],
  PhishingController: ['phishing', 'whitelist'],
};

/** The entries of longer lists are kept one by one. */
const LONG_LIST = 100;

/** Texts by the records that they hold. State never changes in place, so the same record has the same text. */
const texts = new WeakMap<object, string | undefined>();

/** The last whole text of each slice and controller. */
const lastTexts = new Map<string, string>();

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

function entryText(entry: unknown): string {
  if (typeof entry !== 'object' || entry === null) return stringify(entry) ?? 'null';
  let text = texts.get(entry);
  if (text === undefined) texts.set(entry, (text = stringify(entry) ?? 'null'));
  return text;
}

const fieldText = (value: unknown) =>
  Array.isArray(value) && value.length > LONG_LIST ? `[${value.map(entryText).join(',')}]` : stringify(value);

const recordText = (fields: [string, string | undefined][]) =>
  `{${fields
    .filter(([, text]) => text !== undefined)
    .map(([name, text]) => `${JSON.stringify(name)}:${text}`)
    .join(',')}}`;

/** Text of a slice or of a controller's state. */
function partText(name: string, part: object): string | undefined {
  if (!texts.has(part)) texts.set(part, newPartText(name, part));
  return texts.get(part);
}

function newPartText(name: string, part: object): string | undefined {
  try {
    const unsaved = unsavedFields[name];
    const text = Array.isArray(part)
      ? fieldText(part)!
      : recordText(
          Object.entries(part)
            .filter(([field]) => !unsaved?.includes(field))
            .map(([field, value]) => [field, fieldText(value)]),
        );
    lastTexts.set(name, text);
    return text;
  } catch (error) {
    // One slice that holds something unwritable must not keep the vault from being saved.
    if (name === 'KeyringController') throw error;
    void AppLogger.error(error, { message: `Error persisting ${name}` });
    return lastTexts.get(name);
  }
}

const partTexts = (parts: object) =>
  Object.entries(parts)
    .filter(([, part]) => part)
    .map(([name, part]): [string, string | undefined] => [name, partText(name, part)]);

/** The state as one JSON text. Only what has changed since the last time is written anew. */
export function toSavedText({ engine, ...slices }: RootState): string {
  const saved = Object.fromEntries(Object.entries(slices).filter(([name]) => !unsavedSlices.has(name)));
  const backgroundState = recordText(partTexts(engine.backgroundState));
  const state = recordText([['engine', `{"backgroundState":${backgroundState}}`], ...partTexts(saved)]);
  return `{"version":${version},"state":${state}}`;
}

const revive = (_key: string, value: any) =>
  /^-?\d+$/.test(value?.[BIG_INTEGER]) && Object.keys(value).length === 1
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
