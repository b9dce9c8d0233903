import { isValidAddress } from 'app/engine/addresses';
import { readInnerCalls, readTokenCall, type TokenCall, UNLIMITED } from 'app/engine/transactionData';
import { atom, readTypedMessage, type TypedDataVersion } from 'kit/keyrings/typedData';
import { isRecord } from 'kit/rpc/engine/Middleware';

/** No sheet can show more to somebody who wants to read it. */
const MOST_PERMITS = 20;

type Signed = Record<string, unknown>;
type Given = Pick<TokenCall, 'method' | 'amount' | 'pieces'>;

/**
 * What the signature of typed data lets others do with the signer's tokens, as the call that would do the same. The
 * contracts fix the names of the fields, so no page can call them something else. It may add some of its own, though, and
 * so none decides how another is read.
 */
export function readPermits(data: unknown, version: TypedDataVersion): TokenCall[] {
  if (version === 'V1') return [];
  const { types, primaryType, domain, message } = readTypedMessage(data);
  // Values as they are signed, since a page can write an address in forms that only the signature takes for one. What
  // stands beside the described fields is not signed, and could only hide what is.
  const describe = (type: string, record: Signed): Signed =>
    Object.fromEntries(
      (types[type] ?? []).map(field => {
        const value = Object.hasOwn(record, field.name) ? record[field.name] : undefined;
        const isAtom = value !== undefined && !field.type.endsWith(']') && !Object.hasOwn(types, field.type);
        return [field.name, isAtom ? atom(field.type, value) : value];
      }),
    );
  const signed = describe(primaryType, message);
  /** The structures in a field, which holds one or a list. */
  const itemsOf = (name: string) => {
    const type = types[primaryType].find(field => field.name === name)?.type.replace(/\[.*/, '') ?? '';
    return [signed[name]]
      .flat()
      .filter(isRecord)
      .map(item => describe(type, item));
  };
  const give = (party: unknown, token: unknown, given?: Given): TokenCall[] =>
    given && isValidAddress(party) && isValidAddress(token) ? [{ token, party, rest: '', ...given }] : [];

  const contract = atom('address', domain.verifyingContract);
  const { spender, to, validBefore, functionSignature } = signed;
  const permits = [
    // A call that somebody else is to send in the signer's name: to any contract, or to the one that reads the signature.
    ...readForwarded(to, signed.data),
    ...readForwarded(contract, functionSignature),
    // Either the token itself reads the signature, or a contract that many sites share, for one token or for several.
    ...give(spender, contract, readAmount('approve', signed)),
    ...[...itemsOf('permitted'), ...itemsOf('details')].flatMap(item =>
      give(spender, item.token, readAmount('approve', item)),
    ),
    // An authorised transfer, unlike any other message to somebody, has a time in which it is good.
    ...(validBefore === undefined ? [] : give(to, contract, readAmount('transfer', signed))),
    // A marketplace may hand what is offered to whoever pays.
    ...itemsOf('offer').flatMap(item => give(contract, item.token, readOffered(item))),
  ];
  if (permits.length > MOST_PERMITS) throw new Error('the typed data gives away too much at once');
  return permits;
}

function readForwarded(to: unknown, data: unknown): TokenCall[] {
  if (!isValidAddress(to) || typeof data !== 'string') return [];
  return [readTokenCall({ to, data }) ?? readInnerCalls({ to, data })].flat();
}

/** Minimal units or the id of an NFT. */
function readAmount(
  method: TokenCall['method'],
  { amount, value, tokenId, allowed }: Signed,
): Given | undefined {
  if (allowed !== undefined) return { method, amount: allowed ? UNLIMITED : 0n };
  const number = amount ?? value ?? tokenId;
  return typeof number === 'bigint' ? { method, amount: number } : undefined;
}

/** By the kinds of marketplaces: 1 is an amount of tokens, 2 an NFT, 3 an edition, and what follows any NFT. */
function readOffered({ itemType, identifierOrCriteria, startAmount, endAmount }: Signed): Given | undefined {
  const numbers = [itemType, identifierOrCriteria, startAmount, endAmount].filter(
    one => typeof one === 'bigint',
  );
  if (numbers.length < 4) return undefined;
  const [kind, id, first, last] = numbers;
  const count = first > last ? first : last;
  if (kind > 3n) return { method: 'setApprovalForAll', amount: 1n };
  if (kind === 3n) return { method: 'approve', amount: id, pieces: [{ id, count }] };
  return { method: 'approve', amount: kind === 1n ? count : id };
}
