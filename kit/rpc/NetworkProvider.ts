import { BlockTracker } from './BlockTracker';
import { RpcError } from './errors';
import type { Provider, RpcRequest, RpcResponse } from './Provider';

export type EndRequest = (error?: unknown, result?: unknown) => void;

/** What the wallet answers itself, before the node is asked. */
export interface ProviderConfig {
  static?: Record<string, (request: RpcRequest, next: () => void, end: EndRequest) => unknown>;
  getAccounts?: (end: EndRequest, request: RpcRequest) => unknown;
}

/**
 * The provider shared by the whole app. It always forwards to the current network's node. An operation of several
 * requests that must stay on one chain calls `pin()` first.
 */
export class NetworkProvider implements Provider {
  readonly _blockTracker: BlockTracker;

  constructor(
    private readonly node: () => Provider,
    private readonly config: ProviderConfig = {},
  ) {
    this._blockTracker = new BlockTracker(this);
  }

  get chainId(): string | undefined {
    return this.node().chainId;
  }

  /** The node of the current network, which stays the same when the network changes. */
  pin(): Provider {
    return this.node();
  }

  async request<Result = any>(request: RpcRequest): Promise<Result> {
    const { getAccounts } = this.config;
    const own =
      Object.hasOwn(this.config.static ?? {}, request.method) && this.config.static?.[request.method];
    const node = this.node();
    return new Promise<Result>((resolve, reject) => {
      const next = () => node.request<Result>(request).then(resolve, reject);
      const end: EndRequest = (error, result) => (error ? reject(error) : resolve(result as Result));
      const answer = async () => {
        if (own) await own(request, next, end);
        else if (getAccounts && request.method === 'eth_accounts') await getAccounts(end, request);
        else await next();
      };
      answer().catch(reject);
    });
  }

  /** The callback form of `request`. */
  sendAsync(request: RpcRequest, callback: (error: unknown, response: RpcResponse) => void): void {
    const { id, jsonrpc = '2.0' } = request;
    this.request(request).then(
      result => callback(null, { id, jsonrpc, result }),
      error => callback(error, { id, jsonrpc, error: describe(error) }),
    );
  }
}

function describe(error: unknown) {
  if (error instanceof RpcError) return { code: error.code, message: error.message, data: error.data };
  return { code: -32603, message: error instanceof Error ? error.message : String(error) };
}
