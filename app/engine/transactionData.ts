import { encodeAbiParameters, getAddress } from 'viem/utils';
import { safeToChecksumAddress } from 'app/engine/addresses';
import { AppDefaults } from 'app/engine/AppDefaults';
import { toLowerCaseEquals } from 'app/engine/general';
import { NEGATIVE_TOKEN_DECIMALS } from 'app/engine/networks';
import { hexToBN, toTokenMinimalUnit } from 'app/engine/numbers';
import { UINT256_BN_MAX_VALUE } from 'app/engine/TransactionStatuses';
import { strings } from 'app/i18n/strings';
import type { RootState } from 'app/store/RootState';
import type { TransactionParams as RecordedParams } from 'kit/transactions/TransactionRecord';
import { type Decimal, toDecimal } from 'kit/units/Decimal';
import { toBigInt } from 'kit/units/toBigInt';

export const TOKEN_METHOD_TRANSFER = 'transfer';
export const TOKEN_METHOD_APPROVE = 'approve';
export const TOKEN_METHOD_TRANSFER_FROM = 'transferfrom';
export const CONTRACT_METHOD_DEPLOY = 'deploy';
export const CONNEXT_METHOD_DEPOSIT = 'connextdeposit';

export const SEND_ETHER_ACTION_KEY = 'sentEther';
export const DEPLOY_CONTRACT_ACTION_KEY = 'deploy';
export const APPROVE_ACTION_KEY = 'approve';
export const SEND_TOKEN_ACTION_KEY = 'transfer';
export const TRANSFER_FROM_ACTION_KEY = 'transferfrom';
export const UNKNOWN_FUNCTION_KEY = 'unknownFunction';
export const SMART_CONTRACT_INTERACTION_ACTION_KEY = 'smartContractInteraction';
export const SWAPS_TRANSACTION_ACTION_KEY = 'swapsTransaction';

/** The largest allowance, which tokens take for one without a limit. */
export const UNLIMITED = 2n ** 256n - 1n;

/**
 * Whether an allowance of a token with so many decimals is more than any token has. Some sites ask for a little less than
 * the largest number.
 */
export const isUnlimited = (amount: bigint, decimals: number): boolean =>
  amount === UNLIMITED || amount >= 10n ** BigInt(20 + Math.max(18, decimals));

export const TRANSFER_FUNCTION_SIGNATURE = '0xa9059cbb';
export const TRANSFER_FROM_FUNCTION_SIGNATURE = '0x23b872dd';
export const APPROVE_FUNCTION_SIGNATURE = '0x095ea7b3';
export const CONTRACT_CREATION_SIGNATURE = '0x60a060405260046060527f48302e31';

export const TRANSACTION_TYPES = {
  SENT: 'transaction_sent',
  SENT_TOKEN: 'transaction_sent_token',
  SENT_COLLECTIBLE: 'transaction_sent_collectible',
  RECEIVED: 'transaction_received',
  RECEIVED_TOKEN: 'transaction_received_token',
  RECEIVED_COLLECTIBLE: 'transaction_received_collectible',
  SITE_INTERACTION: 'transaction_site_interaction',
  APPROVE: 'transaction_approve',
} as const;

const actionTexts: Record<string, string> = {
  [SEND_TOKEN_ACTION_KEY]: 'transactions.sent_tokens',
  [TRANSFER_FROM_ACTION_KEY]: 'transactions.sent_collectible',
  [DEPLOY_CONTRACT_ACTION_KEY]: 'transactions.contract_deploy',
  [SMART_CONTRACT_INTERACTION_ACTION_KEY]: 'transactions.smart_contract_interaction',
  [SWAPS_TRANSACTION_ACTION_KEY]: 'transactions.swaps_transaction',
  [APPROVE_ACTION_KEY]: 'transactions.approve',
};

const reviewTexts: Record<string, string> = {
  [SEND_TOKEN_ACTION_KEY]: 'transactions.tx_review_transfer',
  [SEND_ETHER_ACTION_KEY]: 'transactions.tx_review_confirm',
  [DEPLOY_CONTRACT_ACTION_KEY]: 'transactions.tx_review_contract_deployment',
  [TRANSFER_FROM_ACTION_KEY]: 'transactions.tx_review_transfer_from',
  [SMART_CONTRACT_INTERACTION_ACTION_KEY]: 'transactions.tx_review_unknown',
  [APPROVE_ACTION_KEY]: 'transactions.tx_review_approve',
};

/** A key without a translation is a contract method's name, and is shown as it is. */
const textOf = (texts: Record<string, string>, key: string): string =>
  Object.hasOwn(texts, key) ? strings(texts[key]) : key;

/** What these functions read of a transaction: amounts and fees are hexadecimal texts. */
export type TransactionParams = Partial<RecordedParams>;

export interface ClassifiedTransaction {
  transaction?: TransactionParams;
  toSmartContract?: boolean;
  isTransfer?: boolean;
  transferInformation?: { contractAddress?: string; symbol?: string };
}

// Writing call data. Amounts and token ids are hexadecimal texts.

type Method = 'transfer' | 'transferFrom';

export function generateTransferData(
  type: Method,
  options: { toAddress?: string; amount?: string; fromAddress?: string; tokenId?: string },
): string;
export function generateTransferData(type?: string, options?: object): string | undefined;
export function generateTransferData(
  type?: string,
  options: { toAddress?: string; amount?: string; fromAddress?: string; tokenId?: string } = {},
): string | undefined {
  if (!type) throw new Error('[transactions] type must be defined');
  const { fromAddress = '', toAddress = '', amount, tokenId = '' } = options;
  switch (type) {
    case 'transfer':
      if (!toAddress || !amount)
        throw new Error("[transactions] 'toAddress' and 'amount' must be defined for 'type' transfer");
      return TRANSFER_FUNCTION_SIGNATURE + encode([toAddress], amount);
    case 'transferFrom':
      return TRANSFER_FROM_FUNCTION_SIGNATURE + encode([fromAddress, toAddress], tokenId);
    default:
      return undefined;
  }
}

export function generateApproveData({ spender, value }: { spender?: string; value?: string }): string {
  if (!spender || !value)
    throw new Error("[transactions] 'spender' and 'value' must be defined for 'type' approve");
  return APPROVE_FUNCTION_SIGNATURE + encode([spender], value);
}

function encode(addresses: string[], number: string): string {
  const types = [...addresses.map(() => ({ type: 'address' })), { type: 'uint256' }];
  const values = [...addresses.map(address => getAddress(address)), hexToBN(number)];
  return encodeAbiParameters(types, values).slice(2);
}

// Reading call data

const addressAt = (data: string, position: number) => `0x${wordAt(data, position).slice(24).toLowerCase()}`;

const numberAt = (data: string, position: number) => BigInt(`0x${wordAt(data, position)}`);

function wordAt(data: string, position: number): string {
  const word = data.slice(10 + 64 * position, 74 + 64 * position);
  if (!/^[0-9a-f]{64}$/i.test(word)) throw new Error('The call data does not hold what its method needs');
  return word;
}

/** `[recipient, amount, amount as 64 hexadecimal digits]` or `[owner, recipient, token id]`, exactly. */
export function decodeTransferData(type: Method, data: string): [string, string, string];
export function decodeTransferData(type: string, data: string): [string, string, string] | undefined;
export function decodeTransferData(type: string, data: string): [string, string, string] | undefined {
  if (type === 'transfer') return [addressAt(data, 0), String(numberAt(data, 1)), wordAt(data, 1)];
  if (type === 'transferFrom') return [addressAt(data, 0), addressAt(data, 1), String(numberAt(data, 2))];
  return undefined;
}

export function decodeApproveData(data: string): { spenderAddress: string; encodedAmount: string } {
  return { spenderAddress: `0x${data.slice(34, 74)}`, encodedAmount: data.slice(74, 212) };
}

/** An NFT, or so many pieces of an edition. */
export interface Piece {
  id: bigint;
  count: bigint;
}

/** A call that moves tokens or NFTs, or lets somebody else move them. */
export interface TokenCall {
  method:
    'transfer' | 'transferFrom' | 'safeTransferFrom' | 'approve' | 'increaseAllowance' | 'setApprovalForAll';
  /** The contract. */
  token: string;
  /** Whose tokens move; missing where that is the sender. */
  owner?: string;
  /** The recipient, or who may move them. */
  party: string;
  /**
   * Minimal units or the id of an NFT, which only the contract can tell. For `setApprovalForAll` 1 grants and 0 takes
   * back.
   */
  amount: bigint;
  /** What moves of an edition, or of several; `amount` is then the first id. */
  pieces?: readonly Piece[];
  /** What follows the arguments, without "0x". Some sites add a mark of their own there, which tokens ignore. */
  rest: string;
}

/** Where a method has what, in words. */
interface Layout {
  method: TokenCall['method'];
  /** Where the contract that is called only keeps the allowances of others. */
  token?: number;
  owner?: number;
  party: number;
  amount: number;
  count?: number;
  /** `amount` and `count` are lists. */
  isBatch?: true;
}

const own = (method: TokenCall['method']): Layout => ({ method, party: 0, amount: 1 });
const between = (method: TokenCall['method']): Layout => ({ method, owner: 0, party: 1, amount: 2 });

const tokenMethods = new Map<string, Layout>([
  [TRANSFER_FUNCTION_SIGNATURE, own('transfer')],
  [TRANSFER_FROM_FUNCTION_SIGNATURE, between('transferFrom')],
  [APPROVE_FUNCTION_SIGNATURE, own('approve')],
  // safeTransferFrom of one NFT, of an edition, and of several
  ['0x42842e0e', between('safeTransferFrom')],
  ['0xb88d4fde', between('safeTransferFrom')],
  ['0xf242432a', { ...between('safeTransferFrom'), count: 3 }],
  ['0x2eb2c2d6', { ...between('safeTransferFrom'), count: 3, isBatch: true }],
  ['0xa22cb465', own('setApprovalForAll')],
  // increaseAllowance, increaseApproval
  ['0x39509351', own('increaseAllowance')],
  ['0xd73dd623', own('increaseAllowance')],
  // approveAndCall and transferAndCall, with and without data for the other contract
  ['0xcae9ca51', own('increaseAllowance')],
  ['0x3177029f', own('increaseAllowance')],
  ['0x4000aea0', own('transfer')],
  ['0x1296ee62', own('transfer')],
  // approve(token, spender, amount, expiration) of the contract that many sites share for their allowances
  ['0x87517c45', { method: 'increaseAllowance', token: 0, party: 1, amount: 2 }],
]);

/** In digits: the selector and the four words that the longest of these calls needs. */
const WHOLE_CALL = 10 + 4 * 64;

/**
 * The token call that a transaction makes; nothing for another call. Where the data end early, many contracts read zeros,
 * so a page could else hide a call by leaving out its last zeros.
 */
export function readTokenCall({
  to,
  data,
}: {
  to?: string | null;
  data?: string | null;
}): TokenCall | undefined {
  const layout = tokenMethods.get((data ?? '').slice(0, 10).toLowerCase());
  if (!to || !data || !layout) return undefined;
  const { method, token, owner, party, amount, count, isBatch } = layout;
  const whole = data.padEnd(WHOLE_CALL, '0');
  try {
    const pieces = isBatch
      ? readBatch(whole, amount, count!)
      : count && [{ id: numberAt(whole, amount), count: numberAt(whole, count) }];
    return {
      method,
      token: token === undefined ? to : addressAt(whole, token),
      ...(owner !== undefined && { owner: addressAt(whole, owner) }),
      party: addressAt(whole, party),
      amount: isBatch ? (pieces && pieces[0]?.id) || 0n : numberAt(whole, amount),
      ...(pieces && { pieces }),
      rest: data.slice(10 + 64 * (amount + 1)),
    };
  } catch {
    return undefined;
  }
}

/**
 * The token call that is all that a transaction does. Coins go to whoever is called, whatever the data speak of, so one
 * that sends them along is a payment first.
 */
export const readSoleCall = (transaction: TransactionParams): TokenCall | undefined =>
  toBigInt(transaction.value) ? undefined : readTokenCall(transaction);

/** The ids and the counts of a batch. None when the lists cannot be read, which the contract would not take either. */
function readBatch(data: string, ids: number, counts: number): Piece[] {
  const listAt = (position: number) => {
    const start = Number(numberAt(data, position)) / 32;
    const length = Number(numberAt(data, start));
    if (length > data.length / 64) throw new Error('The call data do not hold the whole list');
    return Array.from({ length }, (_, index) => numberAt(data, start + 1 + index));
  };
  try {
    const amounts = listAt(counts);
    return listAt(ids).map((id, index) => ({ id, count: amounts[index] }));
  } catch {
    return [];
  }
}

/** The forms of `multicall`, each with the word that says where its list begins. */
const multicalls = new Map([
  ['0xac9650d8', 0],
  // Only until a time, or after a certain block
  ['0x5ae401dc', 1],
  ['0x1f0464d1', 1],
]);
/** Of calls and of NFTs. A transaction has no gas for more. */
export const MOST_GIVEN = 500;
const DEEPEST_CALL = 4;

/**
 * The token call that a call is, or all that it holds: many tokens and collections have a `multicall`, which makes each as
 * if the sender had made it by itself. Throws when there is more than a sheet can hold, and for a list that is not in its
 * usual form: the contract might still read it.
 */
export function readTokenCalls(call: { to?: string | null; data?: string | null }, depth = 0): TokenCall[] {
  const { to, data } = call;
  if (!to || !data) return [];
  const only = readTokenCall(call);
  const inner = only ? [] : readBundle(data);
  if (inner.length && depth > DEEPEST_CALL) throw new Error('This call holds others too deep within');
  const all = only ? [only] : inner.flatMap(one => readTokenCalls({ to, data: one }, depth + 1));
  if (Math.max(all.length, all.flatMap(({ pieces = [] }) => pieces).length) > MOST_GIVEN)
    throw new Error('This call does too many things at once');
  return all;
}

function readBundle(data: string): string[] {
  const place = multicalls.get(data.slice(0, 10).toLowerCase());
  if (place === undefined) return [];
  const bytes = data.slice(10);
  const slice = (start: number, length: number) => {
    const part = bytes.slice(2 * start, 2 * (start + length));
    if (part.length !== 2 * length) throw new Error('The calls within this call cannot be read');
    return part;
  };
  const numberAt = (position: number) => Number(`0x${slice(position, 32)}`);
  const list = numberAt(32 * place) + 32;
  const starts = slice(list, 32 * numberAt(list - 32)).match(/.{64}/g) ?? [];
  // The same bytes may be named many times, and would then be more than the phone can hold.
  let room = bytes.length / 2;
  return starts.map(start => {
    const position = list + Number(`0x${start}`);
    const length = numberAt(position);
    room -= length;
    if (room < 0) throw new Error('This call holds others more than once');
    return `0x${slice(position + 32, length)}`;
  });
}

/** What a transaction takes out of the account, or lets others take. */
export interface Outflow {
  /** Who gets it; missing for a new contract. */
  party?: string;
  /** Of coins, or of what `call` moves. */
  amount: bigint;
  call?: TokenCall;
  /** What the data do besides. */
  others: readonly TokenCall[];
}

/** All that a sheet has to tell of a transaction. Throws like `readTokenCalls`. */
export function readOutflow(transaction: TransactionParams): Outflow {
  const call = readSoleCall(transaction);
  if (call) return { party: call.party, amount: call.amount, call, others: [] };
  return { party: transaction.to, amount: toBigInt(transaction.value), others: readTokenCalls(transaction) };
}

/** The NFTs that a call names, or so many of them where there is no room for all. */
export function renderPieces({ amount, pieces }: Pick<TokenCall, 'amount' | 'pieces'>, most = 8): string {
  const all = pieces ?? [{ id: amount, count: 1n }];
  const named = all.slice(0, most).map(({ id, count }) => {
    const piece = `${strings('unit.token_id')}${id}`;
    return count === 1n ? piece : `${count} × ${piece}`;
  });
  if (!named.length) return strings('wallet.collectible');
  return named.join(', ') + (all.length > most ? ` … (${all.length})` : '');
}

/** Whether a call only lets somebody else move tokens. */
export const isGrant = ({ method }: TokenCall): boolean =>
  method === 'approve' || method === 'increaseAllowance' || method === 'setApprovalForAll';

const methodNames: Record<TokenCall['method'], string> = {
  transfer: TOKEN_METHOD_TRANSFER,
  transferFrom: TOKEN_METHOD_TRANSFER_FROM,
  safeTransferFrom: TOKEN_METHOD_TRANSFER_FROM,
  approve: TOKEN_METHOD_APPROVE,
  increaseAllowance: TOKEN_METHOD_APPROVE,
  setApprovalForAll: TOKEN_METHOD_APPROVE,
};

/**
 * How the list names a method that the wallet knows by itself. Letter case does not count, so that upper-case hex cannot
 * disguise an approval.
 */
export function nameKnownMethod(data: string): string | undefined {
  const calldata = data.toLowerCase();
  const known = tokenMethods.get(calldata.slice(0, 10));
  if (known) return methodNames[known.method];
  return calldata.startsWith(CONTRACT_CREATION_SIGNATURE) ? CONTRACT_METHOD_DEPLOY : undefined;
}

// What a transaction does

/** The text of a transaction in the user's list. */
export function getActionText(
  key: string,
  record: ClassifiedTransaction,
  selectedAddress: string,
  ticker?: string,
): string {
  if (key !== SEND_ETHER_ACTION_KEY) return textOf(actionTexts, key);
  const unit = record.isTransfer ? tokenSymbol(record.transferInformation) : ticker;
  const isMine = (address?: string) => safeToChecksumAddress(address) === selectedAddress;
  const { from, to } = record.transaction ?? {};
  const direction = !isMine(to) ? 'sent' : isMine(from) ? 'self_sent' : 'received';
  return unit
    ? strings(`transactions.${direction}_unit`, { unit })
    : strings(`transactions.${direction}_ether`);
}

/** The SAI contract still reports its old symbol, DAI. */
const tokenSymbol = ({ contractAddress, symbol }: { contractAddress?: string; symbol?: string } = {}) =>
  toLowerCaseEquals(contractAddress, AppDefaults.SAI_ADDRESS) ? 'SAI' : symbol;

/** The title of a transaction under review. */
export const getReviewText = (key: string): string => textOf(reviewTexts, key);

// Balances and allowances

export function generateTxWithNewTokenAllowance<Transaction extends object>(
  amount: string,
  tokenDecimals: number,
  spender: string,
  transaction: Transaction,
): Transaction & { data: string } {
  const units = toTokenMinimalUnit(amount, tokenDecimals);
  const value = (units > UINT256_BN_MAX_VALUE ? UINT256_BN_MAX_VALUE : units).toString(16);
  return { ...transaction, data: generateApproveData({ spender, value }) };
}

export function minimumTokenAllowance(tokenDecimals: number): string {
  if (tokenDecimals < 0) throw new Error(NEGATIVE_TOKEN_DECIMALS);
  return toDecimal(1).shiftedBy(-tokenDecimals).toFixed(tokenDecimals);
}

type Amount = string | number | bigint | Decimal;

export function calcTokenAmount(value: Amount, decimals?: number | string): Decimal {
  return toDecimal(value).shiftedBy(-(Number(decimals) || 0));
}

export function calcTokenValue(value: Amount, decimals?: number | string): Decimal {
  return toDecimal(value).shiftedBy(Number(decimals) || 0);
}

// Decoded token calls

type BigNumberish = bigint | { _hex?: string; toString(): string };
interface DecodedTokenCall {
  args?: { _to?: string; _value?: BigNumberish; [position: number]: unknown };
}

export function getTokenAddressParam(call: DecodedTokenCall = {}): string | undefined {
  return (call.args?._to ?? call.args?.[0])?.toString().toLowerCase();
}

export function getTokenValueParam(call: DecodedTokenCall = {}): string | undefined {
  return call.args?._value?.toString();
}

export function getTokenValueParamAsHex(call: DecodedTokenCall = {}): string | undefined {
  const value = (call.args?._value ?? call.args?.[1]) as BigNumberish | undefined;
  if (typeof value === 'bigint') return `0x${value.toString(16)}`;
  return value?._hex?.toLowerCase();
}

export function getTokenValue<Value>(
  params: readonly { name: string; value: Value }[] = [],
): Value | undefined {
  return params.find(({ name }) => name === '_value')?.value;
}

// Names

export function getTicker(ticker?: string | null): string {
  return ticker || strings('unit.eth');
}

export function getEther(ticker?: string | null) {
  return {
    name: 'Ether',
    address: '',
    symbol: getTicker(ticker),
    logo: '../images/eth-logo.png',
    isETH: true,
  };
}

export function getTransactionToName({
  addressBook,
  network,
  toAddress,
  identities,
  ensRecipient,
}: {
  addressBook?: Record<string, Record<string, { name?: string }> | undefined>;
  network?: string;
  toAddress?: string;
  identities?: Record<string, { name?: string }>;
  ensRecipient?: string;
}): string | undefined {
  if (ensRecipient) return ensRecipient;
  const address = safeToChecksumAddress(toAddress);
  if (!address) return undefined;
  return addressBook?.[network ?? '']?.[address]?.name || identities?.[address]?.name || undefined;
}

// Readers of the store

/** Marks the place in the list where the account came to this phone. */
export function addAccountTimeFlagFilter(
  transaction: { time: number },
  importTime: number | undefined,
  isFlagSet: boolean,
): boolean {
  return importTime !== undefined && transaction.time <= importTime && !isFlagSet;
}

export function getNormalizedTxState<Draft extends { transaction?: object }>(state: { transaction: Draft }) {
  return { ...state.transaction, ...state.transaction.transaction } as Draft &
    NonNullable<Draft['transaction']>;
}

export function getActiveTabUrl({ browser }: Pick<RootState, 'browser'>): string | undefined {
  return browser.tabs.find(({ id }) => id === browser.activeTab)?.url;
}
