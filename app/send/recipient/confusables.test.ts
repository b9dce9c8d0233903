/*
 * Checks which characters of a name are reported as look-alikes, and the sentences that explain
 * them.
 */
import { setLocale } from 'app/i18n/strings';
import { collectConfusables, getConfusablesExplanations } from './confusables';

beforeAll(() => setLocale('en'));

// Repeats stay and order counts: both zeros of 'al1ce00.eth' are listed, after the '1'.
test.each([
  ['alice.eth', []],
  ['memory.eth', []],
  ['al1ce00.eth', ['1', '0', '0']],
  ['аlісе.eth', ['а', 'і', 'с', 'е']],
  ['ali\u200bce.eth', ['\u200b']],
  ['𝐚lice.eth', ['𝐚']],
  ['ﬁne.eth', ['ﬁ']],
  ['αlice\u200d', ['α', '\u200d']],
])('look-alikes in "%s"', (name, found) => {
  expect(collectConfusables(name)).toEqual(found);
});

test('each danger is explained once', () => {
  expect(getConfusablesExplanations(['0', '0', '1', 'а', '\u200b', '\ufeff'])).toEqual([
    "'0' is similar to 'O'",
    "'1' is similar to 'l'",
    "'а' is similar to 'a'",
    'contains zero width character',
  ]);
});
