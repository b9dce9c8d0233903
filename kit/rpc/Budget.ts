import { later } from '../controllers/later';

/** In characters. Even a phone reads as much in about a second, and honest pages and peers say far less. */
const MOST = 5_000_000;
/** What a message costs besides its length: thousands of small ones keep the app as busy as a large one. */
const EACH = 1000;
const [STEP, PAUSE] = [MOST / 25, 100];

/**
 * How much somebody outside may say. It is asked before a message is read. What was spent comes back with time, though
 * only in moments in which the app is free: one that does nothing but read would else never have had enough.
 */
export class Budget {
  #spent = 0;

  /** False for a message that is more than what is left. */
  allows({ length }: string): boolean {
    if (!this.#spent) later(this.#recover, PAUSE);
    this.#spent = Math.min(this.#spent + length + EACH, 2 * MOST);
    return this.#spent <= MOST;
  }

  #recover = () => {
    this.#spent = Math.max(0, this.#spent - STEP);
    if (this.#spent) later(this.#recover, PAUSE);
  };
}
