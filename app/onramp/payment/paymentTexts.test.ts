/*
 * Pins the wording of delays and limits around the points where the unit or the third changes.
 */
import { setLocale } from 'app/i18n/strings';
import { delayText, limitText } from './paymentTexts';

beforeAll(() => setLocale('en'));

// After a lower end of 0 the upper end picks the unit, so 90 minutes round to 2 hours; 30 to 120
// stays in minutes.
it.each([
  [0, 0, 'Instant'],
  [0, 1, 'Less than 1 min'],
  [0, 59, 'Less than 59 mins'],
  [0, 60, 'Less than 1 hour'],
  [0, 90, 'Less than 2 hours'],
  [0, 1440, 'Less than 1 business day'],
  [30, 120, '30 - 120 mins'],
  [60, 2880, '1 - 48 hours'],
  [1440, 4320, '1 - 3 business days'],
])('%d to %d minutes read "%s"', (least, most, text) => expect(delayText([least, most])).toBe(text));

it.each([
  [0, 3, 'lowest'],
  [1, 3, 'lowest'],
  [2, 4, 'medium'],
  [3, 5, 'medium'],
  [4, 5, 'highest'],
])('tier %d of %d is the %s', (tier, count, word) => expect(limitText([tier, count])).toBe(`${word} limit`));
