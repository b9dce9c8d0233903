import humanizeDuration from 'humanize-duration';
import { AppDefaults } from 'app/engine/AppDefaults';
import { AppLogger } from 'app/engine/AppLogger';
import {
  addEth,
  addFiat,
  addHexes,
  convertTokenToFiat,
  decGWEIToHexWEI,
  formatCurrency,
  formatETHFee,
  getTransactionFee,
  getValueFromWeiHex,
  roundExponential,
} from 'app/engine/conversions';
import { Engine } from 'app/engine/Engine';
import {
  balanceToFiatNumber,
  BNToHex,
  hexToBN,
  renderFiatAddition,
  renderFromTokenMinimalUnit,
  renderFromWei,
  weiToFiat,
  weiToFiatNumber,
} from 'app/engine/numbers';
import { getTicker, readTokenCall } from 'app/engine/transactionData';
import { currentLocale, strings } from 'app/i18n/strings';
import { likelyGasPrice } from 'kit/transactions/gas';
import { multiplyCurrencies, subtractCurrencies } from 'kit/units/conversion';

const { GAS_OPTIONS, GAS_TIMES } = AppDefaults;

export interface SelectedAsset {
  isETH?: boolean;
  tokenId?: string;
  address?: string;
  symbol?: string;
  decimals?: number;
}

interface TransactionState {
  selectedAsset: SelectedAsset;
  transaction: { value?: string; data?: string };
}

interface WaitTimes {
  minWaitTimeEstimate?: number;
  maxWaitTimeEstimate?: number;
}

type GasFeeEstimates = Partial<Record<'low' | 'medium' | 'high', WaitTimes>>;

interface SelectedGasFee {
  /** Decimal gwei. */
  suggestedMaxPriorityFeePerGas: string | number;
  suggestedMaxFeePerGas: string | number;
  estimatedBaseFee?: string | number;
  suggestedGasLimit: string | number;
  /** The gas that is expected to be used, if known. */
  suggestedEstimatedGasLimit?: string | number;
  /** Missing for a fee that the user typed. */
  selectedOption?: string | null;
  recommended?: string;
}

interface Rates {
  conversionRate?: number | null;
  currentCurrency: string;
  contractExchangeRates?: Record<string, number | undefined>;
  transactionState?: Partial<TransactionState>;
}

interface FigureOptions {
  onlyGas?: boolean;
}

const multiplyHexes = (a: string, b: string): string =>
  multiplyCurrencies(a, b, { aBase: 16, bBase: 16, toNumericBase: 'hex' });

/** Hexadecimal wei in and out. */
export function calculateEIP1559GasFeeHexes({
  gasLimitHex,
  estimatedGasLimitHex,
  estimatedBaseFeeHex,
  suggestedMaxPriorityFeePerGasHex,
  suggestedMaxFeePerGasHex,
}: {
  gasLimitHex: string;
  estimatedGasLimitHex?: string;
  estimatedBaseFeeHex: string;
  suggestedMaxPriorityFeePerGasHex: string;
  suggestedMaxFeePerGasHex: string;
}) {
  const [baseFee, tip, most] = [
    estimatedBaseFeeHex,
    suggestedMaxPriorityFeePerGasHex,
    suggestedMaxFeePerGasHex,
  ].map(hexToBN);
  const paidPrice = likelyGasPrice(baseFee, tip, most).toString(16);
  return {
    estimatedBaseFee_PLUS_suggestedMaxPriorityFeePerGasHex: addHexes(
      estimatedBaseFeeHex,
      suggestedMaxPriorityFeePerGasHex,
    ),
    maxPriorityFeePerGasTimesGasLimitHex: multiplyHexes(suggestedMaxPriorityFeePerGasHex, gasLimitHex),
    gasFeeMinHex: multiplyHexes(paidPrice, estimatedGasLimitHex || gasLimitHex),
    gasFeeMaxHex: multiplyHexes(suggestedMaxFeePerGasHex, gasLimitHex),
  };
}

interface TimeEstimate {
  timeEstimate: string;
  timeEstimateColor: 'green' | 'red' | 'grey';
  timeEstimateId: (typeof GAS_TIMES)[keyof typeof GAS_TIMES];
}

/** `humanizeDuration` knows Chinese only as "zh_CN" and "zh_TW". */
const duration = (milliseconds: number | string) =>
  humanizeDuration(Number(milliseconds), {
    language: currentLocale().replace('-', '_'),
    fallbacks: [currentLocale().slice(0, 2), 'en'],
  });

const inWords = (key: string, milliseconds: number | string) =>
  `${strings(key).trimEnd()} ${duration(milliseconds)}`;

/** How long the transaction will probably wait, in words. */
export function calculateEIP1559Times({
  suggestedMaxPriorityFeePerGas,
  suggestedMaxFeePerGas,
  selectedOption,
  recommended = GAS_OPTIONS.MEDIUM,
  gasFeeEstimates,
}: {
  suggestedMaxPriorityFeePerGas: string;
  suggestedMaxFeePerGas: string;
  selectedOption?: string | null;
  recommended?: string;
  gasFeeEstimates?: GasFeeEstimates | null;
}): TimeEstimate {
  const unknown = strings('times_eip1559.unknown');
  let color: TimeEstimate['timeEstimateColor'] = 'grey';
  if (selectedOption) {
    const isGood =
      recommended === GAS_OPTIONS.HIGH
        ? selectedOption === GAS_OPTIONS.HIGH
        : selectedOption !== GAS_OPTIONS.LOW;
    color = isGood ? 'green' : 'red';
  }
  const result = (
    timeEstimateId: TimeEstimate['timeEstimateId'],
    timeEstimate: string,
    timeEstimateColor = color,
  ): TimeEstimate => ({ timeEstimate, timeEstimateColor, timeEstimateId });

  try {
    const { low, medium, high } = gasFeeEstimates ?? {};
    if (selectedOption && low && medium && high) {
      const { maxWaitTimeEstimate: lowWait } = low;
      const { minWaitTimeEstimate: highWait } = high;
      if (selectedOption === GAS_OPTIONS.LOW && lowWait)
        return result(GAS_TIMES.MAYBE, inWords('times_eip1559.maybe', lowWait));
      // The medium fee is expected to be mined within the low fee's maximum wait.
      if (selectedOption === GAS_OPTIONS.MEDIUM && lowWait)
        return result(GAS_TIMES.LIKELY, inWords('times_eip1559.likely', lowWait));
      if (selectedOption === GAS_OPTIONS.HIGH && highWait)
        return result(GAS_TIMES.VERY_LIKELY, inWords('times_eip1559.likely_in', highWait));
    }

    const times = Engine.context.GasFeeController.getTimeEstimate(
      suggestedMaxPriorityFeePerGas,
      suggestedMaxFeePerGas,
    ) as { lowerTimeBound?: number | null; upperTimeBound?: number | 'unknown' } | 'unknown' | undefined;
    if (!times || times === 'unknown' || Object.keys(times).length < 2 || times.upperTimeBound === 'unknown')
      return result(GAS_TIMES.UNKNOWN, unknown, 'red');

    const lower = times.lowerTimeBound ?? 0;
    const upper = times.upperTimeBound ?? 0;
    if (selectedOption === GAS_OPTIONS.LOW)
      return result(GAS_TIMES.MAYBE, inWords('times_eip1559.maybe', upper));
    if (selectedOption === GAS_OPTIONS.MEDIUM)
      return result(GAS_TIMES.LIKELY, inWords('times_eip1559.likely', upper));
    if (selectedOption === GAS_OPTIONS.HIGH)
      return result(GAS_TIMES.VERY_LIKELY, inWords('times_eip1559.very_likely', upper));
    if (upper === 0) return result(GAS_TIMES.AT_LEAST, inWords('times_eip1559.at_least', lower), 'red');
    if (lower === 0) return result(GAS_TIMES.LESS_THAN, inWords('times_eip1559.less_than', upper), 'green');
    return result(GAS_TIMES.RANGE, `${duration(lower)} - ${duration(upper)}`);
  } catch (error) {
    AppLogger.log('ERROR ESTIMATING TIME', error);
    return result(GAS_TIMES.UNKNOWN, unknown);
  }
}

export function calculateAmountsEIP1559({
  value,
  nativeCurrency,
  currentCurrency,
  conversionRate,
  gasFeeMinNative,
  gasFeeMinConversion,
  gasFeeMaxNative,
  gasFeeMaxConversion,
  gasFeeMinHex,
  gasFeeMaxHex,
}: {
  value: string;
  nativeCurrency: string;
  currentCurrency: string;
  conversionRate?: number | null;
  gasFeeMinNative: string;
  gasFeeMinConversion: string;
  gasFeeMaxNative: string;
  gasFeeMaxConversion: string;
  gasFeeMinHex: string;
  gasFeeMaxHex: string;
}) {
  const from = { value, fromCurrency: nativeCurrency, conversionRate };
  const valueConversion = getValueFromWeiHex({ ...from, toCurrency: currentCurrency, numberOfDecimals: 2 });
  const valueNative = getValueFromWeiHex({ ...from, toCurrency: nativeCurrency, numberOfDecimals: 6 });
  return {
    totalMinNative: addEth(gasFeeMinNative, valueNative),
    totalMinConversion: addFiat(gasFeeMinConversion, valueConversion),
    totalMaxNative: addEth(gasFeeMaxNative, valueNative),
    totalMaxConversion: addFiat(gasFeeMaxConversion, valueConversion),
    totalMinHex: addHexes(gasFeeMinHex, value),
    totalMaxHex: addHexes(gasFeeMaxHex, value),
  };
}

interface Totals {
  totalMinNative: string;
  totalMinConversion: string;
  totalMaxNative: string;
  totalMaxConversion: string;
}

/** Least total, least total in fiat, greatest total, greatest total in fiat. */
type RenderedTotals = [string, string, string, string];

export function calculateEthEIP1559({
  nativeCurrency,
  currentCurrency,
  totalMinNative,
  totalMinConversion,
  totalMaxNative,
  totalMaxConversion,
}: Totals & { nativeCurrency: string; currentCurrency: string }): RenderedTotals {
  return [
    formatETHFee(totalMinNative, nativeCurrency),
    formatCurrency(totalMinConversion, currentCurrency),
    formatETHFee(totalMaxNative, nativeCurrency),
    formatCurrency(totalMaxConversion, currentCurrency),
  ];
}

export function calculateERC20EIP1559({
  currentCurrency,
  nativeCurrency,
  conversionRate,
  exchangeRate,
  tokenAmount,
  totalMinConversion,
  totalMaxConversion,
  symbol,
  totalMinNative,
  totalMaxNative,
}: Totals & {
  currentCurrency: string;
  nativeCurrency: string;
  conversionRate?: number | null;
  exchangeRate?: number;
  tokenAmount: string;
  symbol: string;
}): RenderedTotals {
  const tokenFiat = convertTokenToFiat({
    value: tokenAmount,
    toCurrency: currentCurrency,
    conversionRate,
    contractExchangeRate: exchangeRate,
  });
  const inCoins = (native: string) =>
    `${formatETHFee(tokenAmount, symbol)} + ${formatETHFee(native, nativeCurrency)}`;
  const inFiat = (conversion: string) =>
    formatCurrency(roundExponential(addFiat(tokenFiat, conversion)), currentCurrency);
  return [
    inCoins(totalMinNative),
    inFiat(totalMinConversion),
    inCoins(totalMaxNative),
    inFiat(totalMaxConversion),
  ];
}

/** What is sent of a token, as text. */
function renderTokenAmount({ address: to, decimals = 0 }: SelectedAsset, data?: string): string {
  return renderFromTokenMinimalUnit(readTokenCall({ to, data })?.amount, decimals);
}

/** Computes every figure that a screen shows for an EIP-1559 transaction. */
export function parseTransactionEIP1559(
  {
    selectedGasFee,
    swapsParams,
    gasFeeEstimates,
    nativeCurrency,
    currentCurrency,
    conversionRate,
    contractExchangeRates = {},
    transactionState: { selectedAsset = {}, transaction = {} } = {},
  }: Rates & {
    selectedGasFee: SelectedGasFee;
    nativeCurrency: string;
    gasFeeEstimates?: GasFeeEstimates | null;
    /** `tradeValue` is hexadecimal wei, `sourceAmount` decimal wei. */
    swapsParams?: { tradeValue: string; isNativeAsset?: boolean; sourceAmount: string };
  },
  { onlyGas }: FigureOptions = {},
) {
  const value = transaction.value || '0x0';
  const { suggestedGasLimit, suggestedEstimatedGasLimit, selectedOption, recommended } = selectedGasFee;
  const suggestedMaxPriorityFeePerGas = String(selectedGasFee.suggestedMaxPriorityFeePerGas);
  const suggestedMaxFeePerGas = String(selectedGasFee.suggestedMaxFeePerGas);
  const estimatedBaseFee = selectedGasFee.estimatedBaseFee || '0';

  const estimatedBaseFeeHex = decGWEIToHexWEI(estimatedBaseFee);
  const suggestedMaxPriorityFeePerGasHex = decGWEIToHexWEI(suggestedMaxPriorityFeePerGas);
  const suggestedMaxFeePerGasHex = decGWEIToHexWEI(suggestedMaxFeePerGas);
  const gasLimitHex = BNToHex(BigInt(suggestedGasLimit));

  const times = calculateEIP1559Times({
    suggestedMaxPriorityFeePerGas,
    suggestedMaxFeePerGas,
    selectedOption,
    recommended,
    gasFeeEstimates,
  });
  const fees = calculateEIP1559GasFeeHexes({
    gasLimitHex,
    estimatedGasLimitHex: suggestedEstimatedGasLimit
      ? BNToHex(BigInt(suggestedEstimatedGasLimit))
      : undefined,
    estimatedBaseFeeHex,
    suggestedMaxPriorityFeePerGasHex,
    suggestedMaxFeePerGasHex,
  });

  const withTrade = (fee: string): string => {
    if (!swapsParams) return fee;
    const sum = addHexes(fee, swapsParams.tradeValue);
    if (!swapsParams.isNativeAsset) return sum;
    return subtractCurrencies(sum, swapsParams.sourceAmount, { aBase: 16, bBase: 10, toNumericBase: 'hex' });
  };
  const gasFeeMinHex = withTrade(fees.gasFeeMinHex);
  const gasFeeMaxHex = withTrade(fees.gasFeeMaxHex);

  const inNative = (hex: string) =>
    getTransactionFee({
      value: hex,
      fromCurrency: nativeCurrency,
      toCurrency: nativeCurrency,
      numberOfDecimals: 6,
    });
  const inFiat = (hex: string) =>
    getTransactionFee({
      value: hex,
      fromCurrency: nativeCurrency,
      toCurrency: currentCurrency,
      numberOfDecimals: 2,
      conversionRate,
    });
  const renderNative = (native: string, hex: string) =>
    formatETHFee(native, nativeCurrency, hexToBN(hex) !== 0n);

  const gasFeeMinNative = inNative(gasFeeMinHex);
  const gasFeeMinConversion = inFiat(gasFeeMinHex);
  const gasFeeMaxNative = inNative(gasFeeMaxHex);
  const gasFeeMaxConversion = inFiat(gasFeeMaxHex);
  const priorityHex = fees.maxPriorityFeePerGasTimesGasLimitHex;
  const maxPriorityFeeNative = inNative(priorityHex);
  const maxPriorityFeeConversion = inFiat(priorityHex);
  const renderableGasFeeMaxNative = renderNative(gasFeeMaxNative, gasFeeMaxHex);
  const renderableGasFeeMaxConversion = formatCurrency(gasFeeMaxConversion, currentCurrency);

  const gasFigures = {
    gasFeeMinNative,
    renderableGasFeeMinNative: renderNative(gasFeeMinNative, gasFeeMinHex),
    gasFeeMinConversion,
    renderableGasFeeMinConversion: formatCurrency(gasFeeMinConversion, currentCurrency),
    gasFeeMaxNative,
    renderableGasFeeMaxNative,
    gasFeeMaxConversion,
    renderableGasFeeMaxConversion,
    maxPriorityFeeNative,
    renderableMaxPriorityFeeNative: renderNative(maxPriorityFeeNative, priorityHex),
    maxPriorityFeeConversion,
    renderableMaxPriorityFeeConversion: formatCurrency(maxPriorityFeeConversion, currentCurrency),
    renderableMaxFeePerGasNative: renderableGasFeeMaxNative,
    renderableMaxFeePerGasConversion: renderableGasFeeMaxConversion,
    ...times,
    estimatedBaseFee,
    estimatedBaseFeeHex,
    suggestedMaxPriorityFeePerGas,
    suggestedMaxPriorityFeePerGasHex,
    suggestedMaxFeePerGas,
    suggestedMaxFeePerGasHex,
    suggestedGasLimit,
    gasLimitHex,
    totalMaxHex: addHexes(gasFeeMaxHex, value),
  };
  if (onlyGas) return { ...gasFigures, suggestedEstimatedGasLimit } as EIP1559Figures;

  const totals = calculateAmountsEIP1559({
    value,
    nativeCurrency,
    currentCurrency,
    conversionRate,
    gasFeeMinNative,
    gasFeeMinConversion,
    gasFeeMaxNative,
    gasFeeMaxConversion,
    gasFeeMinHex,
    gasFeeMaxHex,
  });
  const [minNative, minConversion, maxNative, maxConversion] =
    selectedAsset.isETH || selectedAsset.tokenId
      ? calculateEthEIP1559({ ...totals, nativeCurrency, currentCurrency })
      : calculateERC20EIP1559({
          ...totals,
          nativeCurrency,
          currentCurrency,
          conversionRate,
          exchangeRate: contractExchangeRates[selectedAsset.address ?? ''],
          tokenAmount: renderTokenAmount(selectedAsset, transaction.data),
          symbol: selectedAsset.symbol ?? 'ERC20',
        });
  return {
    ...gasFigures,
    ...totals,
    renderableTotalMinNative: minNative,
    renderableTotalMinConversion: minConversion,
    renderableTotalMaxNative: maxNative,
    renderableTotalMaxConversion: maxConversion,
  } as EIP1559Figures;
}

/** The totals are missing when only the gas was asked for. */
export interface EIP1559Figures extends TimeEstimate, Partial<Totals> {
  gasFeeMinNative: string;
  renderableGasFeeMinNative: string;
  gasFeeMinConversion: string;
  renderableGasFeeMinConversion: string;
  gasFeeMaxNative: string;
  renderableGasFeeMaxNative: string;
  gasFeeMaxConversion: string;
  renderableGasFeeMaxConversion: string;
  maxPriorityFeeNative: string;
  renderableMaxPriorityFeeNative: string;
  maxPriorityFeeConversion: string;
  renderableMaxPriorityFeeConversion: string;
  renderableMaxFeePerGasNative: string;
  renderableMaxFeePerGasConversion: string;
  estimatedBaseFee: string | number;
  estimatedBaseFeeHex: string;
  suggestedMaxPriorityFeePerGas: string;
  suggestedMaxPriorityFeePerGasHex: string;
  suggestedMaxFeePerGas: string;
  suggestedMaxFeePerGasHex: string;
  suggestedGasLimit: string | number;
  suggestedEstimatedGasLimit?: string | number;
  gasLimitHex: string;
  totalMinHex?: string;
  totalMaxHex: string;
  renderableTotalMinNative?: string;
  renderableTotalMinConversion?: string;
  renderableTotalMaxNative?: string;
  renderableTotalMaxConversion?: string;
}

export interface LegacyFigures {
  transactionFeeFiat?: string;
  transactionFee: string;
  /** Missing when only the gas was asked for. */
  transactionTotalAmount?: string;
  transactionTotalAmountFiat?: string;
  suggestedGasPrice: string | number;
  suggestedGasPriceHex: string;
  suggestedGasLimit: string | number;
  suggestedGasLimitHex: string;
  /** Wei that the sender needs, as a big integer. */
  totalHex: bigint;
}

/** Computes every figure that a screen shows for a legacy transaction. */
export function parseTransactionLegacy(
  {
    selectedGasFee: { suggestedGasLimit, suggestedGasPrice },
    ticker,
    currentCurrency,
    conversionRate,
    contractExchangeRates = {},
    transactionState: { selectedAsset = {}, transaction = {} } = {},
  }: Rates & {
    selectedGasFee: { suggestedGasLimit: string | number; suggestedGasPrice: string | number };
    ticker?: string;
  },
  { onlyGas }: FigureOptions = {},
): LegacyFigures {
  const gasLimit = BigInt(suggestedGasLimit);
  const suggestedGasPriceHex = decGWEIToHexWEI(suggestedGasPrice);
  const fee = gasLimit * hexToBN(suggestedGasPriceHex);
  const total = fee + hexToBN(transaction.value || '0x0');
  const coin = getTicker(ticker);
  const inCoins = (wei: bigint) => `${renderFromWei(wei)} ${coin}`;
  const inFiat = (wei: bigint) => weiToFiat(wei, conversionRate, currentCurrency);

  const gasFigures: LegacyFigures = {
    transactionFeeFiat: inFiat(fee),
    transactionFee: inCoins(fee),
    suggestedGasPrice,
    suggestedGasPriceHex,
    suggestedGasLimit,
    suggestedGasLimitHex: BNToHex(gasLimit),
    totalHex: total,
  };
  if (onlyGas) return gasFigures;

  if (selectedAsset.isETH || selectedAsset.tokenId)
    return {
      ...gasFigures,
      transactionTotalAmount: inCoins(total),
      transactionTotalAmountFiat: inFiat(total),
    };

  const amount = renderTokenAmount(selectedAsset, transaction.data);
  const exchangeRate = contractExchangeRates[selectedAsset.address ?? ''];
  return {
    ...gasFigures,
    transactionTotalAmount: `${amount} ${selectedAsset.symbol ?? 'ERC20'} + ${inCoins(total)}`,
    transactionTotalAmountFiat: renderFiatAddition(
      balanceToFiatNumber(amount, conversionRate, exchangeRate),
      weiToFiatNumber(total, conversionRate),
      currentCurrency,
    ),
  };
}
