export interface RpcRequest {
  id?: number | string;
  jsonrpc?: string;
  method: string;
  params?: readonly any[];
  /** The requester's origin, set by the wallet. It is never sent to the node. */
  origin?: string;
  hostname?: string;
}

export interface RpcResponse {
  id?: number | string;
  jsonrpc: string;
  result?: any;
  error?: unknown;
}

/** Anything that answers JSON-RPC requests of one chain. */
export interface Provider {
  /** Decimal text. */
  readonly chainId?: string;
  request<Result = any>(request: RpcRequest): Promise<Result>;
  /** For work that takes several requests: the present chain's node, whatever the user switches to. */
  pin?(): Provider;
}
