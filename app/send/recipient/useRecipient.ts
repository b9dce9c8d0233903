import { useCallback, useEffect, useMemo, useRef, useState } from 'react';
import { recognizeRecipient, resolveRecipient, type KnownPeople, type Recipient } from './resolveRecipient';

/**
 * Finds out whom the text in a field means, while it is typed. `recipient` always belongs to the text as it stands:
 * it is missing until its own answer is there, and answers for earlier texts are dropped.
 */
export function useRecipient(entry: string, people: KnownPeople) {
  const [answer, setAnswer] = useState<{ recipient: Recipient; people: KnownPeople }>();
  const latest = useRef({ entry, people });
  const known = useMemo(() => recognizeRecipient(entry, people), [entry, people]);

  const resolve = useCallback(async () => {
    const recipient = await resolveRecipient(entry, people);
    const isCurrent = latest.current.entry === entry && latest.current.people === people;
    if (isCurrent) setAnswer({ recipient, people });
    return isCurrent ? recipient : undefined;
  }, [entry, people]);

  useEffect(() => {
    latest.current = { entry, people };
    if (entry.trim() && !known) void resolve();
  }, [entry, people, known, resolve]);

  const isAnswered = answer?.recipient.entry === entry && answer.people === people;
  const recipient = known ?? (isAnswered ? answer.recipient : undefined);
  return { recipient, isLoading: !!entry.trim() && !recipient, resolve };
}
