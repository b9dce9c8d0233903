/*
 * Checks which records count as a token's history, and how the swap button reacts to its three
 * flags. One table feeds single records to concernsToken beside a fixed set of swaps, the other
 * renders the button, presses it and looks for the callback or the sheet's title.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';
import { getSwapsContractAddress } from 'app/engine/swapsContracts';
import { setLocale } from 'app/i18n/strings';
import type { TransactionRecord } from 'kit/transactions/TransactionRecord';
import { concernsToken } from './concernsToken';
import { SwapEntryButton } from './SwapEntryButton';

const swapsContract = getSwapsContractAddress('56');
const swaps = {
  bought: { sourceToken: { address: '0xcd' }, destinationToken: { address: '0xab' } },
  other: { sourceToken: { address: '0xcd' } },
};
const transferOf = (contractAddress: string) => ({
  isTransfer: true,
  transferInformation: { contractAddress },
});

// The payment in coins has the id of a known swap but goes to '0xfriend': the id alone is not
// enough, the call must also reach the chain's swaps contract.
test.each([
  ['a call of its contract', '0xab', {}, true],
  ['a transfer of it', '0xme', transferOf('0xab'), true],
  ['a transfer of another token', '0xme', transferOf('0xcd'), false],
  ['a swap into it', swapsContract, { id: 'bought' }, true],
  ['a swap of others', swapsContract, { id: 'other' }, false],
  ['a payment in coins', '0xfriend', { id: 'bought' }, false],
  ['a new contract', undefined, {}, false],
])('%s in the history of a token', (_, to, fields, isListed) => {
  // The token is passed as '0xAB' while the rows say '0xab', so a hit also needs a comparison that
  // ignores letter case.
  const record = { transaction: { to }, ...fields } as TransactionRecord;
  expect(concernsToken(record, '0xAB', '56', swaps)).toBe(isListed);
});

// With all three flags false only the network's title is expected, which pins the order of the
// checks.
test.each([
  [false, false, false, 'Swaps not available'],
  [true, false, false, 'Can’t swap this token'],
  [true, true, false, 'Temporarily unavailable'],
  [true, true, true, undefined],
])('network %p, asset %p, live %p: the swap button says %p', async (network, asset, live, title) => {
  await setLocale('en');
  const onPress = jest.fn();
  render(
    <SwapEntryButton
      isNetworkAllowed={network}
      isAssetAllowed={asset}
      isFeatureLive={live}
      onPress={onPress}
    />,
  );
  fireEvent.press(screen.getByRole('button', { name: 'Swap' }));
  expect(onPress).toHaveBeenCalledTimes(title ? 0 : 1);
  if (title) expect(screen.getByText(title)).toBeTruthy();
});
