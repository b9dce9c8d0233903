import { AppLogger } from 'app/engine/AppLogger';
import { later } from 'kit/controllers/later';
import { sendToBackground } from 'platform/backButton';
import { openUrl } from 'platform/links';

const DELAY = 300;
/** Time enough to reach the list of sessions, and to end one. */
const UNASKED_PAUSE = 60_000;

/** Sends the user back to a peer's app on this phone. */
export class WayBack {
  #wasAsked = false;
  #lastUnasked = -Infinity;

  /** `isAsking` tells whether the peer waits for another answer of the user's. */
  constructor(private readonly isAsking: () => boolean) {}

  /** The user has had a question of this peer before them. */
  noteQuestion(): void {
    this.#wasAsked = true;
  }

  /** Opens `target` in a moment. Without one, the wallet steps aside. */
  take(target?: string): void {
    later(() => {
      // Leaving the app would refuse a transaction that is on the screen. The last answer leads back.
      if (this.isAsking() || !this.#mayLeave()) return;
      if (target) openUrl(target).catch(AppLogger.log);
      else sendToBackground();
    }, DELAY);
  }

  /** Some calls are answered without the user. A peer that repeats them must not keep the user out of the wallet. */
  #mayLeave(): boolean {
    if (this.#wasAsked) this.#wasAsked = false;
    else if (Date.now() - this.#lastUnasked >= UNASKED_PAUSE) this.#lastUnasked = Date.now();
    else return false;
    return true;
  }
}
