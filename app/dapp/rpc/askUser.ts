import { lockCover } from 'app/components/UI/sheets/lockCover';
import { Engine } from 'app/engine/Engine';
import { createId } from 'kit/controllers/createId';
import type { Middleware, MethodTable } from 'kit/rpc/engine/Middleware';
import type { DappApprovalRequest, RequestData } from './ApprovalTypes';
import { openQuestions, questionOf } from './openQuestions';
import { rejectedByUser, requireActiveTab } from './permissions';
import type { Requester } from './Requester';

/** The approval queue limits floods too, but a transaction makes several node requests before it reaches the queue. */
const MOST_OPEN = 25;

/**
 * Everything that puts a sheet, an alert or a screen before the user goes through here. `question` gets the id under
 * which its request is to wait.
 */
export async function askUser<Answer>(
  requester: Requester,
  question: (id: string) => Promise<Answer>,
): Promise<Answer> {
  requireActiveTab(requester);
  const others = openQuestions.get();
  if (others.filter(one => one.requester === requester).length >= MOST_OPEN) throw rejectedByUser();
  const { chainId } = Engine.context.NetworkController.state.provider;
  const asked = { id: createId(), requester, page: requester.getPageMeta(), chainId };
  openQuestions.set([...others, asked]);
  try {
    return await question(asked.id);
  } finally {
    openQuestions.set(openQuestions.get().filter(one => one !== asked));
  }
}

/** The latest question about a connection or a network. */
let latest: { id: string; subject: string; answer: Promise<unknown> } | undefined;

/**
 * Asks about a connection or a network. There is one such question at a time: a newer one displaces the older. Many
 * dapps ask the same thing twice at once, though, and then one answer holds for both.
 */
export async function requestUserApproval<Type extends keyof RequestData>(
  requester: Requester,
  type: Type,
  requestData: RequestData[Type],
): Promise<unknown> {
  requireActiveTab(requester);
  const { ApprovalController } = Engine.context;
  const pageMeta = requester.getPageMeta();
  // The address counts too: on a gateway, another one may be another owner's page.
  const subject = JSON.stringify([type, requestData, pageMeta.url]);
  const open = latest && questionOf(latest.id);
  if (open?.requester === requester && !open.hasLeft && latest?.subject === subject) return latest.answer;

  let id = '';
  const answer = askUser(requester, given => {
    id = given;
    ApprovalController.clear(rejectedByUser());
    const approval: DappApprovalRequest = {
      id,
      origin: requester.hostname,
      type,
      requestData: { ...requestData, pageMeta },
    };
    return ApprovalController.add(approval);
  });
  latest = { id, subject, answer };
  return answer;
}

/** The keyring unlocks a moment before the lock screen closes, and no tab counts as visible until it has closed. */
export const isWalletOpen = (): boolean => Engine.context.KeyringController.isUnlocked() && !lockCover.get();

const walletOpens = () =>
  new Promise<void>(resolve => {
    const look = () => {
      if (!isWalletOpen()) return;
      for (const stop of stops) stop();
      resolve();
    };
    const stops = [Engine.context.KeyringController.onUnlock(look), lockCover.subscribe(look)];
  });

/** Makes the methods of a table wait for as long as the wallet is locked. */
export function belowTheLock(table: MethodTable): MethodTable {
  const waiting =
    (method: Middleware): Middleware =>
    async (request, next) => {
      if (!isWalletOpen()) await walletOpens();
      return method(request, next);
    };
  return Object.fromEntries(Object.entries(table).map(([name, method]) => [name, waiting(method)]));
}
