import { isAddress } from 'viem/utils';
import { RpcError, userRejected } from '../rpc/errors';
import { Controller } from './Controller';
import { createId } from './createId';
import { EventHub } from './EventHub';

/** What is to be signed, by whom, and who asks. */
export interface MessageParams {
  data: unknown;
  from: string;
  /** The requester's origin. The wallet sets it; it is never taken from the request itself. */
  origin?: string;
  /** The page that asks. */
  meta?: { url?: string; title?: string; icon?: string };
  /** The id of the request. The manager makes one where the requester names none. */
  vexelId?: string;
}

interface Message<Params extends MessageParams = MessageParams> {
  id: string;
  status: 'unapproved' | 'approved';
  time: number;
  type: string;
  messageParams: Params;
}

interface MessageManagerState<Params extends MessageParams = MessageParams> {
  unapprovedMessages: Record<string, Message<Params>>;
  unapprovedMessagesCount: number;
}

interface Waiting {
  resolve(signature: string): void;
  reject(error: Error): void;
}

/**
 * Manages signature requests of one kind. `hub` emits `unapprovedMessage` for each new request, and the promise
 * returned to the requester settles when the message is signed or rejected.
 */
export abstract class AbstractMessageManager<Params extends MessageParams = MessageParams> extends Controller<
  MessageManagerState<Params>
> {
  readonly hub = new EventHub();
  protected abstract readonly type: string;
  #messages = new Map<string, Message<Params>>();
  #waiting = new Map<string, Waiting>();

  constructor(_options: object = {}, _config: object = {}, state: Partial<MessageManagerState<Params>> = {}) {
    super({ unapprovedMessages: {}, unapprovedMessagesCount: 0, ...state });
  }

  /** Checks the data and brings it into the form that is shown and signed. */
  protected abstract normalize(params: Params): Params;

  protected async add(params: Params): Promise<string> {
    const { vexelId: id = createId() } = params;
    if (!isAddress(String(params.from), { strict: false }))
      throw new RpcError('Invalid parameters: must provide an Ethereum address.', -32602);
    const messageParams = this.#check(params);
    const answer = new Promise<string>((resolve, reject) => this.#waiting.set(id, { resolve, reject }));
    this.#messages.set(id, { id, status: 'unapproved', time: Date.now(), type: this.type, messageParams });
    this.#publish();
    this.hub.emit('unapprovedMessage', { ...messageParams, vexelId: id });
    return answer;
  }

  getMessage(id: string): Message<Params> | undefined {
    return this.#messages.get(id);
  }

  /** Marks a request approved and gives what the keyring is to sign. */
  async approveMessage(params: Params): Promise<Params> {
    const message = this.#messages.get(params.vexelId ?? '');
    if (!message) throw new Error('This signature request has ended');
    this.#messages.set(message.id, { ...message, status: 'approved' });
    this.#publish();
    return message.messageParams;
  }

  setMessageStatusSigned(id: string, signature: string): void {
    this.#end(id)?.resolve(signature);
  }

  rejectMessage(id: string): void {
    this.#end(id)?.reject(userRejected('User denied message signature.'));
  }

  #check(params: Params): Params {
    try {
      return this.normalize(params);
    } catch (error) {
      throw new RpcError(`Invalid parameters: ${(error as Error).message}`, -32602);
    }
  }

  #end(id: string): Waiting | undefined {
    const waiting = this.#waiting.get(id);
    this.#waiting.delete(id);
    this.#messages.delete(id);
    this.#publish();
    return waiting;
  }

  #publish(): void {
    const unapproved = [...this.#messages.values()].filter(message => message.status === 'unapproved');
    this.update({
      unapprovedMessages: Object.fromEntries(unapproved.map(message => [message.id, message])),
      unapprovedMessagesCount: unapproved.length,
    });
  }
}
