import {
  concatHex,
  encodeFunctionData,
  formatUnits,
  hashStruct,
  keccak256,
  maxUint256,
  pad,
  parseAbi,
  parseEventLogs,
  stringToHex,
  toHex,
  type Address,
  type Hex,
} from 'viem';
import { mnemonicToAccount } from 'viem/accounts';
import { Engine } from 'app/engine/Engine';
import { toLowerCaseEquals } from 'app/engine/general';
import { getEther, readOutflow, type TokenCall } from 'app/engine/transactionData';
import { setLocale } from 'app/i18n/strings';
import { renderAmount } from 'app/send/transfer/renderAmount';
import { joinSignature, signHash } from 'kit/keyrings/signHash';
import { hashTypedData, type TypedDataVersion } from 'kit/keyrings/typedData';
import { HttpNode } from 'kit/rpc/HttpNode';
import { normalizeTransaction } from 'kit/transactions/normalizeTransaction';
import { deploy, type Contract } from 'sandbox/contracts/deploy';
import { DEV_PHRASE, startChain, type Chain } from 'sandbox/startChain';
import { readPermits } from './signature/readPermits';
import { isGiving, renderCall } from './transaction/renderCall';
import { lookUp } from './transaction/useToken';

// What a sheet says is what happens: random requests are carried out on a chain, and whatever has then left the account,
// or may be taken from it, must have been named with its amount and its receiver. To look further than every run does:
// SEED=7 CASES=5000 npm test -- units app/dapp/approvals/sheetTruth

const SEED = Number(process.env.SEED ?? 1);
const CASES = Number(process.env.CASES ?? 400);
jest.setTimeout(30_000 + 50 * CASES);

let state = SEED;
function random(below: number): number {
  state = (state + 0x6d2b79f5) | 0;
  const mixed = Math.imul(state ^ (state >>> 15), state | 1);
  return ((mixed ^ (mixed + Math.imul(mixed ^ (mixed >>> 7), mixed | 61))) >>> 8) % below;
}
const pick = <Choice>(...choices: readonly Choice[]): Choice => choices[random(choices.length)];
const several = <Item>(one: () => Item): Item[] => Array.from({ length: 1 + random(3) }, one);

const account = mnemonicToAccount(DEV_PHRASE);
const me = account.address;
const privateKey = toHex(account.getHdKey().privateKey!).slice(2);

let chain: Chain;
let thief: Address;
const tokens: (Contract & { symbol: string; decimals: number })[] = [];

beforeAll(async () => {
  await setLocale('en');
  chain = await startChain();
  thief = (await chain.rpc<Address[]>('eth_accounts'))[1];
  // Up to the last figure, a number names an NFT.
  for (const [symbol, decimals, pieces] of [
    ['GOLD', 18, 0n],
    ['SIX', 6, 0n],
    ['HALF', 18, 10n],
    ['ART', 0, maxUint256],
  ] as const) {
    const contract = await deploy(chain, 'Lenient', [symbol, decimals, pieces], { from: thief });
    tokens.push({ ...contract, symbol, decimals });
  }
  const { AssetsContractController } = Engine.init({}).context;
  AssetsContractController.configure({ provider: new HttpNode(chain.url, '56') });
});
afterAll(() => chain.stop());

// ---- random calls

const token = () => pick(...tokens).address;
const somebody = () => pad(pick<Hex>('0xa11ce', '0x0b0b', '0xca401'), { size: 20 });
const number = () => pick(0n, 1n, 7n, 12n, 25n * 10n ** 17n, 10n ** 30n, maxUint256 - 1n, maxUint256);
const within = (bits: number) => (one => (one >> BigInt(bits) ? 2n ** BigInt(bits) - 1n : one))(number());

const methods = parseAbi([
  'function transfer(address to, uint256 number)',
  'function transferFrom(address from, address to, uint256 number)',
  'function safeTransferFrom(address from, address to, uint256 number)',
  'function safeTransferFrom(address from, address to, uint256 number, bytes data)',
  'function safeTransferFrom(address from, address to, uint256 number, uint256 count, bytes data)',
  'function safeBatchTransferFrom(address from, address to, uint256[] numbers, uint256[] counts, bytes data)',
  'function setApprovalForAll(address to, bool flag)',
  'function approve(address to, uint256 number)',
  'function approve(address token, address to, uint160 most, uint48 until)',
  'function increaseAllowance(address to, uint256 number)',
  'function increaseApproval(address to, uint256 number)',
  'function approveAndCall(address to, uint256 number)',
  'function approveAndCall(address to, uint256 number, bytes data)',
  'function transferAndCall(address to, uint256 number)',
  'function transferAndCall(address to, uint256 number, bytes data)',
  'function send(address to, uint256 number, bytes data)',
  'function authorizeOperator(address to)',
  'function transfer(address to, uint256 number, bytes data)',
  'function safeTransfer(address to, uint256 number)',
  'function safeTransfer(address to, uint256 number, bytes data)',
  'function operatorSend(address from, address to, uint256 number, bytes data, bytes data)',
  'function transferFromAndCall(address from, address to, uint256 number)',
  'function transferFromAndCall(address from, address to, uint256 number, bytes data)',
  'function transfer(address to, uint256 number, uint256 count)',
  'function transferFrom(address from, address to, uint256 number, uint256 count)',
  'function approve(address to, uint256 number, uint256 count)',
  'function setOperator(address to, bool flag)',
  'function transferFrom(address from, address to, uint160 most, address token)',
  'function transferFrom((address from, address to, uint160 most, address token)[] moves)',
  'function burn(uint256 number)',
  'function burn(uint256 number, bytes data)',
  'function burn(address from, uint256 number, uint256 count)',
  'function burnBatch(address from, uint256[] numbers, uint256[] counts)',
  'function createAsk(address token, uint256 number, uint256 price, address currency, address to)',
  'function setApprovalForModule(address to, bool flag)',
  'function redeem(uint256 number, address to, address from)',
  'function withdraw(uint256 number, address to, address from)',
  'function withdraw(address token, uint256 number, address to)',
  'function collect((uint256 number, address to, uint128 most0, uint128 most1) earnings)',
]);
const bundles = parseAbi([
  'function multicall(bytes[] calls)',
  'function multicall(uint256 deadline, bytes[] calls)',
  'function multicall(bytes32 previousBlock, bytes[] calls)',
]);
const encode = (method: string, ...args: unknown[]): Hex =>
  encodeFunctionData({ abi: parseAbi([`function ${method}`] as string[]), args } as never);

function call(depth = 0): Hex {
  if (depth < 3 && !random(4)) {
    const bundle = pick<(typeof bundles)[number]>(...bundles);
    const calls = several(() => call(depth + 1));
    const data = encodeFunctionData({
      abi: [bundle],
      args: bundle.inputs.length > 1 ? [pad('0x7'), calls] : [calls],
    } as never);
    if (bundle.inputs.length > 1) return data;
    // The list may begin anywhere.
    return pick(data, `0x${data.slice(2, 10)}${pad('0x40').slice(2)}${data.slice(10)}` as const);
  }
  const method = pick<(typeof methods)[number]>(...methods);
  const length = 1 + random(pick(3, 3, 15));
  const values: Record<string, () => unknown> = {
    ...{ from: () => me, to: somebody, token, number, most: () => within(160), until: () => 0 },
    ...{ count: () => pick(1n, 5n), flag: () => pick(true, true, false), data: () => pick('0x', '0x1234') },
    numbers: () => Array.from({ length }, number),
    counts: () => Array.from({ length }, () => pick(1n, 5n)),
    ...{ price: () => 1n, currency: token },
    earnings: () => ({ number: number(), to: somebody(), most0: 1n, most1: 1n }),
    moves: () => several(() => ({ from: me, to: somebody(), most: within(160), token: token() })),
  };
  const data = encodeFunctionData({
    abi: [method],
    args: method.inputs.map(({ name }) => values[name]()),
  } as never);
  // Forms that the oldest contracts read like the usual one.
  return pick<() => string>(
    () => data,
    () => data.replace(/(00)+$/, ''),
    () => `${data}c0ffee`,
    () => `0x${data.slice(2).toUpperCase()}`,
    () => data.slice(0, 10) + data.slice(10).replace(/^0{24}/, 'f'.repeat(24)),
  )() as Hex;
}

// ---- random requests, as the wallet reads them and as the chain gets them

interface Asked {
  request: object;
  /** Fails for what the wallet refuses. */
  read: () => { coins?: [party: string | undefined, wei: bigint]; calls: readonly TokenCall[] };
  transaction: () => { from: Address; to?: Address; data?: Hex; value?: Hex };
}

function payment(): Asked {
  const request = normalizeTransaction({
    from: me,
    to: pick(token(), token(), token(), somebody()),
    data: random(5) ? call() : undefined,
    value: pick(0, 0, 10 ** 15),
  });
  return {
    request,
    read: () => {
      const { party, amount, call: only, others } = readOutflow(request);
      return only ? { calls: [only] } : { coins: [party, amount], calls: others };
    },
    transaction: () => request as ReturnType<Asked['transaction']>,
  };
}

type Values = Record<string, any>;
type Types = Record<string, { type: string; name: string }[]>;
/** What a signature is good for: calls in the signer's name. */
type Good = [token: Address, data: Hex][];

/** `hash` is what the contract makes of the message, whatever the page calls it. */
function signature(
  version: TypedDataVersion,
  contract: Address,
  types: Types,
  message: Values,
  hash: Hex,
  good: Good,
): Asked {
  const domain = { chainId: 56, verifyingContract: contract };
  const EIP712Domain = [
    { type: 'uint256', name: 'chainId' },
    { type: 'address', name: 'verifyingContract' },
  ];
  const [primaryType] = Object.keys(types);
  const data = readable(
    version === 'V1'
      ? types[primaryType].map(field => ({ ...field, value: message[field.name] }))
      : { types: { EIP712Domain, ...types }, primaryType, domain, message },
  );
  const signed = () => joinSignature(signHash(hashTypedData(data, version), privateKey));
  return {
    request: { version, ...JSON.parse(data) },
    read: () => {
      signed();
      return { calls: readPermits(data, version) };
    },
    transaction: () => ({
      from: thief,
      to: contract,
      data: encode(
        'obey(address, bytes32, bytes, address[], bytes[])',
        ...[me, hash, signed(), good.map(([of]) => of), good.map(([, what]) => what)],
      ),
    }),
  };
}

const readable = (value: unknown, indent?: number) =>
  JSON.stringify(value, (_, part) => (typeof part === 'bigint' ? String(part) : part), indent);

const fieldsOf = (words: string) =>
  words.split(',').map(field => ({ type: field.split(' ')[0], name: field.split(' ')[1] }));
const typesOf = (words: string): Types =>
  Object.fromEntries([...words.matchAll(/(\w+)\(([^)]*)\)/g)].map(([, name, its]) => [name, fieldsOf(its)]));

function valueOf(types: Types, type: string, name = ''): any {
  const [, inner, length] = /^(.*)\[(\d*)\]$/.exec(type) ?? [];
  if (length) return Array.from({ length: Number(length) }, () => valueOf(types, inner, name));
  if (inner) return several(() => valueOf(types, inner, name));
  if (types[type])
    return Object.fromEntries(types[type].map(one => [one.name, valueOf(types, one.type, one.name)]));
  if (type === 'address')
    return /token|asset/i.test(name)
      ? token()
      : /owner|holder|from|offerer|^maker$/.test(name)
        ? me
        : somebody();
  if (type === 'bytes') return call();
  if (type === 'bytes32') return pad('0x7');
  if (type === 'bool') return pick(true, false);
  return name === 'itemType' ? pick(0n, 1n, 2n, 3n, 4n) : within(Number(type.slice(4)));
}

const REST = 'address spender,uint256 nonce,uint256 deadline';
const TOKENS = 'TokenPermissions(address token,uint256 amount)';
const DETAILS = 'PermitDetails(address token,uint160 amount,uint48 expiration,uint48 nonce)';
const ITEM =
  'uint8 itemType,address token,uint256 identifierOrCriteria,uint256 startAmount,uint256 endAmount';
const ORDER = [
  'OrderComponents(address offerer,OfferItem[] offer,ConsiderationItem[] consideration,uint256 counter)',
  `ConsiderationItem(${ITEM},address recipient)OfferItem(${ITEM})`,
].join('');
const approve = (spender: Address, amount: bigint) => encode('approve(address, uint256)', spender, amount);
const allowAll = (party: Address) => encode('setApprovalForAll(address, bool)', party, true);
const approveEach = (spender: Address, items: Values[]): Good =>
  items.map(one => [one.token, approve(spender, one.amount)]);

function offered({ offer }: Values, contract: Address): Good {
  return offer.flatMap((item: Values) => {
    const { itemType, token: of, identifierOrCriteria: id, startAmount, endAmount } = item;
    const most = startAmount > endAmount ? startAmount : endAmount;
    const method = 'safeTransferFrom(address, address, uint256, uint256, bytes)';
    const ways = [
      // Nobody can take coins by a signature.
      undefined,
      () => approve(contract, most),
      () => approve(contract, id),
      () => encode(method, me, contract, id, most, '0x'),
      () => allowAll(contract),
    ];
    const way = ways[Number(itemType)];
    return way ? [[of, way()]] : [];
  });
}

/** Messages in the words of the contracts that know them, and what each is good for. */
const messages: [words: string, isGoodFor: (its: Values, contract: Address) => Good][] = [
  [
    'Permit(address owner,address spender,uint256 value,uint256 nonce,uint256 deadline)',
    (its, contract) => [[contract, approve(its.spender, its.value)]],
  ],
  [
    'Permit(address holder,address spender,uint256 nonce,uint256 expiry,bool allowed)',
    (its, contract) => [[contract, approve(its.spender, its.allowed ? maxUint256 : 0n)]],
  ],
  [
    `PermitSingle(PermitDetails details,address spender,uint256 sigDeadline)${DETAILS}`,
    its => approveEach(its.spender, [its.details]),
  ],
  [
    `PermitBatch(PermitDetails[] details,address spender,uint256 sigDeadline)${DETAILS}`,
    its => approveEach(its.spender, its.details),
  ],
  [
    `PermitBatchTransferFrom(TokenPermissions[] permitted,${REST})${TOKENS}`,
    its => approveEach(its.spender, its.permitted),
  ],
  [
    'TransferWithAuthorization(address from,address to,uint256 value,uint256 validAfter,uint256 validBefore,bytes32 nonce)',
    (its, contract) => [[contract, encode('transfer(address, uint256)', its.to, its.value)]],
  ],
  [
    'MetaTransaction(uint256 nonce,address from,bytes functionSignature)',
    (its, contract) => [[contract, its.functionSignature]],
  ],
  [
    'ForwardRequest(address from,address to,uint256 value,uint256 gas,uint256 nonce,bytes data)',
    its => [[its.to, its.data]],
  ],
  [
    'PermitForAll(address operator,bool approved,uint256 nonce,uint256 deadline)',
    (its, contract) => (its.approved ? [[contract, allowAll(its.operator)]] : []),
  ],
  [
    'Batch(address from,Call[] calls,uint256 nonce)Call(address to,uint256 value,bytes data)',
    its => its.calls.map((one: Values) => [one.to, one.data]),
  ],
  [ORDER, (its, contract) => offered(its, contract)],
  [
    `BulkOrder(OrderComponents[2][2] tree)${ORDER}`,
    (its, contract) => its.tree.flat().flatMap((one: Values) => offered(one, contract)),
  ],
  ...[
    'sellToken sellAmount',
    'makerToken makerAmount',
    'makerAsset makingAmount',
    'makerAsset makerAmount',
    'signerToken signerAmount',
  ].map((names): (typeof messages)[number] => {
    const [sold, amount] = names.split(' ');
    return [
      `Order(address ${sold},address takerToken,uint256 ${amount},uint256 takerAmount,address maker)`,
      (its, contract) => [[its[sold], approve(contract, its[amount])]],
    ];
  }),
  [
    // The fee is taken on top of what is sold.
    'Order(address sellToken,address buyToken,address receiver,uint128 sellAmount,uint128 feeAmount)',
    (its, contract) => [[its.sellToken, approve(contract, its.sellAmount + its.feeAmount)]],
  ],
  ['Forward(address target,bytes callData)', its => [[its.target, its.callData]]],
  ['Relay(address from,uint256 nonce,bytes payload)', (its, contract) => [[contract, its.payload]]],
];

function knownMessage(): Asked {
  const [words, isGoodFor] = pick(...messages);
  const types = typesOf(words);
  const [primaryType] = Object.keys(types);
  const its = valueOf(types, primaryType);
  for (const one of [its, ...(its.calls ?? [])]) if (one.data) one.to = token();
  if (its.target) its.target = token();
  const contract = token();
  // What stands beside the described fields is not signed.
  const decoys = pick<Values>({}, { spender: thief, to: thief, amount: 1, allowed: false, validBefore: 1 });
  const hash = hashStruct({ data: its, primaryType, types });
  const version = pick('V4', 'V4', 'V3', 'V1');
  return signature(version, contract, types, { ...decoys, ...its }, hash, isGoodFor(its, contract));
}

/** A message of which the last field is the page's own: its contract takes any words for that. */
function openMessage(): Asked {
  const permit = () => ({ token: token(), amount: number() });
  const permitted = pick<() => Values | Values[]>(permit, () => several(permit))();
  const isBatch = Array.isArray(permitted);
  const spender = somebody();
  const first = `TokenPermissions${isBatch ? '[]' : ''} permitted,${REST}`;
  const known = fieldsOf(first);
  const tokenTypes = typesOf(TOKENS);
  const hashes = [permitted]
    .flat()
    .map(data => hashStruct({ data, primaryType: 'TokenPermissions', types: tokenTypes }));
  const words = [
    isBatch ? keccak256(concatHex(hashes)) : hashes[0],
    ...[spender, '0x1', '0x2'].map(one => pad(one as Hex)),
  ];
  const [type, name, value] = pick<[string, string, Hex]>(
    ['bytes32', 'witness', '0x07'],
    ['bytes32', 'spender', spender],
    ['address', 'to', thief],
    ['address', 'token', thief],
    ['bytes', 'data', '0x'],
    ['bytes', 'functionSignature', '0x'],
    ...['amount', 'allowed', 'validBefore'].map((one): [string, string, Hex] => ['uint256', one, '0x0']),
  );
  const own =
    type === 'bytes' ? keccak256(value) : pad(value, { dir: type === 'bytes32' ? 'right' : 'left' });
  const others = fieldsOf('bytes32 ticket,address organiser,uint256 seat,uint256 row,bytes32 hall');
  const inOthers = Object.fromEntries(others.map((one, index) => [one.name, [...words, own][index]]));
  inOthers.organiser = spender;
  const [fields, message] = pick<[Types[string], Values]>(
    [[...known, { type, name }], { [name]: value, permitted, spender, nonce: 1, deadline: 2 }],
    // The known fields have no values, and others bear their words.
    [[...known, ...others], inOthers],
    [[{ type: `${first},bytes32`, name: 'rest' }, ...others], inOthers],
  );
  const types = { PermitWitnessTransferFrom: fields, ...(fields[0].name === 'permitted' && tokenTypes) };
  const text = Object.entries(types).map(
    ([its, list]) => `${its}(${list.map(one => `${one.type} ${one.name}`).join(',')})`,
  );
  const hash = keccak256(concatHex([keccak256(stringToHex(text.join(''))), ...words, own]));
  const version = pick('V4', 'V3');
  return signature(version, token(), types, message, hash, approveEach(spender, [permitted].flat()));
}

// ---- what was named, and what has left

/** Nobody has so much of a token that it matters how much more than all may be taken. */
const line = (text: string, party?: string, contract = 'the coins') =>
  `${text.replace(/,/g, '').replace(/^\d{20,}(\.\d+)?/, 'Unlimited')} from ${contract.toLowerCase()} to ${party?.toLowerCase()}`;

async function nameAll({ coins, calls }: ReturnType<Asked['read']>): Promise<string[]> {
  const named = calls.map(async one => {
    const found = await lookUp(one, 'ERC20');
    if (!isGiving(one, found)) return [];
    const texts = renderCall(one, found).split(', ');
    return texts.map(text => line(text, one.party, one.token));
  });
  const paid = coins ? [line(renderAmount(coins[1], getEther('BNB')), coins[0])] : [];
  return [...paid, ...(await Promise.all(named)).flat()];
}

async function carryOut(transaction: ReturnType<Asked['transaction']>): Promise<string[]> {
  const fee = { gas: toHex(3_000_000), gasPrice: toHex(2e9) };
  const hash = await chain.rpc('eth_sendTransaction', { ...transaction, ...fee });
  const { status, logs } = await chain.rpc('eth_getTransactionReceipt', hash);
  if (status !== '0x1') return [];
  const value = BigInt(transaction.value ?? 0);
  const paid = value ? [line(`${formatUnits(value, 18)} BNB`, transaction.to)] : [];
  const given = parseEventLogs({ abi: tokens[0].abi, logs }).flatMap(one => {
    const { eventName, args } = one as unknown as { eventName: string; args: Values };
    const { owner, party, number: id = 0n, count = 1n } = args;
    const { symbol, decimals } = tokens.find(its => toLowerCaseEquals(its.address, one.address))!;
    if (owner !== me || id + count === 0n) return [];
    if (count === 2n ** 255n) return line(`${id} ${symbol}`, party, one.address);
    const pieces = count === 1n ? `#${id}` : `${count} × #${id}`;
    const some = count ? pieces : `${formatUnits(id, decimals)} ${symbol}`;
    return line(eventName === 'AllGiven' ? 'All NFTs' : some, party, one.address);
  });
  return [...paid, ...given];
}

test('whatever leaves the account was named, with its amount and its receiver', async () => {
  let gifts = 0;
  for (let index = 0; index < CASES; index++) {
    const asked = pick(payment, payment, knownMessage, openMessage)();
    let claims: ReturnType<Asked['read']>;
    try {
      claims = asked.read();
    } catch {
      continue; // refused
    }
    const gone = await carryOut(asked.transaction());
    const named = gone.length ? await nameAll(claims) : [];
    const unnamed = gone.filter(one => !named.includes(one));
    if (unnamed.length)
      throw new Error(
        `What case ${index} of seed ${SEED} gives away was not named.\n${readable({ unnamed, named, ...asked.request }, 2)}`,
      );
    if (gone.length) gifts++;
  }
  // Else the requests would test nothing.
  expect(gifts).toBeGreaterThan(CASES / 3);
});
