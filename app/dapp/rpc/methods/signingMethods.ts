import { resemblesAddress } from 'app/engine/addresses';
import { Engine } from 'app/engine/Engine';
import type { MessageParams } from 'kit/controllers/AbstractMessageManager';
import type { TypedDataVersion } from 'kit/keyrings/typedData';
import { isRecord, listOf, type MethodTable, type Middleware } from 'kit/rpc/engine/Middleware';
import { invalidParams } from 'kit/rpc/errors';
import { outlineTypedData } from '../../approvals/signature/outlineTypedData';
import { readPermits } from '../../approvals/signature/readPermits';
import { askUser } from '../askUser';
import { checkActiveAccountAndChainId, listPermittedAccounts, requireActiveTab } from '../permissions';
import type { Requester } from '../Requester';

/** In characters. The user is shown all that they sign, and a sheet cannot hold more. */
const LONGEST_MESSAGE = 200_000;

const looksLikeAddress = (value: unknown) => typeof value === 'string' && resemblesAddress(value);

function checkLength(data: unknown): void {
  const text = typeof data === 'string' ? data : JSON.stringify(data ?? null);
  if (text.length > LONGEST_MESSAGE) throw invalidParams('Invalid parameters: the message is too long.');
}

/** Runs a step that parses a page's input, and reports its failure as an invalid request. */
function reading<Result>(read: () => Result): Result {
  try {
    return read();
  } catch (error) {
    throw invalidParams(`Invalid parameters: ${(error as Error).message}`);
  }
}

export function signingMethods(requester: Requester): MethodTable {
  const { MessageManager, PersonalMessageManager, TypedMessageManager } = Engine.context;

  function check(data: unknown, from: unknown, chainId?: unknown): MessageParams {
    requireActiveTab(requester);
    checkActiveAccountAndChainId({
      address: from,
      chainId,
      activeAccounts: listPermittedAccounts(requester),
    });
    checkLength(data);
    return { data, from: String(from), meta: requester.getPageMeta(), origin: requester.hostname };
  }

  function signTyped(params: MessageParams, version: TypedDataVersion) {
    // Data that the sheet could not display is rejected before the user is asked.
    reading(() => outlineTypedData(params.data, version));
    reading(() => readPermits(params.data, version));
    return askUser(requester, vexelId =>
      TypedMessageManager.addUnapprovedMessageAsync({ ...params, vexelId }, version),
    );
  }

  const signStructure =
    (version: TypedDataVersion): Middleware =>
    request => {
      const [from, data] = listOf(request);
      checkLength(data);
      const parsed: unknown = typeof data === 'string' ? reading(() => JSON.parse(data)) : data;
      if (!isRecord(parsed) || !isRecord(parsed.domain))
        throw invalidParams('Invalid parameters: typed data must have a domain.');
      return signTyped(check(data, from, parsed.domain.chainId), version);
    };

  return {
    eth_sign(request) {
      const [from, data] = listOf(request);
      const params = check(data, from);
      if (typeof data !== 'string' || (data.length !== 66 && data.length !== 67))
        throw invalidParams('eth_sign requires 32 byte message hash');
      return askUser(requester, vexelId => MessageManager.addUnapprovedMessageAsync({ ...params, vexelId }));
    },
    personal_sign(request) {
      const [first, second] = listOf(request);
      const isSwapped = looksLikeAddress(first) && !looksLikeAddress(second);
      const params = isSwapped ? check(second, first) : check(first, second);
      return askUser(requester, vexelId =>
        PersonalMessageManager.addUnapprovedMessageAsync({ ...params, vexelId }),
      );
    },
    eth_signTypedData(request) {
      const [data, from] = listOf(request);
      return signTyped(check(data, from), 'V1');
    },
    eth_signTypedData_v3: signStructure('V3'),
    eth_signTypedData_v4: signStructure('V4'),
  };
}
