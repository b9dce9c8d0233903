import { readAmount } from 'app/engine/readAmount';
import { setLocale } from 'app/i18n/strings';
import type { AssetRecord } from 'app/store/slices/transaction';
import { buildTransfer } from './buildTransfer';
import { readTransfer } from './readTransfer';
import { validateAmount } from './validateAmount';

const ME = '0xf39Fd6e51aad88F6F4ce6aB8827279cffFb92266';
const ALICE = '0x70997970C51812dc3A010C7d01b50e0d17dc79C8';
const CONTRACT = '0x48D70B2983fd3651601F50541dDf7bCC61354CA4';
const KITTIES = '0x06012c8cf97BEaD5deAe237070F9587f8E7A266d';
const SOULBOUND = '0x6EbeAf8e8E946F0716E6533A6f2cefc83f60e8Ab';
const HUGE_ID = '115792089237316195423570985008687907853269984665640564039457584007913129639935';

const coin: AssetRecord = { isETH: true, symbol: 'BNB', address: '' };
const token: AssetRecord = { address: CONTRACT, symbol: 'SIX', decimals: 6 };
const heron: AssetRecord = { address: CONTRACT, tokenId: HUGE_ID, standard: 'ERC721' };
const kitty: AssetRecord = { address: KITTIES, tokenId: '1234', standard: 'ERC721' };

beforeAll(() => setLocale('en'));

test.each<[string, number, bigint | undefined]>([
  ['1.5', 18, 1500000000000000000n],
  ['1,5', 6, 1500000n],
  [' 1 000 ', 0, 1000n],
  ['.5', 1, 5n],
  ['0', 18, 0n],
  ['123456789012345678901234567890.123456', 6, 123456789012345678901234567890123456n],
  ['1,000.5', 18, undefined],
  // Who means twelve thousand would pay a thousandth of it.
  ['12,000', 18, undefined],
  ['0,125', 3, 125n],
  ['0.1234567', 6, undefined],
  ['1.5', 0, undefined],
  ['-1', 18, undefined],
  ['1e3', 18, undefined],
  ['0x10', 18, undefined],
  ['１', 18, undefined],
  ['.', 18, undefined],
  ['', 18, undefined],
])('the amount "%s" with %i decimals', (text, decimals, units) => {
  expect(readAmount(text, decimals)).toBe(units);
});

const word = (value: string | bigint) =>
  (typeof value === 'bigint' ? value.toString(16) : value.slice(2).toLowerCase()).padStart(64, '0');

test('each kind of asset moves in its own way, and is read back as what it is', () => {
  const to = ALICE;
  const cases: [AssetRecord, bigint, ReturnType<typeof buildTransfer>][] = [
    [coin, 10n ** 18n, { to, value: '0xde0b6b3a7640000' }],
    [token, 1500000n, { to: CONTRACT, value: '0x0', data: `0xa9059cbb${word(ALICE)}${word(1500000n)}` }],
    [heron, 1n, { to: CONTRACT, value: '0x0', data: `0x23b872dd${word(ME)}${word(ALICE)}${'f'.repeat(64)}` }],
    [kitty, 1n, { to: KITTIES, value: '0x0', data: `0xa9059cbb${word(ALICE)}${word(1234n)}` }],
  ];
  for (const [asset, amount, transfer] of cases) {
    expect(buildTransfer({ asset, from: ME, to, amount })).toEqual(transfer);
    expect(readTransfer(asset, { ...transfer, from: ME })).toEqual({ recipient: ALICE, amount });
  }
});

test('nothing is built for what cannot be sent', () => {
  const send = (asset: AssetRecord, to = ALICE) => buildTransfer({ asset, from: ME, to, amount: 1n });
  expect(send({ ...heron, standard: 'ERC1155' })).toBeUndefined();
  expect(send({ address: SOULBOUND, tokenId: '1' })).toBeUndefined();
  expect(send(coin, 'alice.eth')).toBeUndefined();
  expect(send(token, '')).toBeUndefined();
});

test('a transaction that does something else is not taken for the transfer', () => {
  const transfer = { ...buildTransfer({ asset: token, from: ME, to: ALICE, amount: 1n }), from: ME };
  expect(readTransfer(coin, transfer)).toBeUndefined();
  expect(readTransfer({ ...token, address: KITTIES }, transfer)).toBeUndefined();
  expect(readTransfer(token, { ...transfer, value: '0x1' })).toBeUndefined();
  expect(readTransfer(token, { ...transfer, data: '0x' })).toBeUndefined();
  const other = buildTransfer({ asset: { ...heron, tokenId: '5' }, from: ME, to: ALICE });
  expect(readTransfer(heron, { ...other, from: ME })).toBeUndefined();
  expect(readTransfer({ ...heron, tokenId: '5' }, { ...other, from: ALICE })).toBeUndefined();
});

test('who can pay, and what is missing', () => {
  const accounts = { [ME]: { balance: '0xde0b6b3a7640000' }, [ALICE]: { balance: '0x0' } };
  const check = (asset: AssetRecord, amount: bigint, total: bigint, more = {}, from = ME) =>
    validateAmount({
      asset,
      transaction: { ...buildTransfer({ asset, from, to: KITTIES, amount }), from },
      total,
      accounts,
      ticker: 'BNB',
      ...more,
    });
  const one = 10n ** 18n;
  expect(check(coin, 1n, one)).toBeUndefined();
  expect(check(coin, 1n, one + one / 2n)).toEqual({
    message: 'You need 0.5 more BNB to complete this transaction.',
    over: true,
  });
  expect(check(coin, 1n, one, {}, ALICE.toLowerCase())).toMatchObject({ over: true });
  expect(check(heron, 1n, one + 1n)).toMatchObject({ over: true });
  expect(check(token, 5n, 1n, { tokenBalance: '0x5' })).toBeUndefined();
  const lacking = { message: 'Insufficient SIX', over: false };
  expect(check(token, 6n, 1n, { tokenBalance: '0x5' })).toEqual(lacking);
  expect(check(token, 0n, 1n)).toMatchObject({ message: 'Unable to load balance', over: false });
  expect(check(coin, 1n, 1n, { transaction: { from: ME, to: ALICE } })?.message).toBe('Invalid amount');
});
