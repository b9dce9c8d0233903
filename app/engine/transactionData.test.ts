import { decodeFunctionData, encodeFunctionData, erc20Abi, erc721Abi, getAddress, parseAbi } from 'viem';
import {
  decodeApproveData,
  decodeTransferData,
  generateApproveData,
  generateTransferData,
  generateTxWithNewTokenAllowance,
  getTokenValueParamAsHex,
  getTransactionToName,
  minimumTokenAllowance,
  readTokenCall,
  readTokenCalls,
  renderPieces,
  type TokenCall,
} from './transactionData';

const ME = '0xf39Fd6e51aad88F6F4ce6aB8827279cffFb92266';
const OTHER = '0x70997970C51812dc3A010C7d01b50e0d17dc79C8';
const HERONS = '0x90F79bf6EB2c4f870365E785982E1f101E93b906';
const BIG = 2n ** 200n + 1n;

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
    { owner: ME, pieces: [{ id: 7n, count: 3n }] },
  ],
  [
    'safeBatchTransferFrom(address,address,uint256[],uint256[],bytes)',
    'safeTransferFrom',
    [ME, OTHER, [7n, BIG], [1n, 3n], '0x12'],
    {
      owner: ME,
      pieces: [
        { id: 7n, count: 1n },
        { id: BIG, count: 3n },
      ],
    },
  ],
  ['approve(address,uint256)', 'approve', [OTHER, 7n], {}],
  ['increaseAllowance(address,uint256)', 'increaseAllowance', [OTHER, 7n], {}],
  ['increaseApproval(address,uint256)', 'increaseAllowance', [OTHER, 7n], {}],
  ['approveAndCall(address,uint256)', 'increaseAllowance', [OTHER, 7n], {}],
  ['approveAndCall(address,uint256,bytes)', 'increaseAllowance', [OTHER, 7n, '0x12'], {}],
  ['transferAndCall(address,uint256)', 'transfer', [OTHER, 7n], {}],
  ['transferAndCall(address,uint256,bytes)', 'transfer', [OTHER, 7n, '0x12'], {}],
  [
    'approve(address,address,uint160,uint48)',
    'increaseAllowance',
    [ME, OTHER, 7n, 1],
    { token: ME.toLowerCase() },
  ],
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

test('token calls within other calls are found, however deep', () => {
  const abi = parseAbi(['function multicall(bytes[])']);
  const bundle = (...calls: string[]) => encodeFunctionData({ abi, args: [calls as `0x${string}`[]] });
  const approve = generateApproveData({ spender: OTHER, value: 'ff' });
  const transfer = generateTransferData('transfer', { toAddress: ME, amount: '0x5' });
  const data = bundle('0x12345678', approve, bundle(transfer));
  expect(readTokenCalls({ to: HERONS, data }).map(({ method, amount }) => [method, amount])).toEqual([
    ['approve', 255n],
    ['transfer', 5n],
  ]);
  const deep = Array.from({ length: 9 }).reduce<string>(call => bundle(call), approve);
  for (const unreadable of [deep, bundle(...Array<string>(999).fill(approve))])
    expect(() => readTokenCalls({ to: HERONS, data: unreadable })).toThrow();
  expect(readTokenCalls({ to: HERONS, data: '0x12345678' })).toEqual([]);
});

test('more NFTs than anybody could read are refused, and not named in part', () => {
  const abi = parseAbi(['function safeBatchTransferFrom(address, address, uint256[], uint256[], bytes)']);
  const move = (count: number) => {
    const each = Array<bigint>(count).fill(1n);
    const data = encodeFunctionData({ abi, args: [ME, OTHER, each, each, '0x'] });
    return readTokenCalls({ to: HERONS, data });
  };
  expect(renderPieces(move(500)[0], Infinity).split(', ')).toHaveLength(500);
  expect(() => move(501)).toThrow('too many');
});

test('a list of calls that only contracts could read hides none of them', () => {
  const approve = generateApproveData({ spender: OTHER, value: 'ff' }).slice(2);
  const word = (number: number) => BigInt.asUintN(256, BigInt(number)).toString(16).padStart(64, '0');
  const call = (bytes: string) =>
    word(bytes.length / 2) + bytes.padEnd(Math.ceil(bytes.length / 64) * 64, '0');
  const [first, long] = [call(approve), call('00'.repeat(9000))];
  const tail = (count: number) => 32 * (count + 1);
  for (const list of [
    // One call, and a long one that is named fifty times.
    word(32) + word(51) + word(tail(50)) + word(tail(50) + first.length / 2).repeat(50) + first + long,
    // The call stands before its list.
    word(32 + first.length / 2) + first + word(1) + word(-32 - first.length / 2),
    word(32) + word(1),
  ])
    expect(() => readTokenCalls({ to: HERONS, data: `0xac9650d8${list}` })).toThrow('call');
});

test('a call whose last zeros are left out is read as contracts read it', () => {
  const approve = generateApproveData({ spender: OTHER, value: 'ff00' });
  const expected = { method: 'approve', party: OTHER.toLowerCase(), amount: 0xff00n };
  expect(readTokenCall({ to: HERONS, data: approve.slice(0, -2) })).toMatchObject(expected);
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
