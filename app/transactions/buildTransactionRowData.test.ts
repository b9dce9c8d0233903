import { parseEther, parseGwei, toHex } from 'viem';
import { settings } from 'app/buildSettings';
import { Engine } from 'app/engine/Engine';
import { NATIVE_SWAPS_TOKEN_ADDRESS } from 'app/engine/swaps';
import { generateApproveData, generateTransferData } from 'app/engine/transactionData';
import { setLocale } from 'app/i18n/strings';
import type { TransactionRecord } from 'kit/transactions/TransactionRecord';
import { buildPlainRowData, buildTransactionRowData } from './buildTransactionRowData';
import type { RowArguments } from './rowTypes';

const ME = '0xf39Fd6e51aad88F6F4ce6aB8827279cffFb92266';
const OTHER = '0x70997970C51812dc3A010C7d01b50e0d17dc79C8';
const SIX = '0x3C44CdDdB6a900fa2b585dd299e03d12FA4293BC';
const HERONS = '0x90F79bf6EB2c4f870365E785982E1f101E93b906';
const STRANGE = '0x15d34AAf54267DB7D7c367839AAf71A00a2C6A65';
const BIG = 2n ** 200n + 1n;

const six = { address: SIX, symbol: 'SIX', decimals: 6 };
const node = jest.fn();

/** The fee is 0.001 BNB, and one BNB is worth 1000 dollars. */
const argsOf = (transaction: object, record: object = {}, change: object = {}): RowArguments => ({
  tx: {
    id: 'a',
    status: 'confirmed',
    transaction: {
      from: ME.toLowerCase(),
      to: OTHER.toLowerCase(),
      gas: toHex(100_000),
      gasPrice: toHex(parseGwei('10')),
      ...transaction,
    },
    ...record,
  } as TransactionRecord,
  selectedAddress: ME,
  ticker: 'BNB',
  chainId: '56',
  conversionRate: 1000,
  currentCurrency: 'usd',
  primaryCurrency: 'ETH',
  tokens: { [SIX]: six },
  contractExchangeRates: { [SIX]: 0.002 },
  collectibleContracts: [{ address: HERONS, name: 'Herons', symbol: 'HERON' }],
  ...change,
});

async function told(args: RowArguments): Promise<string> {
  const [row, details] = await buildTransactionRowData(args);
  const kind = row.transactionType?.replace('transaction_', '');
  const { renderTo, summaryTotalAmount, summarySecondaryTotalAmount } = details;
  const to = { [ME]: 'me', [OTHER]: 'other', [SIX]: 'six' }[renderTo] ?? renderTo.slice(0, 12);
  return [kind, row.actionKey, row.value, to, summaryTotalAmount, summarySecondaryTotalAmount].join(' | ');
}

const value = toHex(parseEther('1.5'));
const transfer = (to: string, amount: bigint) => ({
  to: to.toLowerCase(),
  data: generateTransferData('transfer', { toAddress: OTHER, amount: toHex(amount) }),
});
const incoming = { from: OTHER.toLowerCase(), to: ME.toLowerCase() };
const swap = {
  swapsTokens: [six, { address: NATIVE_SWAPS_TOKEN_ADDRESS, symbol: 'BNB', decimals: 18 }],
  swapsTransactions: {
    a: {
      action: 'swap',
      sourceToken: { address: NATIVE_SWAPS_TOKEN_ADDRESS, decimals: 18 },
      destinationToken: six,
      sourceAmount: `${parseEther('1.5')}`,
      destinationAmount: '700000000',
      receivedDestinationAmount: '750000000',
    },
  },
};

beforeAll(() => {
  const { AssetsContractController, TransactionController } = Engine.init({}).context;
  jest.spyOn(TransactionController, 'ethQuery', 'get').mockReturnValue({ request: node });
  jest.spyOn(TransactionController, 'handleMethodData').mockResolvedValue(undefined);
  const isHerons = async (contract: string) => contract.toLowerCase() === HERONS.toLowerCase();
  jest.spyOn(AssetsContractController, 'supportsStandard').mockImplementation(isHerons);
  jest.spyOn(AssetsContractController, 'getERC721OwnerOf').mockResolvedValue('0x');
});

beforeEach(async () => {
  node.mockReset().mockImplementation(async ({ params }) => (params[0] === SIX ? '0x60' : '0x'));
  await setLocale('en');
});

test.each<[RowArguments, string]>([
  [argsOf({ value }), 'sent | Sent BNB | 1.5 BNB | other | 1.501 BNB | $1501'],
  [
    argsOf({ value }, {}, { primaryCurrency: 'Fiat' }),
    'sent | Sent BNB | 1.5 BNB | other | $1501 | 1.501 BNB',
  ],
  [argsOf({ value, to: ME }), 'sent | Sent Yourself BNB | 1.5 BNB | me | 1.501 BNB | $1501'],
  [argsOf({ value, ...incoming }), 'received | Received BNB | 1.5 BNB | me | 1.5 BNB | $1500'],
  [
    argsOf(transfer(SIX, 2_500_000n)),
    'sent_token | Sent SIX | 2.5 SIX | other | 2.5 SIX / 0.001 BNB | $6.00',
  ],
  // Coins go to whoever is called, whatever the data speak of.
  [
    argsOf({ ...transfer(SIX, 2_500_000n), value }),
    'site_interaction | Smart contract interaction | 1.5 BNB | six | 1.501 BNB | $1501',
  ],
  [
    argsOf({ ...transfer(STRANGE, 0n), value }),
    `sent | Sent BNB | 1.5 BNB | ${STRANGE.slice(0, 12)} | 1.501 BNB | $1501`,
  ],
  [
    argsOf(transfer(STRANGE, 1n)),
    'sent_token | Sent Tokens | Not Available | other | Not Available / 0.001 BNB | ',
  ],
  [
    argsOf(
      { ...incoming, value: toHex(2_500_000) },
      { isTransfer: true, transferInformation: { ...six, contractAddress: SIX.toLowerCase() } },
    ),
    'received_token | Received SIX | 2.5 SIX | me | 2.5 SIX / 0 BNB | $5.00',
  ],
  [argsOf(transfer(HERONS, 7n)), 'sent_collectible | Sent Herons | #7 | other | # 7 HERON / 0.001 BNB | $1'],
  [
    argsOf({
      to: HERONS,
      data: generateTransferData('transferFrom', { fromAddress: ME, toAddress: OTHER, tokenId: toHex(BIG) }),
    }),
    `sent_collectible | Sent Herons | #${BIG} | other | #${BIG} HERON / 0.001 BNB | $1`,
  ],
  [
    argsOf({
      to: SIX,
      data: generateTransferData('transferFrom', {
        fromAddress: ME,
        toAddress: OTHER,
        tokenId: toHex(2_500_000),
      }),
    }),
    'sent_token | Sent SIX | 2.5 SIX | other | 2.5 SIX / 0.001 BNB | $6.00',
  ],
  [
    argsOf({ to: SIX, data: generateApproveData({ spender: OTHER, value }) }),
    'approve | Approve | 0 BNB | six | 0.001 BNB | $1',
  ],
  [
    argsOf({ to: SIX, data: '0x12345678' }),
    'site_interaction | Smart contract interaction | 0 BNB | six | 0.001 BNB | $1',
  ],
  [
    argsOf({ to: undefined, value, data: '0x60' }),
    'site_interaction | Contract Deployment | 0.001 BNB | New Contract | 1.501 BNB | $1501',
  ],
  [argsOf({}, {}, swap), 'site_interaction | Swap BNB to SIX | -1.5 BNB | other | 1.501 BNB | $1501.00'],
  [
    argsOf({}, {}, { ...swap, assetSymbol: 'SIX' }),
    'site_interaction | Swap BNB to SIX | +750 SIX | other | 1.501 BNB | $1501.00',
  ],
  [
    argsOf({ to: settings.swapsContracts['56'] }),
    'site_interaction | Swaps transaction | 0 BNB | 0x5a17000000 | 0.001 BNB | $1',
  ],
])('row %#', async (args, expected) => expect((await told(args)).toLowerCase()).toBe(expected.toLowerCase()));

test.each([
  [{ gasUsed: toHex(50_000) }, '0.0005 BNB'],
  [{ maxFeePerGas: toHex(parseGwei('30')) }, '0.0012 BNB'],
  [{ maxFeePerGas: toHex(parseGwei('11')) }, '0.0011 BNB'],
])('the fee with %j', async (fields, fee) => {
  const market = 'maxFeePerGas' in fields && {
    maxPriorityFeePerGas: toHex(parseGwei('2')),
    estimatedBaseFee: toHex(parseGwei('10')),
  };
  const [, details] = await buildTransactionRowData(argsOf({ ...fields, ...market }));
  expect(details.summaryFee).toBe(fee);
});

test.each([
  ['moved tokens of mine', {}, { isTransfer: true, transferInformation: { ...six, contractAddress: SIX } }],
  ['wrote to me', { ...incoming, data: '0x12345678' }, {}],
])('no fee is shown where somebody else %s', async (_, fields, record) => {
  const [, details] = await buildTransactionRowData(argsOf(fields, record));
  expect(details).toMatchObject({ summaryFee: undefined, renderTotalGas: '0 BNB' });
});

test.each([
  ['submitted', 'Pending Swap (BNB to SIX)'],
  ['confirmed', 'Swap complete (BNB to SIX)'],
  ['failed', undefined],
  ['cancelled', undefined],
])('the notice of a swap that is %s', async (status, title) => {
  const [row] = await buildTransactionRowData(argsOf({}, { status }, swap));
  expect(row.notificationKey).toBe(title);
});

test.each([
  ['transfer', transfer(SIX, 2_500_000n), {}],
  [
    'swap',
    {},
    {
      ...swap,
      swapsTransactions: { a: { ...swap.swapsTransactions.a, sourceToken: six, sourceAmount: '2500000' } },
    },
  ],
])(
  'a %s of a token without a price is told in the token, also to those who prefer fiat',
  async (_, fields, more) => {
    const args = argsOf(fields, {}, { ...more, primaryCurrency: 'Fiat', contractExchangeRates: {} });
    const [row, details] = await buildTransactionRowData(args);
    expect(details).toMatchObject({ summaryAmount: '2.5 SIX', summaryFee: '0.001 BNB' });
    expect(JSON.stringify([row, details])).not.toContain('$');
  },
);

test('another language changes the words and not the kind, and the node is asked once', async () => {
  const args = argsOf({ value });
  const [english] = await buildTransactionRowData(args);
  await setLocale('ja');
  const [japanese] = await buildTransactionRowData(args);
  expect(japanese.actionKey).not.toBe(english.actionKey);
  expect(japanese.transactionType).toBe('transaction_sent');
  expect(node).toHaveBeenCalledTimes(1);
});

test('what cannot be decoded still shows plainly, and is asked for again', async () => {
  const broken = argsOf({ to: SIX, value, data: '0xa9059cbbzz' });
  await expect(buildTransactionRowData(broken)).rejects.toThrow();
  expect(buildPlainRowData(broken)[0]).toMatchObject({
    actionKey: 'Smart contract interaction',
    value: '1.5 BNB',
  });

  const args = argsOf({ value });
  node.mockRejectedValueOnce(new Error('The node is away'));
  await expect(buildTransactionRowData(args)).rejects.toThrow();
  expect(buildPlainRowData(args)).toEqual(await buildTransactionRowData(args));
});
