import { limitExceeded, methodNotFound, RpcError } from '../errors';
import { type EngineRequest, isRecord, type Middleware } from './Middleware';

export interface ErrorRecord {
  code: number;
  message: string;
  data?: unknown;
}

export type EngineResponse = { id: number | string; jsonrpc: '2.0' } & (
  { result: unknown } | { error: ErrorRecord }
);

export interface EngineNotification {
  method: string;
  params: unknown;
}

const MOST_OPEN = 5000;
const LONGEST_METHOD = 128;
/** Errors quote what was sent, and that can be megabytes. */
const LONGEST_MESSAGE = 2000;

/**
 * Takes one requester's requests through its middlewares. Whatever has an id gets exactly one answer.
 *
 * @example await new JsonRpcEngine([() => '0x38']).handle({ id: 1, method: 'eth_chainId' })
 */
export class JsonRpcEngine {
  #open = 0;

  constructor(private readonly middlewares: readonly Middleware[]) {}

  /** Never rejects. Returns undefined for a message without an id, which cannot be answered. */
  async handle(message: unknown): Promise<EngineResponse | undefined> {
    if (!isRecord(message)) return undefined;
    const { id } = message;
    if (typeof id !== 'string' && typeof id !== 'number') return undefined;
    this.#open++;
    try {
      if (this.#open > MOST_OPEN) throw limitExceeded('Too many requests are open.');
      const result = await this.#run(readRequest(id, message), 0);
      return { id, jsonrpc: '2.0', result: result ?? null };
    } catch (error) {
      return { id, jsonrpc: '2.0', error: describeError(error) };
    } finally {
      this.#open--;
    }
  }

  async #run(request: EngineRequest, position: number): Promise<unknown> {
    const middleware = this.middlewares[position];
    if (!middleware) throw methodNotFound();
    return middleware(request, next => this.#run(next, position + 1));
  }
}

/** Copies only the known fields, so that a requester cannot set its own `origin`. */
function readRequest(id: number | string, message: Record<string, unknown>): EngineRequest {
  const { method } = message;
  const params = message.params ?? [];
  if (typeof method !== 'string' || !method || method.length > LONGEST_METHOD)
    throw new RpcError('The request names no method.', -32600);
  if (!Array.isArray(params) && !isRecord(params))
    throw new RpcError('The parameters must be a list or an object.', -32600);
  return { id, method, params, isVexelInternal: message.isVexelInternal === true };
}

/** Turns anything thrown into a JSON-RPC error. Stack traces and causes are not exposed. */
export function describeError(error: unknown): ErrorRecord {
  const message = (error instanceof Error && error.message.slice(0, LONGEST_MESSAGE)) || 'Internal error.';
  if (!(error instanceof RpcError)) return { code: -32603, message };
  const code = Number.isInteger(error.code) ? error.code : -32603;
  return { code, message, ...(error.data !== undefined && { data: error.data }) };
}
