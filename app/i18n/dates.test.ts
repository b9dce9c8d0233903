import { toDateFormat } from './dates';
import { setLocale } from './strings';

test.each([
  [new Date(2030, 2, 5, 15, 7), 'Mar 5 at 3:07 pm'],
  [new Date(2030, 0, 1, 0, 0), 'Jan 1 at 12:00 am'],
  [new Date(2030, 8, 30, 12, 0), 'Sept 30 at 12:00 pm'],
])('%s reads "%s"', async (date, text) => {
  await setLocale('en');
  expect(toDateFormat(date.getTime())).toBe(text);
});

test.each([
  ['ja', '12月26日 15:07'],
  ['ko', '12월 26일 15:07'],
  ['zh_CN', '12月26日 15:07'],
  ['zh_TW', '12月26日 15:07'],
  ['ug', 'Dec 26 at 3:07 pm'],
])('in %s a date reads "%s"', async (locale, text) => {
  await setLocale(locale);
  expect(toDateFormat(new Date(2030, 11, 26, 15, 7))).toBe(text);
});
