import { fromTokenMinimalUnit } from 'app/engine/numbers';
import { amountProblem, readAmount } from 'app/engine/readAmount';
import { generateApproveData, isUnlimited, type TokenCall, UNLIMITED } from 'app/engine/transactionData';
import { strings } from 'app/i18n/strings';

/** What stands in the spend-limit editor. */
export interface SpendLimitChoice {
  /** The amount that was asked for is chosen. */
  spendLimitUnlimitedSelected: boolean;
  /** As typed, in whole tokens. */
  spendLimitCustomValue: string;
}

export interface LimitedToken {
  symbol: string;
  decimals: number;
}

/** The minimal units of a limit that the user typed, or what is wrong with it. */
export function readSpendLimit(
  text: string,
  decimals: number,
  minimum: bigint,
): { limit: bigint; error?: undefined } | { limit?: undefined; error: string } {
  const limit = readAmount(text.trim() || '0', decimals);
  if (limit === undefined)
    return { error: strings(amountProblem(text, 'spend_limit_edition.invalid_limit'), { decimals }) };
  if (limit >= minimum) return { limit: limit > UNLIMITED ? UNLIMITED : limit };
  const allowance = fromTokenMinimalUnit(minimum, decimals);
  return { error: strings('spend_limit_edition.must_be_at_least', { allowance }) };
}

/** The call data of the same approval for another amount. */
export const withLimit = ({ party, rest }: TokenCall, limit: bigint): string =>
  generateApproveData({ spender: party, value: limit.toString(16) }) + rest;

/** An allowance with every digit, or the word for one without a limit. */
export function renderAllowance(amount: bigint, { symbol, decimals }: LimitedToken): string {
  const figure = isUnlimited(amount, decimals)
    ? strings('spend_limit_edition.unlimited')
    : fromTokenMinimalUnit(amount, decimals);
  return `${figure} ${symbol}`;
}
