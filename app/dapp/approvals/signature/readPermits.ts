import { isValidAddress } from 'app/engine/addresses';
import { MOST_GIVEN, readTokenCalls, type TokenCall, UNLIMITED } from 'app/engine/transactionData';
import { atom, itemType, readTypedMessage, type TypedDataVersion } from 'kit/keyrings/typedData';
import { isRecord } from 'kit/rpc/engine/Middleware';

type Signed = Record<string, unknown>;

/**
 * What the signature of typed data lets others do with the signer's tokens, as the call that would do the same. The
 * contracts fix the names of the fields, so no page can call them something else. It may add some of its own, though, and
 * so none decides how another is read.
 */
export function readPermits(data: unknown, version: TypedDataVersion): TokenCall[] {
  if (version === 'V1') return [];
  const { types, primaryType, domain, message } = readTypedMessage(data);
  // Values as they are signed, since a page can write an address in forms that only the signature takes for one.
  const describe = (type: string, record: Signed): Signed =>
    Object.fromEntries(
      (types[type] ?? [])
        // What stands beside the described fields is not signed, and could only hide what is.
        .filter(field => Object.hasOwn(record, field.name))
        .map(({ name, type: its }) => {
          const isAtom = itemType(its) === its && !Object.hasOwn(types, its);
          return [name, isAtom ? atom(its, record[name]) : record[name]];
        }),
    );
  const { verifyingContract: contract } = describe('EIP712Domain', domain);
  const signed = describe(primaryType, message);
  const { spender, operator, to, validBefore } = signed;
  // Either the token itself reads the signature, or a contract that many sites share, for one token or for several.
  const shared = types[primaryType]
    .filter(({ name }) => name === 'details' || name === 'permitted')
    .flatMap(({ name, type }) =>
      [signed[name]]
        .flat()
        .filter(isRecord)
        .map(item => describe(itemType(type), item)),
    );
  const permits = [
    ...[signed, ...shared].flatMap(one => give('approve', spender, one.token ?? contract, readAmount(one))),
    ...give('setApprovalForAll', operator, contract, signed.approved ? 1n : undefined),
    // An authorised transfer, unlike any other message to somebody, has a time in which it is good.
    ...give('transfer', to, contract, validBefore === undefined ? undefined : readAmount(signed)),
    // A call that somebody else is to send in the signer's name: to any contract, or to the one that reads the signature.
    ...readForwarded(to, signed.data),
    ...readForwarded(contract, signed.functionSignature),
  ];
  if (permits.length > MOST_GIVEN) throw new Error('the typed data gives away too much at once');
  return permits;
}

const give = (method: TokenCall['method'], party: unknown, token: unknown, amount?: bigint): TokenCall[] =>
  isValidAddress(party) && isValidAddress(token) && amount !== undefined
    ? [{ method, token, party, amount, rest: '' }]
    : [];

const readForwarded = (to: unknown, data: unknown): TokenCall[] =>
  isValidAddress(to) && typeof data === 'string' ? readTokenCalls({ to, data }) : [];

/** Minimal units or the id of an NFT. */
function readAmount({ amount, value, tokenId, allowed }: Signed): bigint | undefined {
  if (allowed !== undefined) return allowed ? UNLIMITED : 0n;
  const number = amount ?? value ?? tokenId;
  return typeof number === 'bigint' ? number : undefined;
}
