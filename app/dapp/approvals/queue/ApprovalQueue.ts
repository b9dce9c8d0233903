import { Signal } from 'app/components/UI/sheets/hostStack';
import { AppLogger } from 'app/engine/AppLogger';
import type { ApprovalRequest } from './ApprovalRequest';

/** Requests that follow each other more closely than this, without a yes between them, count as one run. */
const RUN_GAP = 10_000;
/** From this length of a run on, the user is offered to reject all. */
const INSISTENT = 3;
/** A requester with a longer run is refused without asking the user. */
const FLOOD = 20;
/** How long nobody may ask after "reject all": time enough to leave the page. */
const QUIET_TIME = 15_000;

interface QueueState {
  /** Oldest first. The first one is on the screen. */
  requests: readonly ApprovalRequest[];
  /** The request whose yes is being carried out. */
  answering?: ApprovalRequest;
  /** Requests pile up, or come back as soon as they are refused. */
  isInsistent: boolean;
}

/** All that waits for the user's yes or no, one at a time. Whatever leaves it has had its answer. */
export class ApprovalQueue {
  readonly state = new Signal<QueueState>({ requests: [], isInsistent: false });
  /** The origins of the present run, one entry for each request. */
  private run: string[] = [];
  private lastEnd = 0;
  private quietUntil = 0;
  /** Until when an origin is refused unseen. */
  private silenced = new Map<string, number>();

  /** `canAnswer` is false while the wallet is locked. */
  constructor(private readonly canAnswer: () => boolean) {}

  get requests(): readonly ApprovalRequest[] {
    return this.state.get().requests;
  }

  add(request: ApprovalRequest): void {
    const { origin } = request;
    const now = Date.now();
    if (now < (this.silenced.get(origin) ?? 0)) {
      // A page that goes on asking stays silenced.
      this.silenced.set(origin, now + QUIET_TIME);
      return refuse(request);
    }
    if (now < this.quietUntil) return refuse(request);

    if (!this.requests.length && now - this.lastEnd > RUN_GAP) this.run = [];
    this.run.push(origin);
    this.change({ requests: [...this.requests, request], isInsistent: this.run.length >= INSISTENT });
    if (this.run.filter(one => one === origin).length > FLOOD) this.silence([origin]);
  }

  /** Takes out a request that got its answer elsewhere. */
  remove(id: string): void {
    if (!this.requests.some(one => one.id === id)) return;
    this.lastEnd = Date.now();
    this.change({ requests: this.requests.filter(one => one.id !== id) });
  }

  /** The user's yes to the request on the screen. */
  async confirm(request: ApprovalRequest, answer: () => unknown): Promise<void> {
    if (!this.canAnswer() || this.requests[0] !== request || this.state.get().answering === request) return;
    this.change({ answering: request });
    try {
      await answer();
      this.remove(request.id);
      this.run = this.requests.map(one => one.origin);
      this.change({ isInsistent: this.run.length >= INSISTENT });
    } finally {
      if (this.state.get().answering === request) this.change({ answering: undefined });
    }
  }

  /** The user's no to one request. */
  reject(request: ApprovalRequest): void {
    if (this.canAnswer()) this.refuseAll(one => one === request);
  }

  /** The user's no to all that waits, and to all that comes in the next moments. */
  rejectAll(): void {
    if (!this.canAnswer()) return;
    this.quietUntil = Date.now() + QUIET_TIME;
    this.silence(this.run.concat(this.requests.map(one => one.origin)));
  }

  /** Refuses the requests that match, except one whose yes is being carried out. */
  refuseAll(matches: (request: ApprovalRequest) => boolean = () => true): void {
    const { answering } = this.state.get();
    for (const request of this.requests.filter(one => one !== answering && matches(one))) {
      this.remove(request.id);
      refuse(request);
    }
  }

  private silence(origins: string[]): void {
    for (const origin of origins) this.silenced.set(origin, Date.now() + QUIET_TIME);
    this.run = this.run.filter(one => !origins.includes(one));
    this.refuseAll(one => origins.includes(one.origin));
  }

  private change(change: Partial<QueueState>): void {
    this.state.set({ ...this.state.get(), ...change });
  }
}

function refuse(request: ApprovalRequest): void {
  try {
    request.refuse();
  } catch (error) {
    void AppLogger.error(error, 'A request could not be refused');
  }
}
