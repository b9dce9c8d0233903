import { safeToChecksumAddress } from 'app/engine/addresses';
import { BNToHex, hexToBN } from 'app/engine/numbers';
import { readAmount } from 'app/engine/readAmount';
import {
  parseTransactionEIP1559,
  parseTransactionLegacy,
  type EIP1559Figures,
  type LegacyFigures,
  type SelectedAsset,
} from 'app/engine/transactionFigures';
import type { AssetRecord, TransactionData } from 'app/store/slices/transaction';
import type { GasFeeState } from 'kit/controllers/GasFeeController';
import type { TransactionFees } from 'kit/transactions/TransactionRecord';
import { toDecimal } from 'kit/units/Decimal';
import { toBigInt } from 'kit/units/toBigInt';
import type { FeeNumbers, FeeOption } from './editors/GasEditorProps';

export type { FeeNumbers, FeeOption };

/**
 * Either a preset, which follows the estimates, or fixed numbers from the user. Without a gas limit, the estimate is
 * used.
 */
export type FeeChoice =
  { option: FeeOption; numbers?: undefined } | { option?: undefined; numbers: FeeNumbers };

/** What a screen knows besides the fee itself. */
export interface FeeContext {
  conversionRate?: number | null;
  currentCurrency: string;
  nativeCurrency: string;
  ticker?: string;
  contractExchangeRates?: Record<string, number | undefined>;
  /** What is sent; without it the figures are those of the fee alone. */
  asset?: AssetRecord;
  transaction?: TransactionData;
  /** The option that the screen recommends, "medium" unless told otherwise. */
  recommended?: FeeOption;
  /** The gas that will likely be used, where that is less than the limit. */
  estimatedGas?: string;
  /** The gas of transactions that are sent along at the same price. The figures count it, the fields do not. */
  otherGas?: bigint;
}

/** The fields of a transaction that say what it may cost. */
export interface FeeFields extends TransactionFees {
  gas: string;
  estimatedBaseFee?: string;
}

interface AnyFee {
  /** Undefined for a custom fee. */
  option?: FeeOption;
  /** The most wei that can leave the account: the maximum fee plus any native amount. */
  total: bigint;
  fields: FeeFields;
  /** Whether the fee, and the total with what is sent, have a worth in the user's currency. */
  hasRate: { fee: boolean; total: boolean };
}

export type Fee = AnyFee &
  ({ legacy: false; figures: EIP1559Figures } | { legacy: true; figures: LegacyFigures });

/** The minimum gas of any transaction. */
const LEAST_GAS = 21000n;

/** Whether these are legacy numbers, with a single gas price. */
const isPrice = (numbers: FeeNumbers): boolean => numbers.suggestedGasPrice !== undefined;

/** Whether the numbers can go into a transaction: while the user types, they may be half there. */
export function isComplete(numbers: FeeNumbers): boolean {
  const { suggestedGasLimit, suggestedGasPrice } = numbers;
  const { suggestedMaxFeePerGas, suggestedMaxPriorityFeePerGas } = numbers;
  const prices = isPrice(numbers)
    ? [suggestedGasPrice]
    : [suggestedMaxFeePerGas, suggestedMaxPriorityFeePerGas];
  const gas = suggestedGasLimit === undefined ? LEAST_GAS : readAmount(String(suggestedGasLimit), 0);
  const isPriced = prices.every(one => readAmount(String(one ?? ''), 9) !== undefined);
  return isPriced && gas !== undefined && gas >= LEAST_GAS;
}

/** Truncates to 9 decimals, since an estimate may contain fractions of a wei. */
const inWholeWei = (gwei: string) => gwei.replace(/(\.\d{9})\d+$/, '$1');

/** A preset's numbers from the current estimates, or undefined while there are none. */
export function numbersOf(option: FeeOption, market: GasFeeState): FeeNumbers | undefined {
  switch (market.gasEstimateType) {
    case 'fee-market': {
      const { suggestedMaxFeePerGas, suggestedMaxPriorityFeePerGas } = market.gasFeeEstimates[option];
      return {
        suggestedMaxFeePerGas: inWholeWei(suggestedMaxFeePerGas),
        suggestedMaxPriorityFeePerGas: inWholeWei(suggestedMaxPriorityFeePerGas),
      };
    }
    case 'legacy':
      return { suggestedGasPrice: inWholeWei(market.gasFeeEstimates[option]) };
    case 'eth_gasPrice':
      return { suggestedGasPrice: market.gasFeeEstimates.gasPrice };
    default:
      return undefined;
  }
}

/** What a unit of gas costs at least; without a fee market that is simply the price. */
function baseFeeOf(market: GasFeeState): string | number {
  if (market.gasEstimateType === 'fee-market') return inWholeWei(market.gasFeeEstimates.estimatedBaseFee);
  return numbersOf('medium', market)?.suggestedGasPrice ?? 0;
}

/** ".5" and "5." as "0.5" and "5". */
const plain = (text: string | number | undefined) => toDecimal(String(text).replace(',', '.')).toFixed();

/** What a choice costs and how it is written into the transaction; nothing while the market is unknown. */
export function computeFee(
  choice: FeeChoice,
  market: GasFeeState,
  gasLimit: bigint,
  context: FeeContext,
): Fee | undefined {
  const { option } = choice;
  const numbers = option ? numbersOf(option, market) : choice.numbers;
  if (!numbers) return undefined;
  const { asset, transaction, recommended, estimatedGas, otherGas = 0n, ...rest } = context;
  const ownLimit = BigInt(plain(numbers.suggestedGasLimit ?? gasLimit.toString()));
  const own = { suggestedGasLimit: ownLimit.toString() };
  const suggestedGasLimit = (ownLimit + otherGas).toString();
  const gas = BNToHex(ownLimit);
  const rates = { ...rest, conversionRate: rest.conversionRate ?? 0 };
  const transactionState = transaction && {
    selectedAsset: asset as SelectedAsset,
    transaction: { value: BNToHex(toBigInt(transaction.value)), data: transaction.data ?? undefined },
  };
  const onlyGas = !transaction;
  const token = asset?.isETH || asset?.tokenId ? undefined : safeToChecksumAddress(asset?.address);
  const isPriced = onlyGas || !token || !!rates.contractExchangeRates?.[token];
  const hasRate = { fee: !!rates.conversionRate, total: !!rates.conversionRate && isPriced };

  if (isPrice(numbers)) {
    const selectedGasFee = { suggestedGasLimit, suggestedGasPrice: plain(numbers.suggestedGasPrice) };
    const figures = parseTransactionLegacy({ ...rates, selectedGasFee, transactionState }, { onlyGas });
    const fields = { gas, gasPrice: `0x${figures.suggestedGasPriceHex}` };
    return {
      legacy: true,
      option,
      figures: { ...figures, ...own },
      fields,
      hasRate,
      total: figures.totalHex,
    };
  }

  const selectedGasFee = {
    suggestedGasLimit,
    suggestedMaxFeePerGas: plain(numbers.suggestedMaxFeePerGas),
    suggestedMaxPriorityFeePerGas: plain(numbers.suggestedMaxPriorityFeePerGas),
    suggestedEstimatedGasLimit:
      estimatedGas && BigInt(estimatedGas) < ownLimit
        ? (BigInt(estimatedGas) + otherGas).toString()
        : undefined,
    estimatedBaseFee: baseFeeOf(market),
    selectedOption: option,
    recommended,
  };
  const gasFeeEstimates = market.gasEstimateType === 'fee-market' ? market.gasFeeEstimates : undefined;
  const figures = parseTransactionEIP1559(
    { ...rates, gasFeeEstimates, selectedGasFee, transactionState },
    { onlyGas },
  );
  const fields = {
    gas,
    maxFeePerGas: `0x${figures.suggestedMaxFeePerGasHex}`,
    maxPriorityFeePerGas: `0x${figures.suggestedMaxPriorityFeePerGasHex}`,
    estimatedBaseFee: `0x${figures.estimatedBaseFeeHex}`,
  };
  const total = hexToBN(figures.totalMaxHex);
  return { legacy: false, option, figures: { ...figures, ...own }, fields, hasRate, total };
}

/** The numbers of a fee as an editor shows them, with what the user typed in its place. */
export function shownNumbers(fee: Fee | undefined, typed: FeeNumbers | undefined): FeeNumbers {
  const { suggestedGasLimit, ...prices } = typed ?? {};
  return { ...fee?.figures, ...prices, ...(suggestedGasLimit !== undefined && { suggestedGasLimit }) };
}

/** Reads the editor's fields after a change. A gas limit that the user did not edit keeps following the estimate. */
export function readNumbers(
  record: FeeNumbers,
  before: FeeChoice | undefined,
  gasLimit?: bigint,
): FeeNumbers {
  const { suggestedGasLimit, suggestedGasPrice } = record;
  const { suggestedMaxFeePerGas, suggestedMaxPriorityFeePerGas } = record;
  const isUntouched =
    before?.numbers?.suggestedGasLimit === undefined && String(suggestedGasLimit) === String(gasLimit);
  return {
    ...(!isUntouched && { suggestedGasLimit }),
    ...(suggestedGasPrice !== undefined
      ? { suggestedGasPrice }
      : { suggestedMaxFeePerGas, suggestedMaxPriorityFeePerGas }),
  };
}
