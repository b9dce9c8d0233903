/*
 * Checks the fee advice on its own with a table of prices, then works the gas editors as a user
 * would, finding fields and buttons by their English texts. The steps inside a test build on each
 * other, so their order matters. Queries that start with "getBy" throw when nothing matches and
 * thus serve as assertions without an expect.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';
import { useState } from 'react';
import { setLocale } from 'app/i18n/strings';
import { feeAdvice, type AdviceBounds } from './feeAdvice';
import { FeeMarketGasEditor } from './FeeMarketGasEditor';
import type { FeeNumbers } from './GasEditorProps';
import { LegacyGasEditor } from './LegacyGasEditor';

beforeAll(() => setLocale('en'));

// With a high of 3 the upper limit is 3 × 1.5 = 4.5, and 4.5 itself still passes. The floor is
// checked before the low price, so 0.5 with a floor of 2.2 gets the replacement text.
test.each<[string, AdviceBounds, RegExp | undefined]>([
  ['0.5', {}, /is low/],
  ['4.5', {}, undefined],
  ['4.6', {}, /higher than necessary/],
  ['', {}, undefined],
  ['0.5', { floor: '2.2' }, /at least 2.2 GWEI \(10%/],
  ['2', { floor: '3', isCancel: true }, /at least 3 GWEI \(50%/],
  ['45', { floor: '45' }, undefined],
  ['99', { low: undefined, high: undefined }, undefined],
])('a maximum of "%s" between 1 and 3, with %j', (value, bounds, advice) => {
  // The bounds are spread last, so a row's explicit undefined removes the default low or high.
  expect(feeAdvice('max_fee', value, { low: '1', high: '3', ...bounds })).toEqual(
    advice && expect.stringMatching(advice),
  );
});

/**
 * Keeps the numbers in state, so that what the editor reports through onChange comes back to it as
 * gasFee.
 */
function OnePrice() {
  const [gasFee, setGasFee] = useState<FeeNumbers>({ suggestedGasLimit: '21500', suggestedGasPrice: '0.5' });
  return <LegacyGasEditor view="test" gasEstimateType="eth_gasPrice" gasFee={gasFee} onChange={setGasFee} />;
}

test('the fields step within their bounds, take numbers only, and are put right when they are left', () => {
  render(<OnePrice />);
  const [limit, price] = ['Gas limit', 'Gas price'].map(name => screen.getByLabelText(name));
  expect(screen.queryByRole('radio')).toBeNull();
  fireEvent.press(screen.getByLabelText('Decrease Gas limit'));
  fireEvent.press(screen.getByLabelText('Increase Gas price'));
  expect([limit.props.value, price.props.value]).toEqual(['21500', '1.5']);

  // A second separator, an exponent and a hex prefix are each refused, and the field keeps its
  // last good text.
  for (const text of ['1,5,6', '1e3', '0x10']) {
    fireEvent.changeText(price, text);
    expect(price.props.value).toBe('1.5');
    screen.getByText('Gas price must be a number');
  }

  // An empty limit may stand while the field has focus; leaving it puts in the minimum of 21000.
  fireEvent(limit, 'focus');
  fireEvent.changeText(limit, '');
  expect(limit.props.value).toBe('');
  fireEvent(limit, 'blur');
  expect(limit.props.value).toBe('21000');
  screen.getByText('Gas limit must be at least 21000');
});

test("a page's fee is only shown until the user asks to change it; fiat leads on the main network alone", () => {
  const props = { view: 'test', primaryCurrency: 'Fiat', gasFeeNative: '0.1 ETH', gasFeeConversion: '$200' };
  render(<FeeMarketGasEditor {...props} chainId="1" dappSuggestedGas />);
  screen.getByText('~$200');
  expect(screen.queryByText('Save')).toBeNull();
  fireEvent.press(screen.getByText('Edit suggested gas fee'));
  screen.getByText('Save');
  screen.rerender(<FeeMarketGasEditor {...props} chainId="56" />);
  screen.getByText('~0.1 ETH');
});
