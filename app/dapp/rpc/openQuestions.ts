import { Signal } from 'app/components/UI/sheets/hostStack';
import type { PageMeta, Requester } from './Requester';

interface OpenQuestion {
  requester: Requester;
  /** The page as it was when it asked. */
  page: PageMeta;
  /** Its tab has closed, or has loaded another page since. */
  hasLeft?: boolean;
}

/**
 * The requests of pages and peers that wait for the user, oldest first. A request is listed as soon as it is made,
 * which for a transaction is well before its sheet appears.
 */
export const openQuestions = new Signal<readonly OpenQuestion[]>([]);

/** The question that an origin's next sheet is about. */
export const oldestQuestionOf = (origin: string): OpenQuestion | undefined =>
  openQuestions.get().find(({ requester }) => requester.hostname === origin);

export function noteDeparture(requester: Requester): void {
  const all = openQuestions.get();
  for (const question of all) if (question.requester === requester) question.hasLeft = true;
  openQuestions.set([...all]);
}
