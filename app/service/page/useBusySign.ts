import { useCallback, useState } from 'react';
import { useBusy } from 'app/components/hooks/useBusy';

/** Shows the busy sign with this text, or hides it when there is none. */
export type Say = (text?: string) => void;

/**
 * One job at a time on a page, and the text of its busy sign for `MarketPage`. The sign shows from the job's first
 * `say` to its end, so a job can begin with a question.
 */
export function useBusySign() {
  const [, runOnce] = useBusy();
  const [text, setText] = useState<string>();
  const run = useCallback(
    <Result>(job: (say: Say) => Promise<Result>) =>
      runOnce(() => job(setText).finally(() => setText(undefined))),
    [runOnce],
  );
  return [text, run] as const;
}
