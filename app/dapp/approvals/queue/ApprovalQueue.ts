import { AppLogger } from 'app/engine/AppLogger';
import { elapsedSince } from 'kit/controllers/elapsedSince';
import { Signal } from 'kit/controllers/Signal';
import type { ApprovalRequest } from './ApprovalRequest';

/** Requests that follow each other within this time, with no approval between them, count as one run. */
const RUN_GAP = 10_000;
/** Once a run has this many requests, the user is offered "reject all". */
const INSISTENT = 3;
/** What a requester asks beyond this in one run is refused without asking the user. */
const FLOOD = 20;
/** How long all requests are refused after "reject all", which gives the user time to leave the page. */
const QUIET_TIME = 15_000;

interface QueueState {
  /** Oldest first. The first one is on the screen. */
  requests: readonly ApprovalRequest[];
  /** The request whose approval is being carried out. */
  answering?: ApprovalRequest;
  /** Requests pile up, or come back as soon as they are refused. */
  isInsistent: boolean;
}

/**
 * The requests that wait for the user's decision, shown one at a time. Every request that leaves the queue has been
 * answered.
 */
export class ApprovalQueue {
  readonly state = new Signal<QueueState>({ requests: [], isInsistent: false });
  /** The origins of the present run, one entry for each request. */
  private run: string[] = [];
  private lastEnd = 0;
  /** When the user has last declined all that waited. */
  private rejectedAll = 0;
  /** Since when each origin's requests are refused without being shown. */
  private silenced = new Map<string, number>();

  /** `canAnswer` is false while the wallet is locked. */
  constructor(private readonly canAnswer: () => boolean) {}

  get requests(): readonly ApprovalRequest[] {
    return this.state.get().requests;
  }

  add(request: ApprovalRequest): void {
    const { origin } = request;
    if (elapsedSince(this.silenced.get(origin) ?? 0) < QUIET_TIME) {
      // A page that goes on asking stays silenced.
      this.silenced.set(origin, Date.now());
      return refuse(request);
    }
    if (elapsedSince(this.rejectedAll) < QUIET_TIME) return refuse(request);

    if (!this.requests.length && elapsedSince(this.lastEnd) > RUN_GAP) this.run = [];
    if (this.run.filter(one => one === origin).length >= FLOOD) {
      // The run lasts for as long as the page goes on.
      this.lastEnd = Date.now();
      return refuse(request);
    }
    this.run.push(origin);
    this.change({ requests: [...this.requests, request], isInsistent: this.run.length >= INSISTENT });
  }

  /** Takes out a request that got its answer elsewhere. */
  remove(id: string): void {
    if (!this.requests.some(one => one.id === id)) return;
    this.lastEnd = Date.now();
    this.change({ requests: this.requests.filter(one => one.id !== id) });
  }

  /** Approves the request on the screen. */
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

  /** Rejects one request for the user. False when it could not be answered, or has ended already. */
  reject(request: ApprovalRequest): boolean {
    const isOpen = this.requests.includes(request) && this.state.get().answering !== request;
    if (!isOpen || !this.canAnswer()) return false;
    this.refuseAll(one => one === request);
    return true;
  }

  /** Rejects all waiting requests, and all that arrive within `QUIET_TIME`. */
  rejectAll(): void {
    if (!this.canAnswer()) return;
    this.rejectedAll = Date.now();
    for (const origin of this.run.concat(this.requests.map(one => one.origin)))
      this.silenced.set(origin, Date.now());
    this.run = [];
    this.refuseAll();
  }

  /** Refuses the matching requests, except one whose approval is being carried out. */
  refuseAll(matches: (request: ApprovalRequest) => boolean = () => true): void {
    const { answering } = this.state.get();
    for (const request of this.requests.filter(one => one !== answering && matches(one))) {
      this.remove(request.id);
      refuse(request);
    }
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
