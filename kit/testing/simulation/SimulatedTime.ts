interface Timer {
  at: number;
  /** Timers of the same moment run in the order in which they were set. */
  order: number;
  run: () => void;
  owner: object;
}

/** Lets everything run that waits for no timer: a tick comes only when all promises have had their turn. */
async function settle(): Promise<void> {
  for (let i = 0; i < 3; i++) await new Promise<void>(done => process.nextTick(done));
}

/**
 * A clock that moves only when it is told to: an hour takes a moment, and the same steps always come in the same order. Each
 * timer belongs to whoever was at work when it was set, so that one app can end while all else goes on.
 */
export class SimulatedTime {
  now = 1_700_000_000_000;
  /** By how much the clock of the phone is wrong. */
  skew = 0;
  #timers: Timer[] = [];
  #count = 0;
  #owner: object = this;

  /** Takes the place of the real clock and timers. Returns a function that brings them back. */
  install(): () => void {
    const { setTimeout: set, clearTimeout: clear } = globalThis;
    const real = { setTimeout: set, clearTimeout: clear };
    const realNow = Date.now;
    Object.assign(globalThis, {
      setTimeout: (run: () => void, ms?: number) => this.after(ms ?? 0, run),
      clearTimeout: (timer?: Timer) => {
        this.#timers = this.#timers.filter(one => one !== timer);
      },
    });
    Date.now = () => this.now + this.skew;
    return () => {
      Object.assign(globalThis, real);
      Date.now = realNow;
    };
  }

  after(ms: number, run: () => void, owner = this.#owner): Timer {
    const timer = { at: this.now + Math.max(0, ms), order: this.#count++, run, owner };
    this.#timers.push(timer);
    return timer;
  }

  /** Whatever `run` sets in motion belongs to `owner`. */
  as<Result>(owner: object, run: () => Result): Result {
    const before = this.#owner;
    this.#owner = owner;
    try {
      return run();
    } finally {
      this.#owner = before;
    }
  }

  /** Nothing of `owner` happens any more. */
  end(owner: object): void {
    this.#timers = this.#timers.filter(one => one.owner !== owner);
  }

  async pass(ms: number): Promise<void> {
    const end = this.now + ms;
    await settle();
    for (;;) {
      let next: Timer | undefined;
      for (const one of this.#timers)
        if (one.at <= end && (!next || one.at < next.at || (one.at === next.at && one.order < next.order)))
          next = one;
      if (!next) break;
      const { at, run, owner } = next;
      this.#timers = this.#timers.filter(one => one !== next);
      this.now = Math.max(this.now, at);
      // What follows an answer runs only after the stack is empty, so its owner stays at work until then.
      const before = this.#owner;
      this.#owner = owner;
      run();
      await settle();
      this.#owner = before;
    }
    this.now = end;
  }
}
