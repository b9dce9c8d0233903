import { useRef } from 'react';
import { AppLogger } from 'app/engine/AppLogger';
import { strings } from 'app/i18n/strings';
import type { SuccessEnvelope } from './replies';
import { infoToast } from './texts/notices';

/** What became of something that was handed in. Whoever handed it in has been told of an unclear outcome. */
export type Outcome = 'taken' | 'refused' | 'unclear';

type Reply = Pick<SuccessEnvelope, 'success' | 'errorMsg' | 'message'>;

interface HandIn {
  send(): Promise<Reply>;
  /** Tells the reason that the back end gives. */
  onRefused?(reply: Reply): void;
  /** Looks whether it has arrived; undefined when that cannot be told. Not needed for what may arrive twice. */
  isThere?(): Promise<boolean | undefined>;
}

async function send({ send: hand, isThere, onRefused }: HandIn): Promise<Outcome> {
  const reply = await hand().catch((error): Reply => {
    void AppLogger.error(error);
    return { success: false };
  });
  const { success } = reply;
  // A refusal may mean that an earlier try has arrived.
  if (success || (await isThere?.())) return 'taken';
  if (success !== false) return 'unclear';
  onRefused?.(reply);
  return 'refused';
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
