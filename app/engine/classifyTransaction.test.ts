import { toFunctionSelector } from 'viem';
import { settings } from 'app/buildSettings';
import { setLocale } from 'app/i18n/strings';
import type { MethodData } from 'kit/transactions/MethodRegistry';
import {
  getActionKey,
  getMethodData,
  getTransactionActionKey,
  getTransactionReviewActionKey,
  isCollectibleAddress,
} from './classifyTransaction';
import { Engine } from './Engine';
import { type ClassifiedTransaction, generateApproveData } from './transactionData';

const ME = '0xf39Fd6e51aad88F6F4ce6aB8827279cffFb92266';
const OTHER = '0x70997970C51812dc3A010C7d01b50e0d17dc79C8';

const contracts = new Set<string>();

beforeAll(async () => {
  await setLocale('en');
  const { AssetsContractController, TransactionController } = Engine.init({}).context;
  const node = {
    request: async ({ params }: any): Promise<any> => (contracts.has(params[0]) ? '0x60' : '0x'),
  };
  jest.spyOn(TransactionController, 'ethQuery', 'get').mockReturnValue(node);
  jest.spyOn(TransactionController, 'handleMethodData').mockImplementation(async selector => {
    if (selector === '0xdeadbeef') throw new Error('The registry is away');
    const name = selector === toFunctionSelector('mint(uint256)') ? 'Mint' : undefined;
    return name
      ? ({ parsedRegistryMethod: { name, args: [] } } as Partial<MethodData> as MethodData)
      : undefined;
  });
  jest.spyOn(AssetsContractController, 'supportsStandard').mockResolvedValue(false);
  jest.spyOn(AssetsContractController, 'getERC721OwnerOf').mockImplementation(async (_contract, id) => {
    return id === '7' ? OTHER : '0x';
  });
});

test('no approval passes as something else', async () => {
  const approve = generateApproveData({ spender: OTHER, value: 'ff' });
  for (const data of [
    approve,
    approve.toUpperCase().replace('0X', '0x'),
    approve.replace('095ea7b3', '095EA7b3'),
  ])
    expect(await getMethodData(data)).toEqual({ name: 'approve' });
});

test.each<[string, ClassifiedTransaction, string]>([
  ['a deployment', { transaction: { data: '0x6080' } }, 'deploy'],
  ['a swap', { transaction: { to: settings.swapsContracts['56'], data: '0x095ea7b3' } }, 'swapsTransaction'],
  ['a payment', { transaction: { to: OTHER } }, 'sentEther'],
  ['a payment with empty data', { transaction: { to: OTHER, data: '0x' } }, 'sentEther'],
  ['a known method', { transaction: { to: OTHER, data: '0x23b872dd00' } }, 'transferfrom'],
  ['a registered method', { transaction: { to: OTHER, data: '0xA0712D6800' } }, 'Mint'],
  [
    'an unknown method',
    { transaction: { to: OTHER, data: '0x12345678' }, toSmartContract: true },
    'smartContractInteraction',
  ],
  [
    'a method while the registry is away',
    { transaction: { to: ME, data: '0xdeadbeef' } },
    'smartContractInteraction',
  ],
])('%s', async (_title, record, key) => {
  contracts.add(ME);
  expect(await getTransactionActionKey(record, '56')).toBe(key);
});

test('texts in the list', async () => {
  const text = (record: ClassifiedTransaction, ticker?: string) =>
    getActionKey({ toSmartContract: false, ...record }, ME, ticker, '1');
  const [out, back] = [
    { from: ME, to: OTHER },
    { from: OTHER, to: ME.toLowerCase() },
  ];
  expect(await text({ transaction: out }, 'BNB')).toBe('Sent BNB');
  expect(await text({ transaction: back }, 'BNB')).toBe('Received BNB');
  expect(await text({ transaction: { from: ME, to: ME } }, 'BNB')).toBe('Sent Yourself BNB');
  expect(await text({ transaction: back })).toBe('Received Ether');
  expect(await text({ transaction: { ...out, data: '0xa9059cbb' } })).toBe('Sent Tokens');
  expect(await text({ transaction: { ...out, data: '0xa0712d68' } })).toBe('Mint');
  const old = Object.freeze({ contractAddress: '0x89d24a6b4ccb1b6faa2625fe562bdd9a23260359', symbol: 'DAI' });
  expect(await text({ transaction: back, isTransfer: true, transferInformation: old })).toBe('Received SAI');
  expect(await getTransactionReviewActionKey({ to: OTHER })).toBe('Confirm');
  expect(await getTransactionReviewActionKey({ to: settings.swapsContracts['1'] }, '0x1')).toBe(
    'swapsTransaction',
  );
});

test('a contract that does not say what it is may have NFTs and amounts', async () => {
  const isNFT = (id: string) => isCollectibleAddress(OTHER, id);
  expect([await isNFT('1'), await isNFT('7'), await isNFT('1')]).toEqual([false, true, false]);
});
