import { strings } from 'app/i18n/strings';
import type { Limits } from '../client/records';

/** Says which limit an amount breaks. Nothing typed yet breaks none. */
export function limitProblem(amount: number, limits?: Limits, sign = ''): string | undefined {
  if (!amount || !limits) return undefined;
  if (amount < limits.minAmount)
    return `${strings('fiat_on_ramp_aggregator.minimum')} ${sign}${limits.minAmount}`;
  if (amount > limits.maxAmount)
    return `${strings('fiat_on_ramp_aggregator.maximum')} ${sign}${limits.maxAmount}`;
  return undefined;
}
