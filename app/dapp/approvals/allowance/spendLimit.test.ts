import { generateApproveData, UNLIMITED } from 'app/engine/transactionData';
import { readPlainApproval } from '../transaction/readPlainApproval';
import { readSpendLimit, renderAllowance, withLimit } from './spendLimit';

it.each<readonly [string, bigint | undefined]>([
  ['1.5', 1_500_000n],
  ['1,5', 1_500_000n],
  ['9007199254740993.000001', 9007199254740993_000001n],
  ['9'.repeat(80), UNLIMITED],
  ...['1.499999', '', '2.0000001', '.', '-2', '2e3', '0x20', '2.0.0'].map(text => [text, undefined] as const),
])('the limit "%s" of a token with 6 decimals, at least 1.5', (text, expected) => {
  const { limit, error } = readSpendLimit(text, 6, 1_500_000n);
  expect(limit).toBe(expected);
  expect(!!error).toBe(expected === undefined);
});

it('a limit with a comma that could mean two things is told how to be written', () =>
  expect(readSpendLimit('1,200', 18, 0n).error).toBe('カンマを使わずに入力してください（例：1500、1.5）'));

it('a new limit changes the amount and nothing else', () => {
  const to = `0x${'1'.repeat(40)}`;
  const data = `${generateApproveData({ spender: `0x${'ab'.repeat(20)}`, value: 'ffff' })}c0ffee`;
  const asked = readPlainApproval({ to, data })!;
  expect(withLimit(asked, 0x1234n)).toBe(data.replace('ffffc0ffee', '1234c0ffee'));
});

it.each([
  [UNLIMITED - 1n, 18, '無制限 GLD'],
  [2n ** 160n - 1n, 6, '無制限 GLD'],
  [10n ** 36n, 18, '1000000000000000000 GLD'],
  [10n ** 39n, 36, '1000 GLD'],
])('an allowance of %s with %i decimals reads "%s"', (amount, decimals, text) =>
  expect(renderAllowance(amount, { symbol: 'GLD', decimals })).toBe(text),
);
