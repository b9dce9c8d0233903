import { zeroAddress } from 'viem';
import { isValidAddress } from 'app/engine/addresses';
import { readTokenCalls, type TokenCall, UNLIMITED } from 'app/engine/transactionData';
import {
  atom,
  itemType,
  readTypedMessage,
  type TypedDataVersion,
  type TypedMessage,
} from 'kit/keyrings/typedData';
import { isRecord } from 'kit/rpc/engine/Middleware';

/** No sheet can show more to somebody who wants to read it. */
const MOST_PERMITS = 20;

type Signed = Record<string, unknown>;
type Given = Pick<TokenCall, 'method' | 'amount' | 'pieces'>;

/**
 * What the signature of typed data lets others do with the signer's tokens, as the call that would do the same. The
 * contracts fix the names of the fields, so no page can call them something else. It may add some of its own, though, and
 * so none decides how another is read; and it may ask for many messages at once, so each structure counts, however deep.
 */
export function readPermits(data: unknown, version: TypedDataVersion): TokenCall[] {
  if (version === 'V1') return [];
  const { types, primaryType, domain, message } = readTypedMessage(data);

  const { verifyingContract } = describe(types, 'EIP712Domain', domain);

  function visit(type: string, value: unknown, spender?: unknown): TokenCall[] {
    if (Array.isArray(value)) return value.flatMap(item => visit(type, item, spender));
    if (!Object.hasOwn(types, type) || !isRecord(value)) return [];
    const signed = describe(types, type, value);
    const calls = types[type].filter(field => field.type === 'bytes').map(({ name }) => signed[name]);
    return [
      ...readStructure({ spender, ...signed }, verifyingContract),
      // A call that somebody else is to send in the signer's name: to any contract, or to the one that reads the signature.
      ...calls.flatMap(data => readForwarded(signed.to ?? signed.target ?? verifyingContract, data)),
      ...types[type].flatMap(field => {
        // The one who may spend what such a list names stands beside it.
        const isForSpender = field.name === 'permitted' || field.name === 'details';
        return visit(itemType(field.type), signed[field.name], isForSpender ? signed.spender : undefined);
      }),
    ];
  }
  const permits = visit(primaryType, message);
  if (permits.length > MOST_PERMITS) throw new Error('the typed data gives away too much at once');
  return permits;
}

/** The contract for which the signature of typed data is good, where there is one. */
export function readVerifier(data: unknown, version: TypedDataVersion): string | undefined {
  if (version === 'V1') return undefined;
  const { types, domain } = readTypedMessage(data);
  const { verifyingContract } = describe(types, 'EIP712Domain', domain);
  // Log-ins that are meant for no contract often name this one.
  return isValidAddress(verifyingContract) && verifyingContract !== zeroAddress
    ? verifyingContract
    : undefined;
}

/** Values as they are signed, since a page can write an address in forms that only the signature takes for one. */
const describe = (types: TypedMessage['types'], type: string, record: Signed): Signed =>
  Object.fromEntries(
    types[type]
      // What stands beside the described fields is not signed, and could only hide what is.
      .filter(field => Object.hasOwn(record, field.name))
      .map(({ name, type: its }) => {
        const isAtom = itemType(its) === its && !Object.hasOwn(types, its);
        return [name, isAtom ? atom(its, record[name]) : record[name]];
      }),
  );

/** `contract` is the one that reads the signature: a token, or one that may move the tokens of many. */
function readStructure(signed: Signed, contract: unknown): TokenCall[] {
  const { spender, operator, to, token = contract, validBefore } = signed;
  const give = (party: unknown, its: unknown, given?: Given): TokenCall[] =>
    given && isValidAddress(party) && isValidAddress(its) ? [{ token: its, party, rest: '', ...given }] : [];
  return [
    ...give(spender, token, readAmount('approve', signed)),
    ...give(operator, contract, signed.approved ? { method: 'setApprovalForAll', amount: 1n } : undefined),
    // An authorised transfer, unlike any other message to somebody, has a time in which it is good.
    ...(validBefore === undefined ? [] : give(to, contract, readAmount('transfer', signed))),
    // A marketplace may hand what is offered to whoever pays.
    ...give(contract, signed.token, readOffered(signed)),
    ...SOLD.flatMap(name => give(contract, signed[name], readSold(signed))),
  ];
}

/** How exchanges name the token that is sold, and how much of it. */
const SOLD = ['sellToken', 'makerToken', 'makerAsset', 'signerToken'];
const SOLD_AMOUNT = ['sellAmount', 'makerAmount', 'makingAmount', 'signerAmount'];

function readSold(signed: Signed): Given | undefined {
  const amount = SOLD_AMOUNT.map(name => signed[name]).find(one => typeof one === 'bigint');
  // Taken of the same token, on top of what is sold.
  const fee = typeof signed.feeAmount === 'bigint' ? signed.feeAmount : 0n;
  return amount === undefined ? undefined : { method: 'approve', amount: amount + fee };
}

function readForwarded(to: unknown, data: unknown): TokenCall[] {
  return isValidAddress(to) && typeof data === 'string' ? readTokenCalls({ to, data }) : [];
}

const readNumber = (method: TokenCall['method'], number: unknown): Given | undefined =>
  typeof number === 'bigint' ? { method, amount: number } : undefined;

/** Minimal units or the id of an NFT. */
const readAmount = (method: TokenCall['method'], { amount, value, tokenId, allowed }: Signed) =>
  allowed === undefined
    ? readNumber(method, amount ?? value ?? tokenId)
    : { method, amount: allowed ? UNLIMITED : 0n };

/** By the kinds of marketplaces: 1 is an amount of tokens, 2 an NFT, 3 an edition, and what follows any NFT. */
function readOffered(signed: Signed): Given | undefined {
  const { itemType: kind, identifierOrCriteria: id, startAmount: first, endAmount: last } = signed;
  // What is asked for in return has a recipient.
  if ('recipient' in signed || !kind) return undefined;
  if (typeof kind !== 'bigint' || typeof id !== 'bigint') return undefined;
  if (typeof first !== 'bigint' || typeof last !== 'bigint') return undefined;
  const count = first > last ? first : last;
  if (kind > 3n) return { method: 'setApprovalForAll', amount: 1n };
  if (kind === 3n) return { method: 'approve', amount: id, pieces: [{ id, count }] };
  return { method: 'approve', amount: kind === 1n ? count : id };
}
