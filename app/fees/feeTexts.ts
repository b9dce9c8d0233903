import type { Fee } from './fees';

/** The figures of a fee, under the names by which the card and the editors take them. */
export function feeTexts({ legacy, figures, hasRate }: Fee) {
  // Without a rate the figures in the user's currency come out as zero, which would be a false price.
  const fee = (text?: string) => (hasRate.fee ? text : undefined);
  const total = (text?: string) => (hasRate.total ? text : undefined);
  if (legacy)
    return {
      gasFeeNative: figures.transactionFee,
      gasFeeConversion: fee(figures.transactionFeeFiat),
      totalNative: figures.transactionTotalAmount,
      totalConversion: total(figures.transactionTotalAmountFiat),
    };
  return {
    gasFeeNative: figures.renderableGasFeeMinNative,
    gasFeeConversion: fee(figures.renderableGasFeeMinConversion),
    gasFeeMaxNative: figures.renderableGasFeeMaxNative,
    gasFeeMaxConversion: fee(figures.renderableGasFeeMaxConversion),
    maxPriorityFeeNative: figures.renderableMaxPriorityFeeNative,
    maxPriorityFeeConversion: fee(figures.renderableMaxPriorityFeeConversion),
    maxFeePerGasNative: figures.renderableMaxFeePerGasNative,
    maxFeePerGasConversion: fee(figures.renderableMaxFeePerGasConversion),
    totalNative: figures.renderableTotalMinNative,
    totalConversion: total(figures.renderableTotalMinConversion),
    totalMaxNative: figures.renderableTotalMaxNative,
    totalMaxConversion: total(figures.renderableTotalMaxConversion),
    timeEstimate: figures.timeEstimate,
    timeEstimateColor: figures.timeEstimateColor,
    timeEstimateId: figures.timeEstimateId,
  };
}
