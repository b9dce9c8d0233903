import { feeTexts } from './feeTexts';
import { TransactionReviewEIP1559, type TransactionReviewProps } from './summary/TransactionReviewEIP1559';
import type { Fees } from './useFees';
import { usePrimaryCurrency } from './usePrimaryCurrency';

/** The card of the fee in force, wired to `useFees`. */
export function FeeSummary({ fees, ...rest }: TransactionReviewProps & { fees: Fees }) {
  const { fee, market } = fees;
  const primaryCurrency = usePrimaryCurrency();
  if (fees.wouldRevert) return null;
  return (
    <TransactionReviewEIP1559
      {...fees.fading}
      {...(fee && feeTexts(fee))}
      primaryCurrency={primaryCurrency}
      legacy={fee?.legacy ?? !['fee-market', 'none'].includes(market.gasEstimateType)}
      gasEstimationReady={!!fee}
      onEdit={fees.edit}
      {...rest}
    />
  );
}
