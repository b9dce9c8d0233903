import { StorageKeys } from 'app/StorageKeys';
import { keyValueStore } from 'platform/storage';
import {
  currentLocale,
  getLanguages,
  onLocaleChange,
  setLocale,
  shippedCatalogues,
  strings,
  supportedTranslations,
} from './strings';

beforeEach(() => setLocale('en'));

test('fills placeholders of both forms, each time they stand in the text', () => {
  const text = strings('transaction.not_enough_for_gas', { ticker: 'BNB' });
  expect(text.match(/BNB/g)).toHaveLength(2);
  expect(strings('app_settings.endpoint_returned_different_chain_id', { chainIdReturned: 97 })).toMatch(
    /: 97$/,
  );
  expect(strings('swaps.max_slippage_amount')).toContain('{{slippage}}');
});

test('gives lists piece by piece, with their placeholders filled', () => {
  expect(strings('reveal_credential.seed_phrase_explanation')).toHaveLength(8);
  const pieces = strings('reveal_credential.reveal_credential_modal', { credentialName: 'Private Key' });
  expect(pieces).toHaveLength(5);
  expect(pieces[0]).toBe('Your Private Key provides ');
});

test('keeps the chosen language under the code of its catalogue', async () => {
  await setLocale('zh_CN');
  expect(currentLocale()).toBe('zh-CN');
  expect(await keyValueStore.getItem(StorageKeys.LANGUAGE)).toBe('zh-CN');
  expect(strings('nft.language')).toBe('zh_CN');
});

test('the last of several wishes counts, whichever catalogue comes first', async () => {
  const changed = jest.fn();
  const stop = onLocaleChange(changed);
  await Promise.all([setLocale('ko'), setLocale('ja')]);
  stop();
  expect(currentLocale()).toBe('ja');
  expect(changed).toHaveBeenCalledTimes(1);
});

test('Japanese answers for unknown languages and for what a language lacks', async () => {
  const home = strings('tabbar.Home', { locale: 'ja' });
  await setLocale('de');
  expect(strings('tabbar.Home')).toBe(home);
  await setLocale('zh-TW');
  expect(strings('tabbar.Home')).toBe(home);
  expect(strings('constructor.name', 'Fallback')).toBe('Fallback');
});

test('no locale leads to a further catalogue', async () => {
  const further = Object.keys(shippedCatalogues).filter(code => !(code in supportedTranslations));
  expect(further).toEqual(['de', 'el', 'es', 'fr', 'hi', 'id', 'pt', 'ru', 'tl', 'tr', 'vi']);
  for (const code of further) {
    await setLocale(code);
    expect(strings('login.title')).toBe(strings('login.title', { locale: 'ja' }));
  }
});

test('a catalogue that could not be loaded comes with the next wish for it', async () => {
  const japanese = strings('login.title', { locale: 'ja' });
  jest.spyOn(supportedTranslations, 'ug').mockRejectedValueOnce(new Error('offline'));
  await setLocale('ug');
  expect(strings('login.title')).toBe(japanese);
  const changed = jest.fn();
  const stop = onLocaleChange(changed);
  await setLocale('ug');
  stop();
  expect(strings('login.title')).toBe('Welcome Back!');
  expect(changed).toHaveBeenCalledTimes(1);
});

test('another language can be asked for a single text', async () => {
  await setLocale('ja');
  expect(strings('onboarding_carousel.title1', { locale: 'en' })).toBe('Welcome to Lumacor');
});

test('lists the languages in a fixed order', () => {
  expect(Object.keys(getLanguages())).toEqual(['en', 'ja', 'zh_CN', 'zh_TW', 'ug']);
});
