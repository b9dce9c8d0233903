import { later } from './later';
import type { PollGate } from './PollGate';

const RETRY = 60_000;

/** Runs a job immediately and again after each interval, until stopped. A failed run is retried sooner. */
export class Poller {
  #round = 0;
  #cancel?: () => void;

  constructor(
    private readonly job: () => Promise<unknown>,
    public interval: number,
    /** Delays scheduled runs while it is closed. An explicit `start` always runs immediately. */
    private readonly gate?: PollGate,
  ) {}

  get isRunning(): boolean {
    return this.#cancel !== undefined;
  }

  /** Starts afresh. The promise is for the first round and never rejects. */
  async start(): Promise<void> {
    this.stop();
    const round = ++this.#round;
    // A placeholder, so that the poller counts as running while the job is in progress.
    this.#cancel = () => undefined;
    const isDone = await this.job().then(
      () => true,
      () => false,
    );
    const wait = isDone ? this.interval : Math.min(this.interval, RETRY);
    if (round === this.#round) this.#cancel = later(() => this.#startWhenWanted(), wait);
  }

  stop(): void {
    this.#round++;
    this.#cancel?.();
    this.#cancel = undefined;
  }

  #startWhenWanted(): void {
    const round = this.#round;
    const callOff = this.gate?.pass(() => void this.start());
    if (!callOff) void this.start();
    else if (round === this.#round) this.#cancel = callOff;
  }
}
