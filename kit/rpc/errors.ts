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

/** The node did not respond, or its response was unreadable. The request may or may not have been carried out. */
export class NodeUnreachableError extends Error {
  override name = 'NodeUnreachableError';
}

/** Something answered at the node's address, but not in the protocol's form. */
export class UnreadableAnswerError extends NodeUnreachableError {}

export const USER_REJECTED = 4001;
export const userRejected = (message: string) => new RpcError(message, USER_REJECTED);
export const unauthorized = (message: string) => new RpcError(message, 4100);
export const methodNotFound = () => new RpcError('The method does not exist or is not available.', -32601);
export const invalidParams = (message: string, data?: unknown) => new RpcError(message, -32602, data);
export const limitExceeded = (message: string) => new RpcError(message, -32005);

/** Whether the user said no. */
export const isUserRejection = (error: unknown): boolean =>
  error instanceof RpcError && error.code === USER_REJECTED;

/** Whether the node found that the call fails. It does not even try one that sends more than its sender has. */
export const isRevert = (error: unknown): error is RpcError =>
  error instanceof RpcError &&
  (error.code === 3 || /revert|opcode|out of gas|insufficient funds/i.test(error.message));
