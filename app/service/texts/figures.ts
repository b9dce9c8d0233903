import { fromWei } from 'app/engine/numbers';
import { toDecimal } from 'kit/units/Decimal';

/** What an institution locks, in LMR: 1,000,000. Other amounts are plain. */
export const pledgeText = (units: bigint) => toDecimal(fromWei(units)).toFormat();
