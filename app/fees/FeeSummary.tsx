import { strings } from 'app/i18n/strings';
import { feeTexts } from './feeTexts';
import { TransactionReviewEIP1559, type TransactionReviewProps } from './summary/TransactionReviewEIP1559';
import type { Fees } from './useFees';
import { usePrimaryCurrency } from './usePrimaryCurrency';

/** The card of the fee in force, wired to `useFees`. */
export function FeeSummary({ fees, ...rest }: TransactionReviewProps & { fees: Fees }) {
  const { fee, market } = fees;
  const primaryCurrency = usePrimaryCurrency();
  if (fees.wouldRevert) return null;
  // What the node does not tell, the user may know.
  const shown = fees.isGuess
    ? { gasFeeNative: strings('transaction.edit'), hideTotal: true, legacy: true }
    : fee && feeTexts(fee);
  return (
    <TransactionReviewEIP1559
      {...fees.fading}
      primaryCurrency={primaryCurrency}
      legacy={fee?.legacy ?? !['fee-market', 'none'].includes(market.gasEstimateType)}
      {...shown}
      gasEstimationReady={!!fee}
      onEdit={fees.edit}
      {...rest}
    />
  );
}
