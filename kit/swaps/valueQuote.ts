import { likelyGasPrice } from '../transactions/gas';
import { toDecimal } from '../units/Decimal';
import { toBigInt } from '../units/toBigInt';
import type { Quote, QuoteValues, SwapsGasFee } from './Quote';

export interface Valuation {
  fee: SwapsGasFee;
  /** The gas of what must be sent first to approve the token, or 0 if nothing is needed. */
  approvalGas: bigint;
  /** The amount of native coin sold, in wei. It is 0 when a token is sold. */
  soldWei: bigint;
  destinationDecimals: number;
  /** Native coins for one destination token; 0 when nobody knows. */
  destinationRate: number;
}

const toWei = (gwei: string) => toBigInt(toDecimal(gwei).shiftedBy(9));
const inCoins = (wei: bigint) => toDecimal(wei).shiftedBy(-18);

/** Wei for one unit of gas: what is likely paid, and what at most. */
function pricesOf(fee: SwapsGasFee): [likely: bigint, most: bigint] {
  if ('gasPrice' in fee) return [toWei(fee.gasPrice), toWei(fee.gasPrice)];
  const most = toWei(fee.maxFeePerGas);
  return [likelyGasPrice(toWei(fee.estimatedBaseFee), toWei(fee.maxPriorityFeePerGas), most), most];
}

/**
 * The fees include everything that the account pays besides the amount sold. `gasLimit` overrides the quote's own
 * limit.
 */
export function valueQuote(quote: Quote, valuation: Valuation, gasLimit?: bigint): QuoteValues {
  const { gasEstimate, gasMultiplier, maxGas } = quote;
  const { fee, approvalGas, soldWei, destinationDecimals, destinationRate } = valuation;
  const likelyGas = BigInt(gasEstimate ?? maxGas);
  const ownLimit = BigInt(
    gasEstimate && gasMultiplier ? toDecimal(gasEstimate).times(gasMultiplier).toFixed(0) : maxGas,
  );
  const [likelyPrice, highestPrice] = pricesOf(fee);
  const charge = toBigInt(quote.trade.value) - soldWei;
  const ethFee = inCoins((likelyGas + approvalGas) * likelyPrice + charge);
  const worth = toDecimal(quote.destinationAmount).shiftedBy(-destinationDecimals).times(destinationRate);
  return {
    ethFee: ethFee.toFixed(),
    maxEthFee: inCoins(((gasLimit ?? ownLimit) + approvalGas) * highestPrice + charge).toFixed(),
    overallValueOfQuote: worth.minus(ethFee).toFixed(),
    tradeGasLimit: likelyGas.toString(),
    tradeMaxGasLimit: ownLimit.toString(),
  };
}
