/*
 * Pins how `parseRequester` splits a recorded origin into the kind of requester and its host,
 * including addresses that carry another site's URL or a second "wc::" inside them.
 */
import { parseRequester } from './parseRequester';

it.each([
  ['shop.example.org', 'page', 'shop.example.org'],
  ['wc::shop.example.org', 'peer', 'shop.example.org'],
  [
    'wc::http://bank.example.org@evil.example.org:8080/wc::https://bank.example.org',
    'peer',
    'evil.example.org',
  ],
  ['https://evil.example.org/wc::https://bank.example.org', 'page', 'evil.example.org'],
  ['wc::deeplink', 'peer', 'deeplink'],
  ['deeplink', 'deeplink', ''],
  ['qr-code', 'qr-code', ''],
])('%s is a %s named "%s"', (origin, kind, host) => {
  expect(parseRequester(origin)).toMatchObject({ kind, host });
});
