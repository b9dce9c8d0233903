import { renderFullAddress } from 'app/engine/addresses';
import { renderFromWei, renderToGwei, weiToFiat, weiToFiatNumber } from 'app/engine/numbers';
import { getTicker } from 'app/engine/transactionData';
import { strings } from 'app/i18n/strings';
import { likelyGasPrice } from 'kit/transactions/gas';
import { isEIP1559Transaction } from 'kit/transactions/isEIP1559Transaction';
import type { TransactionParams } from 'kit/transactions/TransactionRecord';
import { toDecimal } from 'kit/units/Decimal';
import { toBigInt } from 'kit/units/toBigInt';
import type { RowArguments, TransactionSummaryLines } from './rowTypes';
import { wasRefused } from './wasRefused';

/** `[in coins, in the user's currency]` */
type Both = [string | undefined, string | undefined];

/** Wei for each unit of gas. */
function priceOf(transaction: TransactionParams): bigint {
  const { gasPrice, estimatedBaseFee, maxPriorityFeePerGas, maxFeePerGas } = transaction;
  return isEIP1559Transaction(transaction)
    ? likelyGasPrice(toBigInt(estimatedBaseFee), toBigInt(maxPriorityFeePerGas), toBigInt(maxFeePerGas))
    : toBigInt(gasPrice);
}

/** The figures that all kinds of transaction share. `gas` is used when the gas actually used is unknown. */
export function readFigures({ tx, primaryCurrency, ...args }: RowArguments, gas = tx.transaction.gas) {
  const { conversionRate, currentCurrency, selectedAddress } = args;
  const { transaction } = tx;
  const ticker = getTicker(args.ticker);
  const price = priceOf(transaction);
  const isSender = renderFullAddress(transaction.from) === selectedAddress;
  // A token's transfer that has a row of its own was part of a transaction whose sender has paid for it.
  const isFree = !isSender || tx.isTransfer || wasRefused(tx);
  const fee = isFree ? 0n : toBigInt(tx.paidFee ?? price * toBigInt(transaction.gasUsed || gas));
  const feeText = `${renderFromWei(fee)} ${ticker}`;
  const feeFiat = weiToFiat(fee, conversionRate, currentCurrency);
  const prefersFiat = primaryCurrency !== 'ETH' && !!conversionRate;
  return {
    ticker,
    fee,
    feeText,
    feeFiat,
    feeFiatNumber: weiToFiatNumber(fee, conversionRate),
    renderGas: toBigInt(transaction.gas).toString(),
    renderGasPrice: renderToGwei(price),
    isSender,
    /** The four lines below the details, in the form that the user wants first. What has no price is told in coins. */
    summary: (amount: Both, total: Both, paid: Both = [feeText, feeFiat]): TransactionSummaryLines => {
      const [first, second] = prefersFiat && amount[1] !== undefined ? [1, 0] : [0, 1];
      return {
        summaryAmount: amount[first],
        summaryFee: isFree ? undefined : paid[first],
        summaryTotalAmount: total[first],
        summarySecondaryTotalAmount: total[second],
      };
    },
  };
}

export type Figures = ReturnType<typeof readFigures>;

export const withFee = (amount: string, feeText: string) => `${amount} ${strings('unit.divisor')} ${feeText}`;

/** Adds as decimals, to avoid floating-point error. */
export const addFiatNumbers = (a: number, b: number) => toDecimal(a).plus(b).toNumber();
