import { useRef } from 'react';
import { AppLogger } from 'app/engine/AppLogger';
import { strings } from 'app/i18n/strings';
import { infoToast } from './texts/notices';

/** What became of something that was handed in. Whoever handed it in has been told of an unclear outcome. */
export type Outcome = 'taken' | 'refused' | 'unclear';

interface HandIn {
  send(): Promise<{ success?: boolean }>;
  /** Looks whether it has arrived; undefined when that cannot be told. Not needed for what may arrive twice. */
  isThere?(): Promise<boolean | undefined>;
}

async function send({ send: hand, isThere }: HandIn): Promise<Outcome> {
  const { success } = await hand().catch(error => {
    void AppLogger.error(error);
    return { success: false };
  });
  // A refusal may mean that an earlier try has arrived.
  if (success || (await isThere?.())) return 'taken';
  return success === false ? 'refused' : 'unclear';
}

/**
 * Hands something in to the back end. The back end may take it although its answer is late or lost, so before the next
 * try of the same page it looks whether it is there, and does not hand it in twice.
 */
export function useHandIn() {
  const mayBeThere = useRef(false);

  return async (form: HandIn): Promise<Outcome> => {
    const found = mayBeThere.current ? await form.isThere?.() : false;
    const outcome = found ? 'taken' : found === false ? await send(form) : 'unclear';
    mayBeThere.current = !!form.isThere && outcome === 'unclear';
    if (outcome === 'unclear') infoToast(strings('shequ.unclear'));
    return outcome;
  };
}
