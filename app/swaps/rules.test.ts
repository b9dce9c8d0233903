import { NATIVE_SWAPS_TOKEN_ADDRESS } from 'app/engine/swaps';
import { isBlocked, pickToken, switchTokens, type SwapPair } from './amount/swapPair';
import { findTokens } from './tokens/findTokens';
import { missingFunds } from './trade/missingFunds';
import { priceWarning } from './trade/priceWarning';

const token = (symbol: string, address: string, occurrences = 2) => ({
  symbol,
  address,
  decimals: 18,
  occurrences,
});
const coin = token('BNB', NATIVE_SWAPS_TOKEN_ADDRESS, 0);
const wrapped = token('WBNB', '0xbb4cdb9cbd36b01bd1cbaebf2de08d9173bc095c');
const gold = token('GOLD', `0x${'1'.repeat(40)}`);
const rare = token('RARE', `0x${'1'.repeat(39)}2`, 1);

test('wrapping has no slippage, and the pair after it has the usual one', () => {
  const chosen = pickToken({ source: coin, slippage: 1 }, 'destination', gold, '56');
  const wrapping = pickToken(chosen, 'destination', wrapped, '56');
  const after = pickToken(switchTokens(wrapping), 'source', gold, '56');
  const elsewhere = pickToken(chosen, 'destination', wrapped, '1');
  expect([chosen, wrapping, after, elsewhere].map(pair => pair.slippage)).toEqual([1, 0, 3, 1]);
});

test('an acknowledgment holds for one destination only', () => {
  const seen: SwapPair = { source: coin, destination: rare, slippage: 3, isAcknowledged: true };
  expect(isBlocked(pickToken(seen, 'source', gold, '56'))).toBe(false);
  expect(isBlocked(pickToken(seen, 'destination', { ...gold, occurrences: 1 }, '56'))).toBe(true);
  expect([switchTokens(seen), switchTokens(switchTokens(seen))].map(isBlocked)).toEqual([false, true]);
});

test('a search forgives a slip, but not in an address', () => {
  expect(findTokens([coin, gold], 'goldd')).toEqual([gold]);
  expect(findTokens([coin, gold], rare.address)).toEqual([]);
  expect(findTokens([gold, rare], ` ${rare.address} `)).toEqual([rare]);
});

const LOT = 10n ** 24n;

test.each([
  ['coins that just cover amount and gas', coin, LOT + 50n, LOT + 50n, undefined],
  [
    'coins one wei short of the gas',
    coin,
    LOT + 49n,
    LOT + 49n,
    { amount: 1n, isCoin: true, isForGas: true },
  ],
  ['coins short of the amount', coin, LOT - 1n, LOT - 1n, { amount: 51n, isCoin: true, isForGas: false }],
  ['tokens one unit short', gold, LOT - 1n, 0n, { amount: 1n, isCoin: false, isForGas: false }],
  ['tokens without enough gas', gold, LOT, 20n, { amount: 30n, isCoin: true, isForGas: true }],
  ['tokens with their gas', gold, LOT, 50n, undefined],
])('what is missing with %s', (_, sourceToken, source, coins, missing) => {
  const trade = {
    sourceToken,
    destinationToken: rare,
    sourceAmount: String(LOT),
    slippage: 3,
    walletAddress: '',
    chainId: '56',
  };
  expect(missingFunds(trade, { source, coins }, 50n)).toEqual(missing);
});

test('each kind of price warning has a level of its own to acknowledge', () => {
  const warnings = [
    { bucket: 'medium', ratio: 1.06789 },
    { bucket: 'high', ratio: 1.2 },
    { bucket: 'medium', calculationError: 'No price' },
    { calculationError: 'No price' },
  ].map(priceWarning);
  expect(warnings.map(one => [one?.isSevere, one?.difference])).toEqual([
    [false, 6.79],
    [true, 20],
    [false, undefined],
    [false, undefined],
  ]);
  expect(new Set(warnings.map(one => one?.level).filter(Boolean)).size).toBe(4);
  expect(priceWarning({ bucket: 'low', ratio: 1.01, calculationError: '' })).toBeUndefined();
});
