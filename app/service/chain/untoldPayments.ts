import { AppLogger } from 'app/engine/AppLogger';
import { json, number, record, required } from 'kit/shape/shapes';
import { keyValueStore } from 'platform/storage';

/** For this long after the last attempt, the same payment counts as a retry and not as a second purchase. */
const RETRY_WINDOW = 12 * 60_000;

const entry = json(record({ since: required(number), lastTry: required(number) }));
const keyOf = (payment: string) => `untoldPayment/${payment}`.toLowerCase();

async function since(payment: string): Promise<number> {
  const noted = entry(await keyValueStore.getItem(keyOf(payment)));
  return noted && Date.now() - noted.lastTry < RETRY_WINDOW ? noted.since : Infinity;
}

/**
 * The payments whose outcome the user has not been shown. They are persisted, since people restart an app that seems
 * stuck.
 */
export const untoldPayments = {
  /** The time of the first try; infinity without one. */
  since,

  /** Notes a try, and gives the time of the first one. `began` is for a transaction that is older than the note. */
  async note(payment: string, began = Date.now()): Promise<number> {
    const first = Math.min(await since(payment), began);
    await keyValueStore.setItem(keyOf(payment), JSON.stringify({ since: first, lastTry: Date.now() }));
    return first;
  },

  /** Never rejects: trouble with the storage must not turn a purchase into a failure. */
  forget: (payment: string) => keyValueStore.removeItem(keyOf(payment)).catch(AppLogger.error),
};
