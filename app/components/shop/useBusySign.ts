import { useCallback, useState } from 'react';
import { useBusy } from '../hooks/useBusy';
import { hideToast } from '../UI/sheets/Toast';

/** Shows the busy sign with this text, or hides it when there is none. */
export type Say = (text?: string) => void;

/**
 * Runs one job at a time on a page, and provides the text for `MarketPage`'s progress overlay. The overlay appears only
 * at the job's first `say`, so a job can start by asking the user something.
 */
export function useBusySign() {
  const [, runOnce] = useBusy();
  const [text, setText] = useState<string>();
  const run = useCallback(
    <Result>(job: (say: Say) => Promise<Result>) =>
      runOnce(() => {
        // What an earlier try has said would be read together with the sign of this one.
        hideToast();
        return job(setText).finally(() => setText(undefined));
      }),
    [runOnce],
  );
  return [text, run] as const;
}
