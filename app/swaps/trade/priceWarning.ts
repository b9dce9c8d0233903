import type { PriceSlippage } from 'kit/swaps/Quote';

export interface PriceWarning {
  /** What the user acknowledges: a warning of another level has to be acknowledged anew. */
  level: string;
  isSevere: boolean;
  /** In per cent; missing when the market price is not known. */
  difference?: number;
}

/** Nothing for a quote near the market price. */
export function priceWarning({
  bucket,
  ratio = 0,
  calculationError,
}: PriceSlippage): PriceWarning | undefined {
  const isSevere = bucket === 'high';
  if (calculationError) return { level: `unknown ${bucket ?? ''}`, isSevere };
  if (bucket !== 'medium' && !isSevere) return undefined;
  return { level: bucket, isSevere, difference: Number(((ratio - 1) * 100).toFixed(2)) };
}
