import { toDecimal } from 'kit/units/Decimal';

/** Limits and quick amounts are set in dollars. `perDollar` is missing until the rates have come. */
export function wyreLimits(country: string, perDollar?: number) {
  if (!perDollar) return { minimum: 50, maximum: 400, quickAmounts: [] };
  const local = (dollars: number) => Math.ceil(toDecimal(perDollar).times(dollars).toNumber());
  return {
    minimum: local(50),
    maximum: local(country === 'US' ? 400 : 800),
    quickAmounts: [50, 100, 250].map(dollars => String(local(dollars))),
  };
}
