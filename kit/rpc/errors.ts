/** The other side answered with an error. */
export class RpcError extends Error {
  override name = 'RpcError';

  constructor(
    message: string,
    readonly code: number = -32603,
    readonly data?: unknown,
  ) {
    super(message);
  }
}

/** No answer, or none that can be read: nobody knows what became of the request. */
export class NodeUnreachableError extends Error {
  override name = 'NodeUnreachableError';
}

export const userRejected = (message: string) => new RpcError(message, 4001);
