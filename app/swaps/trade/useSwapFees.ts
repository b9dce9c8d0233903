import { useEffect, useMemo } from 'react';
import { formatGwei } from 'viem/utils';
import { Engine } from 'app/engine/Engine';
import { isSwapsNativeAsset } from 'app/engine/swaps';
import type { Fee, FeeChoice } from 'app/fees/fees';
import { useFees, type Fees } from 'app/fees/useFees';
import { strings } from 'app/i18n/strings';
import type { GasFeeState } from 'kit/controllers/GasFeeController';
import type { SwapsGasFee } from 'kit/swaps/Quote';
import { toBigInt } from 'kit/units/toBigInt';
import type { Offer, Trade } from './Trade';

const start = (market: GasFeeState): FeeChoice => ({
  option: market.gasEstimateType === 'fee-market' ? 'high' : 'medium',
});

const inGwei = (wei?: string) => formatGwei(toBigInt(wei));

/** The wei that a swap may cost beside what is sold: the gas of all its transactions, and what a source charges. */
export function maxFeeOf({ total }: Fee, trade: Trade, { quote }: Offer): bigint {
  const sold = isSwapsNativeAsset(trade.sourceToken) ? BigInt(trade.sourceAmount) : 0n;
  return total + toBigInt(quote.trade.value) - sold;
}

/** The fee of a swap as the user chooses it. The controller hears of each change, and values the quotes with it. */
export function useSwapFees(
  { values }: Offer,
  approvalGas: bigint,
  isCovered: (fee: Fee) => boolean,
  stopUpdateGas: boolean,
): Fees {
  const fees = useFees({
    gasLimit: BigInt(values.tradeMaxGasLimit),
    estimatedGas: values.tradeGasLimit,
    otherGas: approvalGas,
    start,
    recommended: 'high',
    onlyGas: true,
    stopUpdateGas,
    check: fee => {
      if (BigInt(fee.fields.gas) < BigInt(values.tradeGasLimit))
        return {
          message: strings('custom_gas.warning_gas_limit_estimated', { gas: values.tradeGasLimit }),
          over: false,
        };
      return isCovered(fee) ? undefined : { message: strings('transaction.insufficient'), over: true };
    },
  });

  const { gas, gasPrice, maxFeePerGas, maxPriorityFeePerGas, estimatedBaseFee } = fees.fee?.fields ?? {};
  const prices = useMemo((): SwapsGasFee | undefined => {
    if (!maxFeePerGas) return gasPrice ? { gasPrice: inGwei(gasPrice) } : undefined;
    return {
      maxFeePerGas: inGwei(maxFeePerGas),
      maxPriorityFeePerGas: inGwei(maxPriorityFeePerGas),
      estimatedBaseFee: inGwei(estimatedBaseFee),
    };
  }, [gasPrice, maxFeePerGas, maxPriorityFeePerGas, estimatedBaseFee]);

  useEffect(() => {
    if (prices) Engine.context.SwapsController.updateQuotesWithGasPrice(prices);
  }, [prices]);
  useEffect(() => {
    if (gas) Engine.context.SwapsController.updateSelectedQuoteWithGasLimit(gas);
  }, [gas]);
  return fees;
}
