/*
 * Plays key sequences on a rendered `CurrencyKeypad` and checks the text and number of the last
 * change. The helper acts as the caller that keeps the amount.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';
import { CurrencyKeypad, type KeypadChange } from './CurrencyKeypad';

/** Types digits, "." for the separator key, "<" for delete and "!" for delete held down. */
function type(currency: string | undefined, keys: string): KeypadChange {
  let last: KeypadChange = { value: '0', valueAsNumber: 0, pressedKey: 'INITIAL' };
  const keypad = () => (
    <CurrencyKeypad currency={currency} value={last.value} onChange={change => (last = change)} />
  );
  render(keypad());
  for (const key of keys) {
    const name = { '.': 'period', '<': 'delete', '!': 'delete' }[key] ?? key;
    fireEvent(screen.getByTestId(`keypad-${name}`), key === '!' ? 'longPress' : 'press');
    // The keypad holds no amount itself, so each key needs a render with the text the previous one
    // gave.
    screen.rerender(keypad());
  }
  return last;
}

// In euros ".5.0" runs "0,", "0,5", unchanged at the second separator, then "0,50".
it.each([
  ['usd', '0012.509', '12.50', 12.5],
  ['EUR', '12.5', '12,5', 12.5],
  ['EUR', '.5.0', '0,50', 0.5],
  ['JPY', '12.5', '125', 125],
  ['native', '.000001', '0.000001', 0.000001],
  ['NATIVE', '1.5', '15', 15],
  ['constructor', '1.5', '15', 15],
  [undefined, '1.5', '15', 15],
  ['USD', '12.<<', '1', 1],
  ['USD', '1<<', '0', 0],
  ['USD', '123.4!', '0', 0],
])('in %s the keys %s give %s', (currency, keys, value, valueAsNumber) => {
  expect(type(currency, keys)).toMatchObject({ value, valueAsNumber });
});
