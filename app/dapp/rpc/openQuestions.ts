import { Signal } from 'kit/controllers/Signal';
import type { PageMeta, Requester } from './Requester';

export interface OpenQuestion {
  /** Its request has the same id wherever it waits: in its controller and in the approval queue. */
  id: string;
  requester: Requester;
  /** The page as it was when it asked. */
  page: PageMeta;
  /** Of the network on which it asked, in decimal digits. */
  chainId?: string;
  /** Its tab has closed, or has loaded another page since; or the peer's session has ended. */
  hasLeft?: boolean;
}

/**
 * The requests of pages and peers that wait for the user, oldest first. A request is listed as soon as it is made,
 * which for a transaction is well before its sheet appears.
 */
export const openQuestions = new Signal<readonly OpenQuestion[]>([]);

export const questionOf = (id: string): OpenQuestion | undefined =>
  openQuestions.get().find(one => one.id === id);

/** Whether the request is a WalletConnect peer's whose session has ended: nobody could take its answer. */
export function hasPeerLeft(id: string): boolean {
  const question = questionOf(id);
  return !!question?.hasLeft && question.requester.isWalletConnect;
}

export function noteDeparture(requester: Requester): void {
  const all = openQuestions.get();
  for (const question of all) if (question.requester === requester) question.hasLeft = true;
  openQuestions.set([...all]);
}
