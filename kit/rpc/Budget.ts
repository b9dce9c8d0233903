import { elapsedSince } from '../controllers/elapsedSince';

/** In characters. Even a phone reads as much in about a second, and honest pages and peers say far less. */
const MOST = 5_000_000;
/** What a message costs besides its length: thousands of small ones keep the app as busy as a large one. */
const EACH = 1000;
/** The whole budget is there again after so many milliseconds. */
const RECOVERY = 2500;

/** How much somebody outside may say, both at once and in the long run. It is asked before a message is read. */
export class Budget {
  #spent = 0;
  #since = Date.now();

  /** False for a message that is more than what is left. */
  allows({ length }: string): boolean {
    this.#spent = Math.max(0, this.#spent - (MOST * elapsedSince(this.#since)) / RECOVERY);
    this.#since = Date.now();
    this.#spent += length + EACH;
    return this.#spent <= MOST;
  }
}
