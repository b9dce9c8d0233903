import { isValidAddress } from 'app/engine/addresses';
import { readInnerCalls, readTokenCall, type TokenCall, UNLIMITED } from 'app/engine/transactionData';
import { atom, readTypedMessage, type TypedDataVersion } from 'kit/keyrings/typedData';
import { isRecord } from 'kit/rpc/engine/Middleware';

/** No sheet can show more to somebody who wants to read it. */
const MOST_PERMITS = 20;

const listOf = (value: unknown): unknown[] => (Array.isArray(value) ? value : [value]);

/**
 * What the signature of typed data lets others do with the signer's tokens, as the call that would do the same. The
 * contracts fix the names of the fields, so no page can call them something else.
 */
export function readPermits(data: unknown, version: TypedDataVersion): TokenCall[] {
  if (version === 'V1') return [];
  const { types, primaryType, domain, message } = readTypedMessage(data);
  // Values as they are signed, since a page can write an address in forms that only the signature takes for one. What
  // stands beside the described fields is not signed, and could only hide what is.
  const describe = (type: string, record: Record<string, unknown>) =>
    Object.fromEntries(
      (types[type] ?? []).map(field => {
        const value = Object.hasOwn(record, field.name) ? record[field.name] : undefined;
        const isAtom = value !== undefined && !field.type.endsWith(']') && !Object.hasOwn(types, field.type);
        return [field.name, isAtom ? atom(field.type, value) : value];
      }),
    );
  const contract = atom('address', domain.verifyingContract);
  const signed = describe(primaryType, message);
  const { spender, to, validBefore, functionSignature } = signed;
  // A call that somebody else is to send in the signer's name: to any contract, or to the one that reads the signature.
  const forwarded =
    functionSignature === undefined ? { to, data: signed.data } : { to: contract, data: functionSignature };
  if (isValidAddress(forwarded.to) && typeof forwarded.data === 'string') {
    const call = { to: forwarded.to, data: forwarded.data };
    return [readTokenCall(call) ?? readInnerCalls(call)].flat();
  }
  // An authorised transfer, unlike any other message to somebody, has a time in which it is good.
  const party = spender ?? (validBefore === undefined ? undefined : to);
  if (!isValidAddress(party)) return [];

  // Either the token itself reads the signature, or a contract that many sites share, for one token or for several.
  const shared = types[primaryType].find(({ name }) => name === 'details' || name === 'permitted');
  const items = shared
    ? listOf(signed[shared.name])
        .filter(isRecord)
        .map(item => describe(shared.type.replace('[]', ''), item))
    : [{ ...signed, token: contract }];
  if (items.length > MOST_PERMITS) throw new Error('the typed data gives away too much at once');
  return items.flatMap(item => {
    const { token } = item;
    const amount = readAmount(item);
    if (!isValidAddress(token) || amount === undefined) return [];
    const method = spender === undefined ? 'transfer' : 'approve';
    return { method, token, party, amount, rest: '' } satisfies TokenCall;
  });
}

/** Minimal units or the id of an NFT. */
function readAmount({ amount, value, tokenId, allowed }: Record<string, unknown>): bigint | undefined {
  if (allowed !== undefined) return allowed ? UNLIMITED : 0n;
  const number = amount ?? value ?? tokenId;
  return typeof number === 'bigint' ? number : undefined;
}
