import { Controller } from './Controller';
import type { Messenger } from './ControllerMessenger';

export interface Approval {
  id: string;
  origin: string;
  type: string;
  requestData: Record<string, unknown>;
  time: number;
}

export interface ApprovalState {
  /** By id, oldest first. */
  pendingApprovals: Record<string, Approval>;
  pendingApprovalCount: number;
}

interface ApprovalOptions {
  messenger?: Messenger;
  /** Called after a request was added. */
  showApprovalRequest?: () => void;
  state?: Partial<ApprovalState>;
}

interface Waiting {
  resolve(value: unknown): void;
  reject(error: unknown): void;
}

/** Holds the requests that wait for the user's approval. */
export class ApprovalController extends Controller<ApprovalState> {
  readonly name = 'ApprovalController';
  #waiting = new Map<string, Waiting>();

  constructor(private readonly options: ApprovalOptions = {}) {
    super({ pendingApprovals: {}, pendingApprovalCount: 0 }, options.messenger);
  }

  /** Resolves with what `accept` is given, rejects with what `reject` is given. */
  add<Answer = unknown>(request: {
    id: string;
    origin: string;
    type: string;
    requestData?: Record<string, unknown>;
  }): Promise<Answer> {
    const { id, origin, type, requestData = {} } = request;
    if (!id || !origin) return Promise.reject(new Error('An approval needs an id and an origin'));
    if (this.#waiting.has(id)) return Promise.reject(new Error(`The approval "${id}" is pending already`));
    const answer = new Promise<Answer>((resolve, reject) => this.#waiting.set(id, { resolve, reject }));
    const approval: Approval = { id, origin, type, requestData, time: Date.now() };
    this.#setPending({ ...this.state.pendingApprovals, [id]: approval });
    this.options.showApprovalRequest?.();
    return answer;
  }

  accept(id: string, value?: unknown): void {
    this.#take(id).resolve(value);
  }

  reject(id: string, error: unknown): void {
    this.#take(id).reject(error);
  }

  /** Rejects all pending requests. */
  clear(error: unknown): void {
    const waiting = [...this.#waiting.values()];
    this.#waiting.clear();
    this.#setPending({});
    for (const { reject } of waiting) reject(error);
  }

  #take(id: string): Waiting {
    const waiting = this.#waiting.get(id);
    if (!waiting) throw new Error(`No approval "${id}" is pending`);
    this.#waiting.delete(id);
    const { [id]: _, ...others } = this.state.pendingApprovals;
    this.#setPending(others);
    return waiting;
  }

  #setPending(pendingApprovals: ApprovalState['pendingApprovals']): void {
    const pendingApprovalCount = Object.keys(pendingApprovals).length;
    if (pendingApprovalCount === 0 && this.state.pendingApprovalCount === 0) return;
    this.update({ pendingApprovals, pendingApprovalCount });
  }
}
