import { UnreadableAnswerError } from 'kit/rpc/errors';
import { HttpNode, withoutCredentials } from 'kit/rpc/HttpNode';

/** Sends one JSON-RPC request to a node other than the current one. */
export const jsonRpcRequest = (rpcUrl: string, method: string, params: unknown[] = []): Promise<unknown> =>
  new HttpNode(rpcUrl).request({ method, params }).catch(error => {
    if (!(error instanceof UnreadableAnswerError)) throw error;
    throw new UnreadableAnswerError(
      `RPC endpoint ${withoutCredentials(rpcUrl)} returned non-object response.`,
    );
  });
