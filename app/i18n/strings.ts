import { I18nManager } from 'react-native';
import { StorageKeys } from 'app/StorageKeys';
import { keyValueStore } from 'platform/storage';
import type { LocaleCatalogue } from './LocaleCatalogue';
import { jaCatalogue } from './locales/ja';

/** Texts that a screen styles piece by piece come as lists. */
type ListKey =
  | 'reveal_credential.seed_phrase_explanation'
  | 'reveal_credential.seed_phrase_warning_explanation'
  | 'reveal_credential.reveal_credential_modal';

type TextParams = Record<string, unknown> & { locale?: string };

const DEFAULT_LOCALE = 'ja';

type CatalogueLoaders = Record<string, () => Promise<LocaleCatalogue>>;

/** Each catalogue is loaded when its language is first needed. Japanese is always loaded, as the fallback. */
export const shippedCatalogues: CatalogueLoaders = {
  de: () => import('./locales/de').then(m => m.deCatalogue),
  el: () => import('./locales/el').then(m => m.elCatalogue),
  en: () => import('./locales/en').then(m => m.enCatalogue),
  es: () => import('./locales/es').then(m => m.esCatalogue),
  fr: () => import('./locales/fr').then(m => m.frCatalogue),
  hi: () => import('./locales/hi').then(m => m.hiCatalogue),
  id: () => import('./locales/id').then(m => m.idCatalogue),
  ja: async () => jaCatalogue,
  ko: () => import('./locales/ko').then(m => m.koCatalogue),
  pt: () => import('./locales/pt').then(m => m.ptCatalogue),
  ru: () => import('./locales/ru').then(m => m.ruCatalogue),
  tl: () => import('./locales/tl').then(m => m.tlCatalogue),
  tr: () => import('./locales/tr').then(m => m.trCatalogue),
  vi: () => import('./locales/vi').then(m => m.viCatalogue),
  'zh-CN': () => import('./locales/zh-CN').then(m => m.zhCNCatalogue),
  'zh-TW': () => import('./locales/zh-TW').then(m => m.zhTWCatalogue),
  ug: () =>
    Promise.all([import('./locales/ug'), import('./locales/en')]).then(([ug, en]) =>
      ug.ugCatalogue(en.enCatalogue),
    ),
};

/** The languages that can be shown. No locale leads to the other catalogues, which lack too many screens. */
export const supportedTranslations: CatalogueLoaders = Object.fromEntries(
  ['en', 'ja', 'zh-CN', 'zh-TW', 'ug', 'ko'].map(locale => [locale, shippedCatalogues[locale]]),
);

/** The app is never mirrored, in no language. */
export const isRTL = false;
I18nManager.allowRTL(isRTL);

const catalogues: Record<string, LocaleCatalogue | undefined> = { [DEFAULT_LOCALE]: jaCatalogue };
const listeners = new Set<() => void>();
let current = DEFAULT_LOCALE;
let changes = 0;

export const currentLocale = () => current;

/** For callers that only read the code of the language, such as number formatters. */
export const i18n = {
  get locale() {
    return current;
  },
};

/** Tells when texts have changed their language; returns the way to stop listening. */
export const onLocaleChange = (listener: () => void) => {
  listeners.add(listener);
  return () => void listeners.delete(listener);
};

const isKnown = (locale: string) => Object.hasOwn(supportedTranslations, locale);

/** A catalogue that cannot be loaded leaves its texts to the Japanese one. */
export async function loadCatalogue(locale: string) {
  if (catalogues[locale] || !isKnown(locale)) return;
  try {
    catalogues[locale] = await supportedTranslations[locale]();
  } catch {
    // The next request for this language tries again.
  }
}

/** Switches the language once its catalogue has loaded. If several switches overlap, the last one wins. */
async function applyLocale(locale: string) {
  const change = ++changes;
  const wasThere = !!catalogues[locale];
  if (!wasThere) await loadCatalogue(locale);
  if (change !== changes || (locale === current && wasThere)) return;
  current = locale;
  listeners.forEach(listener => listener());
}

/** Applies and keeps the user's language. Resolves when texts come in it; never fails. */
export async function setLocale(locale: string): Promise<void> {
  const code = locale === 'zh_CN' ? 'zh-CN' : locale === 'zh_TW' ? 'zh-TW' : locale;
  void keyValueStore.setItem(StorageKeys.LANGUAGE, code).catch(() => undefined);
  await applyLocale(code);
}

async function restoreLocale() {
  const before = changes;
  const stored = await keyValueStore.getItem(StorageKeys.LANGUAGE).catch(() => null);
  if (stored && changes === before) await applyLocale(stored);
}

/** Resolves when the language of the last run is back: the first screen waits for it. */
export const localeReady: Promise<void> = restoreLocale();

export const getLanguages = (): Record<string, string> => ({
  en: 'English',
  ja: '日本語',
  zh_CN: '简体中文',
  zh_TW: '繁体中文',
  ug: 'ئۇيغۇر',
});

type Entry = LocaleCatalogue[string] | undefined;

function find(catalogue: Entry, key: string): string | readonly string[] | undefined {
  let entry: Entry = catalogue;
  for (const name of key.split('.')) {
    if (typeof entry !== 'object' || Array.isArray(entry) || !Object.hasOwn(entry, name)) return undefined;
    entry = (entry as LocaleCatalogue)[name];
  }
  return typeof entry === 'string' || Array.isArray(entry) ? entry : undefined;
}

const fill = (text: string, params: TextParams) =>
  text.replace(/\{\{(\w+)\}\}|%\{(\w+)\}/g, (placeholder, first?: string, second?: string) => {
    const name = first ?? second ?? '';
    return Object.hasOwn(params, name) ? String(params[name] ?? '') : placeholder;
  });

/**
 * The text of a key in the user's language, with its placeholders filled:
 * `strings('swaps.max_slippage_amount', { slippage: '2%' })`.
 * `locale` in `params` asks for another language, once `loadCatalogue` has brought it.
 * A plain text as second argument stands in for a missing key.
 */
export function strings(key: ListKey, params?: TextParams): string[];
export function strings(key: string, params?: TextParams | string): string;
export function strings(key: string, params: TextParams | string = {}): string | string[] {
  const given = typeof params === 'string' ? {} : params;
  const found = find(catalogues[given.locale ?? current], key) ?? find(jaCatalogue, key);
  if (found === undefined) return typeof params === 'string' ? params : key;
  return typeof found === 'string' ? fill(found, given) : found.map(text => fill(text, given));
}
