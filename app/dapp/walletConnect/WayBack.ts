import { AppLogger } from 'app/engine/AppLogger';
import { elapsedSince } from 'kit/controllers/elapsedSince';
import { later } from 'kit/controllers/later';
import { sendToBackground } from 'platform/backButton';
import { openUrl } from 'platform/links';

const DELAY = 300;
/**
 * The minimum time between redirects that the user did not cause. It is long enough to open the session list and end
 * one.
 */
const UNASKED_PAUSE = 60_000;

/** Sends the user back to a peer's app on this phone. */
export class WayBack {
  #wasAsked = false;
  #lastUnasked = -Infinity;

  /** `isAsking` tells whether the peer waits for another answer of the user's. */
  constructor(private readonly isAsking: () => boolean) {}

  /** Notes that a request of this peer has been shown to the user. */
  noteQuestion(): void {
    this.#wasAsked = true;
  }

  /** Opens `target` after a short delay. Without a target, the wallet moves to the background. */
  take(target?: string): void {
    later(() => {
      // Leaving the app would reject a transaction that is on the screen, so the redirect waits for the peer's last
      // request.
      if (this.isAsking() || !this.#mayLeave()) return;
      if (target) openUrl(target).catch(AppLogger.log);
      else sendToBackground();
    }, DELAY);
  }

  /** Some calls are answered without the user. A peer that repeats them must not keep the user out of the wallet. */
  #mayLeave(): boolean {
    if (this.#wasAsked) this.#wasAsked = false;
    else if (elapsedSince(this.#lastUnasked) >= UNASKED_PAUSE) this.#lastUnasked = Date.now();
    else return false;
    return true;
  }
}
