import { readdirSync, readFileSync } from 'node:fs';
import { join } from 'node:path';
import type { LocaleCatalogue } from './LocaleCatalogue';
import { shippedCatalogues } from './strings';

type Texts = Map<string, string | readonly string[]>;

const flatten = (tree: LocaleCatalogue, path = ''): [string, string | readonly string[]][] =>
  Object.entries(tree).flatMap(([name, entry]) =>
    typeof entry === 'string' || Array.isArray(entry)
      ? [[path + name, entry as string | readonly string[]] as [string, string | readonly string[]]]
      : flatten(entry as LocaleCatalogue, `${path}${name}.`),
  );
const load = async (locale: string): Promise<Texts> => new Map(flatten(await shippedCatalogues[locale]()));

const pieces = (entry: string | readonly string[] = '') => (typeof entry === 'string' ? [entry] : entry);
const placeholders = (entry?: string | readonly string[]) =>
  [
    ...new Set(
      pieces(entry)
        .join(' ')
        .match(/\{\{\w+\}\}|%\{\w+\}/g),
    ),
  ].sort();

const shape = (entry?: string | readonly string[]) =>
  [typeof entry === 'string' ? 'text' : entry?.length, ...placeholders(entry)].join();
const keysWhere = (texts: Texts, isMeant: (entry: string | readonly string[], key: string) => boolean) =>
  [...texts].filter(([key, entry]) => isMeant(entry, key)).map(([key]) => key);

/** The Traditional Chinese and "ug" catalogues cover only the wallet; marketplace texts fall back to Japanese. */
const isOfWalletOnly = (key: string) =>
  !/^(borvik|mechanism|shequ|lang0801)\.|^tabbar\.(market|zhiliao|shequ|wode|create|Home)$/.test(key) &&
  !/^kelda\.settings\.(nft|system|yuyue|order|my_order|order_system|online_reserve)$/.test(key) &&
  !/^kelda\.wallet\.(enter_invitationcode|bind_address_error)$/.test(key);

/** What every language writes as English does. */
const NAMES =
  /\b(NFT|GameFi|OK|ETH|SAI|DAI|LMR|ID|Nonce|Blockies|Alipay|English|Lumacor|Transak|MoonPay|Apple Pay)\b|\w+:\S+/g;
const KANA = /[\u3040-\u30ff]/;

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
    const differs = keysWhere(texts, (entry, key) => shape(entry) !== shape(english.get(key)));
    // Each language takes those parts of a date that it needs.
    expect(differs.filter(key => key !== 'date.pattern')).toEqual([]);
  });

  test('says something in its own language everywhere', () => {
    const left = [...texts].filter(([key, entry]) =>
      pieces(entry).some((piece, index) => {
        const isCopy =
          piece === pieces(english.get(key))[index] && /[a-z]{2}/i.test(piece.replace(NAMES, ''));
        return piece === '' || (isCopy && locale !== 'ug');
      }),
    );
    expect(left.map(([key]) => key)).toEqual([]);
  });

  test('writes in its own letters', () => {
    const foreign = { ko: /[\u3040-\u30ff\u4e00-\u9fff]/, 'zh-CN': KANA, 'zh-TW': KANA }[locale];
    const left = keysWhere(texts, entry => !!foreign?.test(String(entry)));
    expect(left.filter(key => !/^borvik\.(Chinese|Japanese)$/.test(key))).toEqual([]);
  });

  // The history picks a row's icon by looking for these two words in its title.
  test.each(['sent', 'received'])('has its word for "%s" in the titles of such transfers alone', word => {
    const titles = [...texts].filter(([key]) => /^transactions\.(self_sent|sent|received)_/.test(key));
    const holding = titles.filter(([, title]) => title.includes(texts.get(`transactions.${word}`) as string));
    expect(holding).toEqual(titles.filter(([key]) => key.includes(word)));
  });
});

// German defines the keys of the further catalogues, so a key that is new in English does not affect them.
describe('the further catalogues', () => {
  const OWN_KEYS = ['high_label', 'high_text', 'medium_label', 'medium_text'].map(
    name => `edit_gas_fee_eip1559.learn_more.${name}`,
  );
  const NAMES = 'OK ID ETH SAI DAI Ether Dapps NFTs Blockies Transak MoonPay Apple Pay';
  const CODES = [
    'unit.empty_data',
    'login.wrong_password_error_android',
    'network_information.learn_more_url',
  ];
  const namespaceOf = (key: string) => key.split('.')[0];
  const wordsOf = (text: string): string[] => text.toLowerCase().match(/[a-z]+/g) ?? [];

  let german: Texts;
  let tree: string[];
  beforeAll(async () => {
    german = await load('de');
    tree = [...german.keys()];
  });

  test('share a tree of English keys, in the English order within each namespace', () => {
    const inTree = new Set(tree);
    const namespaces = [...new Set(tree.map(namespaceOf))];
    const known = [...english.keys()].filter(key => inTree.has(key));
    const ordered = namespaces.flatMap(name => known.filter(key => namespaceOf(key) === name));
    expect(tree.filter(key => !OWN_KEYS.includes(key))).toEqual(ordered);
    // A text that all of these catalogues have lost or gained shows only here.
    expect([namespaces.length, [...german.values()].flatMap(pieces).length]).toEqual([102, 1633]);
  });

  // The last namespace that each one holds, and the words that its language writes as English does.
  describe.each([
    [
      'de',
      'network_information',
      'Jan Feb Apr Jun Jul Aug Sept Nov Info Wallet Browser Link Links Symbol optional Fiat System Text Hardware Nonce Details Name Deeplink Status Hash Token',
    ],
    ['el', 'network_information', 'Nonce Hash Token'],
    ['es', 'account_backup_step_1', 'Error No Token Tokens General Experimental Fiat Nonce Total Hash min'],
    ['fr', 'app_settings', 'Transactions Description Source Type Contacts Native'],
    ['hi', 'choose_password', ''],
    ['id', 'app_settings', 'Jan Feb Mar Apr Jun Jul Sept Nov Info Transfer Browser Fiat'],
    ['pt', 'app_settings', 'Tokens Link Experimental'],
    ['ru', 'choose_password', ''],
    [
      'tl',
      'app_settings',
      'Mar Password Secret Recovery Phrase Error Wallet Browser Collectible Address Link Search Engine Advanced Chain Native Fiat Privacy',
    ],
    ['tr', 'app_settings', 'Mar May'],
    ['vi', 'collectible', ''],
  ])('%s', (code, lastNamespace, alike) => {
    let texts: Texts;
    beforeAll(async () => {
      texts = await load(code);
    });

    test(`holds the tree through ${lastNamespace}`, () => {
      expect([...texts.keys()]).toEqual(tree.slice(0, tree.map(namespaceOf).lastIndexOf(lastNamespace) + 1));
    });

    test('has the English placeholders and lists', () => {
      const differs = keysWhere(texts, (entry, key) => shape(entry) !== shape(english.get(key) ?? ''));
      expect(differs).toEqual([]);
    });

    test('has no empty text, and no English one beyond names and signs', () => {
      const allowed = wordsOf(`${NAMES} ${alike}`);
      const isCopy = (piece: string, original?: string) =>
        piece === original && wordsOf(piece).some(word => !allowed.includes(word));
      const left = keysWhere(texts, (entry, key) =>
        pieces(entry).some(
          (piece, index) =>
            piece === '' || (!CODES.includes(key) && isCopy(piece, pieces(english.get(key))[index])),
        ),
      );
      expect(left).toEqual([]);
    });

    test('calls the wallet Vexel', () => {
      const naming = (name: string) => keysWhere(texts, entry => String(entry).includes(name));
      const named = keysWhere(texts, (_, key) => String(english.get(key)).includes('Lumacor'));
      expect([naming('Vexel'), naming('Lumacor')]).toEqual([named, []]);
    });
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

/** The keys that a file asks `strings` for, also through a shorthand of its own that puts a namespace in front. */
function askedKeys(source: string): string[] {
  const namesGivenTo = (callee: string) =>
    [...source.matchAll(new RegExp(`(?<![\\w.])${callee}\\(\\s*'([^']+)'\\s*[,)]`, 'g'))].map(
      match => match[1],
    );
  const shorthands = source.matchAll(/const (\w+) = \((\w+)\b[^=]*=>\s+strings\(`([\w.]+)\$\{\2\}`/g);
  return [
    ...namesGivenTo('strings'),
    ...[...shorthands].flatMap(([, callee, , prefix]) => namesGivenTo(callee).map(name => prefix + name)),
  ];
}

test('every text that the app asks for by name exists', () => {
  const files = readdirSync(join(__dirname, '..'), { recursive: true, encoding: 'utf8' }).filter(
    name => /\.tsx?$/.test(name) && !name.includes('.test.'),
  );
  const missing = files.flatMap(name =>
    askedKeys(readFileSync(join(__dirname, '..', name), 'utf8'))
      .filter(key => !english.has(key))
      .map(key => `${name}: ${key}`),
  );
  expect(missing).toEqual([]);
});
