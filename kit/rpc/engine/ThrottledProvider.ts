import { RpcError } from '../errors';
import type { Provider, RpcRequest } from '../Provider';

const AT_ONCE = 8;

/**
 * Limits one requester's concurrent requests to the node, so that a page cannot starve the wallet's own. Each request
 * goes to the chain that was current when it was made.
 */
export class ThrottledProvider implements Provider {
  #running = 0;
  #waiting: (() => void)[] = [];
  #isClosed = false;

  constructor(private readonly provider: Provider & { pin(): Provider }) {}

  get chainId(): string | undefined {
    return this.provider.chainId;
  }

  pin(): Provider {
    const node = this.provider.pin();
    return { chainId: node.chainId, request: request => this.#inTurn(node, request) };
  }

  request<Result>(request: RpcRequest): Promise<Result> {
    return this.#inTurn(this.provider.pin(), request);
  }

  /** What still waits is not sent any more. */
  close(): void {
    this.#isClosed = true;
  }

  async #inTurn<Result>(node: Provider, request: RpcRequest): Promise<Result> {
    if (this.#running < AT_ONCE) this.#running++;
    else await new Promise<void>(resolve => this.#waiting.push(resolve));
    try {
      if (this.#isClosed) throw new RpcError('The provider is disconnected.', 4900);
      return await node.request<Result>(request);
    } finally {
      const next = this.#waiting.shift();
      if (next) next();
      else this.#running--;
    }
  }
}
