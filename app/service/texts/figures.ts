import { fromWei } from 'app/engine/numbers';
import { toDecimal, type Decimal } from 'kit/units/Decimal';

/** What an institution locks, in LMR: 1,000,000. Other amounts are plain. */
export const pledgeText = (units: bigint) => toDecimal(fromWei(units)).toFormat();

/** $600 and $4.80. */
export const dollarText = (amount: Decimal) => `$${amount.toFixed(amount.dp(2).isInteger() ? 0 : 2)}`;
