import type { Fee } from './fees';

/** The figures of a fee, under the names by which the card and the editors take them. */
export function feeTexts({ legacy, figures }: Fee) {
  if (legacy)
    return {
      gasFeeNative: figures.transactionFee,
      gasFeeConversion: figures.transactionFeeFiat,
      totalNative: figures.transactionTotalAmount,
      totalConversion: figures.transactionTotalAmountFiat,
    };
  return {
    gasFeeNative: figures.renderableGasFeeMinNative,
    gasFeeConversion: figures.renderableGasFeeMinConversion,
    gasFeeMaxNative: figures.renderableGasFeeMaxNative,
    gasFeeMaxConversion: figures.renderableGasFeeMaxConversion,
    maxPriorityFeeNative: figures.renderableMaxPriorityFeeNative,
    maxPriorityFeeConversion: figures.renderableMaxPriorityFeeConversion,
    maxFeePerGasNative: figures.renderableMaxFeePerGasNative,
    maxFeePerGasConversion: figures.renderableMaxFeePerGasConversion,
    totalNative: figures.renderableTotalMinNative,
    totalConversion: figures.renderableTotalMinConversion,
    totalMaxNative: figures.renderableTotalMaxNative,
    totalMaxConversion: figures.renderableTotalMaxConversion,
    timeEstimate: figures.timeEstimate,
    timeEstimateColor: figures.timeEstimateColor,
    timeEstimateId: figures.timeEstimateId,
  };
}
