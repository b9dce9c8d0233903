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
 * What pages and peers wait to hear from the user, oldest first. A question stands here from the moment when it is
 * asked, which for a transaction is well before it has a sheet.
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
