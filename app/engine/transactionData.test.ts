import {
  decodeFunctionData,
  encodeFunctionData,
  erc20Abi,
  erc721Abi,
  getAddress,
  parseAbi,
  toFunctionSelector,
} from 'viem';
import { settings } from 'app/buildSettings';
import { setLocale } from 'app/i18n/strings';
import type { MethodData } from 'kit/controllers/TransactionController';
import { Engine } from './Engine';
import {
  type ClassifiedTransaction,
  decodeApproveData,
  decodeTransferData,
  generateApproveData,
  generateTransferData,
  generateTxWithNewTokenAllowance,
  getActionKey,
  getMethodData,
  getTokenValueParamAsHex,
  getTransactionActionKey,
  getTransactionReviewActionKey,
  getTransactionToName,
  isCollectibleAddress,
  minimumTokenAllowance,
  readTokenCall,
  type TokenCall,
} from './transactionData';

const ME = '0xf39Fd6e51aad88F6F4ce6aB8827279cffFb92266';
const OTHER = '0x70997970C51812dc3A010C7d01b50e0d17dc79C8';
const HERONS = '0x90F79bf6EB2c4f870365E785982E1f101E93b906';
const BIG = 2n ** 200n + 1n;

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

test('call data is what contracts read, and reads back exactly', () => {
  const transfer = generateTransferData('transfer', { toAddress: OTHER, amount: BIG.toString(16) });
  expect(decodeFunctionData({ abi: erc20Abi, data: transfer as '0x' })).toEqual({
    functionName: 'transfer',
    args: [OTHER, BIG],
  });
  expect(decodeTransferData('transfer', transfer)).toEqual([
    OTHER.toLowerCase(),
    BIG.toString(),
    BIG.toString(16).padStart(64, '0'),
  ]);

  const move = generateTransferData('transferFrom', {
    fromAddress: ME,
    toAddress: OTHER,
    tokenId: `0x${BIG.toString(16)}`,
  });
  expect(decodeFunctionData({ abi: erc721Abi, data: move as '0x' })).toEqual({
    functionName: 'transferFrom',
    args: [ME, OTHER, BIG],
  });
  expect(decodeTransferData('transferFrom', move)).toEqual([
    ME.toLowerCase(),
    OTHER.toLowerCase(),
    BIG.toString(),
  ]);

  const approve = generateApproveData({ spender: OTHER, value: 'ff' });
  expect(decodeFunctionData({ abi: erc20Abi, data: approve as '0x' }).args).toEqual([OTHER, 255n]);
  expect(decodeApproveData(approve)).toEqual({
    spenderAddress: OTHER.toLowerCase(),
    encodedAmount: 'ff'.padStart(64, '0'),
  });
});

test('call data that is not whole is refused', () => {
  expect(() => generateTransferData()).toThrow('[transactions] type must be defined');
  expect(() => generateTransferData('transfer', { toAddress: OTHER })).toThrow(
    "[transactions] 'toAddress' and 'amount' must be defined for 'type' transfer",
  );
  expect(() => generateApproveData({ spender: OTHER })).toThrow("'spender' and 'value' must be defined");
  expect(() => generateTransferData('transfer', { toAddress: '0x12', amount: '1' })).toThrow();
  expect(generateTransferData('burn')).toBeUndefined();
  expect(() => decodeTransferData('transfer', `0xa9059cbb${'0'.repeat(64)}`)).toThrow();
});

test.each([
  ['transfer(address,uint256)', 'transfer', [OTHER, 7n], {}],
  ['transferFrom(address,address,uint256)', 'transferFrom', [ME, OTHER, 7n], { owner: ME }],
  ['safeTransferFrom(address,address,uint256)', 'safeTransferFrom', [ME, OTHER, 7n], { owner: ME }],
  [
    'safeTransferFrom(address,address,uint256,bytes)',
    'safeTransferFrom',
    [ME, OTHER, 7n, '0x12'],
    { owner: ME },
  ],
  [
    'safeTransferFrom(address,address,uint256,uint256,bytes)',
    'safeTransferFrom',
    [ME, OTHER, 7n, 3n, '0x'],
    { owner: ME, count: 3n },
  ],
  ['approve(address,uint256)', 'approve', [OTHER, 7n], {}],
  ['increaseAllowance(address,uint256)', 'increaseAllowance', [OTHER, 7n], {}],
  ['setApprovalForAll(address,bool)', 'setApprovalForAll', [OTHER, true], { amount: 1n }],
])('%s is read however it is written', (signature, method, args, more: object) => {
  const abi = parseAbi([`function ${signature}`] as readonly string[]);
  const data = encodeFunctionData({ abi, args } as any);
  const addresses = (call?: TokenCall) => ({
    ...call,
    party: call && getAddress(call.party),
    ...(call?.owner && { owner: getAddress(call.owner) }),
  });
  const expected = { method, token: HERONS, party: OTHER, amount: 7n, ...more };
  // Older contracts ignore what stands in the padding before an address.
  const padded = `${data.slice(0, 10)}${'f'.repeat(24)}${data.slice(34)}`;
  for (const form of [data, `0x${data.slice(2).toUpperCase()}`, padded])
    expect(addresses(readTokenCall({ to: HERONS, data: form }))).toMatchObject(expected);
  expect(readTokenCall({ data })).toBeUndefined();
});

test('a call whose last zeros are left out is read as contracts read it', () => {
  const approve = generateApproveData({ spender: OTHER, value: 'ff00' });
  const expected = { method: 'approve', party: OTHER.toLowerCase(), amount: 0xff00n };
  expect(readTokenCall({ to: HERONS, data: approve.slice(0, -2) })).toMatchObject(expected);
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

test('a collectible is remembered only once one was found', async () => {
  expect([await isCollectibleAddress(OTHER, '1'), await isCollectibleAddress(OTHER, '7')]).toEqual([
    false,
    true,
  ]);
  expect(await isCollectibleAddress(OTHER, '1')).toBe(true);
});

test('allowances', () => {
  const allow = (amount: string) =>
    decodeApproveData(generateTxWithNewTokenAllowance(amount, 18, OTHER, { gas: '0x1' }).data).encodedAmount;
  expect(BigInt(`0x${allow('1.5')}`)).toBe(15n * 10n ** 17n);
  expect(allow(`1${'0'.repeat(70)}`)).toBe('f'.repeat(64));
  expect([minimumTokenAllowance(0), minimumTokenAllowance(2)]).toEqual(['1', '0.01']);
  expect(() => minimumTokenAllowance(-1)).toThrow('Token decimals can not be negative');
});

test('names', () => {
  const known = {
    addressBook: { '56': { [OTHER]: { name: 'Aunt' } } },
    identities: { [OTHER]: { name: 'Savings' } },
    toAddress: OTHER.toLowerCase(),
  };
  expect(getTransactionToName({ ...known, network: '56', ensRecipient: 'alice.eth' })).toBe('alice.eth');
  expect(getTransactionToName({ ...known, network: '56' })).toBe('Aunt');
  expect(getTransactionToName({ ...known, network: '1' })).toBe('Savings');
  expect(getTransactionToName({ toAddress: ME })).toBeUndefined();
  expect(getTokenValueParamAsHex({ args: { _value: BIG } })).toBe(`0x${BIG.toString(16)}`);
});
