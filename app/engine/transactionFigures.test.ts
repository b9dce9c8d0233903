import { setLocale } from 'app/i18n/strings';
import { Engine } from './Engine';
import { generateTransferData } from './transactionData';
import {
  calculateEIP1559GasFeeHexes,
  calculateEIP1559Times,
  parseTransactionEIP1559,
  parseTransactionLegacy,
} from './transactionFigures';

const TOKEN = '0x70997970C51812dc3A010C7d01b50e0d17dc79C8';
const gwei = (amount: number) => (BigInt(amount) * 10n ** 9n).toString(16);
const feeHex = (price: number, gas: number) => (BigInt(price * gas) * 10n ** 9n).toString(16);

const wait = (minWaitTimeEstimate: number, maxWaitTimeEstimate: number) => ({
  minWaitTimeEstimate,
  maxWaitTimeEstimate,
});
const gasFeeEstimates = { low: wait(15000, 30000), medium: wait(15000, 45000), high: wait(20000, 60000) };

const transferOf = (units: bigint) =>
  generateTransferData('transfer', { toAddress: TOKEN, amount: units.toString(16) });

const selectedGasFee = {
  suggestedMaxPriorityFeePerGas: '2',
  suggestedMaxFeePerGas: '30',
  estimatedBaseFee: '10',
  suggestedGasLimit: '21000',
  selectedOption: 'medium',
};
const inputs = {
  selectedGasFee,
  gasFeeEstimates,
  nativeCurrency: 'ETH',
  currentCurrency: 'usd',
  conversionRate: 2000,
};

beforeAll(async () => {
  Engine.init({});
  await setLocale('en');
});

test('least and greatest fee', () => {
  const prices = {
    gasLimitHex: '0x5208',
    estimatedBaseFeeHex: gwei(10),
    suggestedMaxPriorityFeePerGasHex: gwei(2),
    suggestedMaxFeePerGasHex: gwei(30),
  };
  expect(calculateEIP1559GasFeeHexes(prices)).toEqual({
    estimatedBaseFee_PLUS_suggestedMaxPriorityFeePerGasHex: gwei(12),
    maxPriorityFeePerGasTimesGasLimitHex: feeHex(2, 21000),
    gasFeeMinHex: feeHex(12, 21000),
    gasFeeMaxHex: feeHex(30, 21000),
  });
  const capped = calculateEIP1559GasFeeHexes({ ...prices, suggestedMaxFeePerGasHex: gwei(1) });
  expect(capped.gasFeeMinHex).toBe(feeHex(1, 21000));
  const estimated = calculateEIP1559GasFeeHexes({ ...prices, estimatedGasLimitHex: '0x3a98' });
  expect([estimated.gasFeeMinHex, estimated.gasFeeMaxHex]).toEqual([feeHex(12, 15000), feeHex(30, 21000)]);
});

type Times = Parameters<typeof calculateEIP1559Times>[0];

test.each<[Partial<Times>, unknown, string, string, string]>([
  [{ selectedOption: 'low' }, undefined, 'maybe', 'Maybe in 30 seconds', 'red'],
  [{ selectedOption: 'medium' }, undefined, 'likely', 'Likely in < 30 seconds', 'green'],
  [{ selectedOption: 'high' }, undefined, 'very_likely', 'Likely in 20 seconds', 'green'],
  [{ selectedOption: 'medium', recommended: 'high' }, undefined, 'likely', 'Likely in < 30 seconds', 'red'],
  [{}, [0, 60000], 'less_than', 'Less than 1 minute', 'green'],
  [{}, [30000, 0], 'at_least', 'At least 30 seconds', 'red'],
  [{}, [15000, 45000], 'range', '15 seconds - 45 seconds', 'grey'],
  [{}, [null, 'unknown'], 'unknown', 'Unknown processing time', 'red'],
  [
    { selectedOption: 'high', gasFeeEstimates: {} },
    [0, 60000],
    'very_likely',
    'Very likely in < 1 minute',
    'green',
  ],
])('waiting: %j with bounds %j is %s', (options, bounds, id, text, color) => {
  const [lowerTimeBound, upperTimeBound] = (bounds ?? []) as any[];
  jest
    .spyOn(Engine.context.GasFeeController, 'getTimeEstimate')
    .mockReturnValue(bounds ? { lowerTimeBound, upperTimeBound } : {});
  const fees = { suggestedMaxPriorityFeePerGas: '2', suggestedMaxFeePerGas: '30', gasFeeEstimates };
  expect(calculateEIP1559Times({ ...fees, ...options })).toEqual({
    timeEstimate: text,
    timeEstimateColor: color,
    timeEstimateId: id,
  });
});

test.each([
  ['zh_CN', '1 分钟'],
  ['zh_TW', '1 分鐘'],
  ['ug', '1 minute'],
])('the wait is told in %s', async (locale, words) => {
  jest
    .spyOn(Engine.context.GasFeeController, 'getTimeEstimate')
    .mockReturnValue({ lowerTimeBound: 0, upperTimeBound: 60000 });
  await setLocale(locale);
  const { timeEstimate } = calculateEIP1559Times({
    suggestedMaxPriorityFeePerGas: '2',
    suggestedMaxFeePerGas: '30',
    gasFeeEstimates,
  });
  await setLocale('en');
  expect(timeEstimate).toContain(words);
});

test('sending coins on a chain with a fee market', () => {
  const transactionState = { selectedAsset: { isETH: true }, transaction: { value: '0xde0b6b3a7640000' } };
  expect(parseTransactionEIP1559({ ...inputs, transactionState })).toMatchObject({
    gasFeeMinNative: '0.000252',
    renderableGasFeeMinConversion: '$0.50',
    renderableGasFeeMaxNative: '0.00063 ETH',
    maxPriorityFeeNative: '0.000042',
    renderableTotalMinNative: '1.000252 ETH',
    renderableTotalMaxNative: '1.00063 ETH',
    renderableTotalMaxConversion: '$2,001.26',
    totalMaxHex: (10n ** 18n + 630000n * 10n ** 9n).toString(16),
    gasLimitHex: '0x5208',
  });
  const onlyGas = parseTransactionEIP1559({ ...inputs, transactionState }, { onlyGas: true });
  expect(onlyGas).not.toHaveProperty('renderableTotalMinNative');
  expect(onlyGas.totalMaxHex).toBe((10n ** 18n + 630000n * 10n ** 9n).toString(16));
});

test('sending a token on a chain with a fee market', () => {
  const selectedAsset = { address: TOKEN, symbol: 'GLD', decimals: 18 };
  const send = (units: bigint, contractExchangeRates = {}) =>
    parseTransactionEIP1559({
      ...inputs,
      contractExchangeRates,
      transactionState: { selectedAsset, transaction: { data: transferOf(units) } },
    });
  expect(send(15n * 10n ** 17n, { [TOKEN]: 0.5 })).toMatchObject({
    renderableTotalMinNative: '1.5 GLD + 0.000252 ETH',
    renderableTotalMinConversion: '$1,500.50',
  });
  expect(send(15n * 10n ** 17n).renderableTotalMinConversion).toBe('$0.50');
  expect(send(1n, { [TOKEN]: 0.5 }).renderableTotalMinNative).toBe('< 0.00001 GLD + 0.000252 ETH');
});

test('a fee too small to show is not nothing, and a swap of coins counts only what it costs', () => {
  const tiny = { ...selectedGasFee, estimatedBaseFee: undefined, suggestedMaxPriorityFeePerGas: '0.000001' };
  const figures = parseTransactionEIP1559({ ...inputs, selectedGasFee: tiny }, { onlyGas: true });
  expect(figures.renderableGasFeeMinNative).toBe('< 0.000001 ETH');
  const free = parseTransactionEIP1559(
    { ...inputs, selectedGasFee: { ...tiny, suggestedMaxPriorityFeePerGas: '0' } },
    { onlyGas: true },
  );
  expect(free.renderableMaxPriorityFeeNative).toBe('0 ETH');

  const swapsParams = {
    tradeValue: `0x${(10n ** 18n + 10n ** 15n).toString(16)}`,
    isNativeAsset: true,
    sourceAmount: (10n ** 18n).toString(),
  };
  expect(parseTransactionEIP1559({ ...inputs, swapsParams }, { onlyGas: true }).gasFeeMinNative).toBe(
    '0.001252',
  );
});

test('a chain with gas prices', () => {
  const legacy = {
    selectedGasFee: { suggestedGasLimit: '21000', suggestedGasPrice: '5' },
    ticker: 'BNB',
    currentCurrency: 'usd',
    conversionRate: 300,
  };
  const value = '0xde0b6b3a7640000';
  const figures = (selectedAsset: object, transaction: object, contractExchangeRates = {}) => {
    const state = { selectedAsset, transaction };
    const all = parseTransactionLegacy({ ...legacy, contractExchangeRates, transactionState: state });
    return [all.transactionTotalAmount, all.transactionTotalAmountFiat];
  };
  expect(figures({ isETH: true }, { value })).toEqual(['1.00011 BNB', '$300.03']);
  expect(figures({ tokenId: '7' }, { value: '0x0' })).toEqual(['0.00011 BNB', '$0.03']);
  const token = { address: TOKEN, decimals: 6, symbol: 'GLD' };
  const data = transferOf(2500000n);
  expect(figures(token, { data }, { [TOKEN]: 0.1 })).toEqual(['2.5 GLD + 0.00011 BNB', '$75.0315']);
  expect(figures(token, { data })).toEqual(['2.5 GLD + 0.00011 BNB', '$0.0315']);
  expect(
    parseTransactionLegacy({ ...legacy, transactionState: { transaction: { value } } }, { onlyGas: true }),
  ).toEqual({
    transactionFee: '0.00011 BNB',
    transactionFeeFiat: '$0.03',
    suggestedGasPrice: '5',
    suggestedGasPriceHex: gwei(5),
    suggestedGasLimit: '21000',
    suggestedGasLimitHex: '0x5208',
    totalHex: 10n ** 18n + 105000n * 10n ** 9n,
  });
});
