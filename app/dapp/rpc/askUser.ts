import { Engine } from 'app/engine/Engine';
import { createId } from 'kit/controllers/createId';
import type { Middleware, MethodTable } from 'kit/rpc/engine/Middleware';
import type { DappApprovalRequest, RequestData } from './ApprovalTypes';
import { rejectedByUser, requireActiveTab } from './permissions';
import type { Requester } from './Requester';

/** The queue deals with floods, but a transaction costs several questions to the node before it gets there. */
const MOST_OPEN = 25;
const openQuestions = new WeakMap<Requester, number>();

/** Everything that puts a sheet, an alert or a screen before the user goes through here. */
export async function askUser<Answer>(
  requester: Requester,
  question: () => Promise<Answer>,
): Promise<Answer> {
  requireActiveTab(requester);
  const open = () => openQuestions.get(requester) ?? 0;
  if (open() >= MOST_OPEN) throw rejectedByUser();
  openQuestions.set(requester, open() + 1);
  try {
    return await question();
  } finally {
    openQuestions.set(requester, open() - 1);
  }
}

/** Asks about a connection or a network. There is one such question at a time: a newer one displaces the older. */
export function requestUserApproval<Type extends keyof RequestData>(
  requester: Requester,
  type: Type,
  requestData: RequestData[Type],
): Promise<unknown> {
  const { ApprovalController } = Engine.context;
  return askUser(requester, () => {
    ApprovalController.clear(rejectedByUser());
    const approval: DappApprovalRequest = {
      id: createId(),
      origin: requester.hostname,
      type,
      requestData: { ...requestData, pageMeta: requester.getPageMeta() },
    };
    return ApprovalController.add(approval);
  });
}

/** Makes the methods of a table wait for as long as the wallet is locked. */
export function belowTheLock(table: MethodTable): MethodTable {
  const waiting =
    (method: Middleware): Middleware =>
    async (request, next) => {
      const { KeyringController } = Engine.context;
      if (!KeyringController.isUnlocked())
        await new Promise<void>(resolve => {
          const stop = KeyringController.onUnlock(() => {
            stop();
            resolve();
          });
        });
      return method(request, next);
    };
  return Object.fromEntries(Object.entries(table).map(([name, method]) => [name, waiting(method)]));
}
