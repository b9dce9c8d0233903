/** Stands for a page that has not said where it is. */
export const UNKNOWN_PAGE = 'about:blank';

const LONGEST = 100;

/**
 * The navigation history of one frame. A browser keeps a single history for all frames and the app, so going back in
 * that one could move another tab or leave the app.
 */
export class FrameTrail {
  #urls: string[] = [];
  #at = -1;
  /** The present address is only the best known so far: it may be redirected, or is a bare origin. */
  isGuess = false;

  get url(): string {
    return this.#urls[this.#at] ?? UNKNOWN_PAGE;
  }

  get canGoBack(): boolean {
    return this.#at > 0;
  }

  get canGoForward(): boolean {
    return this.#at < this.#urls.length - 1;
  }

  arrive(url: string, replaces = this.isGuess): void {
    if (url === this.url) return;
    const kept = replaces || this.url === UNKNOWN_PAGE ? this.#at : this.#at + 1;
    this.#urls = [...this.#urls.slice(0, Math.max(kept, 0)), url].slice(-LONGEST);
    this.#at = this.#urls.length - 1;
  }

  /** Moves one step back or forward. Returns false if there is no entry in that direction. */
  move(step: 1 | -1): boolean {
    if (!(step < 0 ? this.canGoBack : this.canGoForward)) return false;
    // There is no way to return to a page without an address.
    if (this.url === UNKNOWN_PAGE) this.#urls.pop();
    this.#at += step;
    return true;
  }
}
