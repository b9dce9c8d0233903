import { readdirSync, readFileSync } from 'node:fs';
import { join } from 'node:path';
import type { LocaleCatalogue } from './LocaleCatalogue';
import { supportedTranslations } from './strings';

type Texts = Map<string, string | readonly string[]>;

const flatten = (tree: LocaleCatalogue, path = ''): [string, string | readonly string[]][] =>
  Object.entries(tree).flatMap(([name, entry]) =>
    typeof entry === 'string' || Array.isArray(entry)
      ? [[path + name, entry as string | readonly string[]] as [string, string | readonly string[]]]
      : flatten(entry as LocaleCatalogue, `${path}${name}.`),
  );
const load = async (locale: string): Promise<Texts> =>
  new Map(flatten(await supportedTranslations[locale]()));

const pieces = (entry: string | readonly string[] = '') => (typeof entry === 'string' ? [entry] : entry);
const placeholders = (entry?: string | readonly string[]) =>
  [
    ...new Set(
      pieces(entry)
        .join(' ')
        .match(/\{\{\w+\}\}|%\{\w+\}/g),
    ),
  ].sort();

/** The Traditional Chinese and the "ug" texts serve the wallet; in the marketplace they leave the word to Japanese. */
const isOfWalletOnly = (key: string) =>
  !/^(borvik|mechanism|shequ|lang0801)\.|^tabbar\.(market|zhiliao|shequ|wode|create|Home)$/.test(key) &&
  !/^kelda\.settings\.(nft|system|yuyue|order|my_order|order_system|online_reserve)$/.test(key) &&
  !/^kelda\.wallet\.(enter_invitationcode|bind_address_error)$/.test(key);

let english: Texts;
beforeAll(async () => {
  english = await load('en');
});

describe.each(['ja', 'ko', 'zh-CN', 'zh-TW', 'ug'])('%s', locale => {
  let texts: Texts;
  beforeAll(async () => {
    texts = await load(locale);
  });

  test('has the keys of the English texts', () => {
    const wanted = [...english.keys()].filter(key => {
      if (locale === 'ug') return isOfWalletOnly(key) && !key.startsWith('kelda.');
      return locale !== 'zh-TW' || (isOfWalletOnly(key) && !key.startsWith('Lumacor.'));
    });
    const has = [...texts.keys()].filter(key => locale !== 'ug' || !key.startsWith('kelda.'));
    expect(has.sort()).toEqual(wanted.sort());
  });

  test('has their placeholders and their lists', () => {
    const shape = (entry?: string | readonly string[]) => [
      typeof entry === 'string' ? 'text' : entry?.length,
      ...placeholders(entry),
    ];
    const different = [...texts].filter(
      ([key, entry]) => shape(entry).join() !== shape(english.get(key)).join(),
    );
    expect(different.map(([key]) => key)).toEqual([]);
  });

  test('says something in its own language everywhere', () => {
    const left = [...texts].filter(([key, entry]) =>
      pieces(entry).some((piece, index) => {
        const isCopy = piece === pieces(english.get(key))[index] && /[a-z]+ [a-z]+ /i.test(piece);
        return piece === '' || (isCopy && locale !== 'ug');
      }),
    );
    expect(left.map(([key]) => key)).toEqual([]);
  });

  // The history picks a row's icon by looking for these two words in its title.
  test.each(['sent', 'received'])('has its word for "%s" in the titles of such transfers alone', word => {
    const titles = [...texts].filter(([key]) => /^transactions\.(self_sent|sent|received)_/.test(key));
    const holding = titles.filter(([, title]) => title.includes(texts.get(`transactions.${word}`) as string));
    expect(holding).toEqual(titles.filter(([key]) => key.includes(word)));
  });
});

test.each([
  ['en', 'en', 'en', 'en'],
  ['ja', 'ja', 'ja', 'ja'],
  ['ko', 'ko', 'ko', 'ko'],
  ['zh-CN', 'zh_CN', 'zh', 'zh_CN'],
  ['zh-TW', 'zh_TW', undefined, 'zh_TW'],
  ['ug', 'en', undefined, 'ug'],
])('%s carries the language codes that pages, records and the back end go by', async (locale, ...codes) => {
  const texts = await load(locale);
  expect(['nft.language', 'borvik.language', 'kelda.lang'].map(key => texts.get(key))).toEqual(codes);
});

test('every text that the app asks for by its full key exists', () => {
  const files = readdirSync(join(__dirname, '..'), { recursive: true, encoding: 'utf8' }).filter(
    name => /\.tsx?$/.test(name) && !name.includes('.test.'),
  );
  const missing = files.flatMap(name =>
    [...readFileSync(join(__dirname, '..', name), 'utf8').matchAll(/\bstrings\(\s*'([^']+)'\s*[,)]/g)]
      .map(match => match[1])
      .filter(key => !english.has(key))
      .map(key => `${name}: ${key}`),
  );
  expect(missing).toEqual([]);
});
